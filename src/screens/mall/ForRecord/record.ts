import { settings } from '@/base/settings';
import { pictureUrl } from '@/base/mediaUrl';
import { textOf } from '@/base/text';
import { getItem } from '@/platform/storage';
import { shareAddress, shareLink, targetPage } from '@/services/share';

import type { Id } from '@/services/routeTypes';

/** An order, by the first thing in it. */
export type ExchangeRecord = {
  id: Id;
  no?: string;
  /** What was bought: `VIDEO`, `BOOK`, `GOODS`. */
  item_type?: Id;
  name?: string;
  orderpaymoney?: Id;
  integernumber?: Id;
  transname?: string;
  /** Empty until the parcel has left. */
  transno?: Id;
  paytime?: string;
  /** A book's file. */
  attachment?: string;
  /** A course's page: an address, or a path on the web host. */
  exchange_url?: string;
};

export const VIDEO = 1;
export const BOOK = 2;
export const GOODS = 6;

/** "0.00" and an empty text are no amounts. */
export const isAmount = (value: unknown): boolean => Number(textOf(value)) !== 0;

/** A book's name begins behind its tag, which is three characters wide. A title mark brings half a blank of its own. */
export const bookName = (name: unknown): string =>
  `\u2003\u2003\u2003${textOf(name).startsWith('《') ? '' : '\u2002'}${textOf(name)}`;

/** A course is watched in WeChat: its page goes into a chat. */
export async function weixinShare({ exchange_url, name }: ExchangeRecord): Promise<void> {
  const openid = await getItem('userOpenid');
  if (!openid || !exchange_url) return;
  const page = targetPage(`${exchange_url}&pt=app`, 'wechat_session', openid);
  await shareLink({
    platform: 'wechat_session',
    url: shareAddress(page, openid),
    cover: pictureUrl(settings.boughtCourseCover),
    asItIs: true,
    title: name,
    text: '高品质中医在线教育服务',
  });
}
