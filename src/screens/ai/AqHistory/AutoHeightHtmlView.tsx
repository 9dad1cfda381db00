import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { WebFrame } from '@/platform/webFrame';
import { openTarget } from '@/services/targets';
import { FRAME_TABLES } from '@/ui/HtmlContentView';
import { HIGHEST } from '@/ui/pageHeight';
import { Text } from '@/ui/Text';

type Props = {
  /** A whole document. */
  html: string;
  /** The height that the same page had before, where that is known. */
  startHeight?: number;
  onHeightChange?: (height: number) => void;
};

/** Runs in the page. It counts the height of its view as well, so that it only ever grows. */
const TELL_HEIGHT = `(function () {
  var root = document.documentElement, body = document.body;
  function tell(heights) {
    // Without a width every letter has a line of its own.
    if (!innerWidth) return;
    var height = Math.max.apply(Math, heights.concat(body.scrollHeight, root.scrollHeight));
    ReactNativeWebView.postMessage(JSON.stringify({ type: 'height', height: height }));
  }
  function measure() { tell([body.offsetHeight, root.clientHeight, root.offsetHeight]); }
  function after(time) { return function () { setTimeout(measure, time); }; }
  measure();
  new MutationObserver(after(100)).observe(body, {
    childList: true, subtree: true, attributes: true, characterData: true
  });
  Array.prototype.forEach.call(document.images, function (picture) { picture.addEventListener('load', after(300)); });
  addEventListener('resize', after(200));
  addEventListener('load', function () { setTimeout(tell, 700, []); });
})();`;

function heightIn(message: string): number | undefined {
  try {
    const { type, height }: Record<string, unknown> = JSON.parse(message);
    const whole = Math.ceil(Number(height));
    return type === 'height' && whole > 0 && whole <= HIGHEST ? whole : undefined;
  } catch (error) {
    console.warn('A page sent no readable message', error);
    return undefined;
  }
}

/** A page as high as its content. Its scripts have no access to the app. */
export function AutoHeightHtmlView({ html, startHeight = 1, onHeightChange }: Props) {
  const [height, setHeight] = useState(startHeight);
  const told = useRef(startHeight);

  const take = (message: string) => {
    const reported = heightIn(message);
    if (!reported || reported === told.current) return;
    told.current = reported;
    setHeight(reported);
    onHeightChange?.(reported);
  };

  return (
    <View style={styles.page}>
      <WebFrame
        html={html}
        script={FRAME_TABLES + TELL_HEIGHT}
        ownScriptsOnly
        scrolls={false}
        keepsNothing
        onLink={openTarget}
        onMessage={take}
        style={{ height, opacity: height > 1 ? 1 : 0 }}
      />
      {height <= 1 && (
        <Text look="note" center style={styles.waiting}>
          加载中...
        </Text>
      )}
    </View>
  );
}

/** The page keeps a margin of its own. */
const styles = StyleSheet.create({ page: { marginHorizontal: -15 }, waiting: { padding: 20 } });
