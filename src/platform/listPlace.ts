import type { FlatList } from 'react-native';

/** Lets a list know where it stands. On a phone it does by itself. */
export function tellPlace(_list: FlatList | null): void {}
