import { Alert, ToastAndroid } from 'react-native';
import { act, render, waitFor } from '@testing-library/react-native';

import { createAcademy } from '../../academy/app';
import { AppRoot } from '@/app/AppRoot';
import { navigationRef, openRoute } from '@/services/navigation';
import { personLeft } from '@/services/person';
import { disposeUmeng } from '@/services/push';
import { phone } from '@/platform/os';
import { getAllKeys, removeItems, setItem } from '@/platform/storage';
import { CONST } from '@/base/CONST';
import { notes } from '@/base/notes';
import { landing } from './landing';

import type { RouteName, RouteParams } from '@/services/routeTypes';

// What the last test started must not reach into the next.
afterEach(() => disposeUmeng());

export type Sent = {
  method: string;
  /** Without the base: "api/User/userCenter". */
  path: string;
  url: string;
  /** In the order in which they went out, without the fields that every request has. */
  fields: [string, string][];
};

type Answer = object | ((fields: Record<string, string>) => object | Response | Promise<object | Response>);

type Options = {
  os?: 'android' | 'ios';
  /** Stored on the device before the start. */
  keys?: Record<string, string>;
  /** Replies that differ from the sample academy's, by path. A function gets the fields; `Response.error()` breaks the connection. */
  answers?: Record<string, Answer>;
  /** What native modules answer, see `standIns`. */
  native?: Record<string, unknown>;
};

/** Keys of a signed-in learner. */
export const signedIn = { userToken: 'sample-user-token', userOpenid: 'sample-openid' };

const COMMON = ['token', 'deviceId', 'version', 'platform', 'mode', 'brand', 'tn', 'sign'];

/** Answers every request of the app by the sample academy, in this process. */
export function answerRequests(answers: Record<string, Answer> = {}) {
  const academy = createAcademy();
  const requests: Sent[] = [];
  globalThis.fetch = (async (input: string, init: RequestInit = {}) => {
    const url = String(input);
    const method = init.method ?? 'GET';
    const path = url
      .replace(/^https?:\/\/[^/]+\//, '')
      .replace(/^(app|web)\//, '')
      .split('?')[0];
    const given = init.body instanceof FormData ? [...init.body.entries()] : [...new URL(url).searchParams];
    const fields = given.map(([key, value]) => [key, value instanceof Blob ? '(file)' : String(value)]);
    requests.push({ method, path, url, fields: fields.filter(([key]) => !COMMON.includes(key)) as Sent['fields'] });
    const answer = answers[path];
    if (!answer) return academy.request(url, init);
    const made = typeof answer === 'function' ? await answer(Object.fromEntries(fields)) : answer;
    if (!(made instanceof Response)) return Response.json(made);
    if (made.type === 'error') throw new TypeError('Network request failed');
    return made;
  }) as typeof fetch;
  return requests;
}

/**
 * Starts the real app on a phone and opens a route, as the academy could. Below it the landing tab is empty. Yields what went out and
 * what the system showed; what the app shows is in `screen` of the testing library.
 */
export async function openApp<N extends RouteName>(route?: N, params?: RouteParams[N], options: Options = {}) {
  const { os = 'android', keys = {}, answers, native = {} } = options;
  phone.os = os;
  disposeUmeng();
  globalThis.nativeCalls = [];
  globalThis.nativeAnswers = native;
  notes.set({ tips: undefined, busy: undefined });
  CONST.isWx = CONST.isAndroidVersionWx = undefined;
  await personLeft();
  await removeItems(await getAllKeys());
  for (const [key, value] of Object.entries({ isFirst: 'false', ...keys })) await setItem(key, value);

  const requests = answerRequests(answers);
  const alerts = jest
    .spyOn(Alert, 'alert')
    .mockClear()
    .mockImplementation(() => {});
  const toasts = jest
    .spyOn(ToastAndroid, 'show')
    .mockClear()
    .mockImplementation(() => {});

  landing.isLeftOut = !!route;
  const view = render(<AppRoot />);
  await waitFor(() => expect(navigationRef.isReady()).toBe(true));
  if (route) await act(async () => openRoute(route, params as object | undefined));
  landing.isLeftOut = false;

  return {
    view,
    requests,
    /** The requests to one path. */
    sent: (path: string) => requests.filter(request => request.path === path),
    /** Name of the screen that is shown. */
    currentRoute: () => navigationRef.getCurrentRoute()?.name,
    currentParams: () => navigationRef.getCurrentRoute()?.params as Record<string, unknown> | undefined,
    toasts: () => [...toasts.mock.calls.map(([text]) => text), ...(notes.get().tips ?? []).map(({ data }) => data)],
    /** The newest system dialog. */
    alert: () => {
      const [title, message, buttons] = alerts.mock.lastCall ?? [];
      return { title, message, buttons: buttons?.map(button => button.text) };
    },
    pressAlert: async (text: string) => {
      const button = alerts.mock.lastCall?.[2]?.find(each => each.text === text);
      if (!button) throw new Error(`No dialog with "${text}"`);
      await act(async () => button.onPress?.());
    },
  };
}
