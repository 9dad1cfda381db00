import { rowsOf } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { paymentFor, settlePayment } from '@/services/payments';
import { orderName } from '@/services/payOrder';
import { getFetch, isOk } from '@/services/request';
import { confirm } from '@/ui/confirm';
import { isPaid, type QueOrder } from './orders';

export const askToPayAgain = () => confirm('上一笔付款可能已经成功，请先核对支付记录。仍要再付一次吗？');

/** Whether these may be paid for: whoever has paid for one of them already, or may have, is asked first. */
export async function mayPay(...names: (string | undefined)[]): Promise<boolean> {
  const payments = await Promise.all(names.map(name => name && paymentFor(name)));
  return payments.some(Boolean) ? askToPayAgain() : true;
}

/** Settles the latest payments that the academy knows of. Yields whether it could be asked. */
export async function settleOrders(): Promise<boolean> {
  const page = { pageNo: 1, pageSize: 10 };
  const reply = await getFetch<{ orderList?: QueOrder[] }>(askApi.myOrders, page, () => {});
  if (!isOk(reply)) return false;
  const paid = rowsOf(reply.data?.orderList).filter(isPaid);
  for (const { oid } of paid) await settlePayment(orderName(askApi.getAskOrderInfo, oid));
  return true;
}
