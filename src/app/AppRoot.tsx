import { useEffect } from 'react';

import { exitApp, hideSplash, keepSplash } from '@/platform/appLife';
import { onBackButton } from '@/platform/backButton';
import { phone } from '@/platform/os';
import { scriptUpdate } from '@/platform/scriptUpdate';
import { switchOffFontScaling } from '@/platform/textDefaults';
import { systemToast } from '@/platform/toast';
import { surviveErrors } from '@/platform/uncaught';
import { Notes } from '@/ui/Notes';
import { AppNavigator } from './AppNavigator';
import { initializeUmeng } from '@/services/push';
import { isWeiXin } from '@/services/reviewFlag';
import { hasConsent } from '@/services/stores';

const SPLASH_TIME = 2000;
const EXIT_TIME = 2000;

switchOffFontScaling();
keepSplash();

export function AppRoot() {
  useEffect(() => {
    const splash = setTimeout(hideSplash, SPLASH_TIME);
    markHotUpdateSuccess();
    // From now on only: a new version of the script that fails at its start has to end, so that the old one takes over.
    const restoreErrors = surviveErrors();
    const silent = phone.os === 'android' ? onBackButton(exitOnSecondPress()) : () => {};
    isWeiXin();
    startConsentedServices().catch(() => {});
    return () => {
      clearTimeout(splash);
      silent();
      restoreErrors();
    };
  }, []);
  return (
    <>
      <AppNavigator />
      <Notes />
    </>
  );
}

/** Tells that the new version of the script works, so that it is kept. */
function markHotUpdateSuccess() {
  try {
    scriptUpdate.confirmFirstRun();
  } catch {
    // The app runs without the update client, too.
  }
}

/** The back button where nothing is left to go back to. */
function exitOnSecondPress() {
  let lastBackPressed: number | undefined;
  return () => {
    if (lastBackPressed !== undefined && lastBackPressed + EXIT_TIME >= Date.now()) {
      exitApp();
    } else {
      lastBackPressed = Date.now();
      systemToast('再按一次退出应用');
    }
    return true;
  };
}

/** What touches data of the device waits for consent; consent given later starts it from the screen that asks. */
async function startConsentedServices() {
  if (!(await hasConsent())) return;
  initializeUmeng().catch(() => {});
}
