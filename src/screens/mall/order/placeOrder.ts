import { CONST } from '@/base/CONST';
import { mallApi } from '@/services/endpoints';
import { emit } from '@/services/events';
import { beginPayment, forgetPayments, paymentFor } from '@/services/payments';
import { canPay, orderName, payOrder } from '@/services/payOrder';
import { send, type RequestParams } from '@/services/request';
import { confirm } from '@/ui/confirm';

import type { Id } from '@/services/routeTypes';
import type { useBusy } from '@/services/useBusy';

/** Every press makes a new order, so one that may have been made or paid is remembered until a result is shown. */
const ORDER = 'mall order';

const LAST_IS_UNKNOWN = '上一笔订单可能已经提交，请先在兑换记录中查看。仍要再下一单吗？';

type Wish = {
  /** What the academy gets, and what then has to be paid. */
  fields: RequestParams;
  due: number;
};

type Options = {
  once: ReturnType<typeof useBusy>;
  prepare: () => Promise<Wish | undefined>;
  /** Whether the screen that orders is still there. */
  isOpen: () => boolean;
};

/** Yields the order's id; nothing without an answer that names one, when nobody knows whether there is an order. */
async function addOrder({ fields, due }: Wish): Promise<Id | undefined> {
  const end = await beginPayment(ORDER);
  let isRefused = false;
  const reply = await send<{ orderid?: Id }>(mallApi.addOrder, fields, () => {
    isRefused = true;
  });
  const orderid = reply?.data?.orderid || undefined;
  // Where nothing is due, an order is paid as soon as it stands.
  if (orderid || isRefused) await end(!!orderid && due === 0);
  if (reply && !orderid) CONST.WToast('提交失败');
  return orderid;
}

/**
 * Orders what `prepare` yields, and has it paid where money is due. Yields the order once nothing is left to pay.
 * Whoever has left by then doesn't see that, so they are asked before their next order.
 * Android only: on an iPhone the order stands, and waits for its payment.
 */
export async function placeOrder({ once, prepare, isOpen }: Options) {
  let settled: { id: Id; money: number } | undefined;
  const order = async () => {
    const wish = await prepare();
    if (!wish) return undefined;
    if (await paymentFor(ORDER)) {
      if (!(await confirm(LAST_IS_UNKNOWN))) return undefined;
      await forgetPayments(ORDER);
    }
    const id = await addOrder(wish);
    if (!id) return undefined;
    settled = { id, money: wish.due };
    if (wish.due === 0) return undefined;
    CONST.WToast('提交成功');
    return (await canPay()) ? id : undefined;
  };
  const paid = await payOrder({ once, order, endpoint: mallApi.getOrderInfo, buys: ORDER, isQuiet: true });
  // Coins and points may have gone with it, whoever waits for the result.
  if (settled) emit('changeBalance', {});
  if (!settled || (settled.money > 0 && !paid) || !isOpen()) return undefined;
  await forgetPayments(ORDER, orderName(mallApi.getOrderInfo, settled.id));
  return settled;
}
