import { useEffect, useState } from 'react';

import { pictureSize } from '@/platform/pictureSize';

type Size = { width: number; height: number };

const UNREADABLE: Size = { width: 0, height: 0 };

/** A picture that comes back into sight must not grow under the reader's eyes. */
const measured = new Map<string, Size>();

/** A picture's natural size: nothing until that is known, 0 by 0 where the picture can't be read. */
export function usePictureSize(picture: string): Size | undefined {
  const [size, setSize] = useState(() => measured.get(picture));
  useEffect(() => {
    if (measured.has(picture)) return;
    let there = true;
    pictureSize(picture).then(
      natural => {
        measured.set(picture, natural);
        if (there) setSize(natural);
      },
      () => there && setSize(UNREADABLE),
    );
    return () => {
      there = false;
    };
  }, [picture]);
  return size;
}

/** A picture's height by its width: nothing until that is known, 0 where the picture can't be read. */
export function usePictureRatio(picture: string): number | undefined {
  const size = usePictureSize(picture);
  return size && size.height / (size.width || 1);
}
