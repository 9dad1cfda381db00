import { deviceInfo } from '@/platform/device';
import { phone } from '@/platform/os';
import { mediaApi } from './endpoints';
import { postFetch } from './request';

/** What the academy counts. Screens name the action; the number is the academy's. */
export const UserOperateType = {
  homeCourse: 3,
  homeExam: 4,
  homeCase: 5,
  homeClockOrNews: 6,
  homeClaimCourse: 7,
  homeBanner: 8,
  meCourse: 15,
  meClock: 16,
  meInvite: 17,
  meProfile: 18,
  meConsultant: 19,
  meMessages: 20,
  videoShare: 21,
  videoTrial: 22,
  answerShare: 23,
  postShare: 24,
} as const;

/**
 * Counts a press. Nobody waits for it, and nothing comes of a failure: a press that can't be counted is lost. `action`
 * is what the press does, where the academy has to hear of the press first.
 */
export async function UserOperate(
  type: (typeof UserOperateType)[keyof typeof UserOperateType],
  action?: () => void,
): Promise<void> {
  const device = await deviceInfo().catch(() => undefined);
  const platform = phone.os === 'android' ? 'Android' : 'Ios';
  const counted = device && postFetch(mediaApi.addUserOperate, { platform, type, model: device.model }, () => {});
  action?.();
  await counted;
}
