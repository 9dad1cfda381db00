import { useEffect, useRef } from 'react';

import { mediaApi } from '@/net/endpoints';
import { getFetch, isOk, type ApiReply } from '@/net/request';
import { nativeModule } from '@/platform/nativeModule';
import { phone } from '@/platform/os';
import { CONST } from '@/ui/CONST';
import { isWeChatInstalled } from './share';

/** The academy's WeChat mini program, as its web host describes it. */
type MiniProgramInfo = ApiReply & { userName?: string; miniProgramType?: number } & Partial<Record<PathField, string>>;

export type PathField = 'path' | 'path2' | 'path3' | 'path4';

type LaunchRequest = { userName?: string; miniProgramType?: number; path?: string };
type Wxpay = {
  isSupported(): Promise<{ isSupported: boolean }>;
  launchMiniProgram(request: LaunchRequest, done: () => void): void;
};
type IosLauncher = { LaunchWxMiniProgram(request: string): Promise<unknown> };

const canLaunch = async () =>
  phone.os === 'android' ? (await nativeModule<Wxpay>('Wxpay')?.isSupported?.())?.isSupported : isWeChatInstalled();

async function launch(request: LaunchRequest) {
  if (phone.os === 'android') return nativeModule<Wxpay>('Wxpay')?.launchMiniProgram?.(request, () => {});
  try {
    await nativeModule<IosLauncher>('LaunchWxMiniProgramModule')?.LaunchWxMiniProgram?.(JSON.stringify(request));
  } catch (error) {
    CONST.WToast(error instanceof Error ? error.message : String(error));
  }
}

/**
 * Opens pages of the mini program in WeChat. Its description is read once for each screen that uses
 * it: by the first `open`, or before by `load`. A `quiet` screen shows no busy note meanwhile.
 */
export function useMiniProgram({ quiet = false } = {}) {
  const info = useRef<MiniProgramInfo>(undefined);
  const closed = useRef(false);
  useEffect(() => {
    closed.current = false;
    return () => {
      closed.current = true;
    };
  }, []);

  const load = async () => {
    await getFetch(mediaApi.wxPath, {}, reply => {
      if (isOk(reply)) info.current = reply;
    });
  };

  const open = async (page: PathField) => {
    if (!quiet) CONST.WModal({ data: '处理中' });
    try {
      if (!info.current) await load();
      if (!info.current || closed.current) return;
      const { userName, miniProgramType, [page]: path } = info.current;
      const possible = await canLaunch();
      if (!quiet) CONST.WModal();
      if (possible) await launch({ userName, miniProgramType, path });
      else CONST.WToast('请安装微信');
    } catch {
      // WeChat could not be asked; the screen stays as it is.
    } finally {
      if (!quiet) CONST.WModal();
    }
  };

  return { load, open };
}
