import type { ReactNode } from 'react';

import { LoadFailed } from './LoadFailed';
import { Waiting } from './Waiting';

type Props<Value> = {
  record: Value | undefined;
  hasFailed: boolean;
  /** Says more than that the connection may have broken. */
  refusal?: string;
  onRetry: () => void;
  /** What stands there until it has arrived; without it a spinner. */
  waiting?: ReactNode;
  /** A function where they read the record: `{record => <Text>{record.title}</Text>}`. */
  children: ReactNode | ((record: Value) => ReactNode);
};

/** A screen, or a part of one, that shows something once it has arrived; else it waits, or offers to try again. */
export function Loaded<Value>({ record, hasFailed, refusal, onRetry, waiting = <Waiting />, children }: Props<Value>) {
  if (record !== undefined) return typeof children === 'function' ? children(record) : children;
  return hasFailed ? <LoadFailed text={refusal || undefined} onRetry={onRetry} /> : waiting;
}
