/*
 * Registers the calls the app makes on its own and answers them with fixed data: no handler here
 * reads its request or keeps anything.
 */
import type { Area } from '../shared/academy';
import { art } from '../shared/art';

const version = {
  version: '1.0.0',
  url: '',
  update_desc: '1. 课程播放更流畅\n2. 修复已知问题',
  is_force_update: 0,
};

/** What the app asks and reports on its own: versions, the start page, push devices, usage. */
export const start: Area = academy => {
  // The spread makes a new object, so `is_examine` goes out with this call alone and the shared
  // `version` stays unchanged for the two below.
  academy.get('api/Indexnotoken/getVersion', () => ({ ...version, is_examine: 0 }));
  academy.get('api/Index/version', () => version);
  academy.get('api/Indexnotoken/version', () => version);
  academy.get('api/Index/start_page', () => ({
    banner: {
      img_path: art('lotus-start', { width: 750, height: 1334, title: '青禾岚舟', subtitle: '每天学一点，日日有长进' }),
      ad_target: 'web://article/spring',
    },
  }));
  academy.post('api/Index/addUserOperate', () => null);

  academy.post('api/Push/bind', () => ({ alias: 'learner-1' }));
  for (const action of ['unbind', 'setPushEnabled', 'active']) academy.post(`api/Push/${action}`, () => null);
};
