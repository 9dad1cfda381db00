import { same } from '@/base/text';

import type { Id } from '@/services/routeTypes';

/** What earns points. */
export type RewardTask = {
  name?: string;
  integral?: Id;
  /** 0 while it can be done. */
  is_complete?: Id;
  /** 2: done on the screen `url`; anything else leads to the clock-in. */
  type?: Id;
  url?: string;
};

export const isOpen = ({ is_complete }: RewardTask): boolean => same(is_complete, 0);

/** By the task's name and how far it is; the last word is for every other state. */
const LABELS: Record<string, { [state: string]: string; else: string }> = {
  完善资料: { 1: '已完善', else: '完善资料' },
  早晚打卡: { 0: '去打卡', 1: '已打卡', 2: '未到时间', else: '已结束' },
  岚舟问答打赏: { else: '立即打赏' },
  邀请有礼: { else: '立即邀请' },
};

/** What stands on a task's button. */
export function labelOf({ name = '', is_complete }: RewardTask): string {
  const labels = Object.hasOwn(LABELS, name) ? LABELS[name] : undefined;
  return labels?.[String(is_complete)] ?? labels?.else ?? '';
}

const OVER = ['已完善', '已打卡', '未到时间', '已结束'];

/** Whether a label only tells how things stand. */
export const isOver = (label: string): boolean => OVER.includes(label);
