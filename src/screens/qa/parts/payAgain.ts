import { rowsOf } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { paymentFor, settlePayment } from '@/services/payments';
import { orderName } from '@/services/payOrder';
import { getFetch, isOk } from '@/services/request';
import { confirm } from '@/ui/confirm';
import { isPaid, type QueOrder } from './orders';

/** Whether these may be paid for again. A yes doesn't count if a payment's word has come while that was asked. */
export async function askToPayAgain(...names: string[]): Promise<boolean> {
  const read = async () => String(await Promise.all(names.map(paymentFor)));
  const asked = await read();
  return (await confirm('上一笔付款可能已经成功，请先核对支付记录。仍要再付一次吗？')) && (await read()) === asked;
}

/** Whether these may be paid for: whoever has paid for one of them already, or may have, is asked first. */
export async function mayPay(...names: (string | undefined)[]): Promise<boolean> {
  const known = names.filter(name => name !== undefined);
  const payments = await Promise.all(known.map(paymentFor));
  return payments.some(Boolean) ? askToPayAgain(...known) : true;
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
