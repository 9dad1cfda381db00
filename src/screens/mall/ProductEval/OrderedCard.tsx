import { StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { textOf } from '@/base/text';
import { Card } from '@/ui/Card';
import { Text } from '@/ui/Text';
import { withCents } from '../parts/prices';
import { ProductRow } from '../parts/ProductRow';

import type { Id } from '@/services/routeTypes';

export type Ordered = { img_path?: string; name?: string; price?: Id; integral?: Id; skuname?: string; nums?: Id };

/** All that came with the order. */
export const OrderedCard = ({ lines }: { lines: Ordered[] }) => (
  <Card style={styles.card}>
    {lines.map((line, place) => (
      <ProductRow key={place} product={line} lines={2}>
        <Text look="small" color="honey">{`￥${withCents(line.price)}  ${textOf(line.integral)}小禾穗`}</Text>
        <View style={styles.foot}>
          <Text look="note" style={styles.sku}>
            {line.skuname}
          </Text>
          <Text look="note">{`共${textOf(line.nums)}件`}</Text>
        </View>
      </ProductRow>
    ))}
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: scaleSize(24) },
  foot: { flexDirection: 'row', gap: scaleSize(16) },
  sku: { flex: 1 },
});
