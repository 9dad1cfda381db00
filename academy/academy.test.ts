/*
 * Runs the academy in process and checks it as a phone would see it: paths and forms go in, and
 * the assertions read the JSON envelope, the headers or the body that comes back. Each test that
 * sends requests opens an academy for itself and then acts in a fixed order, as what it posts is
 * what its later reads look for. The token sent with a request decides who is asking, so one
 * academy serves the learner, staff and, with an empty token, a guest. The last two tests call the
 * date helpers directly.
 */
import { createAcademy } from './app';
import { day, hoursSince, rowTime, time, timeSince } from './shared/dates';

/**
 * Sets no Content-Type, because the runtime derives it from the FormData body together with the
 * boundary that separates the fields; a header written by hand would lack that boundary.
 */
const form = (fields: Record<string, string | Blob>) => {
  const body = new FormData();
  for (const [name, value] of Object.entries(fields)) body.append(name, value);
  return { method: 'POST', body };
};

/**
 * Two ways to ask one academy: `ask` parses the envelope, while `request` gives the raw response
 * for files, drawings, headers and status codes. The academy is built anew per call, so a notice
 * or a post from one test can't shift the counts in another.
 */
const open = () => {
  const academy = createAcademy();
  const request = async (path: string, init?: RequestInit) => academy.request(`http://phone.test/${path}`, init);
  return { request, ask: async (path: string, init?: RequestInit) => (await request(path, init)).json() };
};

const post = (token: string, fields: Record<string, string>) => form({ token, ...fields });
/**
 * Staff tokens end in `staff-` and the role number, like those that signing in hands out. 'sample'
 * has no such ending and therefore counts as the learner.
 */
const [LEARNER, ASSISTANT, AUDITOR, PROFESSOR] = ['sample', 'x-staff-1', 'x-staff-2', 'x-staff-4'];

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
  const page = async (pageNo: number) =>
    (await ask(`app/api/Msg/notice?pageNo=${pageNo}&pageSize=10&token=${LEARNER}`)).data.list;
  const lists = [await page(1), await page(2), await page(3), await page(4)];
  // There are 27 seeded notices, hence 10, 10 and 7; a page past the end is an empty list and no
  // failure. The 27 distinct ids then show that no notice is repeated or skipped between pages.
  expect(lists.map(list => list.length)).toEqual([10, 10, 7, 0]);
  expect(new Set(lists.flat().map(({ id }) => id)).size).toBe(27);

  // The first four notices start unread, so marking id 2 turns 0, 0, 0 into 0, 1, 0. The
  // neighbours prove that a given id keeps the call from marking the whole list.
  await ask('app/api/Msg/read', post(LEARNER, { type: '0', id: '2' }));
  expect((await page(1)).slice(0, 3).map(({ is_read }: { is_read: number }) => is_read)).toEqual([0, 1, 0]);
});

test('an uploaded file is stored under its key, and players get the part that they ask for', async () => {
  const { ask, request } = open();
  const { data: policy } = await ask('web/api/Sysinfo/getOssWeb');
  // The percent sign matters: the URL parser encodes the Chinese letters and the space but leaves
  // `%.p` as it is, and decodeURIComponent throws on that. The file still has to be found under
  // this key.
  const key = `${policy.dir}讲义 50%.pdf`;
  const upload = (fields: Record<string, string | Blob>) =>
    request(policy.host.replace('http://phone.test/', ''), form(fields));
  expect((await upload({ key, file: new Blob(['0123456789']) })).status).toBe(200);
  expect((await upload({ key })).status).toBe(400);
  expect((await upload({ key: 'hot-update/androidnew.json', file: new Blob(['{}']) })).status).toBe(403);

  // Both ends of a byte range count, so 2-4 of the ten digits is three bytes, '234', and the total
  // follows the slash.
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
  // Keeps the loop below from passing merely because the list came back short or empty.
  expect(list.length).toBeGreaterThan(50);
  for (const { id, customerid, teacherHead } of list) {
    const { comments } = (await ask(`app/api/Topic/commentList?topicid=${id}&pageSize=99`)).data;
    const others = [...teacherHead, ...comments, ...comments.flatMap(({ replies }: any) => replies)];
    expect(others.map(other => other.customerid)).not.toContain(customerid);
  }
});

test.each([
  ['nobody in particular, who is an assistant', {}, ASSISTANT],
  ['a professor whom one pays', { askuserid: '2002', price: '30' }, PROFESSOR],
])('a question to %s reaches staff by way of the auditor, and its answer the learner', async (_, fields, answerer) => {
  const { ask } = open();
  const question = '桂枝汤为什么要喝热粥？';
  // Lists name the question's id either `id` or `askid`, so whichever is there is taken. Filtering
  // by the exact text leaves out other questions. `path` must already contain a query, as more
  // parameters are appended with `&`.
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
  // The learner's attempt must fail without closing the question, since the answerer's reply comes
  // after it and has to succeed.
  expect(await ask('app/api/Askbaike/answer', post(LEARNER, answer))).toMatchObject({ code: 403 });
  await ask('app/api/Askbaike/answer', post(answerer, answer));

  expect(await ids('myQuestion?type=1', LEARNER)).toEqual([]);
  expect(await ids('myQuestion?type=2', LEARNER)).toEqual([id]);
  expect(await ids('answerList?is_answer=1', answerer)).toEqual([id]);
  const info = (token: string) => ask(`app/api/Askbaike/info?id=${id}&token=${token}`);
  expect((await info(LEARNER)).data.info.answer.answer).toBe(answer.answer);
  // Nobody else was to read it.
  expect(await ids('list?type=0', LEARNER)).toEqual([]);
  // The question was sent with `is_public` 0, so a guest gets 404, as if it did not exist.
  expect(await info('')).toMatchObject({ code: 404 });
  expect((await ask(`app/api/Msg/notice?token=${LEARNER}`)).data.list[0].text).toContain(question);
});

test('an auditor judges the posts of one circle', async () => {
  const { ask } = open();
  const waiting = async () => (await ask(`app/api/Topic/auditList?type=1&tid=5&token=${AUDITOR}`)).data;
  const { list, counts } = await waiting();
  // Comparing sets also fails on an empty list, so this proves that posts are waiting as well as
  // that they belong to circle 5.
  expect(new Set(list.map(({ tid }: any) => tid))).toEqual(new Set([5]));
  await ask('app/api/Topic/auditTopic', post(AUDITOR, { topicid: list[0].id, auditStatus: '1' }));
  expect((await waiting()).counts.adopt_cn).toBe(counts.adopt_cn - 1);
  const { data } = await ask(`app/api/Topic/topicList?tid=5&token=${LEARNER}`);
  expect(data.list.map(({ id }: any) => id)).toContain(list[0].id);

  const own = async (token: string) =>
    (await ask(`app/api/Topic/topicInfo?topicid=5029&token=${token}`)).data.info.is_self;
  expect([await own(LEARNER), await own(AUDITOR), await own('')]).toEqual([1, 0, 0]);
});

test('a post is for its author and the auditor until it has passed, and again once it is hidden', async () => {
  const { ask } = open();
  await ask('app/api/Topic/addTopic', post(LEARNER, { content: '今天认识了一味新药', tid: '1' }));
  const read = async (path: string, token: string) => (await ask(`app/api/Topic/${path}&token=${token}`)).data;
  const seenBy = async (token: string) =>
    (await read('topicList?tid=1&pageSize=99', token)).list.find(({ content }: any) => /新药/.test(content))?.id;
  // `id` is declared on the next line. That works because the arrow is first called after `id` has
  // its value. Boolean turns a refused read into false, which relies on a failure carrying no
  // data.
  const opens = (token: string) => read(`topicInfo?topicid=${id}`, token).then(Boolean);
  const id = await seenBy(LEARNER);
  expect([await seenBy(PROFESSOR), await opens(PROFESSOR), await opens(LEARNER)]).toEqual([undefined, false, true]);
  await ask('app/api/Topic/auditTopic', post(AUDITOR, { topicid: id, auditStatus: '1' }));
  expect([await seenBy(PROFESSOR), await opens('')]).toEqual([id, true]);
  await ask('app/api/Topic/setTopic', post(AUDITOR, { topicid: id, operate: '1' }));
  expect([await seenBy(PROFESSOR), await opens('')]).toEqual([undefined, false]);
  expect([await seenBy(LEARNER), await opens(LEARNER), await seenBy(AUDITOR)]).toEqual([id, true, id]);
});

test('what is said about a post is as closed as the post', async () => {
  const { ask } = open();
  const comments = (token: string) => ask(`app/api/Topic/commentList?topicid=5029&token=${token}`);
  // Read while the post is still open: once it is hidden, the professor gets 404 and there would
  // be no id to take.
  const [{ id: commentid }] = (await comments(PROFESSOR)).data.comments;
  const codes = async (token: string) => {
    const replies = await ask(`app/api/Topic/repliesList?commentid=${commentid}&token=${token}`);
    const said = await ask('app/api/Topic/comment', post(token, { topicid: '5029', content: '好' }));
    return [await comments(token), replies, said].map(({ code }) => code);
  };
  await ask('app/api/Topic/setTopic', post(AUDITOR, { topicid: '5029', operate: '1' }));
  expect([await codes(PROFESSOR), await codes(LEARNER), await codes(AUDITOR)]).toEqual([
    [404, 404, 404],
    [200, 200, 200],
    [200, 200, 200],
  ]);
});

test('a hidden reply is read by its writer and by staff alone, and a refused comment stays with the auditor', async () => {
  const { ask } = open();
  const talk = async (token: string) =>
    (await ask(`app/api/Topic/commentList?topicid=5029&pageSize=99&token=${token}`)).data.comments;
  const [comment] = await talk(LEARNER);
  const answer = post(LEARNER, { topicid: '5029', commentid: comment.id, content: '谢谢提醒' });
  const reply = (await ask('app/api/Topic/comment', answer)).data.comment;
  await ask('app/api/Topic/setTopicComment', post(AUDITOR, { commentid: reply.id, operate: '1', auditStatus: '2' }));
  const reads = async (token: string) =>
    (await ask(`app/api/Topic/repliesList?commentid=${comment.id}&pageSize=99&token=${token}`)).data.replies.some(
      ({ id }: any) => id === reply.id,
    );
  expect([await reads(''), await reads(LEARNER), await reads(AUDITOR)]).toEqual([false, true, true]);

  const refused = async (type: number) =>
    (await ask(`app/api/Topic/auditList?type=${type}&pageSize=99&token=${AUDITOR}`)).data.list;
  await ask('app/api/Topic/setTopicComment', post(AUDITOR, { commentid: comment.id, operate: '1', auditStatus: '2' }));
  const [posts, comments] = [await refused(2), await refused(4)];
  expect(comments.map(({ id }: any) => id)).toContain(comment.id);
  // Auditors read when that was.
  expect([...posts, ...comments].filter(({ audit_time }) => !audit_time)).toEqual([]);
});

test.each([ASSISTANT, AUDITOR, PROFESSOR])(
  '%s has nothing of the learner, and changes nothing of theirs',
  async token => {
    const { ask } = open();
    const read = async (path: string, who: string) => (await ask(`app/api/${path}&token=${who}`)).data;
    // Takes a snapshot of what belongs to the holder of a token. `isGreeted` compares two
    // endpoints with each other instead of with a fixed name, so the same expectation fits every
    // token.
    const belongings = async (who: string) => {
      const { user, column } = await read('User/userCenter?', who);
      const { info } = await read('Topic/topicInfo?topicid=5029', who);
      const { nickname } = await read('Index/getStudyCourse?', who);
      const lists = [
        'Msg/notice',
        'Integral/orderList',
        'Integral/profitList',
        'blocked/getBlockedList',
        'News/collectList',
      ];
      const counts = [];
      for (const path of lists) {
        const data = await read(`${path}?pageSize=99`, who);
        // Some of these endpoints wrap their rows in `list`, while others, such as getBlockedList,
        // answer with the bare array.
        counts.push((data.list ?? data).length);
      }
      const { notice_num, msg_num } = await read('Msg/msg_num?', who);
      return {
        isGreeted: user.nickname === nickname,
        column,
        counts,
        unread: notice_num + msg_num,
        likes: info.is_like,
      };
    };
    const [learner, nothing] = [await belongings(LEARNER), await belongings(token)];
    expect(nothing).toEqual({
      isGreeted: true,
      column: { coin: '0.00', integral: 0, card_num: 0, coupon_num: 0 },
      counts: [0, 0, 0, 0, 0],
      unread: 0,
      likes: 0,
    });

    await ask('app/api/Msg/read', post(token, { type: '0' }));
    await ask('app/api/Withdraw/withdraw', post(token, { bankId: '1', money: '20' }));
    await ask('app/api/Topic/like', post(token, { id: '5029', operation: '1' }));
    await ask('app/api/News/collect', post(token, { newsIds: '7003', operation: '1' }));
    await ask(`app/api/blocked/addBlocked?cid=1004&token=${token}`);
    expect(await belongings(LEARNER)).toEqual(learner);
    // Of the five lists, the blacklist and the collection grow by the token's own entry. The three
    // before them stay empty, so the withdrawal has left no row.
    expect(await belongings(token)).toEqual({ ...nothing, counts: [0, 0, 0, 1, 1], likes: 1 });
  },
);

test('whoever is not signed in is nobody: no letter, poster or page of theirs names the learner', async () => {
  const { ask } = open();
  const nickname = '禾苗';
  for (const path of ['notice?id=1', 'certificate?traincampid=1', 'getClassmateList?traincampid=1']) {
    const said = async (token: string) => JSON.stringify(await ask(`app/api/Trainingmall/${path}&token=${token}`));
    // The name has to appear for the learner first, or its absence for a guest would prove
    // nothing.
    expect(await said(LEARNER)).toContain(nickname);
    expect(await said('')).not.toContain(nickname);
  }
});

test('a comment that was refused on the page of a case stays there for staff, who can let it pass after all', async () => {
  const { ask } = open();
  const hidden = async () =>
    (await ask(`app/api/Asklist/autidList?askId=6001&comment_type=3&token=${AUDITOR}`)).data.comments.map(
      ({ id }: any) => id,
    );
  const all = await hidden();
  const judge = (auditStatus: string) =>
    ask('app/api/Ask/setComment', post(AUDITOR, { commentid: all[0], operate: '1', auditStatus }));
  await judge('2');
  // Refusing twice must neither drop nor double the comment. With ids a, b, c the list becomes b,
  // c, a, and after the pass b, c.
  await judge('2');
  expect(await hidden()).toEqual([...all.slice(1), all[0]]);
  await judge('1');
  expect(await hidden()).toEqual(all.slice(1));
});

test('what is said about a chapter is its author’s until it is judged, and nobody’s once it is refused', async () => {
  const { ask } = open();
  const reads = async (token: string) =>
    (await ask(`app/api/Coursecomment/list?chapter_id=101&page_size=50&token=${token}`)).data.list.filter(
      ({ content }: any) => content === '原来如此',
    );
  await ask('app/api/Coursecomment/add', post(LEARNER, { chapter_id: '101', content: '原来如此' }));
  const [own] = await reads(LEARNER);
  // A comment waiting to be judged has `is_audit` 10 and is shown to its author but not to the
  // professor; 30 refuses it, and then the author loses it too.
  expect([own.is_audit, await reads(PROFESSOR)]).toEqual([10, []]);
  await ask('app/api/Coursecomment/audit', post(AUDITOR, { id: own.id, is_audit: '30' }));
  expect(await reads(LEARNER)).toEqual([]);
});

test('the answer to a case is read as it was written, on its page and in the list', async () => {
  const { ask } = open();
  const written = { title: '咳嗽三周 答案公布', content: '治以养阴润肺。' };
  await ask('app/api/Ask/addTopic', post(ASSISTANT, { ...written, askId: '6001', img_paths: '["Uploads/a.jpg"]' }));
  const { askInfo, answer } = (await ask('app/api/Asklist/topicInfo?askId=6001')).data;
  const alone = (await ask(`app/api/Asklist/topicAnswerInfo?askId=${askInfo.ask_answer_id}`)).data.askInfo;
  for (const shown of [answer, alone]) {
    expect(shown).toMatchObject({ ...written, img_paths: ['Uploads/a.jpg'] });
    expect(hoursSince(shown.time)).toBeLessThan(0.1);
  }
});

test('every word that the search of cases offers finds one', async () => {
  const { ask } = open();
  const { hotSearchList, keywords } = (await ask('app/api/Asklist/hotLabel')).data;
  for (const word of [...hotSearchList, ...keywords]) {
    const { data } = await ask(`app/api/Asklist/topicList?keywords=${encodeURIComponent(word)}`);
    // Pairing the count with the word makes a failure name the word that found nothing.
    expect([word, data.askList.length]).not.toEqual([word, 0]);
  }
});

test('every chapter by which questions are looked for has some', async () => {
  const { ask } = open();
  const { categories } = (await ask('app/api/Askbaike/categories')).data;
  const chapters = categories.flatMap(({ id, children }: any) => children.map((chapter: any) => [id, chapter.id]));
  expect(chapters.length).toBeGreaterThan(0);
  for (const [ptid, stid] of chapters) {
    const { count } = (await ask(`app/api/Askbaike/list?ptid=${ptid}&stid=${stid}`)).data;
    expect([ptid, stid, count]).not.toEqual([ptid, stid, 0]);
  }
});

test('names and sizes from outside do no harm', async () => {
  const { ask, request } = open();
  // These names reach for object prototypes, use `a` both as a value and as a parent, and give an
  // array index of four billion. Parsing must leave `Object.prototype` alone, which the empty
  // object below shows, and the next request must work as usual.
  await ask('app/api/Msg/msg_num?__proto__[status]=599&a=1&a[b]=2&c[4000000000]=3&constructor[prototype]=4');
  expect(({} as any).status).toBeUndefined();
  expect(await ask('app/api/Msg/msg_num')).toMatchObject({ code: 200 });
  const drawn = async (address: string) => (await request(`oss/Uploads/files/${address}`)).text();
  // The size in an address is clamped: 100000000x1 is drawn as 4000 by 20.
  expect(await drawn('art/bowl@100000000x1.jpg')).toMatch(/^<svg[^>]+ width="4000" height="20"/);
  expect(await drawn(`certificate/${encodeURIComponent('<script>')}.png`)).not.toContain('<script>');
});

test("the day is the learner's, wherever the academy runs", () => {
  // Days turn at midnight in UTC+8: 15:59Z is 23:59 there, and one minute later it is the next
  // date.
  expect([day(new Date('2026-03-06T15:59Z')), day(new Date('2026-03-06T16:00Z'))]).toEqual([
    '2026-03-06',
    '2026-03-07',
  ]);
  // 7,200,000 milliseconds are two hours. One decimal of closeness allows a difference of 0.05
  // hours, or three minutes.
  expect(hoursSince(time(new Date(Date.now() - 7_200_000)))).toBeCloseTo(2, 1);
});

test.each(['2026-03-07T17:55+08:00', '2026-03-07T00:01+08:00', '2026-03-07T05:30+08:00'])(
  'at %s, what people wrote has an order, and nobody wrote at night or later than now',
  now => {
    jest.useFakeTimers({ now: new Date(now) });
    const rows = Array.from({ length: 40 }, (_, index) => rowTime(index));
    const replies = [0.9, 0.5, 0.1, 0].map(part => timeSince(rows[5], part));
    // Strictly descending, so two equal times fail. The times compare correctly as text because
    // they run from the year down to the smaller units.
    const isInOrder = (times: string[]) => times.every((each, place) => place === 0 || each < times[place - 1]);
    // Today's times are left out, as at 00:01 whatever was written today is bound to lie at night.
    // Characters 11 and 12 hold the hour; 7 to 22 is allowed.
    const hours = [...rows, ...replies].filter(each => each < day()).map(each => Number(each.slice(11, 13)));
    expect([isInOrder(rows), isInOrder(replies), rows[0] <= time(), replies[3] === rows[5]]).toEqual([true, true, true, true]); // prettier-ignore
    expect(hours.filter(hour => hour < 7 || hour > 22)).toEqual([]);
    jest.useRealTimers();
  },
);
