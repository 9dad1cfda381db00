import { useRef, useState } from 'react';
import { useNavigation } from '@react-navigation/native';

import { mediaApi } from './endpoints';
import { getFetch, isOk, type ApiReply } from './request';
import { nativeModule } from '@/platform/nativeModule';
import { phone } from '@/platform/os';
import { CONST } from '@/base/CONST';
import { firstSet, messageOf } from '@/base/text';
import { useBusy } from './useBusy';
import { useLoadingNote } from './useLoadingNote';
import { isWeChatInstalled } from './share';

/** The academy's WeChat mini program, as its web host describes it. */
type MiniProgramInfo = ApiReply & { userName?: string; miniProgramType?: number } & Partial<Record<PathField, string>>;

export type PathField = 'path' | 'path2' | 'path3' | 'path4';

type LaunchRequest = { userName?: string; miniProgramType?: number; path?: string };
type Wxpay = {
  isSupported(): Promise<{ isSupported: boolean }>;
  launchMiniProgram(request: LaunchRequest, done: () => void): void;
};
/** Milliseconds until WeChat is in front. Till then a finger that taps twice still meets the button. */
const COMING = 1000;

type IosLauncher = { LaunchWxMiniProgram(request: string): Promise<unknown> };

const canLaunch = async () =>
  phone.os === 'android' ? (await nativeModule<Wxpay>('Wxpay')?.isSupported?.())?.isSupported : isWeChatInstalled();

async function launch(request: LaunchRequest) {
  if (phone.os === 'android') return nativeModule<Wxpay>('Wxpay')?.launchMiniProgram?.(request, () => {});
  try {
    await nativeModule<IosLauncher>('LaunchWxMiniProgramModule')?.LaunchWxMiniProgram?.(JSON.stringify(request));
  } catch (error) {
    CONST.WToast(messageOf(error));
  }
}

/**
 * Opens pages of the mini program in WeChat. Its description is read once for each screen that uses
 * it: by the first `open`, or before by `load`. Whoever has left the screen by then stays in the app. A `quiet`
 * screen shows no note meanwhile, nor why the description was refused.
 */
export function useMiniProgram({ quiet = false } = {}) {
  const info = useRef<MiniProgramInfo>(undefined);
  const navigation = useNavigation();
  const oneAtATime = useBusy();
  const [isReading, setIsReading] = useState(false);
  useLoadingNote(isReading && !quiet);

  const load = async () => {
    const reply = await getFetch(mediaApi.wxPath, {}, quiet ? undefined : () => {});
    if (isOk(reply)) info.current = reply;
  };

  /** What WeChat is asked to open, or why it can't be; nothing when the academy told nothing. */
  const prepare = async (pages: PathField[]): Promise<LaunchRequest | string | undefined> => {
    if (!info.current) await load();
    if (!info.current || !navigation.isFocused()) return undefined;
    const { userName, miniProgramType } = info.current;
    if (!userName) return '小程序配置获取失败';
    const path = firstSet(info.current, pages) ?? '';
    return (await canLaunch()) ? { userName, miniProgramType, path } : '请安装微信';
  };

  /** Opens the first of these pages that the academy has. */
  const open = (...pages: PathField[]) =>
    oneAtATime(async () => {
      setIsReading(true);
      const request = await prepare(pages).catch(() => undefined);
      setIsReading(false);
      if (typeof request === 'string') return CONST.WToast(request);
      if (!request) return;
      launch(request).catch(() => {});
      await new Promise(resolve => setTimeout(resolve, COMING));
    });

  return { load, open };
}
