/*
 * Tests a placard from the press that opens it to the capture and the native share call. `Host`
 * offers two cards: one has to ask for its code, the other brings the address along. Time is faked
 * and the capture mocked, so the helpers move the clock, and pictures count as loaded or failed
 * only when `codes` says so.
 */
import { Image, Text, type View } from 'react-native';
import { act, fireEvent, screen } from '@testing-library/react-native';

import { CONST } from '@/base/CONST';
import { notes } from '@/base/notes';
import { folders, writeBase64 } from '@/platform/files';
import { answerRequests } from '@/testing/app';
import { renderOnScreen } from '@/testing/host';
import { Placard } from './Placard';
import { usePlacard } from './usePlacard';

const PICTURE = `${folders.cache}/capture.png`;
/**
 * Jest lifts the mock below above the imports and lets its factory use this variable because of
 * the `mock` prefix. The arrow function reads it only when something is captured, by which time it
 * is set.
 */
const mockCapture = jest.fn();
jest.mock('@/platform/capture', () => ({ capture: (view: View) => mockCapture(view) }));

const said = { content: '说得真好', nickname: '半夏' };

function Host() {
  const placard = usePlacard();
  return (
    <>
      <Text onPress={() => placard.open(said, 5)}>分享</Text>
      <Text onPress={() => placard.open({ ...said, content: '换一条' }, 5, 'Uploads/files/qr/5.png')}>另一条</Text>
      <Placard placard={placard} />
    </>
  );
}

const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const press = async (name: string) => {
  await act(async () => void fireEvent.press(screen.queryByLabelText(name) ?? screen.getByText(name)));
  await pass(3100);
};
/** The code on each of the cards comes, or doesn't. */
const codes = (event: 'onLoad' | 'onError') =>
  act(async () => {
    // No picture really loads here, so the handlers are called by hand on those whose address
    // contains /qr/.
    const pictures = screen.UNSAFE_getAllByType(Image).filter(({ props }) => props.source?.uri?.includes('/qr/'));
    for (const { props } of pictures) props[event]();
    await jest.advanceTimersByTimeAsync(100);
  });
const chosen = () => screen.getByRole('radio', { checked: true }).props.accessibilityLabel;

beforeEach(() => {
  jest.useFakeTimers();
  CONST.isWx = '1';
});
afterEach(() => jest.useRealTimers());

test('without its QR code there is no card', async () => {
  const requests = answerRequests({ 'api/Topic/getEwnByTopicId': { code: 500, message: '稍后再试' } });
  renderOnScreen(<Host />);
  await press('分享');
  expect(requests.map(({ fields }) => fields)).toEqual([[['topicid', '5']]]);
  expect(screen.queryByText('说得真好')).toBeNull();
});

test('every press sends the card in the style on screen; another card starts with the first style', async () => {
  // The mocked capture only names this file and doesn't write it.
  await writeBase64(PICTURE, 'cG5n');
  mockCapture.mockResolvedValue(PICTURE);
  answerRequests();
  renderOnScreen(<Host />);
  await press('分享');
  await codes('onLoad');
  await press('样式5');
  await press('微信好友');
  await press('样式6');
  await press('朋友圈');
  // The background colour tells which style was captured: two presses, two colours.
  expect(mockCapture.mock.calls.map(([{ props }]) => props.style.backgroundColor)).toEqual(['#3F4B93', '#21211F']);
  expect(globalThis.nativeCalls.filter(({ module }) => module === 'jShare')).toHaveLength(2);
  await press('取消');
  await press('另一条');
  expect([chosen(), screen.queryAllByText('换一条').length > 0]).toEqual(['样式1', true]);
});

test('a card without its code leaves the app only once the code is there', async () => {
  await writeBase64(PICTURE, 'cG5n');
  mockCapture.mockResolvedValue(PICTURE);
  // The mock is shared with the test before, whose captures would otherwise be counted here.
  mockCapture.mockClear();
  renderOnScreen(<Host />);
  await press('另一条');
  await codes('onError');
  await press('保存图片');
  await codes('onError');
  // After the second failure nothing was captured and the busy note is gone, so saving can be
  // tried again.
  expect([mockCapture.mock.calls.length, notes.get().busy]).toEqual([0, undefined]);
  await press('保存图片');
  // This press waits: the capture follows only when the code loads in the next step.
  expect(mockCapture).not.toHaveBeenCalled();
  await codes('onLoad');
  expect(mockCapture).toHaveBeenCalledTimes(1);
});
