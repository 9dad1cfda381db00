import { useState } from 'react';

/**
 * The word that a list is searched by. What is typed counts from the next reading on, searched or not;
 * further pages keep the word of their first one. The list is `of` this value's `times`. `asTyped`: also with blanks
 * around it, and empty.
 */
export function useSearchWord(first = '', { asTyped = false } = {}) {
  const wordOf = (text: string) => (asTyped ? text : text.trim());
  const [typed, setTyped] = useState(first);
  const [{ word, times }, setAsked] = useState({ word: wordOf(first), times: 0 });
  /** Reads the list anew, also by the same word. */
  const search = () => setAsked({ word: wordOf(typed), times: times + 1 });
  return {
    onChange: setTyped,
    keywords: asTyped ? word : word || undefined,
    times,
    search,
    /** For who pulls the list down: as long as nothing else is typed, its rows survive a broken connection. */
    refreshing: (refresh: () => void) => (wordOf(typed) === word ? refresh : search),
  };
}
