import { useState } from 'react';

import { campApi, coreApi } from '@/services/endpoints';
import { getFetch, isOk } from '@/services/request';
import { readDataUrl } from '@/services/binary';
import { getItem } from '@/platform/storage';
import { CONST } from '@/base/CONST';
import { useBusy } from '@/services/useBusy';

/** How to reach the learning consultant. */
export type EwmInfo = { service_wxewm?: string; gzh_Img?: string };

type Options = {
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
export function useConsultant({ type, onToggle }: Options = {}) {
  const [ewminfo, setEwminfo] = useState<EwmInfo>();
  const [ewmbase64, setEwmbase64] = useState('');
  const [isShow, setIsShow] = useState(false);
  const once = useBusy();

  const toggle = (open: boolean) => {
    setIsShow(open);
    onToggle?.(open);
  };

  /** The same picture again, as something that can be saved. */
  const toRedirect = async (address: string) => {
    const token = await getItem('userToken');
    if (!token) return;
    const query = `path=${encodeURIComponent(address)}&token=${token}&tn=${Date.now()}&sign=${Date.now()}`;
    const picture = await readDataUrl(`${campApi.toRedirect}?${query}`);
    if (picture) setEwmbase64(picture.replace('data:application/octet-stream;base64,', 'data:image/png;base64,'));
  };

  /** Yields whether the academy has answered. */
  const load = async (): Promise<boolean> => {
    const reply = await getFetch<EwmInfo>(coreApi.getEwmInfo, type ? { type } : {}, () => {});
    if (!isOk(reply)) return false;
    const info = reply?.data ?? {};
    setEwminfo(info);
    if (info.service_wxewm) toRedirect(info.service_wxewm);
    return true;
  };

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
