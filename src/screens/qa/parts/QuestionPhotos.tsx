/*
 * Shows a grid of pictures and, over it, the enlarged one, whose index is the state they share.
 */
import { useState } from 'react';

import { rowsOf } from '@/base/text';
import { ImageZoomModal } from '@/ui/ImageZoomModal';
import { PhotoGrid } from '@/ui/PhotoGrid';

/** The pictures of a question; a press enlarges one. */
export function QuestionPhotos({ photos: given }: { photos?: string[] }) {
  const photos = rowsOf(given);
  // Undefined means closed. Index 0 is the first picture, so a plain truth test would never open
  // that one.
  const [enlarged, setEnlarged] = useState<number>();
  if (!photos.length) return null;
  return (
    <>
      <PhotoGrid photos={photos} height={200} onPress={setEnlarged} />
      <ImageZoomModal
        isShowImage={enlarged !== undefined}
        zoomImages={photos.map(url => ({ url }))}
        currShowImgIndex={enlarged}
        callBack={() => setEnlarged(undefined)}
      />
    </>
  );
}
