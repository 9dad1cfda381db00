/*
 * Carries a change of phone number from the typed input to the closing of the screen. Input that
 * passes the checks goes out together with the device's fields; a success ends the code countdown,
 * shows a toast and sets `changed`, and that flag alone starts the effect that closes the screen.
 */
import { useEffect, useState } from 'react';
import { useRoute } from '@react-navigation/native';

import { closeScreen } from '@/services/navigation';
import { coreApi } from '@/services/endpoints';
import { send } from '@/services/request';
import { CONST } from '@/base/CONST';
import { same } from '@/base/text';
import { useBusy } from '@/services/useBusy';
import { useRecord } from '@/services/useRecord';
import { allRight, AREA_CODE, codeCheck, deviceFields, phoneCheck, tellWrong, useSmsCode } from './smsCode';

import type { Id } from '@/services/routeTypes';

const READING_TIME = 2000;

/** Binds another phone number to the account, proved by a code. */
export function usePhoneChange() {
  const { record } = useRecord({ url: coreApi.userInfo, read: (data: { user?: { phone?: Id } }) => data.user });
  const bound = record?.phone;
  const [changing, setChanging] = useState(false);
  const { key } = useRoute();
  const [changed, setChanged] = useState(false);
  const { time, request, stop } = useSmsCode();
  const once = useBusy(setChanging);

  // Whoever has left by then stays where they are.
  useEffect(() => {
    if (!changed) return;
    const timer = setTimeout(() => closeScreen(key), READING_TIME);
    return () => clearTimeout(timer);
  }, [changed, key]);

  const changePhone = async (phone: string, code: string) => {
    // For the two seconds between success and closing the form can still be pressed; this keeps it
    // from sending the same change twice.
    if (changed) return;
    if (!allRight([phoneCheck(phone), codeCheck(code)])) return;
    if (same(phone, bound)) return tellWrong('新手机号和当前绑定手机号一致，请重新输入！');
    await once(async () => {
      const fields = { dialling_code: AREA_CODE, phone, code, ...(await deviceFields()) };
      // A falsy result leaves `changed` false and the countdown running, so the same code can be
      // sent again.
      if (!(await send(coreApi.registerPhone, fields))) return;
      stop();
      CONST.WToast('手机号更换成功');
      setChanged(true);
    });
  };

  return { bound, time, changing, ask: (phone: string) => request({ area_code: AREA_CODE, phone }), changePhone };
}
