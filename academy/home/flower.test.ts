/*
 * Checks that one study record reaches three separate answers: the landing tab, the user centre
 * and the home page.
 */
import { createAcademy } from '../app';

test('whoever has studied today wears the flower on the landing tab and beside their name', async () => {
  const academy = createAcademy();
  const ask = async (path: string) =>
    (await academy.request(`http://phone.test/app/api/${path}?token=sample-user-token&customerId=1`)).json();
  const flowers = async () => [
    (await ask('Index/getStudyCourse')).data.isflower,
    (await ask('User/userCenter')).data.user.isflower,
    (await ask('User/homePage')).data.info.isflower,
  ];
  // Read before studying, since the ones below prove a change only if these were zeros.
  expect(await flowers()).toEqual([0, 0, 0]);
  const body = new FormData();
  const fields = { token: 'sample-user-token', chapter_id: '108', duration: '9' };
  Object.entries(fields).forEach(([name, value]) => body.append(name, value));
  // No `is_finish` is sent: a chapter merely begun is enough.
  await academy.request('http://phone.test/app/api/index/studyRecord', { method: 'POST', body });
  expect(await flowers()).toEqual([1, 1, 1]);
});
