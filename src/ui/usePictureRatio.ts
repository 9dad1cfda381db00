import { useEffect, useState } from 'react';

import { pictureSize } from '@/platform/pictureSize';

/** A picture that comes back into sight must not grow under the reader's eyes. */
const measured = new Map<string, number>();

/** A picture's height by its width: nothing until that is known, 0 where the picture can't be read. */
export function usePictureRatio(picture: string): number | undefined {
  const [ratio, setRatio] = useState(() => measured.get(picture));
  useEffect(() => {
    if (measured.has(picture)) return;
    let there = true;
    pictureSize(picture).then(
      ({ width, height }) => {
        measured.set(picture, height / width);
        if (there) setRatio(height / width);
      },
      () => there && setRatio(0),
    );
    return () => {
      there = false;
    };
  }, [picture]);
  return ratio;
}
