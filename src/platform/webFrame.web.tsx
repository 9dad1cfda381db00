import { useEffect, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { FailedPage } from './failedPage';
import { openAddress } from './links';
import { isForOtherApp, originOf, webAddress } from './webAddress';
import { withScript } from './webDocument';

import type { WebFrameHandle, WebFrameProps } from './webFrame';

export type { WebFrameHandle, WebFrameProps };

/** The phone's way of posting messages. */
const BRIDGE = `window.ReactNativeWebView = { postMessage: text => parent.postMessage(String(text), '*') };`;

/** Tells of the links that are followed, in place of following them. The sample academy's pages do the same in a frame of this name. */
const LINKS_FRAME = 'links-outside';
const TELL_LINKS = `addEventListener('click', event => {
  const link = event.target.closest('a[href]');
  if (!link || !event.isTrusted || event.defaultPrevented || /^(#|javascript:)/i.test(link.getAttribute('href'))) return;
  event.preventDefault();
  parent.postMessage({ link: link.href }, '*');
});`;

/** Pages of the app's own origin stay strangers to it: with an origin they could reach the app. */
const sandboxOf = (address: string | undefined): string => {
  if (!address) return 'allow-scripts';
  return originOf(address) === location.origin
    ? 'allow-scripts allow-forms'
    : 'allow-scripts allow-forms allow-same-origin';
};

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
  const frame = useRef<HTMLIFrameElement>(null);
  const address = html === undefined ? webAddress(uri) : undefined;
  const sandbox = sandboxOf(address);
  const origin = address && sandbox.includes('allow-same-origin') ? originOf(address) : 'null';

  const take = useEffectEvent((event: MessageEvent) => {
    if (event.source !== frame.current?.contentWindow || event.origin !== origin) return;
    if (typeof event.data === 'string') return onMessage?.(event.data, originOf(address ?? ''));
    // A page can post a link by itself. One that leads out of the app follows a person's press.
    if (navigator.userActivation?.isActive === false) return;
    const link = String(event.data?.link ?? '');
    if (webAddress(link)) onLink?.(link);
    else if (isForOtherApp(link)) openAddress(link);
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

  // Nor does it tell that a page can't be reached.
  const [attempt, setAttempt] = useState(1);
  const [unreached, setUnreached] = useState<string>();
  useEffect(() => {
    if (!address) return;
    let there = true;
    fetch(address, { method: 'HEAD', mode: 'no-cors' }).catch(() => there && setUnreached(address));
    return () => {
      there = false;
    };
  }, [address, attempt]);
  const retry = () => {
    setUnreached(undefined);
    setAttempt(attempt + 1);
  };

  return (
    <View style={options.style}>
      <iframe
        key={attempt}
        ref={frame}
        title="网页"
        name={onLink && LINKS_FRAME}
        sandbox={sandbox}
        {...(address
          ? { src: address }
          : { srcDoc: withScript(html ?? '', script, BRIDGE + (onLink ? TELL_LINKS : ''), options.ownScriptsOnly) })}
        scrolling={options.scrolls === false ? 'no' : undefined}
        style={StyleSheet.flatten([styles.frame]) as object}
        onLoad={loaded}
      />
      {address && address === unreached && <FailedPage onRetry={retry} />}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { width: '100%', height: '100%', borderWidth: 0 } });
