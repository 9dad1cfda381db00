import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { isOne, plainSum, rowsOf } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { navigate } from '@/services/navigation';
import { boughtBy, paymentFor, settlePayment } from '@/services/payments';
import { orderName, payOrder } from '@/services/payOrder';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { usePagedList } from '@/services/usePagedList';
import { Card, cardPage } from '@/ui/Card';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';

import { isAnswer, isPaid, PAID, type DetailOf, type QueOrder } from './orders';
import { mayPay } from './payAgain';
import { answerName } from './useAnswerPurchase';

type Props = {
  title: string;
  url: string;
  /** What WeChat has to know of an order comes from here. */
  payInfo: string;
  keepsRows?: boolean;
  /** What is shown of an order's text; all of it without this. */
  toText?: (content: string) => string;
  detailOf: DetailOf;
};

const SETTLED = 0;

/** Orders of the question service; an unpaid one can still be paid, or cancelled. */
export function OrderList({ title, url, payInfo, keepsRows, toText = text => text, detailOf }: Props) {
  // Nothing is paid or cancelled beside a payment that begins.
  const [isBusy, setBusy] = useState(false);
  const once = useBusy(setBusy);
  const list = usePagedList<QueOrder>({
    url,
    rows: data => (data as { orderList?: QueOrder[] }).orderList,
    idOf: ({ oid }) => oid,
    keepsRows,
    waitsWhenRefused: true,
    onPage: data => rowsOf((data as { orderList?: QueOrder[] }).orderList).forEach(compare),
  });

  /** The academy may not have heard of a payment yet. */
  const compare = async (order: QueOrder): Promise<void> => {
    const { oid, orderstatus } = order;
    const name = orderName(payInfo, oid);
    if (isPaid(order)) await settlePayment(name);
    // One that was cancelled may still be open in WeChat, and be paid there.
    else if (isOne(orderstatus) && (await paymentFor(name)) === 'paid') list.patch(oid, { orderstatus: PAID });
  };

  const handlePay = async (order: QueOrder) => {
    const { oid } = order;
    const name = orderName(payInfo, oid);
    const buys = isAnswer(order) ? answerName(order.askId!) : undefined;
    // What it buys may have been paid for by another order. Gifts are made as often as somebody likes.
    const isGift = payInfo === askApi.getAskRewardOrderInfo;
    const mayOrder = async () => mayPay(name, isGift ? undefined : await boughtBy(name, buys));
    const paid = await payOrder({
      once,
      endpoint: payInfo,
      order: async () => ((await mayOrder()) ? oid : undefined),
      buys,
    });
    if (paid) list.patch(oid, { orderstatus: PAID });
    if (paid !== false) void list.refresh();
  };

  const handleCancel = ({ oid }: QueOrder) =>
    once(async () => {
      if (await send(askApi.cancelOrder, { oid })) list.patch(oid, { orderstatus: SETTLED });
    });

  const handleDetail = (order: QueOrder) => {
    const name = detailOf(order);
    if (name && order.askId) navigate(name, { id: order.askId });
  };

  return (
    <Screen title={title} cards>
      <PagedList
        {...list.view}
        isshowempy
        emptymsg="暂无信息"
        contentStyle={cardPage}
        renderItemView={order => (
          <Card>
            {order.content ? <Text style={styles.content}>{toText(order.content)}</Text> : null}
            <View style={styles.line}>
              <Text look="note" style={styles.time}>
                支付时间：{order.paytime}
              </Text>
              <Text look="heading" color="honey">
                ￥{(Number(plainSum(order.paymoney)) || 0).toFixed(2)}
              </Text>
            </View>
            <View style={styles.buttons}>
              {isOne(order.orderstatus) ? (
                <>
                  {/* It yields nothing to wait for: WeChat may never lead back here. */}
                  <SmallButton title="重新支付" look="main" disabled={isBusy} onPress={() => void handlePay(order)} />
                  <SmallButton title="取消订单" disabled={isBusy} onPress={() => handleCancel(order)} />
                </>
              ) : (
                <SmallButton title="查看详情" leadsOn onPress={() => handleDetail(order)} />
              )}
            </View>
          </Card>
        )}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { marginBottom: scaleSize(16) },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20) },
  time: { flex: 1 },
  buttons: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    gap: scaleSize(20),
    marginTop: scaleSize(20),
    paddingTop: scaleSize(20),
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
});
