import { type Academy, fail } from '../shared/academy';
import { rowTime, time } from '../shared/dates';
import { Learner } from '../shared/learner';
import { type Address, Addresses } from './addresses';
import { BOTH, GOODS, MONEY, POINTS, type Product, productOf } from './products';

/** How an order is paid for; products know one way more. */
export const BY_MONEY = 0;
export const BY_POINTS = 1;
export const BY_BOTH = 2;

export type Line = { product: Product; nums: number; isGift?: boolean; isReviewed?: boolean };

export type Order = {
  id: number;
  no: string;
  lines: Line[];
  paytype: number;
  /** Who gets it; goods also have an address. */
  receiver: { name: string; mobile: string; address?: Address };
  goodsMoney: number;
  freight: number;
  /** Points and coins that were spent on it. */
  points: number;
  coins: number;
  /** What WeChat has to collect. */
  due: number;
  ordertime: string;
  /** Empty until it is paid. */
  paytime: string;
  transname: string;
  /** Empty until the parcel is sent. */
  transno: string;
};

type Wish = Pick<Order, 'lines' | 'paytype' | 'receiver'> & { coins?: number };

export const cents = (amount: number) => Math.round(amount * 100) / 100;

/** Goods are sent to an address; whatever is read or watched needs a name and a number only. */
export const isShipped = ([first]: Line[]) => first.product.kind === GOODS;

/** What lines cost in money and in points. */
export function priceOf(lines: Line[], paytype: number) {
  const sum = (of: (product: Product) => number) =>
    cents(lines.reduce((total, { product, nums, isGift }) => total + (isGift ? 0 : of(product) * nums), 0));
  return {
    money: paytype === BY_POINTS ? 0 : sum(({ price }) => price),
    points: paytype === BY_MONEY ? 0 : sum(({ integral }) => integral),
  };
}

/** Whether a product can be had for money, for points, or for both together. */
export const sellsFor = ({ paymethod }: Product, paytype: number) =>
  paymethod === BOTH
    ? paytype === BY_BOTH
    : paytype === BY_POINTS
      ? paymethod !== MONEY
      : paytype === BY_MONEY && paymethod !== POINTS;

/** What was ordered in the mall, the newest first. */
export class Orders {
  list: Order[] = [];
  private lastId = 60_000;
  private readonly learner: Learner;
  private readonly addresses: Addresses;

  constructor(academy: Academy) {
    this.learner = academy.record(Learner);
    this.addresses = academy.record(Addresses);
    this.addEarlierOnes();
  }

  find(id: unknown): Order {
    return this.list.find(order => order.id === Number(id)) ?? fail(404, '订单不存在');
  }

  /** Whether the learner has this product: courses and books are bought once. */
  has({ id }: Product) {
    return this.list.some(({ paytime, lines }) => paytime && lines.some(({ product }) => product.id === id));
  }

  /** Makes an order. It takes nothing before it is paid, which it is at once where no money is due. */
  place(wish: Wish): Order {
    const order = this.make(wish, time());
    if (order.points > this.learner.points.total) fail(400, '您的小禾穗不足');
    if (order.coins > this.learner.coins.total) fail(400, '您的青禾币不足');
    this.list.unshift(order);
    if (!order.due) this.pay(order);
    return order;
  }

  /** The money has come in. Points, coins and pieces go with it, once. */
  pay(order: Order) {
    if (order.paytime) return;
    order.paytime = time();
    const { name } = order.lines[0].product;
    if (order.points) this.learner.points.add(-order.points, `兑换${name}`);
    if (order.coins) this.learner.coins.add(-order.coins, `购买${name}`);
    for (const { product, nums } of order.lines) product.stock -= nums;
  }

  private make({ lines, paytype, receiver, coins = 0 }: Wish, ordertime: string): Order {
    const { money, points } = priceOf(lines, paytype);
    const freight = receiver.address ? this.addresses.freightTo(receiver.address) : 0;
    const id = ++this.lastId;
    return {
      id,
      no: `QH${ordertime.replace(/\D/g, '')}${id}`,
      lines,
      paytype,
      receiver: { ...receiver, ...(receiver.address && { address: { ...receiver.address } }) },
      goodsMoney: money,
      freight,
      points,
      coins: Math.min(coins, money),
      due: cents(money + freight - Math.min(coins, money)),
      ordertime,
      paytime: '',
      transname: '',
      transno: '',
    };
  }

  /** What the learner had ordered before, from old to new: product, pieces, how it was paid, and its parcel's number. */
  private addEarlierOnes() {
    const earlier: [product: number, nums: number, paytype: number, transno?: string][] = [
      [321, 1, BY_POINTS],
      [303, 2, BY_POINTS, 'SF1402118830562'],
      [307, 1, BY_MONEY, 'SF1402119377104'],
      [319, 1, BY_POINTS],
      [313, 1, BY_POINTS, 'YT8820391177420'],
      [308, 3, BY_POINTS, 'YT8820394410937'],
      [317, 1, BY_POINTS],
      [302, 2, BY_BOTH, 'SF1402125560218'],
      [314, 1, BY_POINTS, 'YT8820401928834'],
      [307, 1, BY_MONEY, 'SF1402127719046'],
      [309, 1, BY_MONEY, 'SF1402130021875'],
      [301, 1, BY_POINTS],
    ];
    const [home] = this.addresses.list;
    for (const [index, [id, nums, paytype, transno = '']] of earlier.entries()) {
      const product = productOf(id)!;
      const { name, mobile } = home;
      const receiver = product.kind === GOODS ? { name, mobile, address: home } : { name, mobile };
      const ordertime = rowTime((earlier.length - index) * 5);
      const order = this.make({ lines: [{ product, nums, isReviewed: index < 6 }], paytype, receiver }, ordertime);
      this.list.unshift({
        ...order,
        paytime: ordertime,
        transno,
        transname: transno && (transno.startsWith('SF') ? '顺丰速运' : '圆通速递'),
      });
    }
  }
}
