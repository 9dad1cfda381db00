/*
 * Shows the stages of the main path in a grid of two columns, each with its badge, its course,
 * three nested arcs and the same three figures in words. It holds no state: the rings come fully
 * worked out, and presses go back through callbacks. WAYS gives the colours of both the arcs and
 * the dots beside the words, so the lines serve as a legend and the two can't drift apart.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Card } from '@/ui/Card';
import { Heading } from '@/ui/Heading';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { KeyBadge } from './KeyBadge';
import { getPercentNumber, WAYS, type PowerRing } from './report';
import { Rings } from './Rings';
import { ShowPill } from './ShowPill';

import type { Id } from '@/services/routeTypes';

type Props = {
  /**
   * The dividing lines count on four rings in two columns. Rings 0 and 2 get a line at their
   * right, rings 0 and 1 one below, and ring 3 none; with another number of rings, the test i < 2
   * would no longer mark the rows that have one beneath.
   */
  rings: PowerRing[];
  /**
   * Called with the ring's courseId as it is, even if the stage has no course; the screen's
   * openCourse drops an empty or zero id.
   */
  onCourse: (id: Id) => void;
  /** How the percentages come about. */
  onExplain: () => void;
  /**
   * Opens the same poster as the pill in the title bar.
   */
  onShow: () => void;
};

/** The four stages of the main path, each with all that was done for it. */
export const PowerCard = ({ rings, onCourse, onExplain, onShow }: Props) => (
  <Card>
    <View style={styles.head}>
      <Heading text="我的学习力" />
      <Pressable
        onPress={onExplain}
        hitSlop={14}
        accessibilityRole="button"
        accessibilityLabel="了解计算方式"
        style={styles.info}
      >
        <Icon name="information-circle-outline" size={36} color={colors.muted} />
      </Pressable>
      <ShowPill onPress={onShow} />
    </View>
    <Text look="note">从“看过”到“会用”，系统正在记录您的每一次进步</Text>
    <View style={styles.grid}>
      {rings.map((ring, i) => (
        <View key={ring.key} style={[styles.cell, i % 2 === 0 && styles.left]}>
          {i < 2 && <View style={styles.rule} />}
          <View style={styles.name}>
            <KeyBadge text={ring.key} color={ring.color} />
            <Pressable
              style={styles.course}
              onPress={() => onCourse(ring.courseId)}
              hitSlop={10}
              accessibilityRole="link"
            >
              <Text look="small" bold lines={1}>
                {ring.shortTitle}
              </Text>
            </Pressable>
          </View>
          <Rings progress={ring} sizes={[174, 142, 110]}>
            <Text look={getPercentNumber(ring.value) ? 'heading' : 'tiny'} bold lines={1} style={{ color: ring.color }}>
              {ring.value}
            </Text>
          </Rings>
          <View style={styles.lines}>
            <Line color={WAYS.study} label="视频学习" text={ring.study} />
            <Line color={WAYS.test} label="测试题" text={ring.test} />
            <Line color={WAYS.practice} label="场景练习" text={ring.practice} />
          </View>
        </View>
      ))}
    </View>
  </Card>
);

/**
 * The label takes up the free width, so the figures of the three lines end at the same right edge.
 */
const Line = ({ color, label, text }: { color: string; label: string; text: string }) => (
  <View style={styles.line}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <Text look="tiny" style={styles.label}>
      {label}
    </Text>
    <Text look="tiny" color="ink">
      {text}
    </Text>
  </View>
);

/**
 * info fills the rest of the heading's row and thereby pushes the pill to the right end. A cell is
 * exactly half the grid, so its space has to be padding: a margin would make two cells wider than
 * the row and wrap the second. The rule is placed absolutely and so takes part in neither the
 * cell's height nor its gaps.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', marginBottom: scaleSize(8) },
  info: { flex: 1, marginLeft: scaleSize(10) },
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginTop: scaleSize(16) },
  cell: { width: '50%', alignItems: 'center', gap: scaleSize(20), padding: scaleSize(20) },
  left: { borderRightWidth: StyleSheet.hairlineWidth, borderRightColor: colors.edge },
  rule: {
    position: 'absolute',
    left: scaleSize(20),
    right: scaleSize(20),
    bottom: 0,
    height: StyleSheet.hairlineWidth,
    backgroundColor: colors.edge,
  },
  name: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(10) },
  course: { flexShrink: 1 },
  lines: { alignSelf: 'stretch', gap: scaleSize(4) },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(10) },
  dot: { width: scaleSize(12), height: scaleSize(12), borderRadius: corner.round },
  label: { flex: 1 },
});
