import { printDay } from '@/base/days';
import { isOne, isRecord, rowsOf, same } from '@/base/text';
import { removeImageDimensions } from './removeImageDimensions';

import type { Id } from '@/services/routeTypes';
import type { CampRecord } from '../parts/CampItem';

/** One week of a class. */
export type Plan = { id: Id; name?: string; is_lock?: Id; is_select?: Id; start_time?: string };

export type Camp = CampRecord & {
  /** Its kind: 0 精修班, 1 强化班, 2 研修课. */
  type?: Id;
  /** The introduction, an HTML fragment. */
  content?: string;
  plans: Plan[];
};

export type CampReply = {
  info?: Omit<Camp, 'plans'> & { start_time?: string; end_time?: string; user_num?: Id };
  plans?: Plan[];
};

/** The class as its screen shows it. */
export function readCamp({ info, plans }: CampReply): Camp | undefined {
  if (!isRecord(info)) return undefined;
  return {
    ...info,
    time: `${printDay(info.start_time, 'M月D日')}~${printDay(info.end_time, 'M月D日')}`,
    usercount: info.user_num,
    content: removeImageDimensions(info.content),
    plans: rowsOf(plans).filter(isRecord),
  };
}

const isOpen = ({ is_lock }: Plan) => !isOne(is_lock);

/** The week to begin with: the one that the academy proposes, where it is open. */
export const firstPlan = (plans: Plan[]): Plan | undefined =>
  plans.find(plan => isOpen(plan) && isOne(plan.is_select)) ?? plans.find(isOpen);

/** The last week is the graduation. */
export const isLastPlan = (plans: Plan[], plan: Plan): boolean => same(plans.at(-1)?.id, plan.id);
