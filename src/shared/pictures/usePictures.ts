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
  /** What is chosen takes the place of what was chosen before. There is always room then. */
  replaces?: boolean;
  nameOf?: typeof headName;
};

let lastKey = 0;
const attach = (picked: Picked, address?: string): Attached => ({ ...picked, key: (lastKey += 1), address });
const stored = (path: string) => attach({ uri: resolveImageUrl(path) }, path);

/** The pictures of a form. `store` yields their addresses, or nothing where one could not be stored. */
export function usePictures({ kept = [], perPick = 9, limit = Infinity, replaces, nameOf = headName }: Options = {}) {
  const [pictures, change, now] = useLatest(() => kept.map(stored));
  const [storing, setStoring] = useState<number>();

  const { isPicking, run, end } = usePicking();
  const room = () => Math.min(perPick, replaces ? limit : limit - now().length);

  const choose = async () => {
    if (room() < 1) return;
    // One picture may be broken or lie in a cloud that can't be reached, and so may the whole album.
    const picked: (Picked | undefined)[] = await pickPictures(room()).catch(() => [undefined]);
    const read = picked.filter(picture => !!picture);
    if (read.length < picked.length) CONST.WToast(`${picked.length - read.length}张图片读取失败，请重试`);
    // Who chose nothing keeps what was there.
    const before = replaces && read.length > 0 ? [] : now();
    change([...before, ...read.slice(0, room()).map(picture => attach(picture))]);
  };
  const add = () => run(() => withMediaPermission(choose));

  const remove = (key: number) => change(now().filter(picture => picture.key !== key));

  const store = async (): Promise<string[] | undefined> => {
    await end();
    for (let next = pending(now()); next; next = pending(now())) {
      const { key } = next;
      setStoring(key);
      const upload = await ossUpload(next, nameOf);
      setStoring(undefined);
      if (!upload) {
        CONST.WToast('上传失败，请重试');
        return undefined;
      }
      change(now().map(picture => (picture.key === key ? { ...picture, address: upload.url } : picture)));
    }
    return now().map(({ address = '' }) => address);
  };

  return {
    pictures,
    /** The key of the one that is going out. */
    storing,
    isPicking,
    isFull: !replaces && pictures.length >= limit,
    add,
    remove,
    store,
    /** Others that are stored already take the place of all. */
    fill: (paths: string[]) => change(paths.map(stored)),
  };
}

const pending = (pictures: Attached[]) => pictures.find(({ address }) => address === undefined);
