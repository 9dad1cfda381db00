/*
 * Shows the page at the route's `url` under a loading bar. Messages from the page pass through
 * `readMessage`, and a share request goes on to `useSharing`, whose sheet is drawn over the page.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { WebFrame } from '@/platform/webFrame';
import { LoadingBar } from './parts/LoadingBar';
import { readMessage } from './parts/pageMessages';
import { useSharing } from './parts/useSharing';

import type { ScreenProps } from '@/services/routeTypes';

// A page of the web that can share itself and nothing else
export default function WsIndex({ route }: ScreenProps<'WsIndex'>) {
  const [progress, setProgress] = useState(0);
  const { share, sheet } = useSharing();
  return (
    <View style={styles.fill}>
      <WebFrame
        uri={route.params.url}
        mixedContent
        scalesToFit
        style={styles.fill}
        onProgress={setProgress}
        onMessage={text => {
          // Other valid messages, such as `gohome`, are read as well but have no effect here.
          const message = readMessage(text);
          if (message?.type === 'share') share(message.arg);
        }}
      />
      <LoadingBar progress={progress} />
      {sheet}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, backgroundColor: colors.white } });
