import type { RefObject } from 'react';
import { AccessibilityInfo, TextInput, type View, type ViewProps } from 'react-native';

/** Leads a person who hears the screen into what has opened over it. */
export function focusOn(view: View | null): void {
  // Somebody who is asked to type is there already.
  if (view && !TextInput.State.currentlyFocusedInput()) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
}

/** For what can be seen or kept, but is not there for anybody: no reader, no key and no press gets into it. */
export const covered = (isCovered: boolean): ViewProps => ({ 'aria-hidden': isCovered });

/** The same for a place that is left and come back to: whoever does so is where they were. */
export const useCover = covered;

/** The name of a place with many things in it. A phone's reader would take it for one thing, and read nothing else. */
export const placeName = (_name?: string): ViewProps => ({});

/** Whether somebody who goes by keyboard is in a place. */
export const useKeyFocus = (_place: RefObject<View | null>): boolean => false;
