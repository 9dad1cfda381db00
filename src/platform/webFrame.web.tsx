import { useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { originOf, webAddress } from './webAddress';

import type { WebFrameHandle, WebFrameProps } from './webFrame';

export type { WebFrameHandle, WebFrameProps };

/** Gives a document the phone's way of posting messages, and the script that the app wants to run in it. */
function withScript(html: string, script = ''): string {
  const bridge = `window.ReactNativeWebView = { postMessage: text => parent.postMessage(text, '*') };`;
  const start = `addEventListener('DOMContentLoaded', () => { ${script} });`;
  // First in the page, where no unfinished tag or comment of its content can swallow it.
  const element = `<script>${bridge}${start}</script>`;
  return /<head>/i.test(html) ? html.replace(/<head>/i, head => head + element) : element + html;
}

/** Pages of the app's own origin stay strangers to it: with an origin they could reach the app. */
const sandboxOf = (address: string | undefined): string => {
  if (!address) return 'allow-scripts';
  return originOf(address) === location.origin
    ? 'allow-scripts allow-forms'
    : 'allow-scripts allow-forms allow-same-origin';
};

export function WebFrame({ ref, uri, html, script, onProgress, onMessage, onHistory, scrolls, style }: WebFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const address = html === undefined ? webAddress(uri) : undefined;
  const sandbox = sandboxOf(address);
  const origin = address && sandbox.includes('allow-same-origin') ? originOf(address) : 'null';

  const take = useEffectEvent((event: MessageEvent) => {
    if (event.source !== frame.current?.contentWindow || event.origin !== origin) return;
    if (typeof event.data === 'string') onMessage?.(event.data, originOf(address ?? ''));
  });
  // Before the frame can say its first word.
  useLayoutEffect(() => {
    const listener = (event: MessageEvent) => take(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  // The browser tells nothing of a frame's history but that it has loaded another page.
  const depth = useRef(-1);
  const returning = useRef(false);
  useImperativeHandle(
    ref,
    () => ({
      goBack() {
        returning.current = true;
        window.history.back();
      },
    }),
    [],
  );
  const loaded = () => {
    depth.current += returning.current ? -1 : 1;
    returning.current = false;
    // Keys belong to the app again, the back button's among them.
    frame.current?.blur();
    onHistory?.(depth.current > 0);
    // It has no news of a page before the whole of it is there.
    onProgress?.(0);
    onProgress?.(1);
  };

  return (
    <View style={style}>
      <iframe
        ref={frame}
        title="网页"
        sandbox={sandbox}
        {...(address ? { src: address } : { srcDoc: withScript(html ?? '', script) })}
        scrolling={scrolls === false ? 'no' : undefined}
        style={StyleSheet.flatten([styles.frame]) as object}
        onLoad={loaded}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { width: '100%', height: '100%', borderWidth: 0 } });
