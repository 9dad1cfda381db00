import { useLayoutEffect, useState } from 'react';

type Handlers = Record<string, (...args: never[]) => unknown>;

function relay<Own extends Handlers>(first: Own) {
  let latest = first;
  const names = Object.keys(first);
  return {
    handlers: Object.fromEntries(names.map(name => [name, (...args: never[]) => latest[name](...args)])) as Own,
    update: (next: Own) => {
      latest = next;
    },
  };
}

/**
 * The newest handlers behind an object that stays the same: the rows of a long list need not be drawn
 * again because the screen around them was.
 */
export function useStable<Own extends Handlers>(newest: Own): Own {
  const [{ handlers, update }] = useState(() => relay(newest));
  useLayoutEffect(() => update(newest));
  return handlers;
}
