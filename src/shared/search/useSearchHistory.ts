import { useState } from 'react';

type Store = { changeVal: (text: string) => void; deleteVal: () => void };

/** What was searched before, newest first. Searches made further on show when the page is opened the next time. */
export function useSearchHistory(store: Store, saved: string[]) {
  const [history, setHistory] = useState(saved);
  return {
    history,
    add: (text: string) => {
      store.changeVal(text);
      setHistory([text, ...history.filter(entry => entry !== text)].filter(Boolean));
    },
    clear: () => {
      store.deleteVal();
      setHistory([]);
    },
  };
}
