/*
 * Shows the remark on a graded answer under the picture and name of whoever graded it. An empty or
 * missing remark gives null, so a caller can place it without a check of its own, and a grader
 * alone is not shown.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Avatar } from '@/shared/people/Avatar';
import { Text } from '@/ui/Text';

/** Who has graded a paper. */
export type Grader = { head?: string; teacher?: string };

/** What the assistant says of an answer; nothing where nothing was said. */
export const AssistantRemark = ({ by: { head, teacher }, remark }: { by: Grader; remark?: string }) =>
  remark ? (
    <View style={styles.block}>
      <View style={styles.who}>
        <View>
          <Avatar head={head} size={80} />
          <View style={styles.badge}>
            <Text look="tiny" color="ink" style={styles.label}>
              助教
            </Text>
          </View>
        </View>
        <Text bold lines={1} style={styles.name}>
          {teacher}
        </Text>
      </View>
      <Text>助教批语：{remark}</Text>
    </View>
  ) : null;

/**
 * The badge spans the width of the picture to centre its label and hangs below its edge by the
 * negative bottom. The name may shrink, so a long one is cut to its line instead of widening the
 * row.
 */
const styles = StyleSheet.create({
  block: { gap: scaleSize(20) },
  who: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20) },
  badge: { position: 'absolute', left: 0, right: 0, bottom: -scaleSize(10), alignItems: 'center' },
  label: {
    paddingHorizontal: scaleSize(10),
    borderRadius: corner.round,
    overflow: 'hidden',
    lineHeight: scaleSize(30),
    backgroundColor: colors.brand,
  },
  name: { flexShrink: 1 },
});
