/*
 * Pins the exact text each price function writes, as the places differ in sign, decimals and what
 * they do with zero. The tables run the product functions through the ways to pay, and single
 * tests cover the exceptions and the orders.
 */
import { linePrice, listPrice, orderTotal, pagePrice, relatedPrice, sheetPrice } from './prices';

const product = { price: '12.50', integral: 300 };
/**
 * One zero is a number and the other a text, and both have to count as nothing.
 */
const free = { price: 0, integral: '0' };

test.each([
  ['page', pagePrice, [['¥12.50'], ['300片小禾穗'], ['¥12.50', '兑换价：300片小禾穗'], ['300片小禾穗+¥12.50'], []]],
  ['related', relatedPrice, ['¥12.50', '300片小禾穗', '¥12.50/300片小禾穗', '300片小禾穗+¥12.50', '']],
  [
    'sheet',
    (of: typeof product) => sheetPrice({ ...of, largeclass: '2' }),
    ['￥12.50', '300片小禾穗', '￥12.50/300片小禾穗', '300片小禾穗+￥12.50', ''],
  ],
  ['list', listPrice, ['￥12.50', '300片小禾穗', '￥12.50/300片小禾穗', '300片小禾穗+￥12.50', '']],
])('%s: by the way to pay', (_, write: (of: any) => unknown, expected) => {
  // Numbers and texts are mixed on purpose to show that both select a way; undefined selects none
  // and leaves the result empty.
  expect(['0', 1, '2', 3, undefined].map(paymethod => write({ ...product, paymethod }))).toEqual(expected);
});

test.each([
  ['page', pagePrice, [[], [], [], []]],
  ['related', relatedPrice, ['', '', '', '']],
  ['list', listPrice, ['￥0.00', '0片小禾穗', '￥/0片小禾穗', '0片小禾穗+￥']],
])('%s: what costs nothing', (_, write: (of: any) => unknown, expected) => {
  expect([0, 1, 2, 3].map(paymethod => write({ ...free, paymethod }))).toEqual(expected);
});

test('a part that costs nothing takes its sign with it', () => {
  expect(pagePrice({ paymethod: 3, price: 5, integral: 0 })).toEqual(['¥5']);
  expect(pagePrice({ paymethod: 3, integral: 8 })).toEqual(['8片小禾穗']);
  expect(pagePrice({ paymethod: 2, price: 'null', integral: 8 })).toEqual(['兑换价：8片小禾穗']);
  // Points that are missing are still written as 0 here, whereas `pagePrice` drops them.
  expect(relatedPrice({ paymethod: 2, price: 5 })).toBe('¥5/0片小禾穗');
});

test('goods of the shop cost money in the sheet, others of no kind nothing', () => {
  expect(sheetPrice({ ...product, paymethod: 1, largeclass: 1 })).toBe('￥12.50');
  expect(sheetPrice({ ...product, paymethod: 1 })).toBe('');
});

// For an order 2 means money and points together, while for a product it means either. An unknown
// way falls back to money.
test('an order has its own way to say how it is paid', () => {
  expect([0, 1, '2', undefined].map(paytype => linePrice(paytype, product))).toEqual([
    '￥12.50',
    '300小禾穗',
    '￥12.50+300小禾穗',
    '￥12.50',
  ]);
  expect([0, 1, '2'].map(paytype => orderTotal(paytype, '25', 600))).toEqual([
    '¥25.00',
    '600小禾穗',
    '¥25.00+600小禾穗',
  ]);
});
