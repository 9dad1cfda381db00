import { CONST } from '@/base/CONST';
import { askApi } from '@/services/endpoints';
import { getPayInfo, payInWeChat } from '@/services/payOrder';
import { send } from '@/services/request';

import type { Id } from '@/services/routeTypes';
import type { useBusy } from '@/services/useBusy';

/** The service answers with the order, its trial with a record around it. */
type Order = { oid?: Id; data?: { oid?: Id } };

/**
 * Orders the question service, or its trial, and has it paid. The screen is busy until WeChat takes
 * over: a press before that would make a second order. Yields whether it is paid.
 */
export async function orderEquity(once: ReturnType<typeof useBusy>, trial?: { ask_equity_id?: Id }): Promise<boolean> {
  const made: { info?: Awaited<ReturnType<typeof getPayInfo>> } = {};
  await once(async () => {
    const order = await send<Order>(askApi.buyEquity, trial);
    if (!order) return;
    CONST.WToast('提交成功');
    const oid = order.data?.data?.oid ?? order.data?.oid;
    if (oid !== undefined) made.info = await getPayInfo(askApi.getAskEquityOrderInfo, oid);
  });
  return !!made.info && payInWeChat(made.info);
}
