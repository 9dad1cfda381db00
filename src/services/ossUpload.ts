import { filePart } from '@/platform/files';
import { CONST } from '@/base/CONST';
import { getFetch, isOk } from './request';

import type { Picked } from '@/platform/picker';

/** Leave to put one file into the academy's storage. The app hands it on and understands none of it. */
type OssPolicy = { accessid: string; host: string; policy: string; signature: string; dir: string };

/** Where a stored file lies: in the storage, and as an address. */
export type Stored = { path: string; url: string };

type Named = (file: Picked) => string;

/** A number of up to `digits` digits, then the time: no two uploads share it. */
export const random_string = (digits: number): string => `${Math.ceil(Math.random() * 10 ** digits)}${Date.now()}`;

const EXTENSIONS: Record<string, string> = { jpeg: 'jpg', quicktime: 'mov', 'svg+xml': 'svg' };

/** With its dot. An address without one leaves it to the file's name, then to its type. */
export function extensionOf({ uri, name = '', type = '' }: Picked): string {
  const own = [uri, name].map(text => /\.\w+$/.exec(text.split(/[?#]/)[0])?.[0]).find(Boolean);
  if (own) return own;
  const kind = type.split('/')[1];
  return kind ? `.${EXTENSIONS[kind] ?? kind}` : '';
}

/** How pictures are named in the storage; the teachers' composer and videos have names of their own. */
export const headName: Named = file => `${random_string(16)}head${extensionOf(file)}`;
export const teacherPictureName: Named = file => `${random_string(16)}apptest${extensionOf(file)}`;
export const videoName: Named = () => `${random_string(16)}video.mp4`;
export const documentName: Named = file => file.name ?? '';

/** Puts one file into the academy's storage. Yields nothing unless the storage says that it is there. */
export async function ossUpload(file: Picked, nameOf: Named): Promise<Stored | undefined> {
  let policy: OssPolicy | undefined;
  await getFetch<OssPolicy>(CONST.global.ossUrl, {}, reply => {
    if (isOk(reply)) policy = reply.data;
  });
  if (!policy) return undefined;
  const name = nameOf(file);
  const path = policy.dir + name;
  try {
    const form = new FormData();
    form.append('key', path);
    form.append('OSSAccessKeyId', policy.accessid);
    form.append('policy', policy.policy);
    form.append('Signature', policy.signature);
    form.append('Filename', path);
    form.append('success_action_status', '200');
    form.append('file', await filePart(file.uri, name, 'multipart/form-data'), name);
    // The client writes the form's own type, with its boundary.
    const { status } = await fetch(policy.host, { method: 'POST', body: form });
    if (status === 200) return { path, url: CONST.global.ossImgUrl + path };
    console.log('The storage refused a file', status);
  } catch (error) {
    console.log('A file could not be uploaded', error);
  }
  return undefined;
}

/** The attached pictures that are not stored yet, in their order. */
export const pendingPictures = <File extends Picked>(fileList: File[], images: string[]): File[] =>
  fileList.filter(({ uri }) => !images.includes(uri));

/** Uploads one file after another. Stops at the first that fails, and tells whether all are stored. */
export async function uploadAll<File extends Picked>(
  files: File[],
  nameOf: Named,
  done: (file: File, stored: Stored) => void,
): Promise<boolean> {
  for (const file of files) {
    const stored = await ossUpload(file, nameOf);
    if (!stored) return false;
    done(file, stored);
  }
  return true;
}
