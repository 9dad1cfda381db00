import { useImperativeHandle, type Ref } from 'react';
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
  sent: [] as [command: string, ...args: unknown[]][],
  commands: (name: string) => player.sent.filter(([command]) => command === name),
  tell: <N extends keyof PlayerEvents>(name: N, payload: object = {}) =>
    act(async () => (player.view[name] as (event: object) => void)(payload)),
};

export function PlayerView(props: Given) {
  player.view = props;
  useImperativeHandle(
    props.ref,
    () =>
      new Proxy(
        {},
        {
          get:
            (_, name) =>
            (...args: unknown[]) =>
              void player.sent.push([String(name), ...args]),
        },
      ),
    [],
  );
  return <View testID="video" />;
}
