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
  /**
   * Whoever asks too early reads that the picture is being made, and everybody hears when it can't be.
   * Without it they wait in the open sheet, and only who waits hears of a failure.
   */
  tellsProgress?: boolean;
  /** The sheet is open, with the picture. */
  onShown?: () => void;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * A card that nobody sees but as the picture that is handed to others. The picture is there before
 * anybody asks for it.
 */
export function SharedCard({ tells, tellsProgress = false, onShown, style, children, ...sheet }: Props) {
  const [attempt, setAttempt] = useState(1);
  const of = JSON.stringify([tells, attempt]);
  const { poster, imgurl, hasFailed } = usePosterCapture(true, { of, atLeast: 1000 });
  const { isShow, onClose } = sheet;

  const isAwaited = isShow && tellsProgress && !imgurl;
  useEffect(() => {
    if (!isAwaited) return;
    CONST.WModal({ data: '正在生成海报...' });
    return () => CONST.WModal();
  }, [isAwaited]);

  const isShown = isShow && !!imgurl;
  const tellShown = useEffectEvent(() => onShown?.());
  useEffect(() => {
    if (isShown) tellShown();
  }, [isShown]);

  const tellFailure = useEffectEvent(() => {
    if (!isShow && !tellsProgress) return;
    CONST.WToast('海报生成失败，请稍后重试');
    onClose();
  });
  useEffect(() => {
    if (hasFailed) tellFailure();
  }, [hasFailed]);

  const tryAgain = useEffectEvent(() => {
    if (hasFailed) setAttempt(attempt + 1);
  });
  useEffect(() => {
    if (isShow) tryAgain();
  }, [isShow]);

  return (
    <>
      <View style={styles.backstage} pointerEvents="none" aria-hidden>
        <Poster of={poster} style={style}>
          {children}
        </Poster>
      </View>
      <SharePicture {...sheet} isShow={isShow && !isAwaited} picture={imgurl} />
    </>
  );
}

const styles = StyleSheet.create({ backstage: { position: 'absolute', top: 0, left: -10000 } });
