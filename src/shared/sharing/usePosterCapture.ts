import { useEffect, useState } from 'react';
import { useIsFocused } from '@react-navigation/native';

import { ShownPoster, wait } from './Poster';

type Options = {
  /** What the poster tells. Another value means another picture; the last one stays in use until then. */
  of?: string;
  /** So many milliseconds pass after everything is there. */
  atLeast?: number;
};

/**
 * Takes one picture of a poster, when all that it shows is there and its pictures are drawn:
 *
 *     const { poster, ...capture } = usePosterCapture(!!record);
 *     <Poster of={poster}>…<PosterPicture source={record.head} /></Poster>
 *     <CapturedShare capture={capture} … />
 *
 * `imgurl` is the picture's file; nothing as long as there is none, nor where none could be taken:
 * `hasFailed` tells that, and `retry` takes it anew. So is a poster that was not ready in between.
 */
export function usePosterCapture(isReady: boolean, { of, atLeast = 500 }: Options = {}) {
  const [poster] = useState(() => new ShownPoster());
  const [taken, setTaken] = useState<{ of?: string; imgurl?: string }>();
  // What is covered may not be drawn.
  const mayStart = useIsFocused() && isReady && (!taken || taken.of !== of);

  useEffect(() => {
    if (!mayStart) return;
    let goesOn = true;
    const take = async () => {
      await Promise.all([wait(atLeast), poster.drawn()]);
      if (!goesOn || !poster.view) return;
      const imgurl = await poster.take();
      if (goesOn) setTaken(last => ({ of, imgurl: imgurl ?? last?.imgurl }));
    };
    take();
    return () => {
      goesOn = false;
    };
  }, [mayStart, of, atLeast, poster]);

  if (!isReady && taken) setTaken(undefined);

  const hasFailed = !!taken && taken.of === of && !taken.imgurl;
  return { poster, imgurl: taken?.imgurl, hasFailed, retry: () => hasFailed && setTaken(undefined) };
}
