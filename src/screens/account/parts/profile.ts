import { stripImageHost } from '@/base/mediaUrl';
import { isOne, same } from '@/base/text';

import type { Id } from '@/services/routeTypes';
import type { Personal } from '@/shared/people/ProfileWheels';

/** The first and the last digits of a phone number. */
export const maskPhone = (phone: Id | null | undefined): string => {
  const digits = String(phone ?? '');
  return digits && `${digits.slice(0, 3)}*****${digits.slice(8)}`;
};

/** The learner's own record, as the academy keeps it. */
export type Profile = Personal & {
  head?: string;
  nickname?: string;
  signature?: string;
  name?: string;
  wx?: string;
  phone?: Id;
  is_zj?: Id;
};

/** The record in an answer; nothing where it holds none. Saving would then empty every field. */
export const profileOf = ({ user }: { user?: Profile }): Profile | undefined =>
  typeof user === 'object' && Object.keys(user).length > 0 ? user : undefined;

/**
 * What a save sends. The one-field editor leaves out the region's codes. What the academy does not
 * know goes back as an empty text: a form would make the word "undefined" or "null" of it.
 */
export function saveFields(profile: Profile, withCodes: boolean) {
  const codes = (name: 'province_code' | 'city_code' | 'area_code') =>
    withCodes ? { [name]: profile[name] ?? '' } : {};
  return {
    head: stripImageHost(profile.head ?? ''),
    nickname: profile.nickname ?? '',
    name: profile.name ?? '',
    birthday: profile.birth ?? '',
    sex: profile.sex ?? '',
    wx: profile.wx ?? '',
    ...codes('province_code'),
    province: profile.province ?? '',
    ...codes('city_code'),
    city: profile.city ?? '',
    ...codes('area_code'),
    area: profile.area ?? '',
    partitionid: profile.partitionid ?? '',
    signature: profile.signature ?? '',
  };
}

/** What a save brought: points for a profile that is complete now. */
export type SaveResult = { percent?: Id; integral?: Id; message?: string };

export const isRewarded = ({ percent, integral }: SaveResult): boolean =>
  same(percent, 100) && parseInt(String(integral), 10) > 0;

export const isStaff = (profile: Profile): boolean => isOne(profile.is_zj);
