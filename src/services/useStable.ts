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
 * Handlers in an object that never changes and calls the newest ones. With it the rows of a long list are
 * not drawn again each time the screen around them is.
 */
export function useStable<Own extends Handlers>(newest: Own): Own {
  const [{ handlers, update }] = useState(() => relay(newest));
  useLayoutEffect(() => update(newest));
  return handlers;
}
