/*
 * Gives out the learner's vouchers by kind, cut into pages. The vouchers are fixed rows without
 * dates or ids; `vouchersOf` works out both from the kind and the place in the filtered list. The
 * dates are counted from the moment of the request, so unused vouchers never run out.
 */
import type { Area } from '../shared/academy';
import { day } from '../shared/dates';

export const UNUSED = 1;
const USED = 2;
const EXPIRED = 3;
const GIVEN = 4;

const notes =
  '<p><strong>使用范围</strong></p><ul><li>仅限购买<b>青禾岚舟学社</b>的课程时使用</li><li>不可与其他优惠同时使用，不找零、不兑现</li></ul>' +
  '<p>购买课程前，请先把代金券出示给您的学习顾问。</p>';

type Voucher = [kind: number, title: string, value: string, least: string, isGift?: boolean, content?: string];

/**
 * The thirteen used ones count their titles down from 13 to 1, and their values go round through
 * 20, 30, 40, 50 and 60.
 */
const vouchers: Voucher[] = [
  [UNUSED, '新学员入学礼', '100', '499', false, notes],
  [UNUSED, '春季研习营专享券', '1280', '6800', false, notes],
  [UNUSED, '好友小满赠送的代金券', '50', '199', true, notes],
  [UNUSED, '打卡满三十天奖励', '15', '99'],
  [UNUSED, '老学员回馈', '200', '1000', false, notes],
  ...Array.from({ length: 13 }, (_, index): Voucher => [
    USED,
    `第 ${13 - index} 期课程代金券`,
    String(20 + (index % 5) * 10),
    '199',
    index === 1,
    notes,
  ]),
  [EXPIRED, '中秋赏月券', '30', '199', false, notes],
  [EXPIRED, '海棠依旧赠送的代金券', '50', '299', true, notes],
  [GIVEN, '邀请好友代金券', '50', '299', true, notes],
];

const daysFromNow = (days: number) => `${day(new Date(Date.now() + days * 86_400_000))} 23:59:59`;

/** The learner's vouchers of one kind. */
export const vouchersOf = (kind: number) =>
  vouchers
    .filter(([own]) => own === kind)
    .map(([, title, discount_money, money, isGift, content = ''], place) => {
      // Unused vouchers end in 20, 35, 50 days and so on; the others ended 4, 34, 64 days ago.
      // Each one starts 90 days before its end.
      const left = kind === UNUSED ? 20 + place * 15 : -4 - place * 30;
      return {
        id: kind * 100 + place + 1,
        title,
        discount_money,
        money,
        start_time: daysFromNow(left - 90),
        end_time: daysFromNow(left),
        content,
        is_receive: Number(!!isGift),
      };
    });

/** What makes a course cheaper. It is spent with the consultant or in the mini program. */
export const coupons: Area = academy => {
  academy.get('api/Coupon/getCouponList', ({ number, page, isLearner }) => ({
    list: isLearner ? page(vouchersOf(number('type'))) : [],
  }));
};
