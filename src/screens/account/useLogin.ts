import { useEffect, useRef } from 'react';

import { syncPushDeviceAfterLogin } from '@/app/push';
import { appStores } from '@/app/stores';
import { wxBridge } from '@/app/wxBridge';
import { coreApi } from '@/net/endpoints';
import { isOk, postFetch, type ApiReply, type RequestParams } from '@/net/request';
import { alert } from '@/platform/alert';
import { deviceInfo } from '@/platform/device';
import { setItem } from '@/platform/storage';
import { CONST } from '@/ui/CONST';
import { isOne } from '@/ui/text';
import { AREA_CODE, deviceFields, withoutBlanks } from './smsCode';

const TIME_LIMIT = 15000;

type Reply = { token?: string; openid?: string; wx_bind?: number | string; phone_bind?: number | string };

type Options = {
  /** The learner is signed in. */
  onSuccess: () => void;
  /** A WeChat account wants a phone number. */
  onBind: () => void;
  /** The academy took the code. */
  onCodeUsed: () => void;
};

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
  const close = useRef(finish);
  useEffect(() => {
    const { current } = close;
    return () => current();
  }, []);
  return { start, finish };
}

/** Signing in by SMS code or by WeChat, where the academy may want one bound to the other. */
export function useLogin({ onSuccess, onBind, onCodeUsed }: Options) {
  const { start, finish } = useLoginGuard();
  // Both go with every later request of this screen.
  const openid = useRef<string>(undefined);
  const bindphone = useRef('');

  const succeed = async ({ token = '', openid: id = '' }: Reply) => {
    try {
      appStores.storeUser.setUser(token);
      await setItem('userOpenid', id);
      syncPushDeviceAfterLogin(token).catch(() => {});
    } catch {
      // What could not be stored is asked for again by the next gate.
    }
    setTimeout(onSuccess, 0);
  };

  /** Sends a login. The busy note goes with its end, whichever that is. */
  const send = async (url: string, fields: RequestParams, answered: (reply: ApiReply<Reply>) => void) => {
    let heard = false;
    await postFetch<Reply>(url, fields, reply => {
      heard = true;
      finish();
      answered(reply);
    });
    if (!heard) finish();
  };

  const withOpenid = (fields: RequestParams): RequestParams =>
    openid.current ? { ...fields, openid: openid.current } : fields;

  /** The fields of a request for a code. */
  const codeFields = async (phone: string) =>
    withOpenid({ area_code: AREA_CODE, phone: withoutBlanks(phone), ...(await deviceFields()) });

  const wxLogin = async ({ code }: { code: string }) => {
    const { device_type, model, ...device } = await deviceFields();
    const { deviceId } = await deviceInfo();
    if (!start()) return;
    // The authorisation yields a code alone; the academy finds out the rest.
    const unknown = { unionid: '', openid: '', nickname: '', headimgurl: '' };
    const fields = { code, ...unknown, model, device_id: deviceId, deviceId, device_type, ...device };
    const phone = bindphone.current ? { phone: bindphone.current } : {};
    await send(coreApi.wxlogin, { ...fields, ...phone }, reply => {
      // The request's own note has told why not.
      if (!isOk(reply)) return reply.message ? undefined : CONST.WToast('登录失败');
      onCodeUsed();
      if (isOne(reply.data?.phone_bind)) return void succeed(reply.data);
      alert('微信登录', '微信登录需绑定手机号', [
        { text: '取消' },
        {
          text: '去绑定',
          onPress: () => {
            openid.current = reply.data?.openid;
            onBind();
          },
        },
      ]);
    });
  };

  const handleWx = () => {
    const fail = (text: string) => {
      finish();
      CONST.WToast(text);
    };
    try {
      wxBridge.manager.isWeChatInstalled((installed, error) => {
        if (!installed) return fail(error?.description || '请安装微信');
        wxBridge.manager.wxAuthRequest((granted, response, result) => {
          if (granted && result) wxLogin(result).catch(finish);
          else fail((response && response.description) || '授权失败');
        });
      });
    } catch {
      fail('微信授权组件异常，请安装最新版APP');
    }
  };

  const login = async (phone: string, code: string) => {
    if (!start()) return;
    const fields = { area_code: AREA_CODE, phone: withoutBlanks(phone), code, ...(await deviceFields()) };
    await send(coreApi.mobile_login, withOpenid(fields), reply => {
      if (!isOk(reply)) return;
      onCodeUsed();
      if (isOne(reply.data?.wx_bind)) return void succeed(reply.data);
      bindphone.current = withoutBlanks(phone);
      handleWx();
    });
  };

  return { login, handleWx, codeFields };
}
