import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { CONST } from '@/base/CONST';
import { Poster } from './Poster';
import { SharePicture } from './SharePicture';
import { usePosterCapture } from './usePosterCapture';

type Props = {
  /** Everything that the card shows: when it changes, another picture is taken. */
  tells: unknown;
  isShow: boolean;
  onClose: () => void;
  closesWhenSaved?: string;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * A card that nobody sees but as the picture that is handed to others. The picture is there before
 * anybody asks for it.
 */
export function SharedCard({ tells, style, children, ...sheet }: Props) {
  const [attempt, setAttempt] = useState(1);
  const of = JSON.stringify([tells, attempt]);
  const { poster, imgurl, hasFailed } = usePosterCapture(true, { of, atLeast: 1000 });
  const { isShow, onClose } = sheet;
  const giveUp = useEffectEvent(() => {
    CONST.WToast('海报生成失败，请稍后重试');
    onClose();
    // Another one may be there by the next press.
    setAttempt(attempt + 1);
  });
  useEffect(() => {
    if (isShow && hasFailed) giveUp();
  }, [isShow, hasFailed]);
  return (
    <>
      <View style={styles.backstage} pointerEvents="none" aria-hidden>
        <Poster of={poster} style={style}>
          {children}
        </Poster>
      </View>
      <SharePicture {...sheet} picture={imgurl} />
    </>
  );
}

const styles = StyleSheet.create({ backstage: { position: 'absolute', top: 0, left: -10000 } });
