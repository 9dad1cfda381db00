/*
 * Sends a press through `UserOperate`, checks the fields that arrive, and makes sure that a
 * failing device leaves the caller undisturbed.
 */
import { answerRequests } from '@/testing/app';
import { phone } from '@/platform/os';
import { removeItems, setItem } from '@/platform/storage';
import { UserOperate, UserOperateType } from './usage';

const PATH = 'api/Index/addUserOperate';

afterEach(() => removeItems(['protocol']));

test.each([
  ['android', '', 'Android', 'Pixel 8'],
  ['ios', '', 'Ios', 'iPhone 15'],
  // With consent every request says what the system calls itself.
  ['ios', 'agreenment', 'iOS', 'iPhone 15'],
] as const)('a press on %s with the consent "%s" is counted for %s', async (os, consent, platform, model) => {
  phone.os = os;
  await setItem('protocol', consent);
  const counted = jest.fn(() => ({ code: 200 }));
  answerRequests({ [PATH]: counted });
  await UserOperate(UserOperateType.homeBanner);
  // `homeBanner` is the number 8, but fields arrive as text, hence '8'.
  expect(counted).toHaveBeenCalledWith(expect.objectContaining({ platform, type: '8', model }));
});

test('a press that can’t be counted is lost without a word', async () => {
  globalThis.nativeAnswers = {
    get 'Device.info'(): never {
      throw new Error('no device');
    },
  };
  // `UserOperate` turns a failed `deviceInfo` into undefined and then skips the request, so the
  // promise resolves although nothing was counted.
  await expect(UserOperate(UserOperateType.homeBanner)).resolves.toBeUndefined();
  globalThis.nativeAnswers = {};
});
