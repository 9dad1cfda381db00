import { textOf } from '@/base/text';

import type { Id } from '@/services/routeTypes';

/** What an assistant shows the class. */
export type Exhibit = {
  id: Id;
  head?: string;
  nickname?: string;
  add_time?: string;
  title?: string;
  content?: string;
  img_paths?: string[];
  /** Some records say 浏览 behind the figure. */
  viewnums?: Id;
  commentnums?: Id;
  likenums?: Id;
  is_like?: Id;
};

/** How often it was read. */
export const readings = ({ viewnums }: Exhibit): string => textOf(viewnums).replace('浏览', '') || '0';
