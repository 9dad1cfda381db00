/*
 * Lists the products of an order with number and price, and the hotline below them. A line gets
 * its review button only when the whole order allows it and its own `iscomment` is 0. Without
 * lines there is no card at all, so the hotline does not stand alone.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { settings } from '@/base/settings';
import { same, textOf } from '@/base/text';
import { Card } from '@/ui/Card';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';
import { ProductRow } from '../parts/ProductRow';

import type { MallOrderLine } from './order';

/**
 * `onReview` gets the whole line, from which the page takes the ids it needs.
 */
type Props = { lines: MallOrderLine[]; canBeReviewed: boolean; onReview: (line: MallOrderLine) => void };

/** What was ordered, and who can be asked about it. */
export const LinesCard = ({ lines, canBeReviewed, onReview }: Props) =>
  lines.length > 0 ? (
    <Card>
      {lines.map((line, place) => (
        <ProductRow key={place} product={line} count={`X${textOf(line.nums)}`} size={130} style={styles.line}>
          <View style={styles.foot}>
            <Text color="honey">{`¥${textOf(line.price)}`}</Text>
            {canBeReviewed && same(line.iscomment, 0) && <SmallButton title="去评论" onPress={() => onReview(line)} />}
          </View>
        </ProductRow>
      ))}
      <Text look="note" center>{` 官方客服：${settings.hotlineText}`}</Text>
    </Card>
  ) : null;

/**
 * The least height of `foot` keeps lines without a button from becoming flatter than that.
 */
const styles = StyleSheet.create({
  line: {
    marginBottom: scaleSize(24),
    paddingBottom: scaleSize(24),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.edge,
  },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: scaleSize(56) },
});
