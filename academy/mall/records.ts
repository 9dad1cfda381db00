/*
 * Shows orders in two depths: a paged list with one row per paid order, and a single order with
 * all its lines, gifts included. Both read the Orders record that checkout writes to and change
 * nothing. Amounts leave as text with two decimals, points and coins as plain numbers.
 */
import type { Area } from '../shared/academy';
import { LEARNER } from '../shared/people';
import { BY_BOTH, BY_POINTS, isShipped, type Line, type Order, Orders } from './orders';
import { BOOK, photoOf, skuName, skuOf, VIDEO } from './products';

const money = (amount: number) => amount.toFixed(2);

/**
 * Paying by money alone has no entry, so it takes the fallback where paymethod is filled in.
 */
const WAYS = { [BY_POINTS]: '小禾穗兑换', [BY_BOTH]: '小禾穗+微信支付' } as Record<number, string>;

/** One row of 兑换记录: an order goes by what stands first in it. */
const rowOf = ({ id, no, lines, due, points, transname, transno, paytime }: Order) => {
  // Gifts are appended behind what was bought, so they never name the row. Book 319 leads to
  // book-319.pdf, video 317 to course?id=317, and goods leave both fields empty.
  const { kind, name, id: productId } = lines[0].product;
  return {
    id,
    no,
    item_type: kind,
    name,
    orderpaymoney: money(due),
    integernumber: points,
    transname,
    transno,
    paytime,
    attachment: kind === BOOK ? `oss://Uploads/files/book-${productId}.pdf` : '',
    exchange_url: kind === VIDEO ? `course?id=${productId}` : '',
  };
};

/**
 * Price and points are per piece and follow the way of payment: 301 bought with points shows 0.00
 * and 800, with money 39.90 and 0. An iscomment of 1 means there is nothing to review; 0 needs a
 * parcel number and a bought line without a review.
 */
const lineOf = ({ lines, paytype, transno }: Order, { product, nums, isGift, isReviewed }: Line) => ({
  img_path: photoOf(product),
  name: product.name,
  nums,
  price: money(isGift || paytype === BY_POINTS ? 0 : product.price),
  integral: isGift || !paytype ? 0 : product.integral,
  skuid: skuOf(product),
  itemid: product.id,
  skuname: skuName(product),
  // Reviews are asked for once the parcel is on its way.
  iscomment: Number(!transno || !!isGift || !!isReviewed),
  ship_method: isShipped(lines) ? 2 : 1,
});

/** What the learner has bought. */
export const records: Area = academy => {
  const orders = academy.record(Orders);

  // Filtering comes before paging, so unpaid orders leave no gaps in a page.
  academy.get('api/Integral/orderList', ({ page, isLearner }) => ({
    list: page(orders.list.filter(({ paytime }) => isLearner && paytime)).map(rowOf),
  }));

  academy.only(LEARNER).get('api/Ordermanage/getOrderById', ({ number }) => {
    const order = orders.find(number('id'));
    const { receiver, lines, transname, transno, no, ordertime, paytime } = order;
    // Undefined for videos and books, which makes isedit 0. With an address it is 1 until a parcel
    // number exists, the same condition under which updateOrderAddress accepts a change. An
    // is_ele_card of 2 marks orders for which getCardInfoByOid has cards.
    const { address } = receiver;
    return {
      no,
      ordertime,
      paytime,
      transname,
      transno,
      itemlist: lines.map(line => lineOf(order, line)),
      gettername: receiver.name,
      gettermobile: receiver.mobile,
      address: address && {
        province_name: address.provincename,
        city_name: address.cityname,
        area_name: address.areaname,
        address: address.address,
      },
      isedit: Number(!!address && !transno),
      item_money: money(order.goodsMoney),
      trans_money: money(order.freight),
      discount_money: money(0),
      order_integral: order.points,
      order_borvel_coin: order.coins,
      pay_money: money(order.due),
      paymethod: WAYS[order.paytype] ?? '微信支付',
      is_ele_card: lines.some(({ product }) => product.hasCards) ? 2 : 1,
    };
  });
};
