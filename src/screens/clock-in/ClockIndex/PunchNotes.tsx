/*
 * Draws the notes that go below the poster. `RuleLines` gives a line to each of the two rules it
 * receives and vanishes when it has neither. `ShareHint` is fixed text in two numbered steps, the
 * second of which depends on `wxAllowed()`. Nothing here can be pressed or keeps any state.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { wxAllowed } from '@/base/CONST';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { isOne } from '@/base/text';
import { Text } from '@/ui/Text';

import type { PunchRule } from './calendar';

/** Below the poster: which of today's two punches are made. */
export const RuleLines = ({ morning, evening }: { morning?: PunchRule; evening?: PunchRule }) =>
  morning || evening ? (
    <View style={styles.rules}>
      {morning && <RuleLine name="早打卡" rule={morning} />}
      {evening && <RuleLine name="晚打卡" rule={evening} />}
    </View>
  ) : null;

const RuleLine = ({ name, rule }: { name: string; rule: PunchRule }) => {
  // Both 1 and '1' count as made. A rule without `is_punch` reads as not made yet.
  const isMade = isOne(rule.is_punch);
  return (
    <View style={styles.rule}>
      <Text look="small">
        {name}：{rule.start}-{rule.end}
      </Text>
      <Text look="small" bold={isMade} color={isMade ? 'honey' : 'muted'}>
        {isMade ? '已打卡' : '未打卡'}
      </Text>
    </View>
  );
};

/** What to do with the verse and the poster. It only tells; the buttons stand elsewhere. */
export const ShareHint = () => (
  <View style={styles.hint}>
    <Text look="note" color="soft">
      让你的好习惯影响更多好友吧！向朋友道早安/晚安
    </Text>
    <View style={styles.steps}>
      <Step number={1} text="点击复制文案" />
      <Step number={2} text={wxAllowed() ? '点击分享图片按钮去分享' : undefined} />
    </View>
  </View>
);

/**
 * Without a text the number stands alone, as it does for step 2 where `wxAllowed()` is false.
 */
const Step = ({ number, text }: { number: number; text?: string }) => (
  <View style={styles.step}>
    <View style={styles.badge}>
      <Text look="tiny" color="ink" bold>
        {number}
      </Text>
    </View>
    {text && (
      <Text look="note" color="soft">
        {text}
      </Text>
    )}
  </View>
);

/**
 * `rules` has the width of the box in `PunchBox`, 504, so change the two together. `steps` may
 * wrap, which lets the second step move below the first on a narrow card.
 */
const styles = StyleSheet.create({
  rules: { alignSelf: 'center', width: scaleSize(504), gap: scaleSize(12) },
  rule: { flexDirection: 'row', justifyContent: 'space-between' },
  hint: {
    gap: scaleSize(12),
    padding: scaleSize(20),
    borderRadius: corner.small,
    backgroundColor: colors.sand,
  },
  steps: { flexDirection: 'row', flexWrap: 'wrap', gap: scaleSize(16) },
  step: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(8) },
  badge: {
    width: scaleSize(36),
    height: scaleSize(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.brand,
  },
});
