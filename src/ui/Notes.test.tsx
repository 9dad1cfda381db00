/*
 * Runs the notes and the confirm dialog inside the opened app, from the settings screen, and
 * checks what is said, where it is seen and what leaving does to it.
 */
import { act, screen } from '@testing-library/react-native';

import { CONST } from '@/base/CONST';
import { goBack, push } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';
import { confirm } from './confirm';

test('an iPhone shows what is said one below the other, and equal words once', async () => {
  await openApp('settings', undefined, { os: 'ios', keys: signedIn });
  // Four calls leave three tips: the second 支付完成 replaces the first and stands where the repeat
  // came, after 请稍后.
  await act(async () => ['支付完成', '请稍后', '支付完成', '含有敏感词'].forEach(text => CONST.WToast(text)));
  expect(screen.getAllByRole('alert').map(tip => tip.findByType('Text' as never).props.children)).toEqual([
    '请稍后',
    '支付完成',
    '含有敏感词',
  ]);
});

test('what is under way is told on its own screen only', async () => {
  await openApp('settings', undefined, { keys: signedIn });
  await act(async () => CONST.WModal({ data: '处理中' }));
  expect(screen.getByText('处理中')).toBeOnTheScreen();
  await act(async () => push('BlackList'));
  expect(screen.queryByText('处理中')).toBeNull();
  // The note was only hidden by the other screen; coming back shows it without another call.
  await act(async () => goBack());
  expect(screen.getByText('处理中')).toBeOnTheScreen();
});

test('whoever leaves a screen has said no to what it asked, whatever they press then', async () => {
  const app = await openApp('settings', undefined, { keys: signedIn });
  const answer = confirm('确认删除？');
  await act(async () => goBack());
  await app.pressAlert('确定');
  expect(await answer).toBe(false);
});
