import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { settings } from '@/base/settings';
import { WebFrame } from '@/platform/webFrame';
import { CONST } from '@/base/CONST';
import { REPORT_HEIGHT, reportedHeight } from './pageHeight';
import { scaleSize } from '@/base/scale';

type Mode = 'live' | 'once';

type Props = {
  /** An HTML fragment. */
  content?: string | null;
  /** A web page, shown where there is no fragment. */
  uri?: string | null;
  cstyle?: StyleProp<ViewStyle>;
  /** Called with each new height, after the view has taken it. */
  handleSetHeight?: (height: number) => void;
  /** `live` follows the page for as long as it changes; `once` measures it when everything has loaded. */
  mode?: Mode;
};

const SCALE = 'width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no, viewport-fit=cover';

const looks: Record<Mode, string> = {
  live: 'img { display: block; width: 100% !important; height: auto !important }',
  once: 'img { width: 100% !important; height: auto !important; border-radius: 4px } p { padding: 15px }',
};

const pageOf = (fragment: string, mode: Mode) =>
  `<!DOCTYPE html><html><head><meta charset="utf-8"><meta name="viewport" content="${SCALE}">` +
  `<style>html { font-family: -apple-system, sans-serif } * { margin: 0; padding: 0 } ${looks[mode]}</style></head>` +
  `<body>${fragment}</body></html>`;

// Takes the surroundings off an article of a public account. On any other page the first step fails, and ends it.
const TIDY_ARTICLE = `try {
  var hide = function (element) { element.style.display = 'none'; };
  document.getElementById('js_a11y_op_ip_wording').textContent = '发表于';
  hide(document.getElementById('content_bottom_area'));
  hide(document.getElementById('page_bottom_area'));
  hide(document.querySelector('.mp_vote_iframe_wrp'));
  document.querySelectorAll('section[powered-by="${settings.articleEditor}"]').forEach(hide);
} catch (error) {}`;

const scripts: Record<Mode, string> = {
  live: `${TIDY_ARTICLE}${REPORT_HEIGHT}`,
  once: `(function () {
    var tries = 20;
    function report() {
      var height = innerWidth ? Math.floor(document.body.scrollHeight) : 0;
      if (height) ReactNativeWebView.postMessage(String(height));
      // A frame that has just been put in place may not be laid out yet.
      else if (tries--) setTimeout(report, 50);
    }
    if (document.readyState === 'complete') report(); else addEventListener('load', report);
  })();`,
};

/** Rich text of the academy's, or one of its pages, as high as its content. Its scripts have no access to the app. */
export function HtmlContentView({ content, uri, cstyle, handleSetHeight, mode = 'live' }: Props) {
  const start = mode === 'live' ? 1 : 0;
  const [webviewHeight, setWebviewHeight] = useState(start);
  const [loading, setLoading] = useState(true);
  const tellHeight = useEffectEvent((height: number) => handleSetHeight?.(height));
  useEffect(() => {
    if (webviewHeight !== start) tellHeight(webviewHeight);
  }, [webviewHeight, start]);
  const size = { width: CONST.width, height: webviewHeight };
  return (
    <View style={size}>
      <WebFrame
        {...(content ? { html: pageOf(content, mode) } : { uri: uri ?? undefined })}
        script={scripts[mode]}
        scrolls={false}
        mixedContent
        // Pages lay themselves out only where they have some room.
        style={[size, styles.page, cstyle]}
        onMessage={text => setWebviewHeight(height => reportedHeight(text, height) ?? height)}
        onProgress={progress => progress === 1 && setLoading(false)}
      />
      {loading && <ActivityIndicator size="large" color={CONST.global.standardColor} style={styles.spinner} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { minHeight: 1 },
  spinner: { position: 'absolute', top: scaleSize(80), alignSelf: 'center' },
});
