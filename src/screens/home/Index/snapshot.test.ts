/*
 * Checks the functions behind the landing tab with literal input: how a loosely shaped reply
 * becomes a study snapshot, how greeting, name and medal are derived, and when a manifest yields a
 * script package. Nothing is drawn or requested. The package tests also depend on the shared
 * `phone.os`, which selects the minimum version, so that group puts it back after each test.
 */
import { phone } from '@/platform/os';
import { greetingLine, lastLitMedal, noStudy, parseStudyDays, shortName, toStudy, totalDays, figure } from './snapshot';
import { applicablePackage } from './useAppUpdate';

// In the third row `isStudy: 0` is passed over and `study: '1'` counts, so day 4 stays; `value: 2`
// is a mark but not 1, so day 5 drops out.
test.each([
  ['dates, numbers and records', ['2026-03-07', 9, { day: 10, is_study: 0 }], [7, 9]],
  ['a record with a date was a day of study', [{ study_date: '2026-03-12' }], [12]],
  [
    'the first mark that is set decides',
    [
      { dateDay: 4, isStudy: 0, study: '1' },
      { date: '2026-03-05', value: 2 },
    ],
    [4],
  ],
  [
    'a later record of a day overrides an earlier one',
    [
      { day: 8, value: 1 },
      { day: 8, value: 0 },
    ],
    [],
  ],
  ['no list', 'all', []],
])('days of study: %s', (_, entries, days) => {
  expect([...parseStudyDays(entries)]).toEqual(days);
});

test('a snapshot without a record of the last course is one itself', () => {
  const study = toStudy({ course_name: '岐黄入门', cover: 'a.jpg', img: '', study_days: 8, totalflower: 0 });
  expect(study.info).toMatchObject({ course_name: '岐黄入门', course_img: 'a.jpg' });
  expect(totalDays(study)).toBe(8);
  // The recorded 0 wins over the fallback of 5.
  expect(figure(study, 'totalflower', 5)).toBe(0);
  expect(totalDays(noStudy)).toBe(0);
});

test('figures come from the snapshot, else from the last course; so do the courses', () => {
  const study = toStudy({ nickname: '', study: { nickname: '禾苗', course_list: [{ id: 1 }] }, adinfo: {} });
  expect(figure(study, 'nickname', '')).toBe('禾苗');
  expect(study.courses).toEqual([{ id: 1 }]);
  expect(study.ads).toEqual([]);
});

test('advertisements need a picture and one of the two places', () => {
  const adinfo = [
    { sort: '1', img_path: 'a' },
    { sort: 2, img_path: '' },
    { sort: 3, img_path: 'c' },
  ];
  // The sort '1' counts as a number; the second entry lacks a picture, and 3 is neither of the
  // places.
  expect(toStudy({ adinfo }).ads).toEqual([adinfo[0]]);
});

test('the greeting suits the hour', () => {
  const first = (hour: number) => greetingLine(hour, 0);
  // Upper bounds are exclusive: 4 is still night, 5 is already morning.
  expect([4, 5, 11, 12, 13, 14, 17, 18, 23].map(first)).toEqual([
    '夜深了，轻轻看一点就好。',
    '新的一天，从一点点清楚开始。',
    '新的一天，从一点点清楚开始。',
    '午间慢下来，也可以轻松学一点。',
    '午间慢下来，也可以轻松学一点。',
    '保持自己的节奏，理解会慢慢长出来。',
    '保持自己的节奏，理解会慢慢长出来。',
    '今天辛苦了，安静学一会儿也很好。',
    '今天辛苦了，安静学一会儿也很好。',
  ]);
  // 0.999 × 10 lines is 9.99, rounded down to index 9, the last line.
  expect(greetingLine(0, 0.999)).toBe('学一点就好，也记得早点休息。');
});

test('a long name keeps eight whole characters', () => {
  // The seedling takes two UTF-16 units, so `length` would say 9 here; counted as code points the
  // name has 8 and stays whole.
  expect(shortName('一二三四五六七🌱')).toBe('一二三四五六七🌱');
  expect(shortName('一二三四五六七🌱九')).toBe('一二三四五六七🌱...');
});

test.each([
  [0, 0],
  [4, 0],
  [5, 1],
  [365, 7],
  [1000, 9],
])('after %d days the medals open on number %d', (days, medal) => {
  // At 4 days only the threshold 1 is reached, which gives 1 - 1 = 0; at 0 days the -1 is raised
  // to 0.
  expect(lastLitMedal(days)).toBe(medal);
});

describe('a script package', () => {
  const manifest = { hash: 'h2', updateUrl: 'https://a.cn/h2.ppk' };

  afterEach(() => {
    phone.os = 'android';
  });

  test.each([
    ['applies', {}, '1.0.6', true],
    ['is not for older apps', {}, '1.0.5', false],
    ['names its own oldest app', { minAppVersion: '1.0.8' }, '1.0.7', false],
    ['compares versions number by number', { minAppVersion: '1.0.8' }, '1.0.10', true],
    ['is switched off by false', { enabled: false }, '1.0.6', false],
    ['is switched off by false alone', { enabled: 0 }, '1.0.6', true],
    ['needs a hash', { hash: '' }, '1.0.6', false],
    ['needs an address', { updateUrl: undefined }, '1.0.6', false],
    ['is not the one that runs', { hash: 'h1' }, '1.0.6', false],
  ])('%s', (_, fields, installed, applies) => {
    jest.spyOn(console, 'log').mockImplementation(() => {});
    expect(!!applicablePackage({ ...manifest, ...fields }, installed, 'h1')).toBe(applies);
  });

  test('has an oldest app for each platform', () => {
    phone.os = 'ios';
    // Android refuses 1.0.5 above, but the iOS minimum admits it. With neither name nor version,
    // the hash serves as the name.
    expect(applicablePackage(manifest, '1.0.5', '')).toEqual({
      update: true,
      hash: 'h2',
      name: 'h2',
      description: '发现新的热更新内容',
      metaInfo: {},
      updateUrl: 'https://a.cn/h2.ppk',
      updateUrls: [],
      diffUrl: '',
      diffUrls: [],
      pdiffUrl: '',
      pdiffUrls: [],
    });
  });
});
