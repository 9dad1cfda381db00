import { useEffect, useEffectEvent, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsFocused } from '@react-navigation/native';

import { colors } from '@/base/colors';
import { Overlay } from '@/ui/Overlay';

/** Holds a page's video over the whole screen. It goes back to its place when another screen opens. */
export function FullScreen({ onLeave, children }: { onLeave: () => void; children: ReactNode }) {
  const isInFront = useIsFocused();
  const leave = useEffectEvent(onLeave);
  useEffect(() => {
    if (!isInFront) leave();
  }, [isInFront]);
  return (
    <Overlay onClose={onLeave}>
      <View style={styles.ground}>{children}</View>
    </Overlay>
  );
}

const styles = StyleSheet.create({ ground: { flex: 1, backgroundColor: colors.black } });
