import { appStores, hasConsent } from './stores';
import { writesByGet } from './endpoints';
import { frontScreen } from './frontScreen';
import { navigationRef, openAbove, openRoute } from './navigation';
import { knowsNoNet, noteReading, untilReadAgain } from './noNet';
import { forgetWithPerson, samePerson } from './person';
import { readReply } from './reply';
import { endSession } from './session';
import { deviceInfo } from '@/platform/device';
import { getItem } from '@/platform/storage';
import { CONST } from '@/base/CONST';
import { same } from '@/base/text';
import { settings } from '@/base/settings';

/** What the academy answers. `code` 200 is success; numbers may arrive as text. */
export type ApiReply<T = unknown, Beside = unknown> = {
  code: number | string;
  message?: string;
  msg?: string;
  data?: T;
  /** A few endpoints put their payload beside `data`. */
} & Beside;

type Agreed = { code: 200 | '200' };

/** What is sent. A field without a value is left out. */
export type RequestParams = Record<string, unknown>;

/** Called with the reply. Not called when there was none, nor for a failure that says nothing. */
export type ReplyCallback<T = unknown, Beside = unknown> = (reply: ApiReply<T, Beside>) => void;

const TIME_LIMIT = 30000;
const SERVER_BUSY = '服务器繁忙，请稍后再试！';
const EXPIRED = 4000;
/** Said by the academy, and told only by who needs it. */
export const QUOTA_USED_UP = '今日提问次数已用完！';

/** Whether the academy did what was asked. */
export const isOk = <Reply extends ApiReply>(reply: Reply | undefined): reply is Reply & Agreed =>
  same(reply?.code, 200);

/**
 * Reads from the academy. The promise always settles, after the callback: with the reply, or with
 * nothing when the transport failed. Why the academy refused is shown where there is a callback;
 * without one the caller sees to it.
 */
export const getFetch = <T = unknown, Beside = unknown>(
  url: string,
  params?: RequestParams | null,
  callback?: ReplyCallback<T, Beside>,
) => request<T, Beside>(writesByGet.includes(url) ? getRequest : read, url, params, callback);

/** Writes to the academy; the rest is as with `getFetch`. */
export const postFetch = <T = unknown, Beside = unknown>(
  url: string,
  params?: RequestParams | null,
  callback?: ReplyCallback<T, Beside>,
) => request<T, Beside>(postRequrst, url, params, callback);

/** What whoever uses the app now has pressed, until a moment after it has ended. */
let underWay = new Set<string>();

/** That moment is longer than two quick taps lie apart. */
const REST = 500;

/** So long after a write was sent its answer still counts for whoever presses again. */
const LATEST_ANSWER = 120000;

type Unanswered = { write: string; began: number; answer: Promise<ApiReply | undefined> };

/** By address, the newest write that had no answer when its time was over. It may have gone through. */
const unanswered = new Map<string, Unanswered>();

forgetWithPerson(() => {
  underWay = new Set();
  unanswered.clear();
});

/** An exam that is handed in once more has taken longer by then, but is the same exam. */
const nameOf = (url: string, params: RequestParams) => JSON.stringify([url, { ...params, costTime: undefined }]);

/** What became of the same write, if it had no answer in time: the academy's agreement, or nothing. */
async function lateAgreement(url: string, write: string): Promise<ApiReply | undefined> {
  const last = unanswered.get(url);
  unanswered.delete(url);
  const timeLeft = last?.write === write ? last.began + LATEST_ANSWER - Date.now() : 0;
  if (!last || timeLeft <= 0) return undefined;
  const reply = await inTime(last.answer, timeLeft).catch(() => undefined);
  return isOk(reply) ? reply : undefined;
}

/** For whoever reads anew what became of a write: their next press sends it again, whatever is still heard of the last. */
export const forgetUnanswered = (url: string): void => void unanswered.delete(url);

/**
 * Writes what a person does: saves, sends, likes. Yields the academy's answer where it agreed, and
 * nothing where it did not; the person has been told why. `onRefused` is for who does more about a refusal; what it
 * yields is said where the academy gives no reason.
 * The same write is not sent again while it is under way, nor right after its answer. When its time is over, the next
 * press waits for its answer, until two minutes after it was sent. `useBusy` keeps different ones apart.
 */
export async function send<T = unknown>(
  url: string,
  params: RequestParams = {},
  onRefused?: (reply: ApiReply<T>) => string | void,
): Promise<ApiReply<T> | undefined> {
  const press = nameOf(url, params);
  const ownUnderWay = underWay;
  if (ownUnderWay.has(press)) return undefined;
  ownUnderWay.add(press);
  const isSamePerson = samePerson();
  // By open id: the token changes when the same person signs in again.
  const write = `${await getItem('userOpenid')} ${press}`;
  const post: Transport = (address, fields) => {
    const began = Date.now();
    return postRequrst(address, fields, answer => unanswered.set(url, { write, began, answer }));
  };
  const late = (await lateAgreement(url, write)) as ApiReply<T> | undefined;
  // Whoever has come meanwhile must not write it in their own name.
  if (!isSamePerson()) return undefined;
  const reply = late ?? (await request<T, unknown>(post, url, params, () => {}));
  // What failed can be tried again at once.
  if (isOk(reply)) setTimeout(() => ownUnderWay.delete(press), REST);
  else ownUnderWay.delete(press);
  if (!reply || isOk(reply)) return reply;
  const words = reply.code === undefined ? undefined : onRefused?.(reply);
  // A refusal's `message` has been shown by then, but neither its `msg` nor that the server was too busy.
  if (!reply.message && !same(reply.code, EXPIRED)) CONST.WToast(reply.msg || words || SERVER_BUSY);
  return undefined;
}

type Transport = (url: string, params: RequestParams) => Promise<ApiReply | undefined>;

async function request<T, Beside>(
  transport: Transport,
  url: string,
  given: RequestParams | null | undefined,
  callback?: ReplyCallback<T, Beside>,
): Promise<ApiReply<T, Beside> | undefined> {
  const params = { ...given };
  const isSamePerson = samePerson();
  let session: string | null;
  try {
    session = await addCommonFields(url, params);
  } catch {
    return undefined;
  }
  const reply = (await transport(url, params)) as ApiReply<T, Beside> | undefined;
  // It is for whoever asked: what they had begun with it ends here.
  if (!isSamePerson()) return undefined;
  if (reply && callback) {
    try {
      if (isOk(reply) || (await getErrorResponse(reply, session))) callback(reply);
    } catch (error) {
      console.log('A reply could not be handled', error);
    }
  }
  return reply;
}

/** Adds what every request has. Yields the user token that was stored when the request left. */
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

/** An answer must arrive in time; `onOver` hears when it has not. */
function inTime<Answer>(answer: Promise<Answer>, limitTime = TIME_LIMIT, onOver?: () => void): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout>;
  const limit = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      onOver?.();
      reject(new Error('time-out'));
    }, limitTime);
  });
  return Promise.race([answer, limit]).finally(() => clearTimeout(timer));
}

/** While the page for a broken connection is open, what has failed waits for its button. */
async function read(url: string, params: RequestParams): Promise<ApiReply | undefined> {
  const of = JSON.stringify([url, { ...params, tn: undefined, sign: undefined }]);
  const answer = getRequest(url, params);
  noteReading(of, answer);
  const reply = await answer;
  if (reply || !navigationRef.isReady() || navigationRef.getCurrentRoute()?.name !== 'NoNet') return reply;
  return untilReadAgain(of, async () => {
    await addCommonFields(url, params);
    return read(url, params);
  });
}

export async function getRequest(url: string, params: RequestParams): Promise<ApiReply | undefined> {
  const began = Date.now();
  const asker = frontScreen();
  try {
    // Half an emoji, as a length limit leaves it, can't be encoded.
    const query = fieldsOf(params)
      .map(([field, value]) => `${field}=${encodeURIComponent(String(value))}`)
      .join('&');
    const response = await inTime(
      fetch(`${url}${url.includes('?') ? '&' : '?'}${query}`, {
        method: 'GET',
        headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
      }),
    );
    if (response.ok) return readReply(await response.text());
    CONST.WToast(SERVER_BUSY);
  } catch {
    CONST.WToast('请求异常，请稍后重试！');
    // Whoever has left the screen that asked is not held up for its sake.
    if (!knowsNoNet(began) && asker === frontScreen()) {
      // A note that waits for this answer would lie over the button.
      CONST.WModal();
      // Above what has been opened since that page came: it may hold words.
      openAbove('NoNet', {});
    }
  }
  return undefined;
}

/** `onOver` gets what will yet become of it when there is no answer in time. */
export async function postRequrst(
  url: string,
  params: RequestParams,
  onOver?: (answer: Promise<ApiReply | undefined>) => void,
): Promise<ApiReply | undefined> {
  try {
    const sent = fetch(url, { method: 'POST', headers: { Accept: 'application/json' }, body: toForm(params) });
    const response = await inTime(sent, TIME_LIMIT, () => onOver?.(sent.then(readPost).catch(() => undefined)));
    return await readPost(response);
  } catch {
    CONST.WToast('当前网络不可用，请检查网络设置！');
    return undefined;
  }
}

const readPost = async (response: Response): Promise<ApiReply> =>
  response.ok ? readReply(await response.text()) : ({ msg: SERVER_BUSY } as ApiReply);

/** What has no value is not sent: it would arrive as the word "undefined" or "null". */
const fieldsOf = (params: object): [string, unknown][] => Object.entries(params).filter(([, value]) => value != null);

/** One text part per field; lists and records are flattened one level, as `field[key]`. */
export function toForm(params: RequestParams): FormData {
  const form = new FormData();
  for (const [field, value] of fieldsOf(params)) {
    const entries = typeof value === 'object' ? fieldsOf(value!) : undefined;
    if (!entries?.length) form.append(field, entries ? '' : String(value));
    entries?.forEach(([key, entry]) => form.append(`${field}[${key}]`, String(entry)));
  }
  return form;
}

/**
 * Shows why the academy refused a request. Tells whether the screen gets the reply, too.
 * `session` is the user token with which the request left.
 */
export async function getErrorResponse(reply: ApiReply, session?: string | null): Promise<boolean> {
  if (same(reply.code, EXPIRED)) {
    const now = await getItem('userToken');
    // Whoever has signed in, or goes on as a guest, since the request left: the expired login is not theirs.
    if (session === undefined || (session ?? settings.guestToken) === (now ?? settings.guestToken)) {
      CONST.WModal();
      await endSession();
    }
    return true;
  }
  if (typeof reply.message !== 'string') return false;
  if (reply.message && !reply.message.includes(QUOTA_USED_UP)) CONST.WToast(reply.message);
  return true;
}

/**
 * For who says themselves why the academy refused: leads somebody whose session has ended to the login, and tells
 * whether it did. `session` is the user token with which the request left.
 */
export async function mustSignIn(reply: ApiReply | undefined, session: string | null): Promise<boolean> {
  return !!reply && same(reply.code, EXPIRED) && getErrorResponse(reply, session);
}

/** Whether nobody is signed in. A missing token does not count: the next request stores the guest's. */
export const isGuest = async (): Promise<boolean> => (await getItem('userToken')) === settings.guestToken;

/** Goes on with a signed-in user, and with anybody else to the login screen. Ends with the action. */
export async function gate(action: () => unknown): Promise<void> {
  if (await isGuest()) openRoute('Login');
  else await action();
}

/** The same for what belongs to a WeChat identity. */
export async function gateOpenId(action: () => void): Promise<void> {
  if (await getItem('userOpenid')) action();
  else openRoute('Login');
}
