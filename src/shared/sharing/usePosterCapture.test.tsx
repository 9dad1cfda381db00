/*
 * Mounts small posters with usePosterCapture on a real navigation screen and follows the hook's
 * state as a word of text. Fake timers stand in for the waiting, and calling an Image's onLoad or
 * onError by hand stands in for the network. So each test decides which of the two conditions of a
 * capture, the least time or the drawn pictures, is met last.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Image, Text } from 'react-native';

import { renderOnScreen } from '@/testing/host';
import { Poster, PosterPhoto, PosterPicture } from './Poster';
import { usePosterCapture } from './usePosterCapture';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with "mock". The lookup happens at each call, so a test can fill in its sizes before
 * it renders.
 */
const mockSizes: Record<string, Promise<object>> = {};
jest.mock('@/platform/pictureSize', () => ({ pictureSize: (uri: string) => mockSizes[uri] }));

function Host({ isReady }: { isReady: boolean }) {
  const { poster, imgurl } = usePosterCapture(isReady);
  return (
    <>
      <Poster of={poster}>
        {isReady && <PosterPicture source="https://a.cn/own.png" fallback="https://a.cn/stock.png" />}
      </Poster>
      <Text>{imgurl ? 'taken' : 'not yet'}</Text>
    </>
  );
}

/**
 * The async variant lets promises settle between timers; the hook goes on through awaits after its
 * timers have fired.
 */
const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
/**
 * Throws unless exactly one Image is rendered, so each use also checks that there is no second
 * one.
 */
const picture = () => screen.UNSAFE_getByType(Image);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a poster is captured when its pictures are drawn, also those in place of others', async () => {
  const view = renderOnScreen(<Host isReady={false} />);
  await pass(5000);
  expect(screen.getByText('not yet')).toBeTruthy();
  view.rerender(<Host isReady />);
  await pass(600);
  // The half second is over by now, so only the undrawn picture holds the capture back. The error
  // swaps in the fallback, which has to load in its turn.
  await act(async () => picture().props.onError());
  expect(picture().props.source).toEqual({ uri: 'https://a.cn/stock.png' });
  await pass(600);
  expect(screen.getByText('not yet')).toBeTruthy();
  await act(async () => picture().props.onLoad());
  await pass(20);
  expect(screen.getByText('taken')).toBeTruthy();
  // Losing readiness drops the picture taken, so an old one can't pass for the next poster's.
  view.rerender(<Host isReady={false} />);
  expect(screen.getByText('not yet')).toBeTruthy();
});

test('never sooner than half a second after the data, nor later than three', async () => {
  renderOnScreen(<Host isReady />);
  await act(async () => picture().props.onLoad());
  await pass(450);
  expect(screen.getByText('not yet')).toBeTruthy();
  await pass(50);
  expect(screen.getByText('taken')).toBeTruthy();
  screen.unmount();

  // Nobody calls onLoad this time: at 2950 ms the poster still waits, at 3000 ms it is taken
  // without the picture.
  renderOnScreen(<Host isReady />);
  await pass(2950);
  expect(screen.getByText('not yet')).toBeTruthy();
  await pass(50);
  expect(screen.getByText('taken')).toBeTruthy();
});

function Album() {
  const { poster, imgurl } = usePosterCapture(true);
  return (
    <>
      <Poster of={poster}>
        <PosterPhoto source="broken.png" width={300} />
        <PosterPhoto source="slow.png" width={300} />
      </Poster>
      <Text>{imgurl ? 'taken' : 'not yet'}</Text>
    </>
  );
}

test('a photo is waited for until it is measured and drawn; one that can’t be read leaves no gap', async () => {
  let measured = (_: object) => {};
  mockSizes['broken.png'] = Promise.reject(new Error('no picture'));
  mockSizes['slow.png'] = new Promise(resolve => (measured = resolve));
  renderOnScreen(<Album />);
  await pass(600);
  // 300 wide makes 300 × 201 / 400 = 150.75 high, which is expected as 150. Both waits together
  // are 1200 ms, well under the three seconds, so it is the photo that is waited for.
  await act(async () => measured({ width: 400, height: 201 }));
  await pass(600);
  expect(screen.getByText('not yet')).toBeTruthy();
  expect(picture().props).toMatchObject({
    source: { uri: 'slow.png' },
    style: [{ width: 300, height: 150 }, undefined],
  });
  await act(async () => picture().props.onLoad());
  await pass(20);
  expect(screen.getByText('taken')).toBeTruthy();
});

function Voucher({ source }: { source?: string }) {
  const { poster, imgurl, hasFailed, retry } = usePosterCapture(true);
  return (
    <>
      <Poster of={poster}>
        <PosterPicture source={source} isNeeded />
      </Poster>
      <Text onPress={retry}>{imgurl ? 'taken' : hasFailed ? 'failed' : 'not yet'}</Text>
    </>
  );
}

test('a picture that a poster can’t do without is waited for, and tried anew after a failure', async () => {
  renderOnScreen(<Voucher source="https://a.cn/code.png" />);
  await pass(20000);
  expect(screen.getByText('not yet')).toBeTruthy();
  await act(async () => picture().props.onError());
  await pass(20);
  fireEvent.press(screen.getByText('failed'));
  // With the first wait this makes more than 40 seconds, beyond the 33 after which a needed
  // picture is given up: the retry starts the count anew.
  await pass(20000);
  expect(screen.getByText('not yet')).toBeTruthy();
  await act(async () => picture().props.onLoad());
  await pass(20);
  expect(screen.getByText('taken')).toBeTruthy();
});

// The last column is the time of failure in milliseconds, checked from 100 before to 100 after.
// Without an address only the least wait of 500 passes.
test.each([
  ['has no address', undefined, 500],
  ['never comes', 'https://a.cn/code.png', 33000],
])('there is no poster without a needed picture that %s', async (_, source, time) => {
  renderOnScreen(<Voucher source={source} />);
  await pass(time - 100);
  expect(screen.getByText('not yet')).toBeTruthy();
  await pass(200);
  expect(screen.getByText('failed')).toBeTruthy();
});
