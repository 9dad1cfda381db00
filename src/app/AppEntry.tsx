import { useEffect, useState } from 'react';

import { nativeModule } from '@/platform/nativeModule';
import { phone } from '@/platform/os';
import { setItem } from '@/platform/storage';
import { AppRoot } from './AppRoot';
import { AGREED } from '@/services/stores';

type PrivacyConsent = { isAgreed(): boolean };

/** Android's own layer shows the privacy policy; its answer has to be on record before anything else runs. */
async function recordConsent(): Promise<void> {
  if (nativeModule<PrivacyConsent>('PrivacyConsentModule')?.isAgreed?.()) await setItem('protocol', AGREED);
}

export function AppEntry() {
  const [ready, setReady] = useState(phone.os === 'ios');
  useEffect(() => {
    if (!ready)
      recordConsent()
        .catch(() => {})
        .then(() => setReady(true));
  }, [ready]);
  return ready ? <AppRoot /> : null;
}
