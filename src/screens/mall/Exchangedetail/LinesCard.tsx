import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { settings } from '@/base/settings';
import { same, textOf } from '@/base/text';
import { Card } from '@/ui/Card';
import { Image } from '@/ui/Image';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';

import type { MallOrderLine } from './order';

type Props = { lines: MallOrderLine[]; canBeReviewed: boolean; onReview: (line: MallOrderLine) => void };

/** What was ordered, and who can be asked about it. */
export const LinesCard = ({ lines, canBeReviewed, onReview }: Props) =>
  lines.length > 0 ? (
    <Card>
      {lines.map((line, place) => (
        <View key={place} style={styles.line}>
          <Image source={line.img_path} style={styles.picture} contentFit="cover" />
          <View style={styles.words}>
            <View style={styles.row}>
              <Text style={styles.name}>{line.name}</Text>
              <Text look="small" color="muted">{`X${textOf(line.nums)}`}</Text>
            </View>
            <View style={[styles.row, styles.foot]}>
              <Text color="honey">{`¥${textOf(line.price)}`}</Text>
              {canBeReviewed && same(line.iscomment, 0) && (
                <SmallButton title="去评论" onPress={() => onReview(line)} />
              )}
            </View>
          </View>
        </View>
      ))}
      <Text look="note" center>{` 官方客服：${settings.hotlineText}`}</Text>
    </Card>
  ) : null;

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    gap: scaleSize(20),
    marginBottom: scaleSize(24),
    paddingBottom: scaleSize(24),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.edge,
  },
  picture: {
    width: scaleSize(130),
    height: scaleSize(130),
    borderRadius: corner.small,
    backgroundColor: colors.sand,
  },
  words: { flex: 1 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: scaleSize(16) },
  foot: { alignItems: 'center', minHeight: scaleSize(56), marginTop: 'auto' },
  name: { flex: 1 },
});
