import { CONST } from '@/base/CONST';

import type { ShownPoster } from './Poster';

/**
 * A picture of a poster that is on the screen, once nothing is missing on it. Whoever waits for it sees that it is on
 * its way, and hears when it can't be had; the next press tries again.
 */
export async function takePicture(poster: ShownPoster): Promise<string | undefined> {
  CONST.WModal({ data: '加载中' });
  let picture: string | undefined;
  try {
    await poster.drawn();
    picture = await poster.take();
  } finally {
    CONST.WModal();
  }
  // Who has left the screen meanwhile doesn't wait any more.
  if (!picture && poster.view) CONST.WToast('海报生成失败，请稍后重试');
  return picture;
}
