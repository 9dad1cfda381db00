/*
 * Draws one product as a pressable row, with the cover on the left and the texts, price and call
 * to action on the right. The row keeps no state of its own: a press hands just the `id` to
 * `Proddetai`. The two note lines are left out when their text is empty, while the cover falls
 * back to a default picture.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { settings } from '@/base/settings';
import { navigate } from '@/services/navigation';
import { Image } from '@/ui/Image';
import { Text } from '@/ui/Text';
import { amountOf, listPrice } from '../parts/prices';

import type { Id } from '@/services/routeTypes';

export type Item = {
  id: Id;
  /**
   * Missing or empty, it gives way to `settings.defaultCover`, because the row tests it with `||`.
   */
  cover_img?: string;
  name?: string;
  /**
   * Stands between two hash signs above the name. Without it no line is drawn, so the column keeps
   * no gap for it.
   */
  sales_obj_desc?: string;
  desc?: string;
  paymethod?: Id;
  price?: Id;
  /**
   * Picks the word in the foot: an amount above 0, say 800, reads 去兑换, anything else 去购买.
   * `paymethod` has no part in that choice.
   */
  integral?: Id;
};

/** A product on the shelf. */
export const MallItem = ({ item }: { item: Item }) => (
  <Pressable
    style={({ pressed }) => [styles.item, pressed && styles.pressed]}
    onPress={() => navigate('Proddetai', { id: item.id })}
    accessibilityRole="button"
  >
    <Image source={pictureUrl(item.cover_img || settings.defaultCover)} style={styles.cover} contentFit="cover" />
    <View style={styles.words}>
      {item.sales_obj_desc ? (
        <Text look="note" color="honey" lines={1}>
          {`#${item.sales_obj_desc}#`}
        </Text>
      ) : null}
      <Text bold lines={1}>
        {item.name}
      </Text>
      {item.desc ? (
        <Text look="note" lines={2}>
          {item.desc}
        </Text>
      ) : null}
      <View style={styles.foot}>
        <Text look="small" bold color="honey" style={styles.price}>
          {listPrice(item)}
        </Text>
        <View style={styles.button}>
          <Text look="note" color="ink" bold>
            {amountOf(item.integral) > 0 ? '去兑换' : '去购买'}
          </Text>
        </View>
      </View>
    </View>
  </Pressable>
);

/**
 * `marginTop: 'auto'` pushes the foot to the lower edge of the words, which stretch to the height
 * of the row, so prices line up with the covers even under short texts.
 */
const styles = StyleSheet.create({
  item: {
    flexDirection: 'row',
    gap: scaleSize(24),
    paddingHorizontal: margin,
    paddingVertical: scaleSize(20),
    backgroundColor: colors.white,
  },
  pressed: { opacity: 0.7 },
  cover: {
    width: scaleSize(180),
    height: scaleSize(216),
    borderRadius: corner.small,
    backgroundColor: colors.sand,
  },
  words: { flex: 1, gap: scaleSize(6) },
  foot: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(12), marginTop: 'auto' },
  price: { flex: 1 },
  button: {
    paddingHorizontal: scaleSize(24),
    paddingVertical: scaleSize(8),
    borderRadius: corner.round,
    backgroundColor: colors.brand,
  },
});
