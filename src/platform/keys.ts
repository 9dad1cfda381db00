import type { ViewProps } from 'react-native';

/** What keys do while a view is in use: by their names, as `ArrowLeft`. */
export const onKeys = (_keys: Record<string, () => void>): ViewProps => ({});

/**
 * A column of choices that is one stop for the Tab key; arrows choose. Yields what the column needs, and what each choice.
 */
export const useArrowKeys = (_chosen: number, _choose: (place: number) => void) => ({
  column: {} as ViewProps,
  choice: (_place: number): ViewProps => ({}),
});

/** Turns up (-1) and down (1) by keys, wherever the focus is, and by mouse wheel, which a list knows by itself. */
export function useTurnKeys(_turn: (by: -1 | 1) => void, _byWheel = true): void {}
