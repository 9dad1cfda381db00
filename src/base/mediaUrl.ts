import { settings } from './settings';
import { CONST } from './CONST';

/** A storage path with the image host in front. Whatever names its own place (web, file, data …) stays. */
export function resolveImageUrl(path: string): string {
  if (/^[a-z][a-z\d+.-]*:/i.test(path)) return path;
  // A host without a scheme.
  return /^\/\/[^/]/.test(path) ? `https:${path}` : settings.imageHost + path;
}

/** The storage path again, as the academy keeps it. */
export const stripImageHost = (url: string): string => url.replace(settings.imageHost, '');

/** Moves an address that an old record kept to today's media domain. */
export const replaceLegacyDomain = (url: string): string => url.replace(settings.legacyMediaWord, settings.mediaWord);

// Where old records say "vod": players want the host that says "video".
const videoHosts = {
  word: ['vod', 'video'],
  label: ['vod.', 'video.'],
  slashes: ['//vod.', '//video.'],
  secure: ['https://vod', 'https://video'],
  host: [settings.vodHost, settings.videoHost],
  base: [`https://${settings.vodHost}/`, `https://${settings.videoHost}/`],
} as const;

export type VideoHostForm = keyof typeof videoHosts;

/** Moves a video's address to the host that plays it. `form` says how much of the old host must stand there. */
export function toVideoHost(url: string, form: VideoHostForm): string {
  const [old, current] = videoHosts[form];
  return url.replace(old, current);
}

const PROCESS = '?x-oss-process=';

const wide = (width: number) => `image/resize,w_${Math.floor(width)}/quality,q_100`;
const filled = (width: number, height: number) => `image/resize,m_fill,h_${height},w_${width}/quality,q_100`;

/** What the image service makes of each kind of picture; sizes in pixels. */
const processes = {
  levelIcon: wide(16),
  likeAvatar: wide(24),
  commentAvatar: wide(25),
  detailAvatar: wide(40),
  questionCommentAvatar: wide(50),
  avatarStrip: wide(60),
  feedAvatar: wide(76),
  medal: wide(88),
  homePhoto: wide(110),
  certificate: wide(132),
  homeAvatar: wide(160),
  feedPhoto: wide(188),
  homeCourse: wide(240),
  shortVideoCover: wide(750),
  feedVideoCover: wide(CONST.width * 0.87),
  detailVideoCover: wide(CONST.width - 34),
  casePicture: wide(CONST.width * 0.87),
  answererAvatar: filled(80, 80),
  smallCardCover: filled(200, 112),
  courseCover: filled(240, 135),
  smallSquare: filled(150, 150),
  listCourseCover: filled(160, 192),
  videoCardCover: filled(379, 213),
  newsCover: filled(400, 225),
  square: filled(400, 400),
  /** With the academy's watermark. */
  gridPhoto: `${filled(400, 400)}/watermark,image_${settings.watermark},g_center`,
  singlePhoto: 'image/resize,m_lfit,w_750/quality,q_100',
  linkShareCover: 'image/resize,m_fixed,h_100,w_100',
  /** A video's first picture. */
  videoFrame: 'video/snapshot,t_0,f_jpg,ar_auto',
};

export type PictureKind = keyof typeof processes;

// The video host has no image service.
const asTheyAre: PictureKind[] = ['shortVideoCover', 'feedVideoCover', 'detailVideoCover', 'videoCardCover'];

/** The address of the picture in the size for its place. */
export const withProcessSuffix = (url: string, kind: PictureKind): string =>
  asTheyAre.includes(kind) && url.includes(`${settings.videoHost}/`) ? url : url + PROCESS + processes[kind];

/** The whole photo behind one of a post's grid. */
export const stripWatermarkSuffix = (url: string): string => url.replace(PROCESS + processes.gridPhoto, '');

/** What to show for a picture that the academy names: its whole address, in the size for `kind` if one is given. */
export function pictureUrl(address: string, kind?: PictureKind): string {
  const url = resolveImageUrl(address);
  return kind && url.startsWith('http') ? withProcessSuffix(url, kind) : url;
}
