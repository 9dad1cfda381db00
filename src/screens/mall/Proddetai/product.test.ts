/*
 * Checks the way of a product from the server's record to an order: what the button says, which
 * goods are taken from the record, what draft is stored, and how a typed quantity is read.
 */
import { typedQuantity } from './OrderPay';
import { buyButton, draftOf, goodsOf } from './product';

/**
 * The price is text and the stock a number on purpose: both forms have to be understood.
 */
const sku = { skuid: 3011, spec_group_id: '11_20', stock: 2, sales_price: '12.50', paymethod: 2 };
/**
 * The fields of item are spread last, so a row of the table can replace any default, the stock
 * list included.
 */
const product = (largeclass: number, item = {}, is_buy = 0) => ({
  is_invalid: 0,
  is_buy,
  item: { largeclass, salestype: 0, sku_rule_list: [sku], ...item },
});

// The expected values are title, isOn and opens. Goods that are waiting or sold out still open the
// sheet; an exchange already made does not.
test.each([
  ['shop, on sale', product(1, { transtime: '七天内发货 ' }), ['七天内发货 立即购买', true, true]],
  ['shop, not yet', product(1, { salestype: '1', transtime: '七天内' }), ['待售', false, true]],
  ['shop, nothing left', product(1, { sku_rule_list: [{ ...sku, stock: '0' }] }), ['售罄', false, true]],
  ['shop, odd state', product(1, { salestype: 7 }), ['售罄', false, true]],
  ['shop, bought before', product(1, {}, 1), ['立即购买', true, true]],
  ['exchange, on sale', product(2), ['立即兑换', true, true]],
  ['exchange, sold out', product(2, { salestype: 2 }), ['售罄', false, true]],
  ['exchange, done', product(2, {}, 1), ['您已兑换', false, false]],
  ['no product', undefined, ['售罄', false, false]],
])('%s', (_, of, [title, isOn, opens]) => {
  expect(buyButton(of)).toEqual({ title, isOn, opens });
});

test('only a product of one kind can be ordered', () => {
  // "3件" becomes a quota of 3 and "12.50" a price of 12.5, so two pieces come to 25.
  const goods = goodsOf({ name: '茶', maxlimit: '3件', sku_rule_list: [sku] });
  expect(goods).toMatchObject({ skuId: 3011, specs: ['11', '20'], quota: 3, itemnum: '1', skuprice: 12.5 });
  expect(draftOf({ ...goods, itemnum: '2' }, 1)).toEqual({
    skuidArr: [3011],
    paytype: 1,
    from: 2,
    orderfrom: 1,
    itemNum: ['2'],
    totalmoney: 25,
    totalnum: '2',
    communityid: '',
  });
  // No kind, two kinds and no list at all end alike, with a title and no skuId.
  for (const sku_rule_list of [[], [sku, sku], undefined]) {
    expect(goodsOf({ name: '茶', sku_rule_list })).toEqual({ title: '茶', specs: [] });
  }
});

// Text without a number falls back to 1, but a typed 0 stays 0.
test('what is typed becomes a number', () => {
  expect(['', 'abc', '0', '2.5件', '07'].map(typedQuantity)).toEqual(['1', '1', '0', '2.5', '7']);
});
