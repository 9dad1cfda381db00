import { textOf } from '@/base/text';

import type { Id } from '@/services/routeTypes';

export type Voucher = {
  /** What it is worth, and the least that has to be spent with it. */
  discount_money?: Id;
  money?: Id;
  title?: string;
  start_time?: string;
  end_time?: string;
  /** Notes on its use, an HTML fragment. */
  content?: string;
  /** 1 when it came as a gift. */
  is_receive?: Id;
  /** Whether the notes are unfolded. */
  showcontent?: boolean;
  displayStart?: string;
  displayEnd?: string;
};

/** The day of a time. */
export const formatDate = (time: unknown): string => textOf(time).slice(0, 10);

export const readyToShow = (voucher: Voucher): Voucher => ({
  ...voucher,
  showcontent: voucher.showcontent || false,
  displayStart: formatDate(voucher.start_time),
  displayEnd: formatDate(voucher.end_time),
});

const LARGEST = 52;
const ROOM = 140;

/** How large an amount is written so that it fits its place; design lengths. Browsers don't shrink text by themselves. */
export const sizeOfAmount = (amount: string): number => Math.min(LARGEST, Math.floor(ROOM / (amount.length * 0.58)));
