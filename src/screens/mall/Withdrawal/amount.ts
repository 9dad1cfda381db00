import { plainSum } from '@/base/text';

/** In yuan, of one payout. */
export const LEAST = 10;
const MOST = 200_000;

/** What the academy keeps of a payout. */
const FEE = 0.066;

/** The number that a text begins with, 0 for an empty one: what is typed goes out as it stands. */
export const readAmount = (text: unknown): number => (plainSum(text) ? parseFloat(plainSum(text)) : 0);

/** What is wrong with an amount. */
export const [FINE, TOO_MUCH, TOO_LITTLE] = [0, 1, 2] as const;

export function isbeyond(inputmoney: string, withdraw_money: unknown) {
  const amount = readAmount(inputmoney);
  if (amount > 0 && amount < LEAST) return TOO_LITTLE;
  return amount > Math.min(readAmount(withdraw_money) || 0, MOST) ? TOO_MUCH : FINE;
}

/** What arrives on the card. */
export const arriving = (amount: number): string => (amount - FEE * amount).toFixed(2);
