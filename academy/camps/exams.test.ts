import { createAcademy } from '../app';

test('what the learner hands in is what the assistant grades, and the exam shows the score', async () => {
  const academy = createAcademy();
  const ask = async (path: string, token: string, fields?: Record<string, string>) => {
    const body = fields && new FormData();
    for (const [name, value] of Object.entries({ ...fields, ...(fields && { token }) })) body?.append(name, value);
    const url = `http://phone.test/app/api/Trainingmall/${path}${fields ? '' : `&token=${token}`}`;
    return (await academy.request(url, body && { method: 'POST', body })).json();
  };
  const [learner, assistant] = ['sample', 'x-staff-1'];
  const { list } = (await ask('questionList?typeId=1041', learner)).data;
  const answers = JSON.stringify(
    list.map(({ id }: { id: number }) => ({ questionId: id, optionId: 0, content: '答' })),
  );
  const { answerId } = (await ask('answer', learner, { typeId: '1041', answers, is_draft: '0' })).data;

  const waiting = async () =>
    (await ask('waitReadList?traincampid=1&is_read=0&keyword=禾苗', assistant)).data.list.map((row: any) => row.id);
  expect(await waiting()).toContain(answerId);
  expect((await ask(`result?traincampid=1&answerId=${answerId}`, learner)).code).toBe(403);
  const paper = (await ask(`result?traincampid=1&answerId=${answerId}`, assistant)).data.list;
  const results = JSON.stringify(paper.map(({ id }: { id: number }) => ({ resultId: id, points: '20.5', remark: '' })));
  await ask('readExam', assistant, { answerId: String(answerId), traincampid: '1', results });
  expect(await waiting()).not.toContain(answerId);
  const exams = (await ask('examList?plan_id=104', learner)).data.list;
  expect(exams.find(({ id }: { id: number }) => id === 1041)).toMatchObject({ is_answer: 1, is_read: 1, score: 41 });
});
