import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { localWipe, wipeDevice } from '@/services/localWipe';
import { resetTo } from '@/services/navigation';
import { originOf } from '@/platform/webAddress';
import { WebFrame } from '@/platform/webFrame';
import { CONST } from '@/base/CONST';
import { colors } from '@/base/colors';
import { Spinner } from '@/ui/Spinner';

import type { Id, ScreenProps } from '@/services/routeTypes';

type Asked = { phone?: Id; step?: Id; xtime?: Id };

/** The academy's page for giving up an account, at the step and for the phone that are known. */
export function cancellationPage({ step, phone, xtime }: Asked): string {
  const known = Object.entries({ step, phone, xtime }).filter(([, value]) => value && String(value) !== '0');
  const query = known.map(([name, value]) => `&${name}=${encodeURIComponent(String(value))}`).join('');
  return `${CONST.global.wapurl}static/logout.html?pt=app${query}`;
}

/** What the page asks of the app, once the account is given up or about to be. */
function onMessage(text: string, origin: string) {
  // A link may have led to a page of somebody else's.
  if (origin !== originOf(CONST.global.wapurl)) return;
  let message: (Asked & { type?: string }) | null = null;
  try {
    message = JSON.parse(text);
  } catch {
    // Not for the app.
  }
  if (message?.type === 'gologout') localWipe();
  if (message?.type === 'xlogout') {
    wipeDevice().catch(() => {});
    resetTo('Logout', { phone: message.phone, step: message.step, xtime: 1 });
  }
}

export default function Logout({ route }: ScreenProps<'Logout'>) {
  const [loading, setLoading] = useState(true);
  return (
    <View style={[styles.fill, { paddingTop: CONST.statusheight }]}>
      <WebFrame
        uri={cancellationPage(route.params ?? {})}
        onMessage={onMessage}
        onProgress={progress => progress === 1 && setLoading(false)}
        mixedContent
        style={styles.fill}
      />
      {loading && <Spinner size="large" color={colors.brand} style={styles.spinner} />}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, backgroundColor: colors.white },
  spinner: { position: 'absolute', top: '45%', alignSelf: 'center' },
});
