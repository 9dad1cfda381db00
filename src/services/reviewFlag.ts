import { coreApi } from './endpoints';
import { getFetch, isOk, type ApiReply } from './request';
import { CONST } from '@/base/CONST';
import { isOne } from '@/base/text';

/** What the academy says about this version of the app; `is_examine` is 1 while an app store reviews it. */
export type WxInfo = { is_examine?: number | string; [field: string]: unknown };

/** Asks for the review flag; nothing when no reply reached the app. */
export async function getWxInfo(): Promise<ApiReply<WxInfo | undefined> | undefined> {
  let answer: ApiReply<WxInfo | undefined> | undefined;
  await getFetch<WxInfo | undefined>(coreApi.getVersion, {}, reply => {
    answer = reply;
  });
  return answer;
}

/** Whether the app is known not to be under review. */
export async function isReleased(): Promise<boolean> {
  const reply = await getWxInfo();
  return isOk(reply) && !isOne(reply?.data?.is_examine);
}

/**
 * Sets the WeChat flags. Android always has the WeChat features; iOS hides them while the app is
 * reviewed, and as long as nothing is known. `record` is for a screen that has asked already.
 */
export async function isWeiXin(record: Promise<WxInfo | null> = askForRecord()): Promise<void> {
  if (CONST.isANDROID) CONST.setWx('1');
  const info = await record;
  if (!info) return;
  const flag = isOne(info.is_examine) ? '2' : '1';
  CONST.setAndroidVersionWx(flag);
  if (CONST.isIOS) CONST.setWx(flag);
}

async function askForRecord(): Promise<WxInfo | null> {
  const reply = await getWxInfo();
  // Only the number 200 here, and not "200" as everywhere else: the academy means it so.
  return reply?.code === 200 ? (reply.data ?? {}) : null;
}
