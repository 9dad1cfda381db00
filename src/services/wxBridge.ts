/*
 * Passes two questions on to the phone's WeChat module and turns its replies into callback
 * arguments of a fixed shape, with a failure of its own where the module or the method is absent.
 */
import { nativeModule } from '@/platform/nativeModule';

type AuthResponse = { errCode?: number; code?: string; description?: string };

/** The phone build's own way into WeChat. */
type WxModule = {
  isWXAppInstalled(answered: (error: unknown, installed?: boolean) => void): void;
  sendAuth(answered: (response: AuthResponse) => void): void;
};

type Failure = { code?: number; errCode?: number; description?: string };

const wxModule = () => nativeModule<WxModule>('WxModule');

/** Whether WeChat is there, and signing in with it. A phone build without the module answers too. */
export const wxBridge = {
  manager: {
    isWeChatInstalled(callback: (installed: boolean, error?: Failure) => void): void {
      // Undefined both without the module and with one that lacks this method, so one check covers
      // the two.
      const ask = wxModule()?.isWXAppInstalled;
      if (!ask) return callback(false, { code: -1, description: '微信授权组件不可用，请安装最新版APP' });
      // Strictly `true`: an answer of 1 counts as not installed.
      ask((error, installed) => callback(!error && installed === true, (error as Failure) || undefined));
    },
    wxAuthRequest(
      callback: (granted: boolean, response: AuthResponse | '', result: { code: string } | '') => void,
    ): void {
      const ask = wxModule()?.sendAuth;
      if (!ask) return callback(false, { errCode: -1, description: '微信授权组件需要更新，请安装最新版APP' }, '');
      ask(response => {
        // The response itself may be undefined. With `errCode` 0 but an empty code it is still not
        // granted, as there is nothing to sign in with.
        const granted = response?.errCode === 0 && !!response.code;
        callback(granted, response || '', granted ? { code: response.code! } : '');
      });
    },
    wxAuthCancel(callback: (cancelled: boolean) => void): void {
      callback(true);
    },
  },
};
