import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';

import { coreApi } from '@/services/endpoints';
import { useBusy } from '@/services/useBusy';
import { useLoadingNote } from '@/services/useLoadingNote';
import { useRecord } from '@/services/useRecord';
import { fetchQrCode } from './qrCode';

/** How to reach the learning consultant. */
export type EwmInfo = { service_wxewm?: string; gzh_Img?: string };

type Options = {
  /** What the screen is about, where the academy has different consultants. */
  type?: 'course' | 'ask';
  /** The screen needs the code without the sheet, and doesn't wait for the first `show`. */
  isNeeded?: boolean;
  /** The sheet opened or closed: a tab hides its tab bar. */
  onToggle?: (open: boolean) => void;
};

const isEmpty = (info: EwmInfo | undefined) => !info || Object.keys(info).length === 0;

/**
 * The consultant's QR code, and the sheet that shows it: `<Consultant {...useConsultant()} />`. Asked for
 * once for each screen.
 */
export function useConsultant({ type, isNeeded = false, onToggle }: Options = {}) {
  const [ewmbase64, setEwmbase64] = useState('');
  const [isShow, setIsShow] = useState(false);
  const [isAsking, setIsAsking] = useState(false);
  const once = useBusy(setIsAsking);
  useLoadingNote(isAsking);
  const navigation = useNavigation();
  const {
    record: ewminfo,
    load,
    view,
  } = useRecord<EwmInfo>({
    url: coreApi.getEwmInfo,
    params: type ? { type } : {},
    paused: !isNeeded,
    onLoad: async ({ service_wxewm = '' }) => {
      // The same picture again, as something that can be saved.
      const picture = await fetchQrCode(service_wxewm);
      if (picture) setEwmbase64(picture);
    },
  });

  const toggle = (open: boolean) => {
    setIsShow(open);
    onToggle?.(open);
  };

  const show = () => {
    if (!isEmpty(ewminfo)) return toggle(true);
    once(async () => {
      // Whoever has gone on meanwhile doesn't wait for it any more.
      if ((await load()) && navigation.isFocused()) toggle(true);
    });
  };
  const hide = () => toggle(false);

  return { isShow, show, hide, ewminfo, ewmbase64, view };
}
