import { useState } from 'react';

import { headName, ossUpload, type Stored } from './ossUpload';
import { pickCropped } from '@/platform/picker';
import { CONST } from '@/base/CONST';
import { withMediaPermission } from './MsgInfo';

let count = 0;

/** By size, which picture arrived last, in the order of choosing: what was chosen before it, but was slower, is of no use. */
const newest: Record<string, number> = {};

/** Lets the user choose a picture, cut to a size in pixels, and hands it on once the academy's storage has it. */
export function useNewPicture(width: number, height: number, use: (stored: Stored) => unknown) {
  const [uploading, setUploading] = useState(false);

  const chooseAndStore = async () => {
    const picked = await pickCropped(width, height);
    if (!picked) return;
    setUploading(true);
    const size = `${width}x${height}`;
    const turn = (count += 1);
    const stored = await ossUpload(picked, headName);
    if (!stored) throw new Error('not stored');
    if (turn < (newest[size] ?? 0)) return;
    newest[size] = turn;
    return stored;
  };

  const changePhoto = () =>
    withMediaPermission(async () => {
      // The file may be no picture, or lie in a cloud that can't be reached.
      const stored = await chooseAndStore().catch(() => null);
      setUploading(false);
      if (stored) await use(stored);
      else if (stored === null) CONST.WToast('上传失败，请重试');
    });

  return { uploading, changePhoto };
}
