import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { textOf } from '@/base/text';
import { Card } from '@/ui/Card';
import { Image } from '@/ui/Image';
import { Text } from '@/ui/Text';
import { withCents } from '../parts/prices';

import type { Id } from '@/services/routeTypes';

export type Ordered = { img_path?: string; name?: string; price?: Id; integral?: Id; skuname?: string; nums?: Id };

/** All that came with the order. */
export const OrderedCard = ({ lines }: { lines: Ordered[] }) => (
  <Card style={styles.card}>
    {lines.map((line, place) => (
      <View key={place} style={styles.line}>
        <Image source={line.img_path} style={styles.picture} contentFit="cover" />
        <View style={styles.words}>
          <Text lines={2}>{line.name}</Text>
          <Text look="small" color="honey">{`￥${withCents(line.price)}  ${textOf(line.integral)}小禾穗`}</Text>
          <View style={styles.foot}>
            <Text look="note" style={styles.sku}>
              {line.skuname}
            </Text>
            <Text look="note">{`共${textOf(line.nums)}件`}</Text>
          </View>
        </View>
      </View>
    ))}
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: scaleSize(24) },
  line: { flexDirection: 'row', gap: scaleSize(20) },
  picture: {
    width: scaleSize(160),
    height: scaleSize(160),
    borderRadius: corner.small,
    backgroundColor: colors.sand,
  },
  words: { flex: 1, justifyContent: 'space-between' },
  foot: { flexDirection: 'row', gap: scaleSize(16) },
  sku: { flex: 1 },
});
