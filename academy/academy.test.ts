import { createAcademy } from './app';

const form = (fields: Record<string, string | Blob>) => {
  const body = new FormData();
  for (const [name, value] of Object.entries(fields)) body.append(name, value);
  return { method: 'POST', body };
};

const open = () => {
  const academy = createAcademy();
  const request = async (path: string, init?: RequestInit) => academy.request(`http://phone.test/${path}`, init);
  return { request, ask: async (path: string, init?: RequestInit) => (await request(path, init)).json() };
};

test('a failure says what is wrong, in the envelope of every answer', async () => {
  const { ask } = open();
  expect(await ask('app/api/Index/nothing')).toMatchObject({
    code: 404,
    message: expect.stringContaining('api/Index/nothing'),
  });
  expect(await ask('app/api/Sms/getValidCode', form({ phone: '123' }))).toMatchObject({
    code: 400,
    message: '请输入正确的手机号',
  });
  expect(await ask('app/api/Msg/msg_num')).toMatchObject({ code: 200, data: { notice_num: 0 } });
});

test('addresses lead back to where the academy was reached', async () => {
  const { ask, request } = open();
  const { data } = await ask('app/api/User/getEwmInfo');
  expect(data.service_wxewm).toMatch(/^http:\/\/phone\.test\/oss\//);
  expect((await request('web//static/user.html')).headers.get('Content-Type')).toContain('text/html');
});

test('a list comes page by page, and what was read stays read', async () => {
  const { ask } = open();
  const page = async (pageNo: number) => (await ask(`app/api/Msg/notice?pageNo=${pageNo}&pageSize=10`)).data.list;
  const lists = [await page(1), await page(2), await page(3), await page(4)];
  expect(lists.map(list => list.length)).toEqual([10, 10, 7, 0]);
  expect(new Set(lists.flat().map(({ id }) => id)).size).toBe(27);

  await ask('app/api/Msg/read', form({ type: '0', id: '2' }));
  expect((await page(1)).slice(0, 3).map(({ is_read }: { is_read: number }) => is_read)).toEqual([0, 1, 0]);
});

test('an uploaded file is stored under its key, and players get the part that they ask for', async () => {
  const { ask, request } = open();
  const { data: policy } = await ask('web/api/Sysinfo/getOssWeb');
  const key = `${policy.dir}讲义 50%.pdf`;
  const upload = (fields: Record<string, string | Blob>) =>
    request(policy.host.replace('http://phone.test/', ''), form(fields));
  expect((await upload({ key, file: new Blob(['0123456789']) })).status).toBe(200);
  expect((await upload({ key })).status).toBe(400);

  const stored = await request(`oss/${key}`, { headers: { Range: 'bytes=2-4' } });
  expect([stored.status, stored.headers.get('Content-Range'), await stored.text()]).toEqual([
    206,
    'bytes 2-4/10',
    '234',
  ]);
});
