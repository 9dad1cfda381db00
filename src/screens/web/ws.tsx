import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { navigate } from '@/services/navigation';
import { onBackButton } from '@/platform/backButton';
import { StatusBar } from '@/platform/statusBar';
import { WebFrame, type WebFrameHandle } from '@/platform/webFrame';
import { CONST } from '@/base/CONST';
import { colors } from '@/base/colors';
import { textOf } from '@/base/text';
import { dial } from '@/services/dial';
import { withOpenId } from '@/services/targets';
import { REPORT_HEIGHT, reportedHeight } from '@/ui/pageHeight';
import { LoadingBar } from './parts/LoadingBar';
import { readMessage } from './parts/pageMessages';
import { useSharing } from './parts/useSharing';

import type { ScreenProps } from '@/services/routeTypes';

// Articles of a public account come with a view counter and a link to their source, which lead nowhere here.
const PAGE_SCRIPT = `(function () {
  var view = document.querySelector('meta[name=viewport]') || document.head.appendChild(document.createElement('meta'));
  view.name = 'viewport';
  view.content = 'width=device-width, user-scalable=no';
  document.head.appendChild(document.createElement('style')).textContent = '#js_view_source { display: none }';
  var wording = document.getElementById('js_a11y_op_ip_wording');
  if (wording) wording.textContent = '发表于';
})();${REPORT_HEIGHT}`;

/** Pages with this field are made for who comes. */
const MADE_FOR_READER = /[?&]pt=app(&|#|$)/;

/** What to load. The reader's open id is added here alone: parameters stand in a browser's address. */
function usePageAddress(url: string): string | undefined {
  const isMadeForReader = MADE_FOR_READER.test(url);
  const [address, setAddress] = useState<string>();
  useEffect(() => {
    if (isMadeForReader) withOpenId(url).then(setAddress, () => setAddress(url));
  }, [url, isMadeForReader]);
  return isMadeForReader ? address : url;
}

// A page of the web in the app. It can share itself, dial, and lead home or to the invitation poster.
export default function Ws({ route, navigation }: ScreenProps<'ws'>) {
  const address = usePageAddress(textOf(route.params?.url));
  const page = useRef<WebFrameHandle>(null);
  const scroller = useRef<ScrollView>(null);
  const [progress, setProgress] = useState(0);
  const [height, setHeight] = useState(0);
  const { share, sheet } = useSharing();
  const backButtonEnabled = useRef(false);

  useEffect(() => {
    if (!CONST.isANDROID) return;
    return onBackButton(() => {
      const isBack = backButtonEnabled.current && navigation.isFocused();
      if (isBack) page.current?.goBack();
      return isBack;
    });
  }, [navigation]);

  const follow = (next: number) => {
    // Another page begins, and is read from its top.
    if (progress === 1 && next < 1) scroller.current?.scrollTo({ y: 0, animated: false });
    setProgress(next);
  };

  const take = (text: string) => {
    const reported = reportedHeight(text, height);
    if (reported) return setHeight(reported);
    const message = readMessage(text);
    if (message?.type === 'share') share(message.arg);
    if (message?.type === 'gohome') navigate('Home');
    if (message?.type === 'callup') dial(message.phone);
    if (message?.type === 'InvitePost') navigate('InvitePost');
  };

  return (
    <View style={styles.screen}>
      <StatusBar busy={progress !== 1} />
      <ScrollView ref={scroller} contentContainerStyle={styles.content}>
        {/* At least as high as the screen, and as high as the page once that has told. */}
        {address !== undefined && (
          <WebFrame
            ref={page}
            uri={address}
            script={PAGE_SCRIPT}
            scrolls={height === 0}
            scalesToFit
            style={[styles.page, height > 0 && { flexBasis: height }]}
            onProgress={follow}
            onMessage={take}
            onHistory={canGoBack => {
              backButtonEnabled.current = canGoBack;
            }}
          />
        )}
      </ScrollView>
      <LoadingBar progress={progress} />
      {sheet}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  content: { flexGrow: 1 },
  page: { width: CONST.width, flexGrow: 1, flexShrink: 0 },
});
