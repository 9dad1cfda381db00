import { useEffect } from 'react';

import { CONST } from '@/base/CONST';
import { askApi } from '@/services/endpoints';
import { forgetPayments, paymentFor } from '@/services/payments';
import { payOrder } from '@/services/payOrder';
import { send } from '@/services/request';
import { askToPayAgain } from './payAgain';

import type { Id } from '@/services/routeTypes';
import type { useBusy } from '@/services/useBusy';

/** The service answers with the order, its trial with a record around it. */
type Order = { oid?: Id; data?: { oid?: Id } };

type Options = {
  once: ReturnType<typeof useBusy>;
  /** The name of what is bought, for `paymentFor`. */
  buys: 'question service' | 'question trial';
  /** Whether the academy shows that the learner has it, or has had it. Nothing as long as that isn't known. */
  isShown: boolean | undefined;
  /** Reads that anew. */
  readAnew: () => Promise<boolean | undefined>;
  trial?: { ask_equity_id?: Id };
};

/** The academy shows what was bought. Where WeChat never said that it is paid, this does. */
async function confirmPaid(buys: string) {
  if ((await paymentFor(buys)) === 'unknown') CONST.WToast('支付完成');
  await forgetPayments(buys);
}

/** Orders the question service, or its trial, and has it paid once. Yields what `payOrder` does. */
export function useEquityOrder({ once, buys, isShown, readAnew, trial }: Options) {
  // The academy shows the same before and after a further year is paid.
  const furtherYear = `${buys}, further year`;
  useEffect(() => {
    if (isShown) void confirmPaid(buys);
  }, [isShown, buys]);

  const order = async () => {
    if ((await paymentFor(buys)) || (await paymentFor(furtherYear))) {
      // The academy may have heard of the last payment by now.
      const isShownNow = await readAnew();
      if (isShownNow === undefined || (isShownNow && !isShown)) return undefined;
      if (!(await askToPayAgain(buys, furtherYear))) return undefined;
      await forgetPayments(buys, furtherYear);
    }
    const made = await send<Order>(askApi.buyEquity, trial);
    if (made) CONST.WToast('提交成功');
    return made?.data?.data?.oid ?? made?.data?.oid;
  };
  return async () => {
    const endpoint = askApi.getAskEquityOrderInfo;
    const paid = await payOrder({ once, order, endpoint, buys: isShown ? furtherYear : buys });
    // What WeChat has confirmed needs no question next year.
    if (paid) await forgetPayments(furtherYear);
    return paid;
  };
}
