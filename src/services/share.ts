import { settings } from '@/base/settings';
import { copyFile, download, folders } from '@/platform/files';
import { nativeModule } from '@/platform/nativeModule';
import { phone } from '@/platform/os';
import { CONST } from '@/base/CONST';
import { withProcessSuffix } from '@/base/mediaUrl';
import { clockApi } from './endpoints';
import { wxBridge } from './wxBridge';

import type { Id } from './routeTypes';

/** A chat, or Moments. */
export type SharePlatform = 'wechat_session' | 'wechat_timeLine';

type ShareRequest = {
  type: 'image' | 'link';
  platform: SharePlatform;
  imagePath?: string;
  imageUrl?: string;
  url?: string;
  title?: string;
  text?: string;
};

type ShareBridge = { shareTo(request: ShareRequest, done: () => void): void };

export const isWeChatInstalled = () =>
  new Promise<boolean>(resolve => wxBridge.manager.isWeChatInstalled(installed => resolve(installed)));

/** Hands something to WeChat; what becomes of it there is not told. It wants a file's name, not an address. */
export async function shareTo({ imagePath, ...request }: ShareRequest): Promise<void> {
  const file = imagePath && { imagePath: imagePath.replace(/^file:\/\//, '') };
  if (await isWeChatInstalled()) nativeModule<ShareBridge>('jShare')?.shareTo?.({ ...request, ...file }, () => {});
  else CONST.WToast('请安装微信');
}

export const asFile = (path: string) => (path.toLowerCase().includes('file://') ? path : `file://${path}`);

/** Shares a picture that lies in a file. One that can't be read ends it without a word. */
export async function shareImage(platform: SharePlatform, picture: string): Promise<void> {
  // An iPhone shows the app's own folder in its app 文件, and a poster's code holds an open id.
  const imagePath = `${phone.os === 'ios' ? folders.cache : folders.app}/cv.jpg`;
  try {
    await copyFile(asFile(picture), imagePath);
  } catch {
    return;
  }
  await shareTo({ type: 'image', platform, imagePath });
}

/** The page that a link leads to. A chat also learns who shares it. */
export function targetPage(link: string | undefined, platform: SharePlatform, openid: string): string {
  if (!link) return '';
  if (/https?:\/\//.test(link)) return link;
  return settings.wapserver + link + (platform === 'wechat_session' ? `&token=${openid}` : '');
}

/** The academy's wrapper around a shared page. It holds the sharer's open id: it must not be logged. */
export const shareAddress = (page: string, openid: string, now = Date.now()): string =>
  `${settings.wapserver}api/Wechat/share?tn=${now}&token=${openid}&sharetoken=${openid}&sign=test&url=` +
  new CONST.Base64().encode(page);

type Code = {
  /** What the academy makes it for. */
  of?: Record<string, Id>;
  /** A page that it leads to. */
  page?: string;
  now?: number;
};

/** The picture of a QR code on behalf of whoever is signed in. It holds their open id: it must not be logged. */
export function codeAddress(openid: string, { of = { pt: 'app' }, page, now = Date.now() }: Code = {}): string {
  const start = Object.entries(of).map(([name, value]) => `${name}=${value}`);
  const end = page ? `&url=${new CONST.Base64().encode(page)}` : '';
  return `${clockApi.getUserQrcode}?${start.join('&')}&token=${openid}&tn=${now}${end}`;
}

type Link = {
  platform: SharePlatform;
  url: string;
  cover: string;
  /** The cover is small enough already. */
  asItIs?: boolean;
  title?: string;
  text?: string;
};

/** Shares a page with its cover. Without the cover it is not shared. */
export async function shareLink({ platform, url, cover, asItIs, title, text }: Link): Promise<void> {
  const imagePath = `${folders.app}/community_cover.png`;
  const { status } = await download(cover, imagePath);
  if (status !== 200) return;
  const imageUrl = asItIs ? cover : withProcessSuffix(cover, 'linkShareCover');
  const picture = phone.os === 'ios' ? { imageUrl } : { imagePath };
  await shareTo({ type: 'link', platform, ...picture, url, title, text });
}
