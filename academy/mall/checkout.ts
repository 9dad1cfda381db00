/*
 * Takes a purchase from the buy sheet to its payment. Checking, confirming and ordering all
 * rebuild the lines from the request through linesOf, so each applies the same rules anew and none
 * relies on an earlier call. Placing an order only records it while money is due; then
 * getOrderInfo hands out a notify address, and the request to that address makes Orders.pay take
 * points, coins and stock.
 */
import { type Area, type Call, fail } from '../shared/academy';
import { Learner } from '../shared/learner';
import { payInfo } from '../shared/payInfo';
import { LEARNER } from '../shared/people';
import { Addresses } from './addresses';
import { isShipped, type Line, Orders, priceOf, sellsFor } from './orders';
import { GOODS, photoOf, productOfSku, products, skuName, skuOf } from './products';

/** Comes along with every parcel of tea. */
const gift = products[2];
/**
 * Ids count up from 301 in shelf order, while the gift above is picked by position: index 2 is
 * product 303. Reordering the products changes both.
 */
const GIFT_FOR = 301;

/**
 * A missing field becomes one empty entry, not an empty list. It then matches no sku and ends in
 * the 404, so linesOf never returns zero lines, which isShipped and pay need when they read the
 * first one.
 */
const read = (fields: Call['fields'], name: string) => String(fields[name] ?? '').split(',');

/** What is to be ordered: products and pieces stand in two lists. */
function linesOf({ fields, number }: Call, orders: Orders): Line[] {
  // Paired with skuids by index: "3021,3031" with "1,2" means one of 302 and two of 303. A missing
  // count is undefined and fails the integer check.
  const pieces = read(fields, 'itemnums').map(Number);
  return read(fields, 'skuids').map((skuid, index) => {
    const product = productOfSku(skuid) ?? fail(404, '商品不存在或已下架');
    const nums = pieces[index];
    if (!Number.isInteger(nums) || nums < 1) fail(400, '请输入正确的购买数量');
    if (product.limit && nums > product.limit) fail(400, `该商品每次限购${product.limit}件`);
    if (product.salestype || product.stock < nums) fail(400, '商品库存不足');
    // Goods may be bought again; courses and books only once, and orders.has counts paid orders
    // alone.
    if (product.kind !== GOODS && orders.has(product)) fail(400, '您已兑换过该商品');
    // Product 302 passes only with paytype 2, whereas 301, sold for either, passes with 0 or 1 and
    // fails with 2.
    if (!sellsFor(product, number('paytype'))) fail(400, '该商品不支持此支付方式');
    return { product, nums };
  });
}

/**
 * One gift per order, however many boxes are bought. It goes last because titles and shipping are
 * read from the first line.
 */
const withGifts = (lines: Line[]): Line[] =>
  lines.some(({ product }) => product.id === GIFT_FOR) ? [...lines, { product: gift, nums: 1, isGift: true }] : lines;

/** From the buy sheet to the payment. */
export const checkout: Area = academy => {
  const learners = academy.only(LEARNER);
  const learner = academy.record(Learner);
  const orders = academy.record(Orders);
  const addresses = academy.record(Addresses);

  learners.get('api/Order/checkOrder', call => {
    // Having exactly enough points passes, as it does in Orders.place.
    const { points } = priceOf(linesOf(call, orders), call.number('paytype'));
    return points > learner.points.total ? fail(400, '您的小禾穗不足，快去做任务赚取吧') : null;
  });

  learners.get('api/Order/orderConfirm', call => {
    // The totals come from the lines before gifts are added. Freight is not in them: no address is
    // read here, and Orders adds it when the order is made.
    const lines = linesOf(call, orders);
    const { money, points } = priceOf(lines, call.number('paytype'));
    return {
      itemlist: withGifts(lines).map(({ product, nums, isGift }) => ({
        skuid: skuOf(product),
        num: nums,
        price: isGift ? 0 : product.price,
        integral: isGift ? 0 : product.integral,
        ship_method: isShipped(lines) ? 2 : 1,
        isgift: Number(Boolean(isGift)),
        img_path: photoOf(product),
        name: product.name,
        skuname: skuName(product),
        gift_act_name: isGift ? '（满赠）' : '',
      })),
      totalMoney: money,
      totalIntegral: points,
      borvel_coin: learner.coins.total,
    };
  });

  learners.post('api/Order/addOrder', call => {
    const { fields, number } = call;
    const lines = linesOf(call, orders);
    const isParcel = isShipped(lines);
    if (isParcel && !number('addressid')) fail(400, '请选择收货地址');
    // A parcel takes name and number from the address book, anything else from virtual_address.
    // Without an address the receiver has no address key, and Orders then charges no freight.
    const address = isParcel ? addresses.find(number('addressid')) : undefined;
    const { name, mobile } = address ?? fields.virtual_address ?? {};
    if (!name || !mobile) fail(400, '请填写姓名和联系方式');
    if (!address) addresses.contact = { name, mobile };
    const receiver = { name, mobile, ...(address && { address }) };
    // Orders caps the coins at the price of the goods: 50 coins offered for 19.9 become 19.9,
    // leaving just the freight due. If nothing is due, place pays at once.
    const order = { lines: withGifts(lines), paytype: number('paytype'), receiver, coins: number('borvel_coin') };
    return { orderid: orders.place(order).id };
  });

  learners.post('api/Ordermanage/updateOrderAddress', ({ number }) => {
    const order = orders.find(number('orderid'));
    if (order.transno) fail(400, '商品已发出，不能修改地址');
    // A copy, so that later changes to the address book's entry leave this order as it is.
    const address = { ...addresses.find(number('addressid')) };
    order.receiver = { name: address.name, mobile: address.mobile, address };
    return null;
  });

  academy.post('oss/Wxapppay/getOrderInfo', ({ number }) => {
    const { id, paytime } = orders.find(number('oid'));
    if (paytime) fail(400, '该订单已支付，请勿重复支付');
    return { payInfo: payInfo(`web://oss/Wxapppay/notify?oid=${id}`) };
  });
  academy.get('oss/Wxapppay/notify', ({ number }) => {
    // A repeated notice does no harm, since pay returns early once paytime is set.
    orders.pay(orders.find(number('oid')));
    return null;
  });
};
