/*
 * Renders the history of one self-test in the whole app with canned replies, once per platform. It
 * checks what a row shows, where its answer button leads and which fields the list request
 * carried.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';

/**
 * The fraction in the score matters: '86.5' has to come out as 86 on the row.
 */
const row = { id: 60003, title: '阴阳之道', subtitle: '随堂测试', time: '2026-03-05 10:20', score: '86.5' };

test.each(['android', 'ios'] as const)('each sheet leads to its answers, on %s', async os => {
  const app = await openApp(
    'TestHistory',
    { typeId: 102, name: '阴阳' },
    {
      os,
      keys: signedIn,
      answers: {
        'api/Exam/myExams': { code: 200, data: { list: [row] } },
        'api/Indexnotoken/getVersion': { code: 200, data: { is_examine: 1 } },
      },
    },
  );
  expect(await screen.findByText('成绩：86分')).toBeOnTheScreen();
  // An iPhone under review shares nothing.
  expect(screen.queryByText('分享成绩') !== null).toBe(os === 'android');
  // The row's own id travels on as answerId, while typeId and name come from the route of the
  // history.
  await act(async () => void fireEvent.press(screen.getByText('答案解析')));
  await waitFor(() => expect(app.currentRoute()).toBe('TestParsing'));
  expect(app.currentParams()).toEqual({ typeId: 102, answerId: 60003, name: '阴阳' });
  expect(app.sent('api/Exam/myExams')[0].fields).toEqual([
    ['pageNo', '1'],
    ['pageSize', '10'],
    ['typeId', '102'],
  ]);
});
