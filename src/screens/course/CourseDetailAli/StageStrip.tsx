/*
 * Draws the stages of a course side by side and marks how far a completion rate has brought the
 * learner. `stageOf` turns the rate into a position in `STAGES`, and each stage takes its look
 * from comparing its own position with that.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { STAGES, stageOf } from './summary';

/** The titles that the learner earns on the way through a course. */
export function StageStrip({ rate }: { rate: number }) {
  const current = stageOf(rate);
  return (
    <View style={styles.strip}>
      {STAGES.map(({ from, title }, i) => {
        // The current stage counts as reached. With `current` at 1, stages 0 and 1 get the tick
        // and stage 2 shows the rate that unlocks it.
        const reached = i <= current;
        // `Math.sign` gives -1, 0 or 1, and adding 1 makes it an index into `TITLE`: with
        // `current` at 1, stage 0 is 'ink', stage 1 'brown' and stage 3 'muted'.
        return (
          <View key={title} style={styles.stage}>
            <View style={[styles.circle, reached && styles.reached]}>
              {reached && <Icon name="checkmark" size={24} />}
            </View>
            <Text look="tiny" center lines={2} bold={i === current} color={TITLE[Math.sign(i - current) + 1]}>
              {title}
            </Text>
            <Text look="tiny" center color={i === current ? 'honey' : 'muted'}>
              {i === current ? '当前' : reached ? '已获得' : `${from}%解锁`}
            </Text>
          </View>
        );
      })}
    </View>
  );
}

/** Of a stage that is passed, the current one, and one that is to come. */
const TITLE = ['ink', 'brown', 'muted'] as const;

/**
 * Shared by width, height and radius, because the shape is a circle just as long as the radius is
 * half the side.
 */
const SIDE = scaleSize(34);

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', marginTop: scaleSize(28) },
  stage: { flex: 1, alignItems: 'center', gap: scaleSize(8) },
  circle: {
    width: SIDE,
    height: SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIDE / 2,
    backgroundColor: colors.edge,
  },
  reached: { backgroundColor: colors.brand },
});
