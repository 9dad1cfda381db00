import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Span, Text } from '@/ui/Text';
import { fractionOf } from './courseFigures';

type Props = {
  /** 学, 测 or 练. */
  label: string;
  /** What was done of what there is, "3/12". */
  text: string;
  color: string;
};

/** How much of one way to learn a course is done, in words and as a bar. */
export const Meter = ({ label, text, color }: Props) => (
  <View style={styles.meter}>
    <Text look="note" lines={1}>
      {label}
      {'  '}
      <Span bold color="green">
        {text}
      </Span>
    </Text>
    <View style={styles.track}>
      <View style={[styles.done, { width: `${fractionOf(text) * 100}%`, backgroundColor: color }]} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  meter: { flex: 1, gap: scaleSize(6) },
  track: { height: scaleSize(8), borderRadius: corner.round, overflow: 'hidden', backgroundColor: colors.sand },
  done: { height: '100%', borderRadius: corner.round },
});
