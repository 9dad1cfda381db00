import { isOne, same } from '@/base/text';

import type { Id } from '@/services/routeTypes';

export type QueOrder = {
  oid: Id;
  content?: string;
  paytime?: string;
  paymoney?: Id;
  /** 0 cancelled, 1 unpaid, 2 paid. */
  orderstatus?: Id;
  order_type?: Id;
  /** 1 for a question of the older kind. */
  askType?: Id;
  askId?: Id;
  isanswer?: Id;
};

/** Where the question of an order is read; nowhere as long as there is nothing to read. */
export type DetailOf = (order: QueOrder) => 'QDetail' | 'QOldDetail' | undefined;

export const PAID = 2;

export const isPaid = ({ orderstatus }: QueOrder): boolean => same(orderstatus, PAID);

const older = ({ askType }: QueOrder) => (isOne(askType) ? 'QOldDetail' : undefined);

export const rewardedQuestion: DetailOf = order => (isOne(order.order_type) ? 'QDetail' : older(order));

const READING = 2;
const ASKING = 3;

/** Whether an order is for reading an answer. */
export const isAnswer = ({ order_type, askId }: QueOrder): boolean => same(order_type, READING) && !!askId;

export const paidQuestion: DetailOf = order => {
  if (same(order.order_type, READING)) return 'QDetail';
  if (same(order.order_type, ASKING)) return isOne(order.isanswer) ? 'QDetail' : undefined;
  return older(order);
};
