import { CONST } from '@/base/CONST';
import { askApi } from '@/services/endpoints';
import { payOrder } from '@/services/payOrder';
import { send } from '@/services/request';

import type { Id } from '@/services/routeTypes';
import type { useBusy } from '@/services/useBusy';

/** The service answers with the order, its trial with a record around it. */
type Order = { oid?: Id; data?: { oid?: Id } };

/** Orders the question service, or its trial, and has it paid. Yields what `payOrder` does. */
export const orderEquity = (once: ReturnType<typeof useBusy>, trial?: { ask_equity_id?: Id }) =>
  payOrder({
    once,
    endpoint: askApi.getAskEquityOrderInfo,
    order: async () => {
      const made = await send<Order>(askApi.buyEquity, trial);
      if (made) CONST.WToast('提交成功');
      return made?.data?.data?.oid ?? made?.data?.oid;
    },
  });
