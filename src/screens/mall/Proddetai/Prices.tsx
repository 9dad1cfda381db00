/*
 * Shows the price of a product in one of two forms, chosen by `largeclass`. Class 1 gets a range
 * of selling prices with the cost range struck through beside it, class 2 the price of its first
 * sku, and any other class nothing.
 */
import { StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { isNull, rowsOf, same } from '@/base/text';
import { Span, Text } from '@/ui/Text';
import { amountOf, pagePrice, withCents } from '../parts/prices';

import type { Id } from '@/services/routeTypes';
import type { Item } from './product';

/** What a product costs. Goods of the shop go from a lowest price to a highest one. */
export function Prices({ item }: { item: Item }) {
  // Undefined for an empty list. Class 2 then draws nothing, whereas the ranges of class 1 do
  // without a sku.
  const [sku] = rowsOf(item.sku_rule_list);
  if (same(item.largeclass, 1)) return <Ranges item={item} />;
  if (!same(item.largeclass, 2) || !sku) return null;
  // `sales_price` goes in as `price`. Either of the two results may be missing, and each line is
  // drawn only if its own is there.
  const [price, instead] = pagePrice({ ...sku, price: sku.sales_price });
  return (
    <View>
      {price && (
        <Text look="figure" color="honey">
          {price}
        </Text>
      )}
      {instead && <Text color="honey">{instead}</Text>}
    </View>
  );
}

/**
 * Tells whether a range has two ends; with equal amounts a single price is shown instead of the
 * same one twice.
 */
const differ = (a: Id | undefined, b: Id | undefined) => amountOf(a) !== amountOf(b);

const Ranges = ({ item }: { item: Item }) => {
  // Each line hangs on its lower end: without `lowest` no selling price appears, even if `highest`
  // is known, and likewise for `before`.
  const { sales_bottom_price: lowest, sales_top_price: highest, cost_bottom_price: before, cost_top_price } = item;
  return (
    <View style={styles.ranges}>
      {!isNull(lowest) && (
        <Text color="honey" bold>
          ¥<Amount price={lowest} />
          {differ(lowest, highest) && (
            <>
              -<Amount price={highest} />
            </>
          )}
        </Text>
      )}
      {!isNull(before) && (
        <Text look="note" style={styles.before}>
          {`¥${withCents(before)}${differ(before, cost_top_price) ? `-${withCents(cost_top_price)}` : ''}`}
        </Text>
      )}
    </View>
  );
};

/** The yuan are larger than what stands behind the point. */
const Amount = ({ price }: { price?: Id }) => {
  // Relies on a point in the text: '39.90' splits into a large 39 and a small .90.
  const [yuan, cents] = withCents(price).split('.');
  return (
    <>
      <Span style={styles.yuan}>{yuan}</Span>
      <Span>{`.${cents}`}</Span>
    </>
  );
};

const styles = StyleSheet.create({
  ranges: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: scaleSize(20) },
  yuan: { fontSize: scaleSize(44) },
  before: { textDecorationLine: 'line-through' },
});
