import type { ReactNode } from 'react';

import { LoadFailed } from './LoadFailed';
import { SmallButton } from './SmallButton';
import { Waiting } from './Waiting';

type Props<Value> = {
  record: Value | undefined;
  hasFailed: boolean;
  /** Says more than that the connection may have broken. */
  refusal?: string;
  onRetry: () => void;
  /** What stands there until it has arrived; without it a spinner. */
  waiting?: ReactNode;
  /** There is only room for a button to try again. */
  small?: boolean;
  /** A function where they read the record: `{record => <Text>{record.title}</Text>}`. */
  children: ReactNode | ((record: Value) => ReactNode);
};

/** A screen, or a part of one, that shows something once it has arrived; else it waits, or offers to try again. */
export function Loaded<Value>({ record, hasFailed, onRetry, waiting = <Waiting />, children, ...props }: Props<Value>) {
  if (record !== undefined) return typeof children === 'function' ? children(record) : children;
  if (!hasFailed) return waiting;
  if (props.small) return <SmallButton title="点击重试" look="main" onPress={onRetry} />;
  return <LoadFailed text={props.refusal || undefined} onRetry={onRetry} />;
}
