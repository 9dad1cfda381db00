import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { Span, Text } from '@/ui/Text';
import { amountOf, linePrice, orderTotal } from '../parts/prices';
import { allPieces, piecesOf, type Confirmed, type Line } from './sums';

import type { Id } from '@/services/routeTypes';

/** What is ordered. */
export const LinesCard = ({ order, paytype }: { order: Confirmed; paytype?: Id }) => (
  <Card style={styles.lines}>
    {order.itemlist.map((line, place) => (
      <LineRow key={place} line={line} paytype={paytype} />
    ))}
    <Text look="small" style={styles.total}>
      {`共${allPieces(order.itemlist)}件　合计：`}
      <Span bold color="honey">
        {orderTotal(paytype, order.totalMoney, order.totalIntegral)}
      </Span>
    </Text>
  </Card>
);

const LineRow = ({ line, paytype }: { line: Line; paytype?: Id }) => (
  <View style={styles.line}>
    <Image source={line.img_path} style={styles.picture} contentFit="cover" />
    <View style={styles.words}>
      <View style={styles.top}>
        <Text lines={2} style={styles.name}>
          {line.name}
        </Text>
        <Text look="small" color="muted">{`x${piecesOf(line)}`}</Text>
      </View>
      {line.skuname ? <Text look="note">{line.skuname}</Text> : null}
      <Text look="small" color="honey" style={styles.price}>
        {linePrice(paytype, line) + (line.gift_act_name ?? '')}
      </Text>
    </View>
  </View>
);

type FeesProps = {
  freight: number;
  hasFreight: boolean;
  onFreight: () => void;
  points?: Id;
  /** What can be paid in coins; nothing where there are none, or nothing to pay. */
  coins?: string;
  usesCoins: boolean;
  onCoins: () => void;
};

/** What is added to the price, and what is taken off. */
export const FeesCard = ({ freight, hasFreight, onFreight, points, coins, usesCoins, onCoins }: FeesProps) => (
  <Card style={styles.fees}>
    <Fee name="运费" amount={`￥${freight}`} {...(freight > 0 && { isTicked: hasFreight, onPress: onFreight })} />
    {amountOf(points) > 0 && <Fee name="使用小禾穗" amount={`-${points}小禾穗`} isTicked />}
    {coins && <Fee name="使用青禾币" amount={`-￥${coins}`} isTicked={usesCoins} onPress={onCoins} />}
  </Card>
);

type FeeProps = { name: string; amount: string; isTicked?: boolean; onPress?: () => void };

/** Without a tick there is nothing to choose; one that can't be pressed always counts. */
function Fee({ name, amount, isTicked, onPress }: FeeProps) {
  const content = (
    <>
      <Text style={styles.name}>{name}</Text>
      <Text color="honey">{amount}</Text>
      {isTicked !== undefined && (
        <Icon name={isTicked ? 'checkmark-circle' : 'ellipse-outline'} color={isTicked ? colors.amber : colors.faint} />
      )}
    </>
  );
  if (!onPress) return <View style={styles.fee}>{content}</View>;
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
  line: { flexDirection: 'row', gap: scaleSize(20) },
  picture: {
    width: scaleSize(160),
    height: scaleSize(160),
    borderRadius: corner.small,
    backgroundColor: colors.sand,
  },
  words: { flex: 1, gap: scaleSize(6) },
  top: { flexDirection: 'row', gap: scaleSize(16) },
  name: { flex: 1 },
  price: { marginTop: 'auto' },
  total: { textAlign: 'right' },
  fees: { paddingVertical: scaleSize(8) },
  fee: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(12), minHeight: scaleSize(88) },
});
