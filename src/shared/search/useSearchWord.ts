import { useState } from 'react';

/**
 * The word that a list is searched by. What is typed counts from the next reading on, searched or not;
 * further pages keep the word of their first one. The list is `of` this value's `times`.
 */
export function useSearchWord(first = '') {
  const [typed, setTyped] = useState(first);
  const [{ word, times }, setAsked] = useState({ word: first.trim(), times: 0 });
  /** Reads the list anew, also by the same word. */
  const search = () => setAsked({ word: typed.trim(), times: times + 1 });
  return {
    onChange: setTyped,
    keywords: word || undefined,
    times,
    search,
    /** For who pulls the list down: as long as nothing else is typed, its rows survive a broken connection. */
    refreshing: (refresh: () => void) => (typed.trim() === word ? refresh : search),
  };
}
