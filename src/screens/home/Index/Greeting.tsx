/*
 * Draws the greeting card in one of two states, set by whether today's flower is already worn.
 * With the flower a press on the card opens the medals; without it the card and its red pill both
 * lead to `onStudy`. Below that stands the number of wearers if it is large enough, and else the
 * greeting from the study data.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { useIsFocused } from '@react-navigation/native';

import { Pulse } from '@/platform/pulse';
import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { isNull, isOne } from '@/base/text';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { amount, figure, shortName, type Study } from './snapshot';
import { FLOWER, Wearers } from './Wearers';

/**
 * The count has to be above this, so 100 wearers still show the greeting and 101 show the row of
 * wearers.
 */
const MANY = 100;
const BEAT = 720;

type Props = { study: Study; onMedals: () => void; onStudy: () => void };

/** Greets the learner, who wears a little red flower on every day of study. */
export function Greeting({ study, onMedals, onStudy }: Props) {
  // No name means no card at all. The early return is allowed here because this component calls no
  // hooks; the focus hook lives in `WearPill`.
  const nickname = figure(study, 'nickname', '');
  if (isNull(nickname)) return null;
  const wears = isOne(figure(study, 'isflower', 0));
  const wearers = amount(study, 'totalflower');
  // `hasButtons` is set just in the state where the card holds the pill, which is a button of its
  // own.
  return (
    <Card onPress={wears ? onMedals : onStudy} hasButtons={!wears} style={styles.card}>
      <View style={styles.top}>
        <Text look="heading" lines={1} style={styles.welcome}>
          欢迎 {shortName(String(nickname))}
        </Text>
        {wears && <Image source={FLOWER} style={styles.flower} />}
        <View style={styles.gap} />
        {wears ? (
          <Text look="note" color="red">
            今日已戴上小红花
          </Text>
        ) : (
          <WearPill onPress={onStudy} />
        )}
      </View>
      {wearers > MANY ? (
        <Wearers count={wearers} wears={wears} />
      ) : (
        <Text look="small" color="soft">
          {study.greeting}
        </Text>
      )}
    </Card>
  );
}

function WearPill({ onPress }: { onPress: () => void }) {
  // Nobody sees it beat under another screen, which would scroll less smoothly for it.
  const isFocused = useIsFocused();
  // The beat follows the focus of the screen: it is off while another screen is in front and on
  // again after the return.
  return (
    <Pressable style={styles.pill} onPress={onPress} accessibilityRole="button">
      <Pulse isOn={isFocused} time={BEAT} opacity={[0.78, 1]} scale={1.12} eases style={styles.beating}>
        <Image source={FLOWER} style={styles.flower} />
      </Pulse>
      <Text look="note" color="white" bold>
        我要戴上小红花
      </Text>
      <Icon name="chevron-forward" size={26} color={colors.white} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { gap: scaleSize(20) },
  top: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(8) },
  welcome: { flexShrink: 1 },
  gap: { flexGrow: 1 },
  flower: { width: scaleSize(34), height: scaleSize(34) },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(8),
    height: scaleSize(56),
    paddingHorizontal: scaleSize(10),
    borderRadius: corner.round,
    backgroundColor: colors.red,
  },
  beating: { padding: scaleSize(3), borderRadius: corner.round, backgroundColor: colors.cream },
});
