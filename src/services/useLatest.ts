import { useRef, useState } from 'react';

/**
 * A state that also tells, by `now()`, what it is at this moment. An upload or a question to the person takes
 * a while, and what was drawn when it began may have changed by its end.
 */
export function useLatest<Value>(first: Value | (() => Value)) {
  const [value, setValue] = useState(first);
  const latest = useRef(value);
  const change = (next: Value) => {
    latest.current = next;
    setValue(next);
  };
  const now = () => latest.current;
  return [value, change, now] as const;
}
