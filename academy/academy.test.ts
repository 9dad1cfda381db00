import { createAcademy } from './app';
import { day, hoursSince, time } from './shared/dates';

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

test('nobody comments on their own post, or likes it, before anybody has looked', async () => {
  const { ask } = open();
  const { list } = (await ask('app/api/Topic/topicList?pageSize=200')).data;
  expect(list.length).toBeGreaterThan(50);
  for (const { id, customerid, teacherHead } of list) {
    const { comments } = (await ask(`app/api/Topic/commentList?topicid=${id}&pageSize=99`)).data;
    const others = [...teacherHead, ...comments, ...comments.flatMap(({ replies }: any) => replies)];
    expect(others.map(other => other.customerid)).not.toContain(customerid);
  }
});

const post = (token: string, fields: Record<string, string>) => form({ token, ...fields });
const [LEARNER, ASSISTANT, AUDITOR, PROFESSOR] = ['sample', 'x-staff-1', 'x-staff-2', 'x-staff-4'];

test.each([
  ['nobody in particular, who is an assistant', {}, ASSISTANT],
  ['a professor whom one pays', { askuserid: '2002', price: '30' }, PROFESSOR],
])('a question to %s reaches staff by way of the auditor, and its answer the learner', async (_, fields, answerer) => {
  const { ask } = open();
  const question = '桂枝汤为什么要喝热粥？';
  const ids = async (path: string, token: string) => {
    const { data } = await ask(`app/api/Askbaike/${path}&pageSize=99&token=${token}`);
    return data.list.filter((row: any) => row.question === question).map((row: any) => row.id ?? row.askid);
  };
  await ask('app/api/Askbaike/quiz', post(LEARNER, { question, is_public: '0', ...fields }));
  const [id] = await ids('list?type=4', AUDITOR);
  expect(await ids('myQuestion?type=1', LEARNER)).toEqual([id]);
  expect(await ids('answerList?is_answer=0', answerer)).toEqual([]);

  await ask('app/api/Ask/auditAsk', post(AUDITOR, { askId: id, operation: '1' }));
  expect(await ids('answerList?is_answer=0', answerer)).toEqual([id]);
  const answer = { askId: id, answer: '借谷气以助汗。', labels: '["方剂"]' };
  expect(await ask('app/api/Askbaike/answer', post(LEARNER, answer))).toMatchObject({ code: 403 });
  await ask('app/api/Askbaike/answer', post(answerer, answer));

  expect(await ids('myQuestion?type=1', LEARNER)).toEqual([]);
  expect(await ids('myQuestion?type=2', LEARNER)).toEqual([id]);
  expect(await ids('answerList?is_answer=1', answerer)).toEqual([id]);
  expect((await ask(`app/api/Askbaike/info?id=${id}`)).data.info.answer.answer).toBe(answer.answer);
  // Nobody else was to read it.
  expect(await ids('list?type=0', LEARNER)).toEqual([]);
  expect((await ask('app/api/Msg/notice')).data.list[0].text).toContain(question);
});

test('an auditor judges the posts of one circle', async () => {
  const { ask } = open();
  const waiting = async () => (await ask(`app/api/Topic/auditList?type=1&tid=5&token=${AUDITOR}`)).data;
  const { list, counts } = await waiting();
  expect(new Set(list.map(({ tid }: any) => tid))).toEqual(new Set([5]));
  await ask('app/api/Topic/auditTopic', post(AUDITOR, { topicid: list[0].id, auditStatus: '1' }));
  expect((await waiting()).counts.adopt_cn).toBe(counts.adopt_cn - 1);
  const { data } = await ask(`app/api/Topic/topicList?tid=5&token=${LEARNER}`);
  expect(data.list.map(({ id }: any) => id)).toContain(list[0].id);

  const own = async (token: string) =>
    (await ask(`app/api/Topic/topicInfo?topicid=5005&token=${token}`)).data.info.is_self;
  expect([await own(LEARNER), await own(AUDITOR), await own('')]).toEqual([1, 0, 0]);
});

test('names and sizes from outside do no harm', async () => {
  const { ask, request } = open();
  await ask('app/api/Msg/msg_num?__proto__[status]=599&a=1&a[b]=2&c[4000000000]=3&constructor[prototype]=4');
  expect(({} as any).status).toBeUndefined();
  expect(await ask('app/api/Msg/msg_num')).toMatchObject({ code: 200 });
  const drawn = async (address: string) => (await request(`oss/Uploads/files/${address}`)).text();
  expect(await drawn('art/bowl@100000000x1.jpg')).toMatch(/^<svg[^>]+ width="4000" height="20"/);
  expect(await drawn(`certificate/${encodeURIComponent('<script>')}.png`)).not.toContain('<script>');
});

test("the day is the learner's, wherever the academy runs", () => {
  expect([day(new Date('2026-03-06T15:59Z')), day(new Date('2026-03-06T16:00Z'))]).toEqual([
    '2026-03-06',
    '2026-03-07',
  ]);
  expect(hoursSince(time(new Date(Date.now() - 7_200_000)))).toBeCloseTo(2, 1);
});
