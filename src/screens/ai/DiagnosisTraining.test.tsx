/*
 * Walks the whole training as a user would, from its home screen over a unit and three questions
 * to the summary. The steps build on each other, so a changed question or label breaks what
 * follows. Pressing the locked unit must leave the route as it was.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

// Tests press faster than anybody.
jest.mock('@/ui/useRest', () => ({ useRest: () => false }));

import { openApp } from '@/testing/app';
import { press } from '@/testing/press';

const expectProgress = (now: number) => expect(screen.getByRole('progressbar')).toHaveAccessibilityValue({ now });
const options = () => screen.getAllByRole('radio');
/**
 * The place counts from 0, and the options are looked up anew for each press.
 */
const choose = (place: number) => act(async () => fireEvent.press(options()[place]));

test('the training leads through to its end, and back to the first screen', async () => {
  const app = await openApp('DiagnosisTrainingHome');
  await press('开始八纲训练');
  await press('阴阳总纲');
  expect(app.currentRoute()).toBe('DiagnosisTrainingUnit');
  await press('寒热辨证');

  await press('检查');
  expect(app.toasts()).toEqual(['先选择一个答案']);
  expectProgress(0);
  await choose(1);
  await press('检查');
  expect(screen.getByText('小岚点拨')).toBeOnTheScreen();
  expectProgress(33);
  // A checked question takes no other choice, so the second option stays chosen.
  await choose(0);
  expect(options()[1]).toBeChecked();

  await press('继续');
  expect(screen.queryByText('小岚点拨')).toBeNull();
  expectProgress(33);
  await choose(0);
  await press('检查');
  expect(screen.getByText('答对了')).toBeOnTheScreen();
  expectProgress(67);
  await press('继续');
  // A wrong last answer leads on to the summary as well.
  await choose(2);
  await press('检查');
  expectProgress(100);
  await press('继续');

  expect(app.currentRoute()).toBe('DiagnosisTrainingSummary');
  await press('回到首页');
  expect(app.currentRoute()).toBe('Index');
});
