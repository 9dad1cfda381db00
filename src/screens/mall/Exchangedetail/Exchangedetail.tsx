/*
 * Loads one order by its `id` and lays it out as cards: receiver, lines, sums, numbers and, for
 * some orders, the way to the course cards. The cards only show the record and report presses;
 * moving on and loading again happen here. Before the address list or the review page opens,
 * `leave` is called, and both pages get `refresh` to call when something was changed.
 */
import { ScrollView, StyleSheet } from 'react-native';

import { scaleSize } from '@/base/scale';
import { isOne, rowsOf, same } from '@/base/text';
import { mallApi } from '@/services/endpoints';
import { push } from '@/services/navigation';
import { useLoadingNote } from '@/services/useLoadingNote';
import { useRecord } from '@/services/useRecord';
import { cardPage } from '@/ui/Card';
import { Loaded } from '@/ui/Loaded';
import { MainButton } from '@/ui/MainButton';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { useReturn } from '../parts/useReturn';
import { LinesCard } from './LinesCard';
import { isShipped, type MallOrderDetail, type MallOrderLine } from './order';
import { ReceiverCard } from './ReceiverCard';
import { NumbersCard, SumsCard } from './SumsCard';

import type { ScreenProps } from '@/services/routeTypes';

// An order of the mall
export default function Exchangedetail({ route }: ScreenProps<'Exchangedetail'>) {
  const { id } = route.params;
  const order = useRecord<MallOrderDetail>({ url: mallApi.getOrderById, params: { id } });
  useLoadingNote(order.isOutdated);
  // What is done elsewhere may have changed it, also where nobody has heard of that.
  const { leave, isBack } = useReturn(() => void order.renew());
  // Travels along as a route parameter and so may be called while another page is still in front;
  // it loads only once `isBack` agrees.
  const refresh = () => {
    if (isBack()) void order.renew();
  };

  const changeAddress = () => {
    // The record may be missing at this point, hence the `?.`; an order that is fixed never gets
    // as far as the address list.
    if (!isOne(order.record?.isedit)) return;
    leave();
    push('AddressList', { orderid: id, refresh });
  };
  // One order can hold several products, so the review needs `skuid` and `itemid` besides the
  // order's `id`.
  const review = ({ skuid, itemid }: MallOrderLine) => {
    leave();
    push('ProductEval', { orderid: id, skuid, itemid, refresh });
  };
  return (
    <Screen title="兑换详情" cards>
      <Loaded {...order.view}>
        {info => (
          <ScrollView contentContainerStyle={[cardPage, order.isOutdated && styles.resting]}>
            <ReceiverCard order={info} onChange={changeAddress} />
            <LinesCard lines={rowsOf(info.itemlist)} canBeReviewed={isShipped(info)} onReview={review} />
            <SumsCard order={info} />
            <NumbersCard order={info} />
            {same(info.is_ele_card, 2) && <CourseCards onClaim={() => push('pickcard', { oid: id })} />}
          </ScrollView>
        )}
      </Loaded>
    </Screen>
  );
}

const CourseCards = ({ onClaim }: { onClaim: () => void }) => (
  <>
    <Text color="red" bold center>
      发货3天后即可领取赠送课程
    </Text>
    <MainButton title="领取青禾课程卡" icon="chevron-forward" onPress={onClaim} style={styles.claim} />
  </>
);

/**
 * `resting` dims an outdated order and keeps touches from its cards, so nobody acts on values that
 * are about to be replaced.
 */
const styles = StyleSheet.create({
  resting: { opacity: 0.6, pointerEvents: 'none' },
  claim: { marginHorizontal: scaleSize(32) },
});
