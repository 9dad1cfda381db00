import { useEffect, useEffectEvent, useRef } from 'react';

import { changed, withChanges, type Change } from './records';
import { getFetch, isOk, type ApiReply, type RequestParams } from './request';
import { useLatest } from './useLatest';
import { useReadAgain } from './useReadAgain';

type Options<Data, Value> = {
  url: string;
  params?: RequestParams;
  /** What the record is of, where address and fields don't tell. Another value is another record. */
  of?: unknown;
  /** What the screen needs of the answer; without it `data`. `undefined` counts as a failure. */
  read?: (data: Data, reply: ApiReply<Data>) => Value | undefined;
  /** Waits with asking. */
  paused?: boolean;
  /** Hears every answer, before the screen shows it. */
  onLoad?: (value: Value) => void;
};

type State<Value> = {
  of: string;
  value?: Value;
  hasFailed?: boolean;
  /** Why the academy would not hand it out, in its own words. */
  refusal?: string;
  /** Somebody has changed it on screen. */
  isEdited?: boolean;
  /** Something was done that may have changed it. It stays on screen while it is read anew, and goes if that fails. */
  isOutdated?: boolean;
};

/**
 * One record of the academy's. It is asked for by itself, and anew when its fields change; late answers
 * for another one are dropped. `Loaded` draws it, the time until it is there, and the way out when it
 * does not come: `<Loaded {...view}>{record => ...}</Loaded>`.
 */
export function useRecord<Data, Value = Data>(options: Options<Data, Value>) {
  const { url, params, paused = false } = options;
  const of = JSON.stringify(options.of ?? [url, params]);
  const [state, setState, now] = useLatest<State<Value>>({ of });
  const run = useRef(0);
  // What the screen is of; nothing once it has closed.
  const current = useRef<string>(undefined);
  // Nobody sees one record under the name of another.
  const fitting = (any: State<Value>): State<Value> => (any.of === of ? any : { of });
  const shown = fitting(state);
  const latest = () => fitting(now());

  /** Asks again; what is on screen stays until the answer is there. Yields the record, and nothing where it did not come. */
  const load = () => read(options.onLoad);
  const read = async (onLoad?: (value: Value) => void): Promise<Value | undefined> => {
    if (current.current !== of) return undefined;
    const mine = (run.current += 1);
    const before = latest().value;
    const valueOf = options.read ?? (data => data as unknown as Value);
    let arrived: Value | undefined;
    let refusal: string | undefined;
    // In the callback, so that an answer which can't be read counts as none.
    await getFetch<Data>(url, params, reply => {
      if (isOk(reply)) arrived = valueOf((reply.data ?? {}) as Data, reply);
      else refusal = reply.message;
    });
    if (mine !== run.current) return undefined;
    if (arrived === undefined) {
      const left = latest().isOutdated ? { of } : latest();
      setState({ ...left, hasFailed: left.value === undefined, refusal });
      return undefined;
    }
    const value = withChanges(before, latest().value, arrived);
    onLoad?.(value);
    setState({ of, value, isEdited: value !== arrived });
    return value;
  };

  const start = useEffectEvent(() => {
    if (!paused) load();
  });
  useEffect(() => {
    current.current = of;
    start();
    return () => {
      current.current = undefined;
      run.current += 1;
    };
  }, [of, paused]);

  const retry = () => {
    setState({ of });
    load();
  };
  const retryRest = useReadAgain({
    again: () => {
      const { value, isEdited } = latest();
      // A record that was changed on screen may hold what somebody ticked, and `onLoad` may fill a form. Neither is
      // done again, for it would undo what was typed.
      if (!paused && !isEdited) read(value === undefined ? options.onLoad : undefined);
    },
    retry: () => {
      if (!paused && latest().hasFailed) retry();
    },
  });

  return {
    record: shown.value,
    load,
    /** Asks again where the record may have become another one: after a failure it is not shown any more. */
    renew: () => {
      setState({ ...latest(), isOutdated: true });
      return load();
    },
    isOutdated: !!shown.isOutdated,
    /** Changes fields of what is shown. A late answer to something done to another record changes nothing. */
    change: (fields: Change<Value>) => {
      const { value } = now();
      if (value !== undefined && now().of === of) setState({ ...now(), value: changed(value, fields), isEdited: true });
    },
    /** For `Loaded`. */
    view: {
      record: shown.value,
      hasFailed: !!shown.hasFailed,
      refusal: shown.refusal,
      onRetry: () => {
        retry();
        retryRest();
      },
    },
  };
}
