/*
 * Puts a text into storage under `CampVideo`, opens the screen and checks the player, the
 * questions and the way back.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { EmbeddedVideo } from '@/shared/player/EmbeddedVideo';
import { openApp, signedIn } from '@/testing/app';

const open = (stored: string) => openApp('CampVideo', undefined, { keys: { ...signedIn, CampVideo: stored } });

test('the stored lesson plays from the host for players, with its questions below', async () => {
  const videourl = 'https://vod.a.cn/vod.mp4';
  // The word 'null' as `img` counts as no picture, so the player gets no thumbnail.
  const app = await open(JSON.stringify({ videourl, img: 'null', problem: '<section>问一</section><p>问二</p>' }));
  await screen.findByText('问二');
  screen.getByText('问一');
  expect(screen.UNSAFE_getByType(EmbeddedVideo).props).toMatchObject({
    video: { uri: 'https://video.a.cn/vod.mp4' },
    thumbnail: undefined,
    autoplay: true,
    playInBackground: true,
  });
  await act(async () => fireEvent.press(screen.getByText('返回课表')));
  expect(app.currentRoute()).not.toBe('CampVideo');
});

// `{` cannot be parsed, while `[1]` and `{}` parse but hold no `videourl`; the screen must survive
// them all.
test.each(['', '{', '[1]', '{}'])('of %j only the way back is shown', async stored => {
  await open(stored);
  await screen.findByText('返回课表');
  expect(screen.UNSAFE_queryByType(EmbeddedVideo)).toBeNull();
});
