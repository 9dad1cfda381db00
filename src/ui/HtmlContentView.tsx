import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { openTarget } from '@/services/targets';
import { CONST } from '@/base/CONST';
import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { settings } from '@/base/settings';
import { WebFrame } from '@/platform/webFrame';
import { REPORT_HEIGHT, REPORT_HEIGHT_ONCE, reportedHeight } from './pageHeight';
import { Spinner } from './Spinner';

type Props = {
  /** An HTML fragment. */
  content?: string | null;
  /** A web page, shown where there is no fragment. */
  uri?: string | null;
  /** How fragments look here: CSS beside what all of them get, and stronger. */
  look?: string;
  /** `live` follows the page for as long as it changes; `once` measures it when everything has loaded. */
  measure?: 'live' | 'once';
  /** The height until the page tells its own, where an earlier view of it is known. */
  startHeight?: number;
  /** The height for a page that tells none; it then scrolls by itself. */
  fixedHeight?: number;
  /** Called with each new height, after the view has taken it. */
  handleSetHeight?: (height: number) => void;
  cstyle?: StyleProp<ViewStyle>;
};

const SCALE = 'width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no, viewport-fit=cover';

/** Long words wrap. What stays too wide scrolls sideways in the page, which itself is as high as its content. */
const LOOK = `
  html { font-family: -apple-system, sans-serif; overflow: hidden }
  * { margin: 0; padding: 0 }
  body { overflow-x: auto; overflow-wrap: break-word }
  ul, ol { list-style-position: inside }
  img { display: block; width: 100% !important; height: auto !important }`;

/** Wide tables scroll by themselves, so that the text around them stays where it is. */
export const FRAME_TABLES = `Array.prototype.forEach.call(document.querySelectorAll('table'), function (table) {
  if (table.parentNode.closest('table')) return;
  var frame = document.createElement('div');
  frame.style.overflowX = 'auto';
  table.parentNode.replaceChild(frame, table);
  frame.appendChild(table);
});`;

const pageOf = (fragment: string, look: string) =>
  `<!DOCTYPE html><html lang="zh-CN"><head><meta charset="utf-8"><meta name="viewport" content="${SCALE}">` +
  `<style>${LOOK} ${look}</style></head><body>${fragment}</body></html>`;

// Takes the surroundings off an article of a public account. On any other page the first step fails, and ends it.
const TIDY_ARTICLE = `try {
  var hide = function (element) { element.style.display = 'none'; };
  document.getElementById('js_a11y_op_ip_wording').textContent = '发表于';
  hide(document.getElementById('content_bottom_area'));
  hide(document.getElementById('page_bottom_area'));
  hide(document.querySelector('.mp_vote_iframe_wrp'));
  document.querySelectorAll('section[powered-by="${settings.articleEditor}"]').forEach(hide);
} catch (error) {}`;

/** Milliseconds until a page counts as one that tells no height: from its start, and once it has loaded. */
const LONGEST_LOAD = 8000;
const LONGEST_SILENCE = 2000;

/**
 * Rich text of the academy's, or one of its pages, as high as its content. Its scripts have no access
 * to the app, and its links open outside of it.
 */
export function HtmlContentView({ content, uri, look = '', measure = 'live', cstyle, ...options }: Props) {
  const { startHeight = measure === 'live' ? 1 : 0, fixedHeight, handleSetHeight } = options;
  const [webviewHeight, setWebviewHeight] = useState(startHeight);
  const [loading, setLoading] = useState(true);
  const told = useRef(webviewHeight);
  const tellHeight = useEffectEvent((height: number) => {
    if (height !== told.current) handleSetHeight?.(height);
    told.current = height;
  });
  useEffect(() => tellHeight(webviewHeight), [webviewHeight]);

  const [isFixed, setFixed] = useState(false);
  const isSilent = !!fixedHeight && webviewHeight === startHeight;
  useEffect(() => {
    if (!isSilent) return;
    const giveUp = () => {
      setFixed(true);
      setWebviewHeight(fixedHeight);
    };
    const timer = setTimeout(giveUp, loading ? LONGEST_LOAD : LONGEST_SILENCE);
    return () => clearTimeout(timer);
  }, [isSilent, loading, fixedHeight]);
  const take = (text: string) => {
    const height = reportedHeight(text, isFixed ? 0 : webviewHeight);
    if (!height) return;
    setFixed(false);
    setWebviewHeight(height);
  };

  const size = { width: CONST.width, height: webviewHeight };
  const report = measure === 'live' ? REPORT_HEIGHT : REPORT_HEIGHT_ONCE;
  return (
    <View style={size}>
      <WebFrame
        {...(content ? { html: pageOf(content, look) } : { uri: uri ?? undefined })}
        script={TIDY_ARTICLE + (content ? FRAME_TABLES : '') + report}
        scrolls={isFixed}
        mixedContent
        // Pages lay themselves out only where they have some room.
        style={[size, styles.page, cstyle]}
        onLink={openTarget}
        onMessage={take}
        onProgress={progress => progress === 1 && setLoading(false)}
      />
      {loading && <Spinner size="large" color={colors.brand} style={styles.spinner} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { minHeight: 1 },
  spinner: { position: 'absolute', top: scaleSize(80), alignSelf: 'center' },
});
