/*
 * Runs the exam calls end to end, switching between the learner's token and the assistant's. The
 * learner hands in a paper, the assistant marks the essays in it, and the learner's exam list or
 * certificate then has to show the result. Each test creates its own academy through `visit` and
 * works with the three helpers that it returns.
 */
import { createAcademy } from '../app';

const [LEARNER, ASSISTANT] = ['sample', 'x-staff-1'];

function visit() {
  const academy = createAcademy();
  const ask = async (path: string, token: string, fields?: Record<string, string>) => {
    const body = fields && new FormData();
    for (const [name, value] of Object.entries({ ...fields, ...(fields && { token }) })) body?.append(name, value);
    // The token is joined with `&`, so a path asked without fields must already carry a query.
    const url = `http://phone.test/app/api/Trainingmall/${path}${fields ? '' : `&token=${token}`}`;
    return (await academy.request(url, body && { method: 'POST', body })).json();
  };
  /** Every choice is left open. */
  const handIn = async (typeId: string) => {
    const { list } = (await ask(`questionList?typeId=${typeId}`, LEARNER)).data;
    // Option ids start at 10, so 0 ticks nothing and all four choices score 0. Only the essays
    // bring points.
    const answers = list.map(({ id }: { id: number }) => ({ questionId: id, optionId: 0, content: '答' }));
    const fields = { typeId, answers: JSON.stringify(answers), is_draft: '0' };
    return (await ask('answer', LEARNER, fields)).data.answerId;
  };
  const grade = async (traincampid: string, answerId: number, points: string) => {
    // With `traincampid` the result lists the essays alone, so both of them get the same `points`.
    const paper = (await ask(`result?traincampid=${traincampid}&answerId=${answerId}`, ASSISTANT)).data.list;
    const results = JSON.stringify(paper.map(({ id }: { id: number }) => ({ resultId: id, points, remark: '' })));
    await ask('readExam', ASSISTANT, { answerId: String(answerId), traincampid, results });
  };
  return { ask, handIn, grade };
}

test('what the learner hands in is what the assistant grades, and the exam shows the score', async () => {
  const { ask, handIn, grade } = visit();
  const answerId = await handIn('1042');
  const waiting = async () =>
    (await ask('waitReadList?traincampid=1&is_read=0&keyword=禾苗', ASSISTANT)).data.list.map((row: any) => row.id);
  expect(await waiting()).toContain(answerId);
  expect((await ask(`result?traincampid=1&answerId=${answerId}`, LEARNER)).code).toBe(403);
  await grade('1', answerId, '20.5');
  expect(await waiting()).not.toContain(answerId);
  const exams = (await ask('examList?plan_id=104', LEARNER)).data.list;
  // Two essays at 20.5 each make 41.
  expect(exams.find(({ id }: { id: number }) => id === 1042)).toMatchObject({ is_answer: 1, is_read: 1, score: 41 });
});

test('the certificate follows from the graduation exams, which cannot be handed in again', async () => {
  const { ask, handIn, grade } = visit();
  const certificate = async () => (await ask('certificate?traincampid=5', LEARNER)).data;
  const before = await certificate();
  const papers = [await handIn('5051'), await handIn('5052')];
  await grade('5', papers[0], '30');
  // 30 on both essays makes 60 on the paper, which adds 18 to the certificate. It is finished only
  // once the second paper is graded too.
  expect(await certificate()).toMatchObject({ is_finish: 0, score: before.score + 18 });
  await grade('5', papers[1], '30');
  expect(await certificate()).toMatchObject({ is_finish: 1, score: before.score + 36 });
  expect(await ask('answer', LEARNER, { typeId: '5052', answers: '[]', is_draft: '0' })).toMatchObject({ code: 400 });
});
