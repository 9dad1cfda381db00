import { isNull, isOne } from '@/base/text';

import type { Id } from '@/services/routeTypes';

/** A tool or the advertisement: where it leads is a jump target. */
export type MeEntry = { ad_title?: string; img_path?: string; ad_target?: string };

export type MeUser = {
  id?: Id;
  head?: string;
  nickname?: string;
  level_img?: string;
  isflower?: Id;
  is_flower?: Id;
  my_medal_count?: Id;
  is_admin?: Id;
};

export type MeData = {
  user?: MeUser;
  column?: { coin?: Id; integral?: Id; card_num?: Id; coupon_num?: Id };
  my_banner?: { app_my_banner?: MeEntry[]; app_my_ad?: MeEntry };
  banner?: { img_path?: string };
};

/** The flower stands in either of two fields; the first that is set decides. */
export const hasFlower = (user: MeUser): boolean =>
  isOne([user.isflower, user.is_flower].find(value => !isNull(value) && String(value) !== '0'));

/** A balance as it comes; nothing and the number 0 read as the given text. */
export const counterText = (value: Id | null | undefined, empty: string): string => (value ? String(value) : empty);
