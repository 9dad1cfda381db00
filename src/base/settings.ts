/**
 * Everything that differs between one academy and another. A value with an `EXPO_PUBLIC_…` variable beside it can be
 * set by that when the app is built; the defaults reach the sample academy. The stock pictures at the end have none:
 * every academy's image host has them under these paths.
 */
const academy = process.env.EXPO_PUBLIC_ACADEMY ?? 'http://localhost:4100/';

/**
 * Web pages, the share wrapper, the upload policy and the payment parameters. Every address that contains this base
 * gets the open id in place of the session token, so `server` must not lie below it.
 */
const webHost = process.env.EXPO_PUBLIC_WEB_HOST ?? `${academy}web/`;

/** Pictures and other stored files; storage paths ("Uploads/…") are appended to it. */
const imageHost = process.env.EXPO_PUBLIC_IMAGE_HOST ?? `${academy}oss/`;

export const settings = {
  /** The app's own calls: every `api/…` path that names no other base. */
  server: process.env.EXPO_PUBLIC_SERVER ?? `${academy}app/`,
  wapserver: webHost,
  comserver: webHost,
  /** The academy's public site: its pages share a few pictures with the app. */
  siteHost: process.env.EXPO_PUBLIC_SITE_HOST ?? webHost,
  imageHost,
  /** What is known of new versions of the app's script. */
  scriptManifest: {
    android: process.env.EXPO_PUBLIC_SCRIPT_MANIFEST_ANDROID ?? `${imageHost}hot-update/androidnew.json`,
    ios: process.env.EXPO_PUBLIC_SCRIPT_MANIFEST_IOS ?? `${imageHost}hot-update/iosnew.json`,
  },

  /** What the academy takes for "nobody is signed in": 32 lowercase hexadecimal characters. */
  guestToken: process.env.EXPO_PUBLIC_GUEST_TOKEN ?? '5f0c8a6e2b914d7fa3c1e9d07b46285a',
  /** The academy's telephone: what is dialled, and how it is written. */
  hotline: process.env.EXPO_PUBLIC_HOTLINE ?? '4008001234',
  hotlineText: process.env.EXPO_PUBLIC_HOTLINE_TEXT ?? '400-800-1234',
  /** The app's page in the App Store. */
  appStorePage: process.env.EXPO_PUBLIC_APP_STORE_PAGE ?? 'https://apps.apple.com/cn/app/id1600000000',

  /** The call that pins, hides and shows comments on a class's exhibits. */
  exhibitModeration: process.env.EXPO_PUBLIC_EXHIBIT_MODERATION ?? 'api/Trainingnews/setComment',

  /** Whose students lead the case group. */
  caseProfessor: process.env.EXPO_PUBLIC_CASE_PROFESSOR ?? '周明远',

  /** Second-level label of the media domain that old records name, and of the one that replaced it. */
  legacyMediaWord: process.env.EXPO_PUBLIC_LEGACY_MEDIA_WORD ?? 'qinghe',
  mediaWord: process.env.EXPO_PUBLIC_MEDIA_WORD ?? 'lanzhou',
  vodHost: process.env.EXPO_PUBLIC_VOD_HOST ?? 'vod.lanzhou.example',
  videoHost: process.env.EXPO_PUBLIC_VIDEO_HOST ?? 'video.lanzhou.example',
  /** URL-safe Base64 of the watermark picture's path, for the image service. */
  watermark:
    process.env.EXPO_PUBLIC_WATERMARK ?? 'VXBsb2Fkcy9maWxlcy93ZWIvd2F0ZXJtYXJrLnBuZz94LW9zcy1wcm9jZXNzPWltYWdl',
  /** Makes a web page of an office document. */
  documentReader: process.env.EXPO_PUBLIC_DOCUMENT_READER ?? webHost,
  /** Shows an office document as it is; the document's address follows. */
  officeViewer: process.env.EXPO_PUBLIC_OFFICE_VIEWER ?? `${webHost}office?src=`,
  /** Articles of a public account mark the sections that this editor's shop window fills. */
  articleEditor: process.env.EXPO_PUBLIC_ARTICLE_EDITOR ?? 'editor.example',
  defaultAvatar: 'Uploads/files/web/20220916/30045592181663297785408.png',
  defaultCover: 'Uploads/files/web/20221118/12939334621668762699778.jpg',
  /** Of a bank without a picture, and of a link to a course that was bought in the mall. */
  defaultBankLogo: 'Uploads/files/web/20240118/61720045518321705562044.png',
  boughtCourseCover: 'Uploads/files/web/20230612/48210396627541686553017.png',
  /** Of every video that members put into a circle. */
  videoCover: 'Uploads/files/web/20230329/83036020801680058923431.jpg',
  /** On the avatar of everybody whose `user_role` is 1. */
  roleBadge: `${webHost}static/images/smallzyz.png`,
} as const;
