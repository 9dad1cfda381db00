import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { Icon } from './Icon';

const MOST = 5;

type Props = {
  /** How many are lit. */
  count: number;
  /** A design length. */
  size: number;
  /** What is rated, where there is more than one thing. */
  of?: string;
  /** A press gives that many. */
  onChange?: (count: number) => void;
  /** Also the ones that are not lit, where nobody can press. */
  all?: boolean;
};

/** A rating. */
export const Stars = ({ count, size, of = '', onChange, all = !!onChange }: Props) => (
  <View style={[styles.stars, onChange && { gap: scaleSize(size / 3) }]}>
    {Array.from({ length: all ? MOST : Math.min(count, MOST) }, (_, place) => {
      const lit = place < count;
      const star = <Icon name={lit ? 'star' : 'star-outline'} size={size} color={lit ? colors.brand : colors.faint} />;
      return onChange ? (
        <Pressable
          key={place}
          onPress={() => onChange(place + 1)}
          hitSlop={6}
          accessibilityRole="radio"
          accessibilityLabel={`${of}${place + 1}星`}
          aria-checked={place + 1 === count}
        >
          {star}
        </Pressable>
      ) : (
        <View key={place}>{star}</View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({ stars: { flexDirection: 'row', alignItems: 'center' } });
