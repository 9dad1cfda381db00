import { useImperativeHandle, useRef, type Ref } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';

import { FailedPage } from './failedPage';
import { openAddress } from './links';
import { isForOtherApp, originOf, webAddress } from './webAddress';
import { withScript } from './webDocument';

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
  /** Gets every link to another page that is followed, where the frame shall keep the page that it has. */
  onLink?: (address: string) => void;
  /** A text that the shown page posts by `ReactNativeWebView.postMessage(text)`, and the page's origin. */
  onMessage?: (text: string, origin: string) => void;
  onHistory?: (canGoBack: boolean) => void;
  /** False where the frame is as high as its page. */
  scrolls?: boolean;
  /** Shows a page made for wide windows as a whole. */
  scalesToFit?: boolean;
  /** Lets secure pages load insecure parts. */
  mixedContent?: boolean;
  /** Somebody else wrote the document: no script runs in it but `script`. */
  ownScriptsOnly?: boolean;
  /** Neither the page nor what it loads may store anything. A browser never lets documents. */
  keepsNothing?: boolean;
  style?: StyleProp<ViewStyle>;
};

const withoutPart = (address: string) => address.split('#')[0];

/** Shows a page of the web or a document. Its scripts reach the app by text messages only. */
export function WebFrame({
  ref,
  uri,
  html,
  script,
  onProgress,
  onLink,
  onMessage,
  onHistory,
  ...options
}: WebFrameProps) {
  const view = useRef<WebView>(null);
  const address = html === undefined ? webAddress(uri) : undefined;
  const content = address ?? html ?? '';
  const shown = useRef(address ?? '');
  /** What has been loaded. From then on, whatever leads to another page is a link; before, the page finds its place. */
  const loaded = useRef<string>(undefined);
  useImperativeHandle(ref, () => ({ goBack: () => view.current?.goBack() }), []);

  const mayOpen = ({ url, isTopFrame }: { url: string; isTopFrame?: boolean }): boolean => {
    // Android asks for the whole page only, and leaves the field out.
    const isWhole = isTopFrame !== false;
    if (webAddress(url)) {
      const leaves = isWhole && loaded.current === content && withoutPart(url) !== withoutPart(shown.current);
      if (!onLink || !leaves) return true;
      onLink(url);
      return false;
    }
    if (url.startsWith('about:')) return true;
    if (isWhole && isForOtherApp(url)) openAddress(url).catch(() => {});
    return false;
  };

  return (
    <View style={options.style}>
      <WebView
        ref={view}
        source={
          address
            ? { uri: address, method: 'GET', headers: { 'Cache-Control': 'no-cache' } }
            : { html: withScript(html ?? '', script, '', options.ownScriptsOnly) }
        }
        originWhitelist={['*']}
        onShouldStartLoadWithRequest={mayOpen}
        setSupportMultipleWindows={false}
        injectedJavaScript={address && script && `${script};true;`}
        scrollEnabled={options.scrolls}
        // On Android a page that scrolls by itself would else lose to the list around it.
        nestedScrollEnabled={options.scrolls !== false}
        scalesPageToFit={options.scalesToFit ?? false}
        // The system's text size would change pages alone, and not the app around them.
        textZoom={100}
        mixedContentMode={options.mixedContent ? 'always' : 'never'}
        domStorageEnabled={!options.keepsNothing}
        thirdPartyCookiesEnabled={!options.keepsNothing}
        onLoadProgress={({ nativeEvent }) => onProgress?.(nativeEvent.progress)}
        // A page that can't be loaded may never report the whole of its progress.
        onLoadEnd={() => {
          loaded.current = content;
          onProgress?.(1);
        }}
        renderError={() => <FailedPage onRetry={() => view.current?.reload()} />}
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
