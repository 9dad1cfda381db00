/**
 * Stand-ins for the native modules of a phone, for a browser and for tests.
 *
 * Every call is added to `globalThis.nativeCalls`. `globalThis.nativeAnswers` says what a call
 * answers, from then on: `nativeAnswers['Wxpay.pay'] = -2`. `{ error: 'text' }` makes it fail,
 * `null` for a module or a method ("WxModule", "WxModule.sendAuth") takes that away. Without an
 * entry everything answers as on a phone on which all went well.
 */
export type NativeCall = { module: string; method: string; args: unknown[] };

declare global {
  var nativeCalls: NativeCall[];
  var nativeAnswers: Record<string, unknown>;
}

globalThis.nativeCalls ??= [];
globalThis.nativeAnswers ??= {};

export const answerOf = (name: string): unknown => globalThis.nativeAnswers[name];

/** Notes a call and tells what it answers. Functions are left out of the note. */
export function called(module: string, method: string, args: unknown[], usual?: unknown): unknown {
  globalThis.nativeCalls.push({ module, method, args: args.filter(arg => typeof arg !== 'function') });
  const name = `${module}.${method}`;
  const answer = name in globalThis.nativeAnswers ? globalThis.nativeAnswers[name] : usual;
  if (answer && typeof answer === 'object' && 'error' in answer) throw new Error(String(answer.error));
  return answer;
}

/** What a phone says of itself, but for its id. `nativeAnswers['Device.info']` changes it. */
export const playedDevice = (os: 'android' | 'ios') => ({
  version: '1.0.0',
  deviceType: 'phone' as const,
  ...(os === 'ios'
    ? { systemName: 'iOS', systemVersion: '17.5', model: 'iPhone 15', brand: 'Apple', apiLevel: 0 }
    : { systemName: 'Android', systemVersion: '14', model: 'Pixel 8', brand: 'google', apiLevel: 34 }),
  ...(answerOf('Device.info') as object | undefined),
});

/** A method that answers at once. */
const direct =
  (usual?: unknown) =>
  (module: string, method: string) =>
  (...args: unknown[]) =>
    called(module, method, args, usual);

/** A method that answers later. */
const promised =
  (usual?: unknown) =>
  (module: string, method: string) =>
  async (...args: unknown[]) =>
    called(module, method, args, usual);

/** A method that hands its answer to the callback given last, as the arguments that `toArgs` makes of it. */
const calledBack =
  (usual: unknown, toArgs: (answer: unknown) => unknown[] = answer => [answer]) =>
  (module: string, method: string) =>
  (...args: unknown[]) => {
    const answer = called(module, method, args, usual);
    const callback = args[args.length - 1];
    if (typeof callback === 'function') setTimeout(() => callback(...toArgs(answer)), 0);
  };

/** WeChat tells the academy of a payment. The sample academy names the address for that as the prepayment's id. */
const tellPaid = async (prepayId: unknown) => {
  if (String(prepayId).startsWith('http')) await fetch(String(prepayId)).catch(() => {});
};

type Method = (module: string, method: string) => (...args: any[]) => unknown;

const MODULES: Record<string, Record<string, Method>> = {
  PrivacyConsentModule: { isAgreed: direct(true) },
  UmengModule: {
    initialize: promised('sample-device-token'),
    getDeviceToken: promised('sample-device-token'),
    getInitialNotification: promised(),
    setAlias: promised(),
    deleteAlias: promised(),
    signIn: direct(),
    signOff: direct(),
    onPageStart: direct(),
    onPageEnd: direct(),
    // Every module with events has these two.
    addListener: () => () => {},
    removeListeners: () => () => {},
  },
  ScriptUpdate: {
    isFirstTime: direct(false),
    markSuccess: direct(),
    currentVersion: direct(''),
    currentHash: direct(''),
    // What arrives is what was asked for.
    download: (module, method) => async (info: { hash: string }) => called(module, method, [info], info.hash),
    switchNow: promised(),
    switchLater: promised(),
    addListener: () => () => {},
    removeListeners: () => () => {},
  },
  WxModule: {
    isWXAppInstalled: calledBack(true, installed => [null, installed]),
    sendAuth: calledBack({ errCode: 0, code: 'sample-wechat-code' }),
  },
  Wxpay: {
    isSupported: promised({ isSupported: true }),
    // A promise plays a WeChat that answers later, or never.
    pay: (module, method) => async request => {
      const errCode = await called(module, method, [request], 0);
      if (errCode === 0) await tellPaid(request.prepayId);
      return { errCode };
    },
    launchMiniProgram: calledBack(0),
  },
  LaunchWxMiniProgramModule: { LaunchWxMiniProgram: promised() },
  CustomAutoInstallModule: { startAutoInstall: promised() },
  AppExit: { exit: direct() },
  CameraAllow: { AuthorizationStatus: promised('authorized') },
  jShare: { shareTo: calledBack({ state: 'success' }) },
};

export const standInNames = Object.keys(MODULES);

/** The stand-in of a native module, less what `nativeAnswers` takes away; nothing for an unknown name. */
export function standIn(module: string): Record<string, (...args: any[]) => unknown> | undefined {
  const methods = MODULES[module];
  if (!methods || answerOf(module) === null) return undefined;
  const present = Object.entries(methods).filter(([method]) => answerOf(`${module}.${method}`) !== null);
  return Object.fromEntries(present.map(([method, make]) => [method, make(module, method)]));
}
