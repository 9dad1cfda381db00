import { stripImageHost } from '@/base/mediaUrl';
import { isOne, same } from '@/base/text';

import type { Id } from '@/services/routeTypes';

/** The first and the last digits of a phone number. */
export const maskPhone = (phone: Id | null | undefined): string => {
  const digits = String(phone ?? '');
  return digits && `${digits.slice(0, 3)}*****${digits.slice(8)}`;
};

/** The learner's own record, as the academy keeps it. */
export type Profile = {
  head?: string;
  nickname?: string;
  signature?: string;
  name?: string;
  wx?: string;
  phone?: Id;
  /** "1990/03/05" */
  birth?: string;
  sex?: Id;
  province?: string;
  province_code?: Id;
  city?: string;
  city_code?: Id;
  area?: string;
  area_code?: Id;
  partitionid?: Id;
  /** The profession's name. */
  requireType?: string;
  is_zj?: Id;
};

export const SEXES = [
  { value: '0', label: '保密' },
  { value: '1', label: '男' },
  { value: '2', label: '女' },
];

export const sexLabel = (sex: Id | undefined): string => SEXES.find(({ value }) => same(value, sex))?.label ?? '女';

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

/** "1990/03/05" */
export const dateText = (date: Date): string =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(part => String(part).padStart(2, '0')).join('/');

/** The stored birthday as a day; today where there is none. */
export function birthDate(birth: string | undefined): Date {
  const [year, month, day] = (birth ?? '').split(/\D/).map(Number);
  return year && month && day ? new Date(year, month - 1, day) : new Date();
}

export const isStaff = (profile: Profile): boolean => isOne(profile.is_zj);
