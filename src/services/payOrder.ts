import { CONST } from '@/base/CONST';
import { nativeModule } from '@/platform/nativeModule';
import { phone } from '@/platform/os';
import { emit } from './events';
import { beginPayment, boughtBy } from './payments';
import { samePerson } from './person';
import { send } from './request';
import type { Id } from './routeTypes';
import type { useBusy } from './useBusy';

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

type Telling = {
  /** The toast for a paid order. */
  paidText?: string;
  /** No toast, and nothing for the Me tab to read anew: what follows tells of the payment. */
  isQuiet?: boolean;
};

/** Yields the payment parameters of an order; nothing when the academy refuses them. */
async function getPayInfo(endpoint: string, oid: Id): Promise<PayInfo | undefined> {
  const reply = await send<{ payInfo?: PayInfo }>(endpoint, { payclient: 3, oid });
  return reply?.data?.payInfo;
}

/** What pays on this phone; nothing on an iPhone, and where WeChat is missing, which the user is told. */
async function findWxpay(): Promise<Wxpay | undefined> {
  if (phone.os !== 'android') return undefined;
  const wxpay = nativeModule<Wxpay>('Wxpay');
  if (wxpay?.pay && (await wxpay.isSupported?.())?.isSupported) return wxpay as Wxpay;
  CONST.WToast('请安装微信');
  return undefined;
}

/** For who asks this before the academy hears of a payment. */
export const canPay = (): Promise<boolean> => findWxpay().then(Boolean, () => false);

/**
 * Lets the user pay in WeChat, and tells what came of it. Yields whether the order is paid, and nothing where
 * that can't be known. Android only.
 */
async function payInWeChat(info: PayInfo, { paidText = '支付完成', isQuiet }: Telling): Promise<boolean | undefined> {
  let hasTakenOver = false;
  try {
    const wxpay = await findWxpay();
    if (!wxpay) return false;
    hasTakenOver = true;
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
    if (errCode === -1 || errCode === -2) return false;
    if (errCode !== 0) return undefined;
  } catch {
    // WeChat says itself what is wrong.
    return hasTakenOver ? undefined : false;
  }
  if (isQuiet) return true;
  CONST.WToast(paidText);
  emit('changeUserData', { user: { oper: 1 } });
  return true;
}

/** The name by which `paymentFor` knows an order. Each kind of order has its own endpoint, and its own numbers. */
export const orderName = (endpoint: string, oid: Id): string => `${endpoint.split('/').pop()} ${oid}`;

type Order = Telling & {
  /** Busy until WeChat takes over: a press before that would make a second order. */
  once: ReturnType<typeof useBusy>;
  /** Makes the order, or names one that stands. Nothing where there is none to pay. */
  order: () => Promise<Id | undefined>;
  /** What WeChat has to know of the order comes from here. */
  endpoint: string;
  /** The name of what is bought, for `paymentFor`: with another order it would be paid for a second time. */
  buys?: string;
};

/**
 * Orders something and has it paid, whatever becomes of the screen meanwhile. Yields whether it is paid, and
 * nothing where that can't be known.
 */
export async function payOrder({ once, order, endpoint, buys, ...telling }: Order): Promise<boolean | undefined> {
  let pay: (() => Promise<boolean | undefined>) | undefined;
  const isSamePerson = samePerson();
  await once(async () => {
    const oid = await order();
    const info = oid === undefined ? undefined : await getPayInfo(endpoint, oid);
    if (oid === undefined || !info) return;
    const name = orderName(endpoint, oid);
    const bought = await boughtBy(name, buys);
    const end = await beginPayment(name, ...(bought ? [bought] : []));
    pay = async () => {
      const paid = await payInWeChat(info, telling);
      await end(paid);
      return paid;
    };
  });
  const paid = pay ? await pay() : false;
  // The payment is noted for whoever made it. What follows would be done by the next person.
  return isSamePerson() && paid;
}
