import { settings } from '@/base/settings';
import { appState, onAppState } from '@/platform/appLife';
import { deviceInfo } from '@/platform/device';
import { nativeModule, onNativeEvent } from '@/platform/nativeModule';
import { phone } from '@/platform/os';
import { requestPermission } from '@/platform/permissions';
import { scriptUpdate } from '@/platform/scriptUpdate';
import { getItem, removeItems, setItem } from '@/platform/storage';
import { pushApi } from './endpoints';
import { postFetch, type ApiReply, type RequestParams } from './request';
import { openNotification } from './targets';

/** The phone build's own module for push and analytics. */
type Umeng = {
  initialize(): Promise<string | undefined>;
  getDeviceToken(): Promise<string | undefined>;
  getInitialNotification(): Promise<object | undefined>;
  setAlias(alias: string): Promise<void>;
  deleteAlias(alias: string): Promise<void>;
  signIn(id: string): void;
  signOff(): void;
  onPageStart(name: string): void;
  onPageEnd(name: string): void;
};

type Reply = Partial<ApiReply<{ alias?: string | number } | undefined>>;

const FIRST_BIND = 800;
const TOKEN_RETRY = 1000;
const POST_LIMIT = 15000;
const UNBIND_LIMIT = 1800;

const umeng = () => nativeModule<Umeng>('UmengModule');
const wait = (time: number) => new Promise<void>(resolve => setTimeout(resolve, time));
const ignore = () => {};
const quietly = async (step: () => unknown) => {
  try {
    await step();
  } catch {
    // It does no harm when this step fails.
  }
};

let subscriptions: (() => void)[] | undefined;
let starting: Promise<void> | undefined;
let binding: Promise<Reply | undefined> | undefined;
/** A bind that began before a sign-out must change nothing after it. */
let signOuts = 0;
let currentPage: string | undefined;
let lastState = appState();

const isSignedIn = async () => {
  const token = await getItem('userToken');
  return !!token && token !== settings.guestToken;
};

/** The device's push token. The service may need some seconds for the first one. */
async function deviceToken(attempts: number): Promise<string> {
  const known = await getItem('umengDeviceToken');
  if (known) return known;
  for (let i = 0; i < attempts; i++) {
    const token = await umeng()?.getDeviceToken?.();
    if (token) {
      await setItem('umengDeviceToken', String(token));
      return String(token);
    }
    await wait(TOKEN_RETRY);
  }
  return '';
}

/** The reply, or an empty one when none has come in time. */
function cappedPost(url: string, params: RequestParams): Promise<Reply> {
  return new Promise(resolve => {
    const limit = setTimeout(() => resolve({}), POST_LIMIT);
    postFetch<Reply['data']>(url, params, reply => {
      clearTimeout(limit);
      resolve(reply);
    });
  });
}

function scriptVersion(): string {
  try {
    return scriptUpdate.version();
  } catch {
    return '';
  }
}

async function deviceRecord(token: string): Promise<RequestParams> {
  const device = await deviceInfo();
  return {
    registration_id: token,
    push_provider: 'umeng',
    platform: phone.os,
    device_brand: device.brand,
    device_model: device.model,
    os_version: device.systemVersion,
    app_version: device.version,
    hot_update_version: scriptVersion(),
  };
}

/** Starts push and analytics. Only after consent: both touch data of the device. */
export async function initializeUmeng(): Promise<void> {
  if (!umeng()) throw new Error('Umeng native module is unavailable');
  if (subscriptions) return;
  starting ??= start().finally(() => {
    starting = undefined;
  });
  return starting;
}

async function start() {
  try {
    const { apiLevel } = await deviceInfo();
    if (phone.os === 'android' && apiLevel >= 33) await requestPermission('POST_NOTIFICATIONS').catch(ignore);
    const token = await umeng()?.initialize?.();
    if (token) await setItem('umengDeviceToken', String(token));
    subscriptions = [
      onNativeEvent('UmengModule', 'UmengNotificationOpened', payload => openNotification(payload).catch(ignore)),
      onAppState(followAppState),
    ];
    const opened = await umeng()?.getInitialNotification?.();
    if (opened) openNotification(opened).catch(ignore);
    const first = setTimeout(() => syncPushDevice().catch(ignore), FIRST_BIND);
    subscriptions?.push(() => clearTimeout(first));
  } catch (error) {
    console.log('Umeng initialization failed', error);
    throw error;
  }
}

/** Ends what `initializeUmeng` started. */
export function disposeUmeng(): void {
  subscriptions?.forEach(end => end());
  subscriptions = undefined;
  currentPage = undefined;
}

function followAppState(state: string) {
  const returns = /inactive|background/.test(lastState) && state === 'active';
  lastState = state;
  if (returns) updatePushDeviceActive().catch(ignore);
}

/** Registers this device with the academy for the signed-in user. */
export async function syncPushDevice(): Promise<Reply | undefined> {
  await initializeUmeng();
  if (binding) return binding;
  const own = bind().finally(() => {
    if (binding === own) binding = undefined;
  });
  binding = own;
  return own;
}

async function bind(): Promise<Reply | undefined> {
  const began = signOuts;
  try {
    if (!(await isSignedIn())) return undefined;
    const token = await deviceToken(8);
    if (!token || signOuts !== began) return undefined;
    const reply = await cappedPost(pushApi.bindPushDevice, await deviceRecord(token));
    // Only the number 200 here, and not "200" as everywhere else: the academy means it so.
    const alias = reply.code === 200 && reply.data?.alias ? String(reply.data.alias) : '';
    // Whose session ended has not signed out, and would go on getting their notices here.
    const last = alias && (await getItem('umengPushAlias'));
    if (last && last !== alias && signOuts === began) await quietly(() => umeng()?.deleteAlias?.(last));
    if (alias && signOuts === began) {
      await umeng()?.setAlias?.(alias);
      umeng()?.signIn?.(alias);
      await setItem('umengPushAlias', alias);
    }
    return reply;
  } catch (error) {
    console.log('Umeng device bind failed', error);
    return undefined;
  }
}

export async function syncPushDeviceAfterLogin(userToken: string): Promise<Reply | undefined> {
  if (!userToken) return undefined;
  await setItem('userToken', userToken);
  return syncPushDevice();
}

/** Tells the academy that the device is in use; one that it has forgotten is registered anew. */
export async function updatePushDeviceActive(): Promise<Reply | undefined> {
  if (!(await isSignedIn())) return undefined;
  const token = await deviceToken(1);
  if (!token) return undefined;
  const reply = await cappedPost(pushApi.reportPushActive, await deviceRecord(token));
  return reply.code === 404 ? syncPushDevice() : reply;
}

/** Takes this device off the user who signs out. It always finishes: signing out waits for it. */
export async function unbindCurrentPushDevice(): Promise<void> {
  signOuts++;
  // Whoever signs in next gets a bind of their own.
  binding = undefined;
  const alias = await getItem('umengPushAlias').catch(() => null);
  try {
    const token = await deviceToken(1);
    if (token && (await isSignedIn())) {
      // Without a callback: that the session has ended is no news to whoever signs out.
      await Promise.race([postFetch(pushApi.unbindPushDevice, { registration_id: token }), wait(UNBIND_LIMIT)]);
    }
  } catch (error) {
    console.log('Umeng device unbind failed', error);
  }
  // Signing out goes on where one of these fails.
  if (alias) await quietly(() => umeng()?.deleteAlias?.(alias));
  await quietly(() => removeItems(['umengDeviceToken', 'umengPushAlias']));
  await quietly(() => umeng()?.signOff?.());
}

/** Reports the screen that is shown, once for each change. */
export function trackPage(name: string): void {
  if (!subscriptions || !name || name === currentPage) return;
  if (currentPage) umeng()?.onPageEnd?.(currentPage);
  currentPage = name;
  umeng()?.onPageStart?.(name);
}
