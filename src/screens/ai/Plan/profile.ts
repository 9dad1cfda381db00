/*
 * Translates a learner's profile between the numbers of the academy and the words used in the app.
 * readProfile leads inward and accepts anything, profileFields leads outward, and both rest on the
 * order of the two option lists.
 */
import { isOne, isRecord, textOf } from '@/base/text';

type Option = { value: string; label: string };

// The academy calls each by its place, counted from 1.

export const PROFILE_GENDER_OPTIONS: Option[] = [
  { value: 'male', label: '男' },
  { value: 'female', label: '女' },
];

/**
 * Inserting or reordering entries changes the numbers that are sent and read.
 */
export const PROFILE_AGE_OPTIONS: Option[] = [
  { value: '18to30', label: '18-30岁' },
  { value: '31to45', label: '31-45岁' },
  { value: '46to59', label: '46-59岁' },
  { value: '60to69', label: '60-69岁' },
  { value: '70to79', label: '70-79岁' },
  { value: 'above80', label: '80岁以上' },
];

/**
 * 70to79 stands at index 4 and gives 5; an empty or unknown value gives -1 + 1, so 0.
 */
const codeOf = (options: Option[], value: string): number => options.findIndex(option => option.value === value) + 1;
/**
 * "2" leads to index 1, female; 0, null or a number past the end gives "".
 */
const valueOf = (options: Option[], code: unknown): string => options[Number(code) - 1]?.value ?? '';

export type Profile = { gender: string; ageRange: string; province: string; city: string };

export const NO_PROFILE: Profile = { gender: '', ageRange: '', province: '', city: '' };

/** What the academy knows of the learner, and whether that is a whole profile. */
export function readProfile(data: unknown): { profile: Profile; hasProfile: boolean } {
  const { has_profile, gender, age_range, province, city } = isRecord(data) ? data : {};
  return {
    hasProfile: isOne(has_profile),
    profile: {
      gender: valueOf(PROFILE_GENDER_OPTIONS, gender),
      ageRange: valueOf(PROFILE_AGE_OPTIONS, age_range),
      province: textOf(province),
      city: textOf(city),
    },
  };
}

export const profileFields = ({ gender, ageRange, province, city }: Profile) => ({
  gender: codeOf(PROFILE_GENDER_OPTIONS, gender),
  age_range: codeOf(PROFILE_AGE_OPTIONS, ageRange),
  province,
  city,
});
