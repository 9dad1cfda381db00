import { useRef, useState } from 'react';

import { coreApi } from '@/services/endpoints';
import { getFetch, isOk } from '@/services/request';
import { CONST } from '@/base/CONST';
import { useBusy } from '@/services/useBusy';
import { fetchQrCode } from './qrCode';

/** How to reach the learning consultant. */
export type EwmInfo = { service_wxewm?: string; gzh_Img?: string };

type Options = {
  /** Who knows the consultant, where it is not the usual endpoint. */
  url?: string;
  /** What the screen is about, where the academy has different consultants. */
  type?: 'course' | 'ask';
  /** The sheet opened or closed: a tab hides its tab bar. */
  onToggle?: (open: boolean) => void;
};

const isEmpty = (info: EwmInfo | undefined) => !info || Object.keys(info).length === 0;

/**
 * The consultant's QR code, and the sheet that shows it: `<Consultant {...useConsultant()} />`. Asked for
 * once for each screen: by the first `show`, or by `load` where a screen needs it without the sheet.
 */
export function useConsultant({ url = coreApi.getEwmInfo, type, onToggle }: Options = {}) {
  const [ewminfo, setEwminfo] = useState<EwmInfo>();
  const [ewmbase64, setEwmbase64] = useState('');
  const [isShow, setIsShow] = useState(false);
  const once = useBusy();
  const asking = useRef<Promise<boolean>>(undefined);

  const toggle = (open: boolean) => {
    setIsShow(open);
    onToggle?.(open);
  };

  const ask = async (): Promise<boolean> => {
    const reply = await getFetch<EwmInfo>(url, type ? { type } : {}, () => {});
    asking.current = undefined;
    if (!isOk(reply)) return false;
    const info = reply.data ?? {};
    setEwminfo(info);
    // The same picture again, as something that can be saved.
    fetchQrCode(info.service_wxewm ?? '').then(picture => picture && setEwmbase64(picture));
    return true;
  };

  /** Yields whether the academy has answered. */
  const load = (): Promise<boolean> => (asking.current ??= ask());

  const show = () => {
    if (!isEmpty(ewminfo)) return toggle(true);
    once(async () => {
      CONST.WModal({ data: '处理中' });
      if (await load()) toggle(true);
      CONST.WModal();
    });
  };
  const hide = () => toggle(false);

  return { isShow, show, hide, load, ewminfo, ewmbase64 };
}
