/*
 * Shows the lines of an order in one card. It loads nothing itself: the caller runs useRecord and
 * passes its view, Loaded hands the lines on once they are there, and each becomes a ProductRow
 * with price, points, kind and count.
 */
import { StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { textOf } from '@/base/text';
import { type useRecord } from '@/services/useRecord';
import { Card } from '@/ui/Card';
import { Loaded } from '@/ui/Loaded';
import { Text } from '@/ui/Text';
import { withCents } from '../parts/prices';
import { ProductRow } from '../parts/ProductRow';

import type { Id } from '@/services/routeTypes';

export type Ordered = { img_path?: string; name?: string; price?: Id; integral?: Id; skuname?: string; nums?: Id };

/** All that came with the order. One product has its room before it is there, so that nothing below moves. */
export const OrderedCard = ({ view }: { view: ReturnType<typeof useRecord<unknown, Ordered[]>>['view'] }) => (
  <Card style={styles.card}>
    <Loaded {...view} small>
      {lines => lines.map((line, place) => <Line key={place} line={line} />)}
    </Loaded>
  </Card>
);

/**
 * Points and count go through textOf because a missing value put straight into a template would
 * read "undefined".
 */
const Line = ({ line }: { line: Ordered }) => (
  <ProductRow product={line} lines={2}>
    <Text look="small" color="honey">{`￥${withCents(line.price)}  ${textOf(line.integral)}小禾穗`}</Text>
    <View style={styles.foot}>
      <Text look="note" style={styles.sku}>
        {line.skuname}
      </Text>
      <Text look="note">{`共${textOf(line.nums)}件`}</Text>
    </View>
  </ProductRow>
);

/**
 * sku takes all the free width of the foot, which pushes the count to the right edge even where no
 * kind is named.
 */
const styles = StyleSheet.create({
  card: { minHeight: scaleSize(216), justifyContent: 'center', gap: scaleSize(24) },
  foot: { flexDirection: 'row', gap: scaleSize(16) },
  sku: { flex: 1 },
});
