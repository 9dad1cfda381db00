import { useState } from 'react';
import { Pressable, StyleSheet, type PressableProps } from 'react-native';

import { useBusy } from '@/services/useBusy';

type Props = Omit<PressableProps, 'onPress'> & {
  /** What it yields tells how long the work takes. */
  onPress?: () => unknown;
};

/** Work that ends sooner needs no sign. */
const MOMENT = 300;

/** Something to press that fades while it is at work, so that nobody presses again. Further presses are dropped. */
export function BusyPressable({ onPress, style, ...props }: Props) {
  const [isAtWork, setIsAtWork] = useState(false);
  const once = useBusy();
  const press = () =>
    once(async () => {
      const timer = setTimeout(() => setIsAtWork(true), MOMENT);
      try {
        await onPress?.();
      } finally {
        clearTimeout(timer);
        setIsAtWork(false);
      }
    });
  return (
    <Pressable
      {...props}
      style={state => [typeof style === 'function' ? style(state) : style, isAtWork && styles.atWork]}
      onPress={onPress && press}
      aria-busy={isAtWork}
    />
  );
}

const styles = StyleSheet.create({ atWork: { opacity: 0.4 } });
