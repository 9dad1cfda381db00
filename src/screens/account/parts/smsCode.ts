import { useEffect, useState } from 'react';

import { coreApi } from '@/services/endpoints';
import { forgetUnanswered, send, type ApiReply, type RequestParams } from '@/services/request';
import { alert } from '@/platform/alert';
import { deviceInfo } from '@/platform/device';
import { CONST } from '@/base/CONST';
import { isPhone } from '@/base/text';

/** The calling code of every number. */
export const AREA_CODE = '86';

const WAIT = 60;

/** A number as typed may stand in groups. */
export const withoutBlanks = (text: string): string => text.replace(/\s/g, '');

export const isCode = (text: string): boolean => text.trim() !== '';

/** Tells what is wrong with the input. Both buttons only close it. */
export const tellWrong = (message: string) => alert('提示', message, [{ text: '取消' }, { text: '确认' }]);

/** Checks in their order; tells about the first that fails. */
export const allRight = (checks: [passes: boolean, message: string][]): boolean => {
  const wrong = checks.find(([passes]) => !passes);
  if (wrong) tellWrong(wrong[1]);
  return !wrong;
};

export const phoneCheck = (number: string): [boolean, string] => [isPhone(number), '请输入有效手机号'];
export const codeCheck = (code: string): [boolean, string] => [isCode(code), '请输入手机验证码'];

/** What the academy wants to know of the phone whenever somebody proves a number. */
export async function deviceFields() {
  const device = await deviceInfo();
  return {
    device_type: device.deviceType,
    model: device.model,
    system_name: device.systemName,
    system_version: device.systemVersion,
    uuid: device.deviceId,
    version: device.version,
  };
}

/** Tells that the servers had no time for a write. Nobody else does, and a press must not end in silence. */
export function tellBusyServer(end: ApiReply | undefined) {
  if (end?.msg && end.code === undefined) CONST.WToast(end.msg);
}

type Receiver = { area_code?: string; phone?: string };

/** Asks for SMS codes, one a minute. `time` counts the seconds until the next. */
export function useSmsCode() {
  const [time, setTime] = useState(0);
  const [counts, setCounts] = useState(false);

  useEffect(() => {
    if (!counts || time === 0) return;
    const timer = setTimeout(() => setTime(time - 1), 1000);
    return () => clearTimeout(timer);
  }, [counts, time]);

  /** The countdown starts when the request has ended, in whichever way: the control never stays dead. */
  const request = async (receiver: Receiver, more: RequestParams = {}) => {
    setCounts(false);
    setTime(WAIT);
    // Whoever asks again wants another code, whatever became of the last.
    forgetUnanswered(coreApi.getValidCode);
    try {
      const fields = { ...receiver, ...(await deviceFields()), ...more };
      if (await send(coreApi.getValidCode, fields)) CONST.WToast('发送成功！');
    } finally {
      setCounts(true);
    }
  };

  return { time, request, stop: () => setTime(0) };
}
