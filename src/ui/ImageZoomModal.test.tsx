/*
 * Drives the viewer with hand-made responder events and a fake clock to check which touches turn
 * or close it, and checks that a bare path gets the image host in front.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { settings } from '@/base/settings';
import { renderOnScreen } from '@/testing/host';
import { Image } from './Image';
import { ImageZoomModal } from './ImageZoomModal';
import { PhotoGrid } from './PhotoGrid';

const pictures = [1, 2, 3].map(n => ({ url: `https://a.cn/${n}.jpg` }));

/**
 * `touches` is empty, so the viewer takes the place from the event itself.
 */
const touch = (x: number, timestamp: number) => ({
  nativeEvent: { touches: [], locationX: x, locationY: 400, timestamp },
});

/**
 * `at` only fills in the events' timestamps. The viewer tells one tap from two by `Date.now` and a
 * timer, so the time between taps has to come from `wait`.
 */
function tap(at: number) {
  const picture = screen.getByLabelText(/^图片/);
  fireEvent(picture, 'responderGrant', touch(200, at));
  fireEvent(picture, 'responderRelease', touch(200, at + 50));
}

const wait = (time: number) => act(async () => void jest.advanceTimersByTime(time));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('starts at the given picture, turns by a swipe and closes by one tap, not by two', async () => {
  const callBack = jest.fn();
  const viewer = (isShowImage: number) => (
    <ImageZoomModal isShowImage={isShowImage} zoomImages={pictures} currShowImgIndex={2} callBack={callBack} />
  );
  const view = renderOnScreen(viewer(1));
  // The finger that has opened it taps once more.
  tap(0);
  await wait(400);
  expect(callBack).not.toHaveBeenCalled();
  const picture = screen.getByLabelText('图片 3/3');
  // 70 points to the right within 120 ms: more than the 8 that still pass for a tap, and enough to
  // turn back one picture.
  fireEvent(picture, 'responderGrant', touch(50, 0));
  fireEvent(picture, 'responderMove', touch(120, 60));
  fireEvent(picture, 'responderRelease', touch(120, 120));
  expect(screen.getByLabelText('图片 2/3')).toBeTruthy();
  tap(1000);
  await wait(100);
  // Only 100 ms after the tap before, so it cancels the close that was due at 250 ms.
  tap(1100);
  await wait(1000);
  expect(callBack).not.toHaveBeenCalled();
  tap(3000);
  await wait(1000);
  expect(callBack.mock.calls).toEqual([[false]]);
  // Closed, though the host has not taken its flag back yet.
  expect(screen.queryByLabelText(/^图片/)).toBeNull();
  // The flag has to change before the viewer opens again. It then starts at the third picture, not
  // at the second, where it was left.
  view.rerender(viewer(0));
  view.rerender(viewer(1));
  expect(screen.getByLabelText('图片 3/3')).toBeTruthy();
});

test('a picture that is named by its path alone is shown, small and enlarged', () => {
  const path = 'Uploads/a.png';
  renderOnScreen(
    <>
      <PhotoGrid photos={[path]} />
      <ImageZoomModal isShowImage zoomImages={[{ url: path }]} />
    </>,
  );
  const url = settings.imageHost + path;
  expect(screen.UNSAFE_getAllByType(Image).map(({ props }) => props.source)).toEqual([url, url]);
});
