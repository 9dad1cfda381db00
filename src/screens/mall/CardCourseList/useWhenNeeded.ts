import { useRecord } from '@/services/useRecord';

/** A record that only a dialog shows: `need` asks for it when the dialog opens, until it has come. */
export function useWhenNeeded<Data, Value>(options: Parameters<typeof useRecord<Data, Value>>[0]) {
  const { record, view } = useRecord({ ...options, paused: true });
  return { ...view, need: () => record === undefined && view.onRetry() };
}
