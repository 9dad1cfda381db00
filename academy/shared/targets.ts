import { icon } from './art';

/** What a press opens in the app: a screen and its parameters. */
export const target = (path: string, arg?: object) => JSON.stringify({ path, arg });

/** An icon with its name; without a path it opens nothing. */
export const entry = (ad_title: string, picture: string, path?: string, arg?: object) => ({
  ad_title,
  img_path: icon(picture),
  ad_target: path ? target(path, arg) : '',
});
