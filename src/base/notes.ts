import type { ReactNode } from 'react';

export type Tip = { data: string; position?: 'top' | 'center' | 'bottom'; backgroundColor?: string; duration?: number };
export type Busy = {
  data?: string;
  /** Nobody has to wait for it: presses reach the screen. */
  letsThrough?: boolean;
  icon?: ReactNode;
  textColor?: string;
  backgroundColor?: string;
};

type Shown = {
  /** The newest is the last. */
  tips?: Tip[];
  busy?: Busy;
  /** Why the app asks for access to pictures, while the system asks. */
  mediaNotice?: boolean;
};

let shown: Shown = {};
const watchers = new Set<() => void>();

/** What lies over every screen: iOS's tips and the busy note. Drawn by `Notes`. */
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
