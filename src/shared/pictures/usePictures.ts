import { useState } from 'react';

import { pickPictures, type Picked } from '@/platform/picker';
import { CONST } from '@/base/CONST';
import { resolveImageUrl } from '@/base/mediaUrl';
import { withMediaPermission } from '@/services/MsgInfo';
import { headName, ossUpload } from '@/services/ossUpload';
import { useLatest } from '@/services/useLatest';
import { usePicking } from './usePicking';

/** One that hangs on a text: chosen on the phone, and with its `address` once the academy's storage has it. */
export type Attached = Picked & { key: number; address?: string };

type Options = {
  /** Addresses of pictures that are stored already. They are kept as they came. */
  kept?: string[];
  perPick?: number;
  /** How many there can be; any number without it. */
  limit?: number;
  nameOf?: typeof headName;
};

let lastKey = 0;
const attach = (picked: Picked, address?: string): Attached => ({ ...picked, key: (lastKey += 1), address });

/** The pictures of a form. `store` yields their addresses, or nothing where one could not be stored. */
export function usePictures({ kept = [], perPick = 9, limit = Infinity, nameOf = headName }: Options = {}) {
  const [pictures, change, now] = useLatest(() => kept.map(path => attach({ uri: resolveImageUrl(path) }, path)));
  const [storing, setStoring] = useState<number>();

  const { isPicking, run, end } = usePicking();
  const room = () => Math.min(perPick, limit - now().length);

  const choose = async () => {
    if (room() < 1) return;
    // Nothing changes where the album can't be read.
    const picked = await pickPictures(room()).catch(() => []);
    change([...now(), ...picked.slice(0, room()).map(picture => attach(picture))]);
  };
  const add = () => run(() => withMediaPermission(choose));

  const remove = (key: number) => change(now().filter(picture => picture.key !== key));

  const store = async (): Promise<string[] | undefined> => {
    await end();
    for (let next = pending(now()); next; next = pending(now())) {
      const { key } = next;
      setStoring(key);
      const stored = await ossUpload(next, nameOf);
      setStoring(undefined);
      if (!stored) {
        CONST.WToast('上传失败，请重试');
        return undefined;
      }
      change(now().map(picture => (picture.key === key ? { ...picture, address: stored.url } : picture)));
    }
    return now().map(({ address = '' }) => address);
  };

  return {
    pictures,
    /** The key of the one that is going out. */
    storing,
    isPicking,
    isFull: pictures.length >= limit,
    add,
    remove,
    store,
  };
}

const pending = (pictures: Attached[]) => pictures.find(({ address }) => address === undefined);
