/*
 * Draws the two cards that tell what an order costs: its lines with their total, and below them
 * the fees and deductions. Neither card keeps state. Amounts and ticks come in as props, and a
 * press on the freight or the coins goes out through a callback, so the choice itself lives with
 * the screen that renders them.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { Span, Text } from '@/ui/Text';
import { amountOf, linePrice, orderTotal } from '../parts/prices';
import { ProductRow } from '../parts/ProductRow';
import { allPieces, piecesOf, type Confirmed } from './sums';

import type { Id } from '@/services/routeTypes';

/** What is ordered. */
export const LinesCard = ({ order, paytype }: { order: Confirmed; paytype?: Id }) => (
  <Card style={styles.lines}>
    {order.itemlist.map((line, place) => (
      <ProductRow key={place} product={line} count={`x${piecesOf(line)}`} lines={2}>
        {line.skuname ? (
          <Text look="note" style={styles.sku}>
            {line.skuname}
          </Text>
        ) : null}
        <Text look="small" color="honey" style={styles.price}>
          {linePrice(paytype, line) + (line.gift_act_name ?? '')}
        </Text>
      </ProductRow>
    ))}
    <Text look="small" style={styles.total}>
      {`共${allPieces(order.itemlist)}件　合计：`}
      <Span bold color="honey">
        {orderTotal(paytype, order.totalMoney, order.totalIntegral)}
      </Span>
    </Text>
  </Card>
);

/**
 * The freight row stands in every case and reads ￥-- while the freight is unknown; the rows for
 * points and coins are left out when there is nothing to take off.
 */
type FeesProps = {
  /** As the academy writes it; nothing as long as nobody knows where the parcel goes. */
  freight?: string;
  /**
   * Shows only with a freight above zero: a freight of 5 gets a tick and can be pressed, one of 0
   * is a plain row.
   */
  hasFreight: boolean;
  onFreight: () => void;
  points?: Id;
  /** What can be paid in coins; nothing where there are none, or nothing to pay. */
  coins?: string;
  /**
   * Has no effect without coins, as the whole row is missing then.
   */
  usesCoins: boolean;
  onCoins: () => void;
};

/** What is added to the price, and what is taken off. */
export const FeesCard = ({ freight, hasFreight, onFreight, points, coins, usesCoins, onCoins }: FeesProps) => (
  <Card style={styles.fees}>
    <Fee
      name="运费"
      amount={`￥${freight ?? '--'}`}
      {...(amountOf(freight) > 0 && { isTicked: hasFreight, onPress: onFreight })}
    />
    {amountOf(points) > 0 && <Fee name="使用小禾穗" amount={`-${points}小禾穗`} isTicked />}
    {coins && <Fee name="使用青禾币" amount={`-￥${coins}`} isTicked={usesCoins} onPress={onCoins} />}
  </Card>
);

type FeeProps = { name: string; amount: string; isTicked?: boolean; onPress?: () => void };

/** Without a tick there is nothing to choose; one that can't be pressed always counts. */
function Fee({ name, amount, isTicked, onPress }: FeeProps) {
  // An isTicked of false still draws the empty circle; only undefined leaves the icon out.
  const content = (
    <>
      <Text style={styles.name}>{name}</Text>
      <Text color="honey">{amount}</Text>
      {isTicked !== undefined && (
        <Icon name={isTicked ? 'checkmark-circle' : 'ellipse-outline'} color={isTicked ? colors.amber : colors.faint} />
      )}
    </>
  );
  // A row that can't be pressed stays a plain View, so it is not announced as a checkbox.
  if (!onPress) return <View style={styles.fee}>{content}</View>;
  // The label joins name and amount, as in 运费￥5, so both are read out together with the state of
  // the tick.
  return (
    <Pressable
      style={styles.fee}
      onPress={onPress}
      accessibilityRole="checkbox"
      accessibilityLabel={`${name}${amount}`}
      aria-checked={isTicked}
    >
      {content}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  lines: { gap: scaleSize(28) },
  sku: { marginTop: scaleSize(6) },
  price: { marginTop: 'auto', paddingTop: scaleSize(6) },
  total: { textAlign: 'right' },
  fees: { paddingVertical: scaleSize(8) },
  name: { flex: 1 },
  fee: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(12), minHeight: scaleSize(88) },
});
