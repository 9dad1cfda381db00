/*
 * Loads the bound number on mounting, requests codes for a new one and sends the change. Typed
 * numbers pass through `clean` before they are compared or sent, so both uses see the same form.
 * After a success the countdown stops and a timer goes back one screen.
 */
import { useEffect, useRef, useState } from 'react';

import { goBack } from '@/app/navigation';
import { coreApi } from '@/net/endpoints';
import { getFetch, isOk, postFetch } from '@/net/request';
import { CONST } from '@/ui/CONST';
import { same } from '@/ui/text';
import { allRight, AREA_CODE, codeCheck, deviceFields, phoneCheck, tellWrong, useSmsCode } from './smsCode';

import type { Id } from '@/app/routeTypes';

const READING_TIME = 2000;

/** Binds another phone number to the account, proved by a code. `clean` is how a typed number is sent. */
export function usePhoneChange(clean: (phone: string) => string) {
  const [bound, setBound] = useState<Id>();
  const sms = useSmsCode();
  // Holds the pending step back, so that unmounting can cancel it; otherwise it would fire on
  // whatever screen is then in front.
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    getFetch<{ user?: { phone?: Id } }>(coreApi.userInfo, {}, reply => {
      if (isOk(reply)) setBound(reply.data?.user?.phone);
    });
    return () => clearTimeout(leaving.current);
  }, []);

  const ask = async (phone: string) =>
    sms.request({ area_code: AREA_CODE, phone: clean(phone), ...(await deviceFields()) });

  const changePhone = async (phone: string, code: string) => {
    if (!allRight([phoneCheck(phone), codeCheck(code)])) return;
    if (same(clean(phone), bound)) return tellWrong('新手机号和当前绑定手机号一致，请重新输入！');
    const fields = { dialling_code: AREA_CODE, phone: clean(phone), code, ...(await deviceFields()) };
    await postFetch(coreApi.registerPhone, fields, reply => {
      if (!isOk(reply)) return;
      sms.stop();
      CONST.WToast('手机号更换成功');
      // Two successes within two seconds would otherwise leave two timers and go back twice.
      clearTimeout(leaving.current);
      leaving.current = setTimeout(goBack, READING_TIME);
    });
  };

  return { bound, time: sms.time, ask, changePhone };
}
