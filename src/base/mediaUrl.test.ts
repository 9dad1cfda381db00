/*
 * Checks how stored paths become addresses and how they turn back. Most cases go through
 * `pictureUrl`, which first completes the address and then may add a size; the rest try the single
 * replacements on their own.
 */
import { settings } from './settings';
import {
  pictureUrl,
  replaceLegacyDomain,
  stripImageHost,
  stripWatermarkSuffix,
  toVideoHost,
  withProcessSuffix,
  type PictureKind,
  type VideoHostForm,
} from './mediaUrl';

/**
 * Taken from `settings` rather than written out, because build variables can change these values.
 */
const { imageHost, legacyMediaWord: old, mediaWord: current, vodHost, videoHost } = settings;
const photo = 'Uploads/files/a.jpg';

// Only a bare storage path gets the image host. A leading `//` gets `https:`, and whatever has a
// scheme of its own stays.
test.each([
  [photo, imageHost + photo],
  [imageHost + photo, imageHost + photo],
  ['http://elsewhere.example/Uploads/files/a.jpg', 'http://elsewhere.example/Uploads/files/a.jpg'],
  ['//elsewhere.example/a.jpg', 'https://elsewhere.example/a.jpg'],
  ['data:image/png;base64,AAAA', 'data:image/png;base64,AAAA'],
  ['content://media/37', 'content://media/37'],
])('the picture %s is found at %s', (address, url) => {
  expect(pictureUrl(address)).toBe(url);
});

// The suffix is a web query, so an address that doesn't start with `http` stays as it is even when
// a kind is given.
test('only pictures on the web are resized', () => {
  const suffix = '?x-oss-process=image/resize,w_25/quality,q_100';
  expect(pictureUrl(photo, 'commentAvatar')).toBe(imageHost + photo + suffix);
  expect(pictureUrl('data:image/png;base64,AAAA', 'commentAvatar')).toBe('data:image/png;base64,AAAA');
});

// Both the kind and the host decide: a video cover keeps its address on the video host only, while
// `casePicture` is resized there too.
test.each<[PictureKind, string, boolean]>([
  ['videoCardCover', `https://${videoHost}/a.jpg`, false],
  ['videoCardCover', `https://${vodHost}/a.jpg`, true],
  ['casePicture', `https://${videoHost}/a.jpg`, true],
])('a %s at %s is resized: %s', (kind, url, resized) => {
  expect(withProcessSuffix(url, kind) !== url).toBe(resized);
});

// Just the first match is replaced: `word` changes the folder `vod/` but not `vod.mp4`. `slashes`
// needs `//vod.`, so a file of that name after a single slash doesn't count.
test.each<[VideoHostForm, string, string]>([
  ['word', 'https://oss.example/vod/vod.mp4', 'https://oss.example/video/vod.mp4'],
  ['slashes', 'https://a.example/vod.mp4', 'https://a.example/vod.mp4'],
  ['host', `http://${vodHost}/a.mp4`, `http://${videoHost}/a.mp4`],
])('by its %s %s plays from %s', (form, url, played) => {
  expect(toVideoHost(url, form)).toBe(played);
});

test('the old domain is replaced once', () => {
  expect(replaceLegacyDomain(`https://vod.${old}.example/${old}.jpg`)).toBe(
    `https://vod.${current}.example/${old}.jpg`,
  );
});

test('a photo goes back to the academy, and to the viewer, as it was stored', () => {
  expect(stripImageHost(pictureUrl(photo))).toBe(photo);
  expect(stripWatermarkSuffix(pictureUrl(photo, 'gridPhoto'))).toBe(imageHost + photo);
  // Its suffix is not the grid's, and stripping looks for the grid's whole suffix, so nothing is
  // cut off.
  const single = pictureUrl(photo, 'singlePhoto');
  expect(stripWatermarkSuffix(single)).toBe(single);
});
