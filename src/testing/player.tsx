import { useImperativeHandle, useLayoutEffect, type Ref } from 'react';
import { View } from 'react-native';
import { act } from '@testing-library/react-native';

import type { PlayerEvents } from '@/platform/aliPlayer';

type Given = PlayerEvents & { ref?: Ref<object>; [source: string]: unknown };

/**
 * The phone's cloud player in a test: it notes its commands, and the test plays its events.
 * `jest.mock('@/platform/aliPlayer', () => require('@/testing/player'))`
 */
export const player = {
  view: {} as Given,
  /** By address, where a screen has several. */
  views: new Map<unknown, Given>(),
  /** The addresses of those that were started, and not paused since. */
  playing: new Set<unknown>(),
  sent: [] as [command: string, ...args: unknown[]][],
  commands: (name: string) => player.sent.filter(([command]) => command === name),
  tell: <N extends keyof PlayerEvents>(name: N, payload: object = {}, address?: string) =>
    act(async () => ((player.views.get(address) ?? player.view)[name] as (event: object) => void)(payload)),
};

const show = (view: Given) => {
  player.view = view;
  player.views.set(view.sourceUrl, view);
  return () => void player.views.delete(view.sourceUrl);
};

export function PlayerView({ ref, ...props }: Given) {
  const { sourceUrl } = props;
  useLayoutEffect(() => show(props));
  useImperativeHandle(
    ref,
    () =>
      new Proxy(
        {},
        {
          get:
            (_, name) =>
            (...args: unknown[]) => {
              player.sent.push([String(name), ...args]);
              if (name === 'start') player.playing.add(sourceUrl);
              if (name === 'pause') player.playing.delete(sourceUrl);
            },
        },
      ),
    [sourceUrl],
  );
  return <View testID="video" />;
}
