import { useEffect, useEffectEvent } from 'react';
import { useIsFocused } from '@react-navigation/native';

import { CONST } from '@/base/CONST';
import { useLoadingNote } from '@/services/useLoadingNote';
import { Share } from './Share';
import { SharePicture } from './SharePicture';

import type { usePosterCapture } from './usePosterCapture';

type Captured = {
  /** From `usePosterCapture`, for a poster that is on the screen. */
  capture: Omit<ReturnType<typeof usePosterCapture>, 'poster'>;
  isShow: boolean;
  onClose: () => void;
};

type Props = Captured & {
  closesWhenSaved?: string;
  /**
   * Whoever asks too early reads that the picture is being made, and everybody hears when it can't be.
   * Without it they wait in the open sheet, and only who waits hears of a failure.
   */
  tellsProgress?: boolean;
  /** The sheet is open, with the picture. */
  onShown?: () => void;
};

/** `SharePicture` for a poster whose picture may still be on its way, or fail; it is then tried anew with the next press. */
export function CapturedPicture({ capture, tellsProgress = false, onShown, ...sheet }: Props) {
  const { isShow, onClose } = sheet;
  const isAwaited = isShow && tellsProgress && !capture.imgurl;
  useSaysWaiting(isAwaited, onClose);
  useFailure({ capture, isShow, onClose }, tellsProgress);

  const isShown = isShow && !!capture.imgurl;
  const tellShown = useEffectEvent(() => onShown?.());
  useEffect(() => {
    if (isShown) tellShown();
  }, [isShown]);

  return <SharePicture {...sheet} isShow={isShow && !isAwaited} picture={capture.imgurl} />;
}

/** The same with `Share`, for a poster that fills its screen and need not be shown again. */
export function CapturedShare({ capture, isShow, onClose }: Captured) {
  const isAwaited = isShow && !capture.imgurl;
  useSaysWaiting(isAwaited, onClose);
  useFailure({ capture, isShow, onClose });
  return <Share isShow={isShow && !isAwaited} hide={onClose} sharePic={capture.imgurl} shareType="image" isSavePic />;
}

/** Whoever leaves the screen meanwhile has given it up. */
function useSaysWaiting(isAwaited: boolean, onClose: () => void) {
  useLoadingNote(isAwaited, { data: '正在生成海报...' });
  const isInFront = useIsFocused();
  const giveUp = useEffectEvent(() => isAwaited && onClose());
  useEffect(() => {
    if (!isInFront) giveUp();
  }, [isInFront]);
}

/** Tells who waits, or everybody, that there is no picture. The next one to ask starts another try. */
function useFailure({ capture: { hasFailed, retry }, isShow, onClose }: Captured, tellsAll = false) {
  const tellFailure = useEffectEvent(() => {
    if (!isShow && !tellsAll) return;
    CONST.WToast('海报生成失败，请稍后重试');
    onClose();
  });
  useEffect(() => {
    if (hasFailed) tellFailure();
  }, [hasFailed]);

  const tryAgain = useEffectEvent(retry);
  useEffect(() => {
    if (isShow) tryAgain();
  }, [isShow]);
}
