import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';

export type PulseProps = {
  isOn: boolean;
  /** From one look to the other, in milliseconds; the way back takes as long. */
  time: number;
  opacity: [rest: number, far: number];
  /** How large it gets. */
  scale?: number;
  /** It slows down where it turns. */
  eases?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Goes back and forth between two looks for as long as it is on; else it rests in the first. */
export function Pulse({ isOn, time, opacity, scale = 1, eases = false, style, children }: PulseProps) {
  const [beat] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isOn) return;
    const to = (toValue: number) =>
      Animated.timing(beat, {
        toValue,
        duration: time,
        easing: eases ? Easing.inOut(Easing.ease) : Easing.linear,
        useNativeDriver: true,
        // Lists wait for the end of an interaction before they ask for more, and this one has none.
        isInteraction: false,
      });
    const loop = Animated.loop(Animated.sequence([to(1), to(0)]));
    loop.start();
    return () => {
      loop.stop();
      beat.setValue(0);
    };
  }, [beat, isOn, time, eases]);
  const between = (outputRange: [number, number]) => beat.interpolate({ inputRange: [0, 1], outputRange });
  return (
    <Animated.View style={[style, { opacity: between(opacity), transform: [{ scale: between([1, scale]) }] }]}>
      {children}
    </Animated.View>
  );
}
