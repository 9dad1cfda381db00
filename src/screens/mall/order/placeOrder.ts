import { CONST } from '@/base/CONST';
import { mallApi } from '@/services/endpoints';
import { beginPayment, forgetPayments, paymentFor } from '@/services/payments';
import { canPay, payOrder } from '@/services/payOrder';
import { send, type RequestParams } from '@/services/request';
import { confirm } from '@/ui/confirm';

import type { Id } from '@/services/routeTypes';
import type { useBusy } from '@/services/useBusy';

/** Every press makes a new order, so one that may have been made or paid is remembered until another one is paid. */
const ORDER = 'mall order';

const LAST_IS_UNKNOWN = '上一笔订单可能已经提交，请先在兑换记录中查看。仍要再下一单吗？';

type Wish = {
  /** What the academy gets, and what then has to be paid. */
  fields: RequestParams;
  due: number;
};

/** Yields the order's id; nothing without an answer, when nobody knows whether there is an order. */
async function addOrder(fields: RequestParams): Promise<{ orderid?: Id } | undefined> {
  const end = await beginPayment(ORDER);
  let isRefused = false;
  const reply = await send<{ orderid?: Id }>(mallApi.addOrder, fields, () => {
    isRefused = true;
  });
  if (reply || isRefused) await end(false);
  return reply && (reply.data ?? {});
}

/**
 * Orders what `prepare` yields, and has it paid where money is due. Yields the order once nothing is left to pay.
 * Android only: on an iPhone the order stands, and waits for its payment.
 */
export async function placeOrder(once: ReturnType<typeof useBusy>, prepare: () => Promise<Wish | undefined>) {
  let settled: { id?: Id; money: number } | undefined;
  const order = async () => {
    const wish = await prepare();
    if (!wish) return undefined;
    if ((await paymentFor(ORDER)) && !(await confirm(LAST_IS_UNKNOWN))) return undefined;
    const made = await addOrder(wish.fields);
    if (!made) return undefined;
    settled = { id: made.orderid, money: wish.due };
    if (wish.due === 0) return undefined;
    CONST.WToast('提交成功');
    return (await canPay()) ? made.orderid : undefined;
  };
  const paid = await payOrder({ once, order, endpoint: mallApi.getOrderInfo, buys: ORDER, isQuiet: true });
  if (!settled || (settled.money > 0 && !paid)) return undefined;
  await forgetPayments(ORDER);
  return settled;
}
