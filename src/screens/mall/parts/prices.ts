import { plainSum, textOf } from '@/base/text';

import type { Id } from '@/services/routeTypes';

// Every place writes its prices in its own way: with two decimals or as they come, with "¥" or the wide "￥".

/** How a product can be paid for. */
export const MONEY = 0;
export const POINTS = 1;
export const EITHER = 2;
export const BOTH = 3;

/** How an order is paid for. */
export const BY_MONEY = 0;
export const BY_POINTS = 1;
export const BY_BOTH = 2;

type Priced = { paymethod?: Id; price?: Id; integral?: Id };

/** Whether there is a sum at all, which 0 is, too. */
export const isSum = (amount: unknown): boolean => !!plainSum(amount) && Number.isFinite(Number(plainSum(amount)));

/** An amount as the academy writes it; 0 where there is none. */
export const written = (amount: unknown): string => (isSum(amount) ? textOf(amount).trim() : '0');

export const amountOf = (amount: unknown): number => Number(plainSum(written(amount)));

export const withCents = (amount: unknown): string => amountOf(amount).toFixed(2);

/** The price for which one of the ways to pay stands, by its number; nothing for an unknown one. */
const byMethod = (method: Id | undefined, prices: string[]): string => prices[Number(method ?? NaN)] ?? '';

/** On the page of a product that points are exchanged for; the second line only where there is a choice. */
export function pagePrice({ paymethod, price, integral }: Priced): string[] {
  const money = amountOf(price) > 0 ? `¥${written(price)}` : '';
  const points = amountOf(integral) > 0 ? `${written(integral)}片小禾穗` : '';
  const first = byMethod(paymethod, [money, points, money, [points, money].filter(Boolean).join('+')]);
  const second = Number(paymethod) === EITHER && points && `兑换价：${points}`;
  return [first, second].filter(line => !!line) as string[];
}

/** Below a product that is shown beside another one. */
export function relatedPrice(product: Priced): string {
  const [money = ''] = pagePrice({ ...product, paymethod: MONEY });
  if (Number(product.paymethod) !== EITHER) return pagePrice(product)[0] ?? '';
  return money && `${money}/${written(product.integral)}片小禾穗`;
}

/** In the buy sheet. Goods of the shop show money, whatever they can be paid with. */
export function sheetPrice({ largeclass, paymethod, price, integral }: Priced & { largeclass?: Id }): string {
  const money = `￥${written(price)}`;
  const points = `${written(integral)}片小禾穗`;
  if (Number(largeclass) === 1) return money;
  return Number(largeclass) === 2
    ? byMethod(paymethod, [money, points, `${money}/${points}`, `${points}+${money}`])
    : '';
}

/** In the list of the mall. */
export function listPrice({ paymethod, price, integral }: Priced): string {
  const money = `￥${amountOf(price) > 0 ? withCents(price) : ''}`;
  const points = `${written(integral)}片小禾穗`;
  return byMethod(paymethod, [`￥${withCents(price)}`, points, `${money}/${points}`, `${points}+${money}`]);
}

/** Behind a line of an order. */
export function linePrice(paytype: Id | undefined, { price, integral }: Priced): string {
  const money = `￥${written(price)}`;
  const points = `${written(integral)}小禾穗`;
  return byMethod(paytype, [money, points, `${money}+${points}`]) || money;
}

/** Below the lines of an order. */
export function orderTotal(paytype: Id | undefined, money: unknown, integral: unknown): string {
  const sum = `¥${withCents(money)}`;
  const points = `${written(integral)}小禾穗`;
  return byMethod(paytype, [sum, points, `${sum}+${points}`]) || sum;
}
