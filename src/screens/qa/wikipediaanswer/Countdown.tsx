import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useIsFocused } from '@react-navigation/native';

import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Text } from '@/ui/Text';
import { countdownText } from './countdown';

/** The band that says when the learner gets the money back; it goes away one second after it has reached zero. */
export function Countdown({ seconds }: { seconds: number }) {
  const [end] = useState(() => Date.now() + seconds * 1000);
  const [left, setLeft] = useState(seconds);
  const runs = useIsFocused() && seconds > 0 && left >= 0;

  useEffect(() => {
    if (!runs) return;
    // By the clock: timers stand still while the app is away.
    const tick = () => setLeft(Math.round((end - Date.now()) / 1000));
    tick();
    const timer = setInterval(tick, 1000);
    return () => clearInterval(timer);
  }, [runs, end]);

  if (!(seconds > 0) || left < 0) return null;
  return (
    <Text look="small" color="brown" center style={styles.band}>
      {countdownText(left)}
    </Text>
  );
}

const styles = StyleSheet.create({
  band: { paddingVertical: scaleSize(14), paddingHorizontal: margin, backgroundColor: colors.cream },
});
