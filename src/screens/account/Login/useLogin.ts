import { useEffect, useRef } from 'react';

import { syncPushDeviceAfterLogin } from '@/services/push';
import { enter, makeRoomFor } from '@/services/session';
import { appStores } from '@/services/stores';
import { wxBridge } from '@/services/wxBridge';
import { coreApi } from '@/services/endpoints';
import { isOk, postFetch, type ApiReply, type RequestParams } from '@/services/request';
import { ask } from '@/services/ask';
import { deviceInfo } from '@/platform/device';
import { setItem } from '@/platform/storage';
import { CONST } from '@/base/CONST';
import { isOne } from '@/base/text';
import { AREA_CODE, deviceFields, tellBusyServer, useSmsCode } from '../parts/smsCode';

const TIME_LIMIT = 15000;
const FAILED = '登录失败';

type Reply = { token?: string; openid?: string; wx_bind?: number | string; phone_bind?: number | string };

type Options = {
  /** A WeChat account wants a phone number. */
  onBind: () => void;
};

/** What the WeChat bridge hands to a callback. */
const answerTo = <Answer extends unknown[]>(ask: (answered: (...answer: Answer) => void) => void) =>
  new Promise<Answer>(resolve => ask((...answer) => resolve(answer)));

/** One login at a time, with the busy note for as long as it is waited for. */
function useLoginGuard() {
  const isLoggingIn = useRef(false);
  const loginTimeout = useRef<ReturnType<typeof setTimeout>>(undefined);
  const finish = () => {
    clearTimeout(loginTimeout.current);
    if (isLoggingIn.current) CONST.WModal();
    isLoggingIn.current = false;
  };
  const start = (): boolean => {
    if (isLoggingIn.current) return false;
    isLoggingIn.current = true;
    CONST.WModal({ data: '登录中' });
    clearTimeout(loginTimeout.current);
    loginTimeout.current = setTimeout(() => {
      finish();
      CONST.WToast('登录超时，请检查网络后重试');
    }, TIME_LIMIT);
    return true;
  };
  // Whoever has left the screen meanwhile is signed in, but not asked for more.
  const isOpen = useRef(false);
  const close = useRef(finish);
  useEffect(() => {
    const { current } = close;
    isOpen.current = true;
    return () => {
      isOpen.current = false;
      current();
    };
  }, []);
  return { start, finish, isOpen };
}

/** Signing in by SMS code or by WeChat, where the academy may want one bound to the other. */
export function useLogin({ onBind }: Options) {
  const { start, finish, isOpen } = useLoginGuard();
  const { time, request, stop } = useSmsCode();
  // Both go with every later request of this screen.
  const openid = useRef<string>(undefined);
  const bindphone = useRef('');
  const heldOpenid = (): RequestParams => (openid.current ? { openid: openid.current } : {});

  const succeed = async ({ token, openid: id }: Reply = {}) => {
    // Without one the learner would land among the tabs as a guest.
    if (!token) return CONST.WToast(FAILED);
    const isBack = await makeRoomFor(id);
    try {
      await appStores.storeUser.setUser(token);
      await setItem('userOpenid', id ?? '');
      syncPushDeviceAfterLogin(token).catch(() => {});
    } catch {
      // Whoever lands among the tabs as a guest has to know why.
      CONST.WToast('手机空间不足，请清理后重试');
    }
    setTimeout(() => enter(isBack), 0);
  };

  /** Sends a login unless one is under way. The busy note goes with its end, whichever that is. */
  const send = async (
    url: string,
    fields: () => Promise<RequestParams>,
    answered: (reply: ApiReply<Reply>) => void,
  ) => {
    if (!start()) return;
    let heard = false;
    try {
      const end = await postFetch<Reply>(url, await fields(), reply => {
        heard = true;
        finish();
        answered(reply);
      });
      tellBusyServer(end);
    } finally {
      if (!heard) finish();
    }
  };

  const wxFields = async (code: string): Promise<RequestParams> => {
    const { device_type, model, ...device } = await deviceFields();
    const { deviceId } = await deviceInfo();
    // The authorisation yields a code alone; the academy finds out the rest.
    const unknown = { unionid: '', openid: '', nickname: '', headimgurl: '' };
    const phone = bindphone.current ? { phone: bindphone.current } : {};
    return { code, ...unknown, model, device_id: deviceId, deviceId, device_type, ...device, ...phone };
  };

  const wxLogin = ({ code }: { code: string }) =>
    send(
      coreApi.wxlogin,
      () => wxFields(code),
      reply => {
        // The request's own note has told why not.
        if (!isOk(reply)) return reply.message ? undefined : CONST.WToast(FAILED);
        stop();
        if (isOne(reply.data?.phone_bind)) return void succeed(reply.data);
        if (!isOpen.current) return;
        ask('微信登录', '微信登录需绑定手机号', [
          { text: '取消' },
          {
            text: '去绑定',
            onPress: () => {
              openid.current = reply.data?.openid;
              onBind();
            },
          },
        ]);
      },
    );

  const handleWx = async () => {
    const fail = (text: string) => {
      finish();
      CONST.WToast(text);
    };
    try {
      const [installed, error] = await answerTo(wxBridge.manager.isWeChatInstalled);
      if (!installed) return fail(error?.description || '请安装微信');
      const [granted, response, result] = await answerTo(wxBridge.manager.wxAuthRequest);
      if (granted && result) await wxLogin(result);
      else fail((response && response.description) || '授权失败');
    } catch {
      fail('微信授权组件异常，请安装最新版APP');
    }
  };

  /** Signs in with a number, given without blanks, and its code. */
  const login = (phone: string, code: string) =>
    send(
      coreApi.mobile_login,
      async () => ({ area_code: AREA_CODE, phone, code, ...(await deviceFields()), ...heldOpenid() }),
      reply => {
        if (!isOk(reply)) return;
        stop();
        if (isOne(reply.data?.wx_bind)) return void succeed(reply.data);
        if (!isOpen.current) return;
        bindphone.current = phone;
        handleWx();
      },
    );

  return {
    time,
    askForCode: (phone: string) => request({ area_code: AREA_CODE, phone }, heldOpenid()),
    login,
    handleWx,
  };
}
