import { useEffect, useEffectEvent } from 'react';

import { CONST } from '@/base/CONST';
import { SharePicture } from './SharePicture';

import type { usePosterCapture } from './usePosterCapture';

type Props = {
  /** From `usePosterCapture`, for a poster that is on the screen. */
  capture: Omit<ReturnType<typeof usePosterCapture>, 'poster'>;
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
};

/** `SharePicture` for a poster whose picture may still be on its way, or fail; it is then tried anew with the next press. */
export function CapturedPicture({ capture, tellsProgress = false, onShown, ...sheet }: Props) {
  const { imgurl, hasFailed, retry } = capture;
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

  const tryAgain = useEffectEvent(retry);
  useEffect(() => {
    if (isShow) tryAgain();
  }, [isShow]);

  return <SharePicture {...sheet} isShow={isShow && !isAwaited} picture={imgurl} />;
}
