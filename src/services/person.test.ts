/*
 * Changes the person while an upload and a read are still unanswered, once to the same openid and
 * once to another. One promise, `late`, holds back both answers until the session has ended and
 * `makeRoomFor` has run, so they arrive in the next session. What is heard, stored and searched
 * for must then fit whoever is there.
 */
import { getAllKeys, removeItems, setItem } from '@/platform/storage';
import { answerRequests, signedIn } from '@/testing/app';
import { headName, ossUpload } from './ossUpload';
import { getFetch } from './request';
import { endSession, makeRoomFor } from './session';
import { appStores } from './stores';

const LEFT = { searchHistory: '["失眠"]', askinfo: '{}' };
/**
 * All three match the pattern of what `personLeft` spares, so they outlive both cases. `LEFT`
 * matches none of it and survives for the returning person alone.
 */
const STAYS = { isFirst: 'false', protocol: 'agreenment', 'payment a answer 1': 'paid' };

test.each([
  ['whoever comes back goes on where they were', signedIn.userOpenid, true],
  ['nothing of one person is left for the next', 'another-openid', false],
])('%s', async (_, openid, isBack) => {
  await removeItems(await getAllKeys());
  for (const [key, value] of Object.entries({ ...signedIn, ...LEFT, ...STAYS })) await setItem(key, value);
  appStores.storeSearch.changeVal('失眠');
  let arrive = () => {};
  const late = new Promise<void>(resolve => (arrive = resolve));
  const requests = answerRequests({
    'oss/': () => late.then(() => new Response('')),
    'api/Sample/one': () => late.then(() => ({ code: 200 })),
  });
  const heard = jest.fn();
  const published = jest.fn();
  void ossUpload({ uri: 'data:,a', name: 'a.png', type: 'image/png' }, headName).then(published);
  const read = getFetch('https://a.cn/api/Sample/one', {}, heard);
  // The session may end only when three requests are out; before that, an answer could belong
  // wholly to the new session and prove nothing.
  while (requests.length < 3) await new Promise(resolve => setTimeout(resolve, 5));

  await endSession();
  expect(await makeRoomFor(openid)).toBe(isBack);
  arrive();
  expect(await read).toEqual(isBack ? { code: 200 } : undefined);
  await new Promise(resolve => setTimeout(resolve, 50));
  expect([heard.mock.calls.length, published.mock.calls.length]).toEqual(isBack ? [1, 1] : [0, 0]);
  expect((await getAllKeys()).sort()).toEqual(Object.keys({ ...STAYS, ...(isBack && LEFT) }).sort());
  expect(appStores.storeSearch.searchVal).toEqual(isBack ? ['失眠'] : []);
});
