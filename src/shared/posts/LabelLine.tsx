/*
 * Draws a wrapping row of pressable chips from a post's labels, with an optional node behind the
 * last one. A press hands the label's id to the host, which decides where it leads. With neither
 * labels nor `end` nothing is drawn, so no empty row takes up space; `end` alone still gets the
 * row.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { bareLabel } from '@/shared/labels/labels';
import { Text } from '@/ui/Text';

import type { Id, Label } from '@/services/routeTypes';

/**
 * `lable_id` also serves as the React key, so an id may stand only once in `labels`.
 */
type Props = { labels?: Label[]; onPress: (id: Id) => void; end?: ReactNode };

/** What a post is about; each label leads to all posts that carry it. */
export const LabelLine = ({ labels = [], onPress, end }: Props) =>
  labels.length > 0 || end ? (
    <View style={styles.line}>
      {labels.map(({ lable_id, lable_name }) => (
        <Pressable
          key={lable_id}
          style={({ pressed }) => [styles.chip, pressed && styles.pressed]}
          onPress={() => onPress(lable_id)}
          hitSlop={6}
          accessibilityRole="link"
        >
          <Text look="note" color="brown" lines={1}>
            {`#${bareLabel(lable_name)}`}
          </Text>
        </Pressable>
      ))}
      {end}
    </View>
  ) : null;

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: scaleSize(12) },
  chip: {
    maxWidth: '100%',
    paddingVertical: scaleSize(4),
    paddingHorizontal: scaleSize(18),
    borderRadius: corner.round,
    backgroundColor: colors.cream,
  },
  pressed: { opacity: 0.7 },
});
