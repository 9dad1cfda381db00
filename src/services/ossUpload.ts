import { postForm } from '@/platform/files';
import { webAddress } from '@/platform/webAddress';
import { CONST } from '@/base/CONST';
import { samePerson } from './person';
import { getFetch, isOk } from './request';

import type { Picked } from '@/platform/picker';

/** Leave to put one file into the academy's storage. The app only passes it on. */
type OssPolicy = { accessid: string; host: string; policy: string; signature: string; dir: string };

/** Where a stored file lies: in the storage, and as an address. */
export type Stored = { path: string; url: string };

type Named = (file: Picked) => string;

/** Characters with a meaning of their own in an address; a document may be called "讲义#2". */
const addressOf = (path: string): string => path.replace(/[%#?]/g, encodeURIComponent);

/** A number of up to `digits` digits, then the time: no two uploads share it. */
export const random_string = (digits: number): string => `${Math.ceil(Math.random() * 10 ** digits)}${Date.now()}`;

const EXTENSIONS: Record<string, string> = { jpeg: 'jpg', quicktime: 'mov', 'svg+xml': 'svg' };

/** The extension with its dot: of the address, else of the file's name, else by its type. */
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
/** The file's own name behind a number, so that a second file of that name doesn't replace the first. */
export const documentName: Named = file => `${random_string(16)}/${file.name ?? ''}`;

/** The academy's leave for one upload; nothing unless all of it is there. */
async function askForPolicy(): Promise<OssPolicy | undefined> {
  let policy: Partial<OssPolicy> | undefined;
  await getFetch<Partial<OssPolicy>>(CONST.global.ossUrl, {}, reply => {
    if (isOk(reply)) policy = reply.data;
  });
  const { accessid, host, policy: text, signature, dir } = policy ?? {};
  const whole = [accessid, text, signature, dir].every(field => typeof field === 'string') && webAddress(host);
  return whole ? (policy as OssPolicy) : undefined;
}

/**
 * Puts one file into the academy's storage. Yields nothing unless the storage says that it is there. Once somebody
 * else uses the app it doesn't even end: what waits for the file, to publish it or to tell of a failure, goes no further.
 */
export async function ossUpload(file: Picked, nameOf: Named): Promise<Stored | undefined> {
  const isSamePerson = samePerson();
  const stored = await upload(file, nameOf);
  return isSamePerson() ? stored : new Promise(() => {});
}

async function upload(file: Picked, nameOf: Named): Promise<Stored | undefined> {
  const policy = await askForPolicy();
  if (!policy) return undefined;
  const name = nameOf(file);
  const path = policy.dir + name;
  const fields = {
    key: path,
    OSSAccessKeyId: policy.accessid,
    policy: policy.policy,
    Signature: policy.signature,
    Filename: path,
    success_action_status: '200',
  };
  try {
    const { status } = await postForm(policy.host, fields, { path: file.uri, name, type: 'multipart/form-data' });
    if (status === 200) return { path, url: CONST.global.ossImgUrl + addressOf(path) };
    console.log('The storage refused a file', status);
  } catch (error) {
    console.log('A file could not be uploaded', error);
  }
  return undefined;
}
