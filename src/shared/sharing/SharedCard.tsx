import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { CapturedPicture } from './CapturedPicture';
import { Poster } from './Poster';
import { usePosterCapture } from './usePosterCapture';

type Props = Omit<ComponentProps<typeof CapturedPicture>, 'capture'> & {
  /** Everything that the card shows: when it changes, another picture is taken. */
  tells: unknown;
  /** Milliseconds before the first picture is taken. */
  atLeast?: number;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * A card that nobody sees but as the picture that is handed to others. The picture is there before
 * anybody asks for it.
 */
export function SharedCard({ tells, atLeast = 1000, style, children, ...sheet }: Props) {
  const { poster, ...capture } = usePosterCapture(true, { of: JSON.stringify(tells), atLeast });
  return (
    <>
      <View style={styles.backstage} pointerEvents="none" aria-hidden>
        <Poster of={poster} style={style}>
          {children}
        </Poster>
      </View>
      <CapturedPicture {...sheet} capture={capture} />
    </>
  );
}

const styles = StyleSheet.create({ backstage: { position: 'absolute', top: 0, left: -10000 } });
