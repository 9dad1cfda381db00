/*
 * Drives the class screen through its 同学 and 教授答疑 tabs with canned replies, and checks the texts,
 * the toasts and the form fields that were sent. `open` signs the user in and names class 1; the
 * tests then reach their tab by pressing its label.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

const ok = (data: object = {}) => ({ code: 200, data });

const open = (answers: Record<string, object>) => openApp('CampIndex', { traincampid: 1 }, { keys: signedIn, answers });

test('somebody of whom nothing is known introduces themselves, and then changes that', async () => {
  const app = await open({
    'api/Trainingmall/getClassmateList': ok({
      user: {},
      askuser: {},
      userlist: [{ name: '甲' }, { name: '乙', type: '0' }],
    }),
  });
  await press('同学');
  await screen.findByText('还没有自我介绍!');
  screen.getByText('该同学还没有做自我介绍!');
  // An empty assistant has no card, but one among the classmates does.
  expect(screen.getAllByText('助教')).toHaveLength(1);
  await press('您还没有自己介绍，去编写');
  const field = screen.getByLabelText('写下您的自我介绍...');
  // Blanks alone do not count as an introduction: the next press gives the first toast and sends
  // nothing, so a single request is found at the end.
  await act(async () => fireEvent.changeText(field, '  '));
  await press('提交');
  await act(async () => fireEvent.changeText(field, ' 你好 '));
  await press('提交');
  // The field opens again with ' 你好 ' as it was typed, since the blanks around it are neither cut
  // off for the request nor for the screen.
  await press('点击这里，您可以对自我介绍进行修改');
  expect(screen.getByLabelText('写下您的自我介绍...').props.value).toBe(' 你好 ');
  expect(app.toasts()).toEqual(['请输入您的自我介绍！', '提交成功！']);
  expect(app.sent('api/Trainingmall/addIntroduce').map(({ fields }) => fields)).toEqual([
    [['traincampid', '1'], ['introduce', ' 你好 ']],
  ]); // prettier-ignore
});

test("a professor's answer is liked once for two presses", async () => {
  const answeringlist = [{ id: 5, name: '答', videourl: 'https://vod.x/a.mp4', is_like: 0, likenums: '3' }];
  const app = await open({
    'api/Training/getAnswerList': ok({ answeringlist }),
    'api/Trainingmall/answeringLike': ok(),
  });
  await press('教授答疑');
  const button = await screen.findByText('点赞 3');
  // Both presses fall into one `act`, before the first like is answered, and must still make one
  // request with operation 1.
  await act(async () => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  await screen.findByText('点赞 4');
  // Pressing again takes the like back, with operation 2 for the same id.
  await press('点赞 4');
  await waitFor(() => expect(app.toasts()).toEqual(['点赞成功！', '取消点赞！']));
  expect(app.sent('api/Trainingmall/answeringLike').map(({ fields }) => fields)).toEqual([
    [['id', '5'], ['operation', '1']],
    [['id', '5'], ['operation', '2']],
  ]); // prettier-ignore
});
