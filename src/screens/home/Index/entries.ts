import { gate, gateOpenId } from '@/services/request';
import { isWebTarget, openRouteTarget } from '@/services/targets';
import { UserOperate, UserOperateType } from '@/services/usage';
import { openAddress } from '@/platform/links';

import type { HomeAdItem } from './snapshot';

// What happens when somebody presses an entry that the academy has put on the landing tab.

/** Icon tabs that the academy counts, by their titles. */
const COUNTED: Partial<Record<string, (typeof UserOperateType)[keyof typeof UserOperateType]>> = {
  课程: UserOperateType.homeCourse,
  题库: UserOperateType.homeExam,
  医案: UserOperateType.homeCase,
};

/** `claim` is how a free course is claimed. */
export function handleTab({ ad_title = '', ad_type, ad_target }: HomeAdItem, claim: () => void) {
  if (ad_title.includes('领课')) {
    return gate(() => {
      UserOperate(UserOperateType.homeClaimCourse);
      if (Number(ad_type) === 0) claim();
    });
  }
  if (ad_title === '打卡' || ad_title === '早报') {
    return gate(() => {
      UserOperate(UserOperateType.homeClockOrNews);
      openRouteTarget(ad_target);
    });
  }
  const code = COUNTED[ad_title];
  if (code) UserOperate(code);
  openRouteTarget(ad_target);
}

export const handleTarget = ({ ad_type, ad_target }: HomeAdItem) =>
  gateOpenId(() => {
    UserOperate(UserOperateType.homeBanner);
    if (Number(ad_type) === 1) openRouteTarget(ad_target);
  });

export function handleStudyAd({ ad_type, ad_target }: HomeAdItem, play: (video: string) => void) {
  if (!ad_target) return;
  if (Number(ad_type) === 2) play(ad_target);
  if (Number(ad_type) !== 1) return;
  if (isWebTarget(ad_target)) openAddress(ad_target).catch(() => {});
  else openRouteTarget(ad_target);
}
