import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Card } from '@/ui/Card';
import { Image } from '@/ui/Image';
import { Text } from '@/ui/Text';

// What the screens of the diagnosis training share.

/** A screen without a title bar, below the status bar. */
export const TrainingPage = ({ children }: { children: ReactNode }) => <View style={styles.page}>{children}</View>;

/** 青禾小岚, who leads through the training. `size` is a design length. */
export const Xiaolan = ({ size }: { size: number }) => (
  <Image
    source={require('@/assets/images/diagnosis_training/xiaolan.jpg')}
    style={{ width: scaleSize(size), height: scaleSize(size), borderRadius: scaleSize(size / 2) }}
    accessibilityLabel="青禾小岚"
  />
);

/** Three figures side by side, each over what it counts. */
export const Figures = ({ figures }: { figures: [figure: string, of: string][] }) => (
  <Card style={styles.figures}>
    {figures.map(([figure, of]) => (
      <View key={of} style={styles.figure}>
        <Text look="figure" lines={1}>
          {figure}
        </Text>
        <Text look="note" lines={1}>
          {of}
        </Text>
      </View>
    ))}
  </Card>
);

export const NumberedLines = ({ title, lines }: { title: string; lines: string[] }) => (
  <Card title={title} marked>
    <View style={styles.lines}>
      {lines.map((line, place) => (
        <View key={line} style={styles.line}>
          <Badge number={place + 1} />
          <Text style={styles.text}>{line}</Text>
        </View>
      ))}
    </View>
  </Card>
);

/** A number in a circle; green for what is under way. */
export const Badge = ({ number, isCurrent = false }: { number: number; isCurrent?: boolean }) => (
  <View style={[styles.badge, isCurrent && styles.current]}>
    <Text look="note" bold color={isCurrent ? 'white' : 'brown'}>
      {number}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: CONST.statusheight, backgroundColor: colors.ground },
  figures: { flexDirection: 'row', paddingHorizontal: scaleSize(12) },
  figure: { flex: 1, alignItems: 'center', gap: scaleSize(4) },
  lines: { gap: scaleSize(24) },
  line: { flexDirection: 'row', gap: scaleSize(20) },
  text: { flex: 1 },
  badge: {
    width: scaleSize(44),
    height: scaleSize(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.cream,
  },
  current: { backgroundColor: colors.green },
});
