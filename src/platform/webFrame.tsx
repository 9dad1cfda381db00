import { useImperativeHandle, useRef, type Ref } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';

import { openAddress } from './links';
import { originOf, webAddress } from './webAddress';

export type WebFrameHandle = {
  /** One page back in the frame's own history. */
  goBack(): void;
};

export type WebFrameProps = {
  ref?: Ref<WebFrameHandle>;
  /** A page of the web. Anything but an `http://` or `https://` address shows an empty page. */
  uri?: string;
  /** A whole document, in place of a page. */
  html?: string;
  /** Runs in every page as soon as it is there. A browser allows that in documents only, not in pages. */
  script?: string;
  /** From 0 to 1, for every page that the frame opens. */
  onProgress?: (progress: number) => void;
  /** A text that the shown page posts by `ReactNativeWebView.postMessage(text)`, and the page's origin. */
  onMessage?: (text: string, origin: string) => void;
  onHistory?: (canGoBack: boolean) => void;
  /** False where the frame is as high as its page. */
  scrolls?: boolean;
  /** Shows a page made for wide windows as a whole. */
  scalesToFit?: boolean;
  /** Lets secure pages load insecure parts. */
  mixedContent?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Links to something else than a page belong to other apps (`tel:`, `mailto:`), unless they carry a script or a file. */
function mayOpen({ url, isTopFrame }: { url: string; isTopFrame: boolean }): boolean {
  if (webAddress(url) || url.startsWith('about:')) return true;
  if (isTopFrame && !/^(javascript|data|blob|file|content):/i.test(url)) openAddress(url).catch(() => {});
  return false;
}

/** Shows a page of the web or a document. Its scripts reach the app by text messages only. */
export function WebFrame({ ref, uri, html, script, onProgress, onMessage, onHistory, ...options }: WebFrameProps) {
  const view = useRef<WebView>(null);
  const address = html === undefined ? webAddress(uri) : undefined;
  const shown = useRef(address ?? '');
  useImperativeHandle(ref, () => ({ goBack: () => view.current?.goBack() }), []);
  return (
    <View style={options.style}>
      <WebView
        ref={view}
        source={
          address ? { uri: address, method: 'GET', headers: { 'Cache-Control': 'no-cache' } } : { html: html ?? '' }
        }
        originWhitelist={['*']}
        onShouldStartLoadWithRequest={mayOpen}
        setSupportMultipleWindows={false}
        injectedJavaScript={script && `${script};true;`}
        scrollEnabled={options.scrolls}
        scalesPageToFit={options.scalesToFit ?? false}
        mixedContentMode={options.mixedContent ? 'always' : 'never'}
        onLoadProgress={({ nativeEvent }) => onProgress?.(nativeEvent.progress)}
        // A page that can't be loaded may never report the whole of its progress.
        onLoadEnd={() => onProgress?.(1)}
        onNavigationStateChange={({ url, canGoBack }) => {
          shown.current = url;
          onHistory?.(canGoBack);
        }}
        onMessage={({ nativeEvent }) => {
          // Frames inside the page can post too, but have no say here.
          const origin = originOf(nativeEvent.url);
          if (origin === originOf(shown.current)) onMessage?.(nativeEvent.data, origin);
        }}
      />
    </View>
  );
}
