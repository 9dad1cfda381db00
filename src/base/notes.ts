import type { ReactNode } from 'react';

export type Tip = { data: string; position?: 'top' | 'center' | 'bottom'; backgroundColor?: string; duration?: number };
export type Busy = { data?: string; icon?: ReactNode; textColor?: string; backgroundColor?: string };

type Shown = {
  tip?: Tip;
  busy?: Busy;
  /** Why the app asks for access to pictures, while the system asks. */
  mediaNotice?: boolean;
};

let shown: Shown = {};
const watchers = new Set<() => void>();

/** What lies over every screen: iOS's tip and the busy note. Drawn by `Notes`. */
export const notes = {
  get: () => shown,
  set(change: Shown) {
    shown = { ...shown, ...change };
    watchers.forEach(watcher => watcher());
  },
  watch(watcher: () => void) {
    watchers.add(watcher);
    return () => void watchers.delete(watcher);
  },
};
