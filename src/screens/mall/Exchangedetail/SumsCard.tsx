/*
 * Prints the money side of an order and, on a second card, its number and times. Nothing is added
 * up here: each sum is shown as the server gave it, and `pay_money` is not checked against the
 * others.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { textOf } from '@/base/text';
import { Card } from '@/ui/Card';
import { Span, Text } from '@/ui/Text';

import type { MallOrderDetail } from './order';

/**
 * Both cards take the whole order and pick their own fields.
 */
type Props = { order: MallOrderDetail };

/** What it cost, and what it was paid with. */
export const SumsCard = ({ order }: Props) => (
  <Card style={styles.card}>
    <Sum name="商品总价" amount={`￥${textOf(order.item_money)}`} />
    <Sum name="运费" amount={`+￥${textOf(order.trans_money)}`} />
    <Sum name="优惠金额" amount={`-￥${textOf(order.discount_money)}`} />
    <Sum name="小禾穗" amount={`-${textOf(order.order_integral)}`} />
    <Sum name="青禾币" amount={`-${textOf(order.order_borvel_coin)}`} />
    <Text style={styles.paid}>
      实付款：
      <Span bold color="honey">{`￥${textOf(order.pay_money)}`}</Span>
    </Text>
  </Card>
);

/**
 * One row, name on the left and amount on the right. The amount arrives as a finished text, sign
 * and currency included: a discount of 5 comes in as "-￥5", while the two kinds of points carry a
 * minus but no ￥.
 */
const Sum = ({ name, amount }: { name: string; amount: string }) => (
  <View style={styles.sum}>
    <Text color="soft">{name}</Text>
    <Text>{amount}</Text>
  </View>
);

/** Its number and its times. */
export const NumbersCard = ({ order }: Props) => (
  <Card style={styles.card}>
    <Text look="small">{`订单编号：${textOf(order.no)}`}</Text>
    <Text look="small">{`创建时间：${textOf(order.ordertime)}`}</Text>
    <Text look="small">{`支付时间：${textOf(order.paytime)}`}</Text>
    <Text look="small">{`支付方式：${textOf(order.paymethod)}`}</Text>
  </Card>
);

/**
 * The line above `paid` parts what was really paid from the sums that lead to it.
 */
const styles = StyleSheet.create({
  card: { gap: scaleSize(16) },
  sum: { flexDirection: 'row', justifyContent: 'space-between', gap: scaleSize(20) },
  paid: {
    paddingTop: scaleSize(20),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.edge,
    textAlign: 'right',
  },
});
