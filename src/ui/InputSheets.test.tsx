/*
 * Checks the two input sheets from the outside: which button calls which action, what rests while
 * something is being sent, how characters are counted, and how each sheet makes room for the
 * keyboard on either platform.
 */
import type { ReactElement } from 'react';
import { KeyboardAvoidingView, Text } from 'react-native';
import { act, fireEvent, screen, within } from '@testing-library/react-native';

import { phone } from '@/platform/os';
import { renderOnScreen } from '@/testing/host';
import { CommentTheBox, PullTheBox } from './InputSheets';
import { scaleSize } from '@/base/scale';

/** Shown once its icons are there. */
async function show(element: ReactElement) {
  renderOnScreen(element);
  await act(async () => {});
}

/**
 * What the sheet hands to `KeyboardAvoidingView`; the last test reads the platform's choice from
 * it.
 */
const keyboard = () => screen.UNSAFE_getByType(KeyboardAvoidingView).props;

// `phone` is one shared object and the last test changes it, so each test starts from Android.
beforeEach(() => {
  phone.os = 'android';
});

test('one button or two, each with its own action', async () => {
  // Gathers the calls of all three sheets in order. Each sheet is unmounted before the next is
  // shown, so a query can't meet the buttons of two.
  const told: string[] = [];
  const note = (name: string) => () => void told.push(name);
  const sheet = (props: object) => (
    <PullTheBox
      isShow
      hide={note('hide')}
      submit={note('submit')}
      btnFun1={note('left')}
      btnFun2={note('right')}
      {...props}
    />
  );
  await show(sheet({}));
  expect(screen.queryByText('取消')).toBeNull();
  fireEvent.press(screen.getByText('提交'));
  fireEvent.press(screen.getByLabelText('关闭'));
  screen.unmount();
  // With `twobtn` the buttons call `btnFun1` and `btnFun2`, and `submit` is left out. Without
  // titles of their own they read 取消 and 提交.
  await show(sheet({ twobtn: true }));
  fireEvent.press(screen.getByText('取消'));
  fireEvent.press(screen.getByText('提交'));
  screen.unmount();
  await show(sheet({ twobtn: true, btnTit1: '保存草稿', btnTit2: '提交(只可提交1次)' }));
  fireEvent.press(screen.getByText('保存草稿'));
  fireEvent.press(screen.getByText('提交(只可提交1次)'));
  expect(told).toEqual(['submit', 'hide', 'left', 'right', 'left', 'right']);
});

test('what is on its way rests, with all that belongs to it', async () => {
  const told: unknown[] = [];
  const note = (what: string) => () => told.push(what);
  await show(
    <PullTheBox isShow busy hide={() => {}} DataVal="笔记" maxLength={1500} submit={note('submit')}>
      <Text onPress={note('picture')}>添加图片</Text>
    </PullTheBox>,
  );
  const box = screen.getByDisplayValue('笔记');
  expect(box.props).toMatchObject({ maxLength: 1500, editable: false });
  expect(screen.getByText('2/1500')).toBeOnTheScreen();
  // The child has its own `onPress`, yet a busy sheet keeps the press from reaching it.
  fireEvent.press(screen.getByText('添加图片'));
  expect(told).toEqual([]);
});

test.each([
  ['保存草稿', { busy1: true }],
  ['提交', { busy: true }],
])('%s shows that it is at work, and the text rests', async (title, busy) => {
  await show(
    <PullTheBox isShow hide={() => {}} DataVal={'一\r\n二'} maxLength={9} twobtn btnTit1="保存草稿" {...busy} />,
  );
  // `busy1` belongs to the left button and `busy` to the right one. Just one spinner may show, and
  // the next line makes sure that it is inside the right button.
  expect(screen.getAllByLabelText('加载中')).toHaveLength(1);
  within(screen.getByRole('button', { name: new RegExp(title) })).getByLabelText('加载中');
  // A line's end counts once, however it is stored.
  screen.getByText('3/9');
  // The stored text has four characters, `\r\n` being two of them; the field gets `\n` alone,
  // which makes the three counted above.
  expect(screen.getByDisplayValue('一\n二').props.editable).toBe(false);
});

test('a comment has no limit, and is left by the cross', async () => {
  const told: unknown[] = [];
  await show(
    <CommentTheBox
      isShow
      hide={() => told.push('hide')}
      onChange={text => told.push(text)}
      submit={() => told.push('submit')}
    />,
  );
  const box = screen.getByPlaceholderText('点赞是喜欢，评论是真爱');
  // Without a limit the field gets no `maxLength` at all.
  expect(box.props.maxLength).toBeUndefined();
  fireEvent.changeText(box, '受教了');
  fireEvent.press(screen.getByText('发布'));
  fireEvent.press(screen.getByLabelText('关闭评论'));
  expect(told).toEqual(['受教了', 'submit', 'hide']);
});

test.each([
  [PullTheBox, 'android', undefined, 'height', 0],
  [PullTheBox, 'ios', 0, 'padding', scaleSize(20)],
  [PullTheBox, 'ios', -70, 'padding', -70],
  [CommentTheBox, 'ios', -70, 'height', 0],
  [CommentTheBox, 'android', 30, 'height', 30],
] as const)('%p on %s with the offset %p', async (Box, os, offsety, behavior, keyboardVerticalOffset) => {
  // Set before the sheet is rendered. In the rows above, an offset of 0 on iOS becomes
  // `scaleSize(20)` for `PullTheBox` while -70 is passed on as it is; `CommentTheBox` turns -70
  // into 0 and keeps 30.
  phone.os = os;
  await show(<Box isShow hide={() => {}} offsety={offsety} />);
  expect(keyboard()).toMatchObject({ behavior, keyboardVerticalOffset });
});
