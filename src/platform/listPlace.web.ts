import type { FlatList } from 'react-native';

/**
 * A list that is covered while it still moves takes itself to be at its beginning, and draws only that. Where the
 * browser then finds it in its place, nothing moves, and so nothing tells it otherwise.
 */
export function tellPlace(list: FlatList | null): void {
  list?.getScrollableNode().dispatchEvent(new Event('scroll'));
}
