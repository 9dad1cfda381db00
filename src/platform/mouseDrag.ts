import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

/** Lets a mouse turn sideways pages as a finger does, and tells when it holds them. Phones have none. */
export function useMouseDrag(_pages: RefObject<ScrollView | null>, _onHold?: (isHeld: boolean) => void): void {}
