import { appStores, hasConsent } from './stores';
import { openRoute } from './navigation';
import { deviceInfo } from '@/platform/device';
import { getItem, removeItems } from '@/platform/storage';
import { CONST } from '@/base/CONST';
import { same } from '@/base/text';
import { settings } from '@/base/settings';

/** What the academy answers. `code` 200 is success; numbers may arrive as text. */
export type ApiReply<T = any> = {
  code: number | string;
  message?: string;
  msg?: string;
  data: T;
  /** A few endpoints put their payload beside `data`. */
  [field: string]: any;
};

export type RequestParams = Record<string, any>;

/** Called with the reply. Not called when there was none, nor for a failure that says nothing. */
export type ReplyCallback<T = any> = (reply: ApiReply<T>) => void;

const TIME_LIMIT = 30000;
const SERVER_BUSY = '服务器繁忙，请稍后再试！';
const QUOTA_USED_UP = '今日提问次数已用完！';

export const isOk = (reply: ApiReply | undefined): boolean => same(reply?.code, 200);

/**
 * Reads from the academy. The promise always settles, after the callback: with the reply, or with
 * nothing when the transport failed. The error texts are shown for the callback's sake; whoever
 * only waits for the promise handles failures alone.
 */
export const getFetch = <T = any>(url: string, params?: RequestParams | null, callback?: ReplyCallback<T>) =>
  request<T>(getRequest, url, params, callback);

/** Writes to the academy; the rest is as with `getFetch`. */
export const postFetch = <T = any>(url: string, params?: RequestParams | null, callback?: ReplyCallback<T>) =>
  request<T>(postRequrst, url, params, callback);

type Transport = (url: string, params: RequestParams) => Promise<ApiReply | undefined>;

async function request<T>(
  transport: Transport,
  url: string,
  given: RequestParams | null | undefined,
  callback?: ReplyCallback<T>,
): Promise<ApiReply<T> | undefined> {
  const params = given ?? {};
  let session: string | null;
  try {
    session = await addCommonFields(url, params);
  } catch {
    return undefined;
  }
  const reply = await transport(url, params);
  if (reply && callback) {
    try {
      if (isOk(reply) || (await getErrorResponse(reply, session))) callback(reply);
    } catch (error) {
      console.log('A reply could not be handled', error);
    }
  }
  return reply;
}

/** Extends the caller's own record. Yields the user token that was stored when the request left. */
async function addCommonFields(url: string, params: RequestParams): Promise<string | null> {
  const userToken = await getItem('userToken');
  if (url.includes(settings.wapserver)) {
    const openid = await getItem('userOpenid');
    if (openid) params.token = openid;
  } else if (userToken) {
    params.token = userToken;
  } else if (!(await getItem('userToken'))) {
    // Read once more: somebody may have signed in meanwhile, and a guest must not replace them.
    appStores.storeUser.setUser(settings.guestToken);
  }
  if (await hasConsent()) {
    const device = await deviceInfo();
    params.deviceId = device.deviceId;
    params.version = device.version;
    params.platform = device.systemName;
    params.mode = device.model;
    params.brand = device.brand;
  }
  params.tn = String(Date.now());
  params.sign = params.tn;
  return userToken;
}

/** The answer's head must arrive in time; a later one is ignored. */
function inTime(answer: Promise<Response>): Promise<Response> {
  let timer: ReturnType<typeof setTimeout>;
  const limit = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('time-out')), TIME_LIMIT);
  });
  return Promise.race([answer, limit]).finally(() => clearTimeout(timer));
}

const RETRY_TIME = 2000;
let leftNoNet = -RETRY_TIME;

/** Whoever leaves the page for a broken connection must get past it: what is asked for again then fails with its toast alone. */
export const leaveNoNet = () => {
  leftNoNet = Date.now();
};

export async function getRequest(url: string, params: RequestParams): Promise<ApiReply | undefined> {
  const isRetry = Date.now() - leftNoNet < RETRY_TIME;
  try {
    // Half an emoji, as a length limit leaves it, can't be encoded.
    const query = Object.entries(params)
      .map(([field, value]) => `${field}=${encodeURIComponent(String(value))}`)
      .join('&');
    const response = await inTime(
      fetch(`${url}${url.includes('?') ? '&' : '?'}${query}`, {
        method: 'GET',
        headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
      }),
    );
    if (response.ok) return await response.json();
    CONST.WToast(SERVER_BUSY);
  } catch {
    CONST.WToast('请求异常，请稍后重试！');
    if (!isRetry) openRoute('NoNet');
  }
  return undefined;
}

export async function postRequrst(url: string, params: RequestParams): Promise<ApiReply | undefined> {
  try {
    const response = await inTime(
      fetch(url, { method: 'POST', headers: { Accept: 'application/json' }, body: toForm(params) }),
    );
    if (response.ok) return await response.json();
    return { msg: SERVER_BUSY } as ApiReply;
  } catch {
    CONST.WToast('当前网络不可用，请检查网络设置！');
    return undefined;
  }
}

/** One text part per field; lists and records are flattened one level, as `field[key]`. */
export function toForm(params: RequestParams): FormData {
  const form = new FormData();
  for (const [field, value] of Object.entries(params)) {
    const entries = value && typeof value === 'object' ? Object.entries(value) : [];
    if (entries.length === 0) form.append(field, String(value && typeof value === 'object' ? '' : value));
    for (const [key, entry] of entries) form.append(`${field}[${key}]`, String(entry));
  }
  return form;
}

/**
 * Shows why a reply is none that the screen hoped for. Tells whether the screen still gets it.
 * `session` is the user token with which the request left.
 */
export async function getErrorResponse(reply: ApiReply, session?: string | null): Promise<boolean> {
  if (same(reply.code, 4000)) {
    const now = await getItem('userToken');
    // Somebody signed in after the request left: the expired login is not theirs.
    const outdated = session !== undefined && session !== now && now !== null && now !== settings.guestToken;
    if (!outdated) {
      CONST.WModal();
      await removeItems(['userToken', 'userOpenid']);
      openRoute('Login');
    }
    return true;
  }
  if (typeof reply.message !== 'string') return false;
  if (reply.message && !reply.message.includes(QUOTA_USED_UP)) CONST.WToast(reply.message);
  return true;
}

/** Whether nobody is signed in. A missing token does not count: the next request stores the guest's. */
export const isGuest = async (): Promise<boolean> => (await getItem('userToken')) === settings.guestToken;

/** Goes on with a signed-in user, and with anybody else to the login screen. */
export async function gate(action: () => void): Promise<void> {
  if (await isGuest()) openRoute('Login');
  else action();
}

/** The same for what belongs to a WeChat identity. */
export async function gateOpenId(action: () => void): Promise<void> {
  if (await getItem('userOpenid')) action();
  else openRoute('Login');
}
