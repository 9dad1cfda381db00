import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { coreApi } from '@/net/endpoints';
import { isOk, postFetch, type RequestParams } from '@/net/request';
import { alert } from '@/platform/alert';
import { deviceInfo } from '@/platform/device';
import { phone as system } from '@/platform/os';
import { CONST } from '@/ui/CONST';

/** The calling code of every number. */
export const AREA_CODE = '86';

const WAIT = 60;

export const withoutBlanks = (text: string): string => text.replace(/\s/g, '');

export const isPhone = (text: string): boolean => /^1[3-9]\d{9}$/.test(withoutBlanks(text));

export const isCode = (text: string): boolean => text.trim() !== '';

/** Tells what is wrong with the input. Both buttons only close it. */
export const tellWrong = (message: string) => alert('提示', message, [{ text: '取消' }, { text: '确认' }]);

/** Checks in their order; tells about the first that fails. */
export const allRight = (checks: [passes: boolean, message: string][]): boolean => {
  const wrong = checks.find(([passes]) => !passes);
  if (wrong) tellWrong(wrong[1]);
  return !wrong;
};

export const phoneCheck = (text: string): [boolean, string] => [isPhone(text), '请输入有效手机号'];
export const codeCheck = (text: string): [boolean, string] => [isCode(text), '请输入手机验证码'];

/** What the academy wants to know of the phone whenever somebody proves a number. */
export async function deviceFields() {
  const device = await deviceInfo();
  return {
    device_type: system.os,
    model: device.model,
    system_name: device.systemName,
    system_version: device.systemVersion,
    uuid: device.deviceId,
    version: device.version,
  };
}

/** Asks for SMS codes, one a minute. `time` counts the seconds until the next. */
export function useSmsCode() {
  const [time, setTime] = useState(0);
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  const closed = useRef(false);

  const stop = () => {
    clearInterval(timer.current);
    setTime(0);
  };
  const close = useEffectEvent(() => clearInterval(timer.current));
  useEffect(() => {
    closed.current = false;
    return () => {
      closed.current = true;
      close();
    };
  }, []);

  /** The countdown starts when the request has ended, in whichever way: the control never stays dead. */
  const request = async (fields: RequestParams) => {
    setTime(WAIT);
    await postFetch(coreApi.getValidCode, fields, reply => {
      if (isOk(reply)) CONST.WToast('发送成功！');
    });
    if (closed.current) return;
    clearInterval(timer.current);
    timer.current = setInterval(() => {
      setTime(left => {
        if (left <= 1) clearInterval(timer.current);
        return Math.max(left - 1, 0);
      });
    }, 1000);
  };

  return { time, request, stop };
}
