import { useNavigation } from '@react-navigation/native';

import { CONST } from '@/base/CONST';
import { askApi } from '@/services/endpoints';
import { paymentFor } from '@/services/payments';
import { payOrder } from '@/services/payOrder';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { askToPayAgain } from './payAgain';

import type { Id } from '@/services/routeTypes';

/** How an answer is shown: whole, or as a teaser until it is paid for. */
export type AnswerLayout = 'free' | 'charged' | undefined;

type Options = {
  askId: Id;
  /** A question of the older service. They have numbers of their own. */
  isOlder?: boolean;
  /** Who is paid. */
  teacherId: Id | undefined;
  /** Reads the question anew, and yields how its answer is shown now. */
  readAnew: () => Promise<AnswerLayout>;
};

/**
 * The name of a paid answer, for `paymentFor`. The note stays when the answer is open: an earlier order for it, which
 * was broken off, can still be paid from the list.
 */
export const answerName = (askId: Id): string => `answer ${askId}`;

/** Pays for reading an answer, once. */
export function useAnswerPurchase({ askId, isOlder, teacherId, readAnew }: Options) {
  const buys = isOlder ? `older ${answerName(askId)}` : answerName(askId);
  const navigation = useNavigation();
  const once = useBusy();

  const order = async () => {
    if (await paymentFor(buys)) {
      // The academy may have heard of the last payment by now, and the learner may have left.
      const isCharged = (await readAnew()) === 'charged';
      if (!isCharged || !navigation.isFocused() || !(await askToPayAgain(buys))) return undefined;
    }
    const made = await send<{ oid?: Id }>(askApi.addOrder, { askId, teacherId, order_type: 2, sharecid: 0 });
    if (made) CONST.WToast('下单成功！');
    return made?.data?.oid;
  };
  return async () => {
    const paid = await payOrder({ once, order, endpoint: askApi.getAskOrderInfo, buys });
    if (paid !== false) await readAnew();
  };
}
