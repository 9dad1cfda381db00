import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Image } from '@/ui/Image';
import { Text } from '@/ui/Text';

type Props = {
  product: { img_path?: string; name?: string };
  /** How many there are, beside the name. */
  count?: string;
  /** Of the name; all of them where there is no number. */
  lines?: number;
  /** Of the picture, in the 750-wide design. */
  size?: number;
  style?: StyleProp<ViewStyle>;
  /** Below the name, down to the foot of the picture. */
  children: ReactNode;
};

/** Something that is or was ordered. */
export const ProductRow = ({ product, count, lines, size = 160, style, children }: Props) => (
  <View style={[styles.row, style]}>
    <Image
      source={product.img_path}
      style={[styles.picture, { width: scaleSize(size), height: scaleSize(size) }]}
      contentFit="cover"
    />
    <View style={styles.words}>
      <View style={styles.top}>
        <Text lines={lines} style={styles.name}>
          {product.name}
        </Text>
        {count && (
          <Text look="small" color="muted">
            {count}
          </Text>
        )}
      </View>
      {children}
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: scaleSize(20) },
  picture: { borderRadius: corner.small, backgroundColor: colors.sand },
  words: { flex: 1, justifyContent: 'space-between' },
  top: { flexDirection: 'row', gap: scaleSize(16) },
  name: { flex: 1 },
});
