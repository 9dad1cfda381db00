/*
 * Checks what the bridge hands to its callbacks for various answers of the phone, including a
 * module or method that is not there.
 */
import { wxBridge } from './wxBridge';

const { manager } = wxBridge;
const missing = '微信授权组件不可用，请安装最新版APP';
const outdated = '微信授权组件需要更新，请安装最新版APP';

/** What a callback of the bridge got, with the phone answering as told. */
const answered = (ask: (callback: (...got: any[]) => void) => void, native: Record<string, unknown>) => {
  // Has to be set before `ask` runs, because the bridge looks its module up at the time of the
  // call.
  globalThis.nativeAnswers = native;
  return new Promise(resolve => ask((...got) => resolve(got)));
};

test.each([
  [{}, [true, undefined]],
  [{ 'WxModule.isWXAppInstalled': false }, [false, undefined]],
  [{ 'WxModule.isWXAppInstalled': 1 }, [false, undefined]],
  [{ 'WxModule.isWXAppInstalled': null }, [false, { code: -1, description: missing }]],
  [{ WxModule: null }, [false, { code: -1, description: missing }]],
])('whether WeChat is there, with %j', async (native, got) => {
  expect(await answered(manager.isWeChatInstalled, native)).toEqual(got);
});

// Granting takes both `errCode` 0 and a code that isn't empty. `undefined` is an empty response
// from a method that exists, while `null` stands for a method that is absent, hence the text about
// updating.
test.each([
  [{ errCode: 0, code: 'c', lang: 'zh' }, [true, { errCode: 0, code: 'c', lang: 'zh' }, { code: 'c' }]],
  [{ errCode: 0, code: '' }, [false, { errCode: 0, code: '' }, '']],
  [{ errCode: -2, code: 'c' }, [false, { errCode: -2, code: 'c' }, '']],
  [undefined, [false, '', '']],
  [null, [false, { errCode: -1, description: outdated }, '']],
])('an authorisation that the phone answers with %j', async (response, got) => {
  expect(await answered(manager.wxAuthRequest, { 'WxModule.sendAuth': response })).toEqual(got);
});
