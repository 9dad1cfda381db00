import { CONST } from '@/base/CONST';
import { nativeModule } from '@/platform/nativeModule';
import { phone } from '@/platform/os';
import { emit } from './events';
import { send } from './request';
import type { Id } from './routeTypes';

/** What WeChat has to know of an order, as the academy sends it. */
type PayInfo = {
  partnerid: string;
  prepayid: string;
  noncestr: string;
  timestamp: number | string;
  package: string;
  sign: string;
};

type Wxpay = {
  isSupported(): Promise<{ isSupported: boolean }>;
  pay(request: Record<string, string>): Promise<{ errCode: number }>;
};

/** Yields the payment parameters of an order; nothing when the academy refuses them. */
export async function getPayInfo(endpoint: string, oid: Id): Promise<PayInfo | undefined> {
  const reply = await send<{ payInfo?: PayInfo }>(endpoint, { payclient: 3, oid });
  return reply?.data?.payInfo;
}

/** Lets the user pay in WeChat, and tells what came of it. Yields whether the order is paid. Android only. */
export async function payInWeChat(info: PayInfo, paidText = '支付完成'): Promise<boolean> {
  if (phone.os !== 'android') return false;
  try {
    const wxpay = nativeModule<Wxpay>('Wxpay');
    if (!wxpay?.pay || !(await wxpay.isSupported?.())?.isSupported) {
      CONST.WToast('请安装微信');
      return false;
    }
    const { errCode } = await wxpay.pay({
      partnerId: info.partnerid,
      prepayId: info.prepayid,
      nonceStr: info.noncestr,
      timeStamp: String(info.timestamp),
      package: info.package,
      sign: info.sign,
    });
    if (errCode === -1) CONST.WToast('支付失败');
    if (errCode === -2) CONST.WToast('取消支付');
    if (errCode !== 0) return false;
  } catch {
    // WeChat says itself what is wrong.
    return false;
  }
  CONST.WToast(paidText);
  emit('changeUserData', { user: { oper: 1 } });
  return true;
}

/**
 * Pays an order that the academy has made, whatever became of the screen that made it. Who frees a
 * button before the payment ends calls the two steps by themselves.
 */
export async function payOrder(endpoint: string, oid: Id, paidText?: string): Promise<boolean> {
  const info = await getPayInfo(endpoint, oid);
  return !!info && payInWeChat(info, paidText);
}
