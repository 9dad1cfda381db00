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

/** A balance as it comes; nothing and the number 0 read as the given text. */
export const counterText = (value: Id | null | undefined, empty: string): string => (value ? String(value) : empty);
