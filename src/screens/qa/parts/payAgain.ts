import { paymentFor } from '@/services/payments';
import { confirm } from '@/ui/confirm';

export const askToPayAgain = () => confirm('上一笔付款可能已经成功，请先核对支付记录。仍要再付一次吗？');

/** Whether these may be paid for: whoever has paid for one of them already, or may have, is asked first. */
export async function mayPay(...names: (string | undefined)[]): Promise<boolean> {
  const payments = await Promise.all(names.map(name => name && paymentFor(name)));
  return payments.some(Boolean) ? askToPayAgain() : true;
}
