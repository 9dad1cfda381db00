import { coreApi } from '@/net/endpoints';
import { getFetch, isOk, type ApiReply } from '@/net/request';
import { CONST } from '@/ui/CONST';
import { isOne } from '@/ui/text';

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

/** Sets the WeChat flags. Android always has the WeChat features; iOS hides them while the app is reviewed. */
export async function isWeiXin(): Promise<void> {
  if (CONST.isANDROID) CONST.setWx('1');
  const reply = await getWxInfo();
  if (reply?.code !== 200) return;
  const flag = isOne(reply.data?.is_examine) ? '2' : '1';
  CONST.setAndroidVersionWx(flag);
  if (CONST.isIOS) CONST.setWx(flag);
}
