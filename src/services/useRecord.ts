import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { changed, type Change } from './records';
import { getFetch, isOk, type ApiReply, type RequestParams } from './request';

type Options<Data, Value> = {
  url: string;
  params?: RequestParams;
  /** What the record is of, where address and fields don't tell. Another value is another record. */
  of?: unknown;
  /** What the screen needs of the answer; without it `data`. Nothing counts as a failure. */
  read?: (data: Data, reply: ApiReply<Data>) => Value | undefined;
  /** Waits with asking. */
  paused?: boolean;
  /** Hears every answer, before the screen shows it. */
  onLoad?: (value: Value) => void;
};

/** `refusal` is why the academy would not hand it out, in its own words. */
type State<Value> = { of: string; value?: Value; hasFailed?: boolean; refusal?: string };

/**
 * One record of the academy's. It is asked for by itself, and anew when its fields change; late answers
 * for another one are dropped. `Loaded` draws it, the time until it is there, and the way out when it
 * does not come: `<Loaded {...view}>{record => ...}</Loaded>`.
 */
export function useRecord<Data, Value = Data>(options: Options<Data, Value>) {
  const { url, params, paused = false } = options;
  const of = JSON.stringify(options.of ?? [url, params]);
  const [state, setState] = useState<State<Value>>({ of });
  const run = useRef(0);
  // What the screen is of; nothing once it has closed.
  const current = useRef<string>(undefined);

  /** Asks again; what is on screen stays until the answer is there. Yields whether there was one. */
  const load = async (): Promise<boolean> => {
    if (current.current !== of) return false;
    const mine = (run.current += 1);
    const read = options.read ?? (data => data as unknown as Value);
    let value: Value | undefined;
    let refusal: string | undefined;
    // In the callback, so that an answer which can't be read counts as none.
    await getFetch<Data>(url, params, reply => {
      if (isOk(reply)) value = read((reply.data ?? {}) as Data, reply);
      else refusal = reply.message;
    });
    if (mine !== run.current) return false;
    if (value !== undefined) options.onLoad?.(value);
    setState(now => (value === undefined ? { ...now, hasFailed: now.value === undefined, refusal } : { of, value }));
    return value !== undefined;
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

  // Nobody sees one record under the name of another.
  if (state.of !== of) setState({ of });

  return {
    record: state.value,
    load,
    /** Changes fields of what is shown. A late answer to something done to another record changes nothing. */
    change: (fields: Change<Value>) =>
      setState(now => (now.value === undefined || now.of !== of ? now : { ...now, value: changed(now.value, fields) })),
    /** For `Loaded`. */
    view: {
      record: state.value,
      hasFailed: !!state.hasFailed,
      refusal: state.refusal,
      onRetry: () => {
        setState({ of });
        load();
      },
    },
  };
}
