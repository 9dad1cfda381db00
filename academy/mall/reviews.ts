/*
 * Keeps the reviews of each product and lets buyers add theirs. A product's list is made up from
 * stock phrases when first asked for, then kept, so new reviews join it and stay. Whether a line
 * was reviewed is noted on the order itself, where the order's details read it too.
 */
import { type Area, fail } from '../shared/academy';
import { rowTime, time } from '../shared/dates';
import { type Person, someone } from '../shared/people';
import { Orders } from './orders';
import { productOf, skuName, skuOf } from './products';

type Review = { writer: Person; itemscore: number; time: string; spec: string; content: string };

const SAID: [score: number, content: string][] = [
  [5, '包装很用心，打开就是淡淡的草木香。'],
  [5, '跟着课程一起用，学得更踏实了。'],
  [4, '东西很好，要是再便宜一点就更好了。'],
  [5, '给爸妈也带了一份，他们很喜欢。'],
  [3, '发货慢了两天，东西没得说。'],
  [5, '犹豫了很久才下手，值得！'],
  [4, '做得细致，看得出用了心。'],
  [5, '第二次买了，这次送给同学当生日礼物。'],
  [5, '客服耐心，问了三个问题都答得很清楚。'],
  [4, '每天都在用，已经推荐给同学了。'],
  [5, '和图片上一样，拍照也好看。'],
  [2, '盒子压扁了一角，客服答应补寄一份。'],
];

/** What buyers say about goods, the latest first. Some products have nothing yet. */
class Reviews {
  private readonly all = new Map<number, Review[]>();

  of(itemId: number): Review[] {
    if (!this.all.has(itemId)) this.all.set(itemId, this.earlier(itemId));
    // Hands out the stored array, not a copy: addComment puts its review straight into it.
    return this.all.get(itemId)!;
  }

  private earlier(itemId: number): Review[] {
    const product = productOf(itemId);
    if (!product) return [];
    // The id settles the amount: 301 gets 7 reviews, 302 gets 14, 303 gets 21 and 304 none. For
    // 301 the first phrase is SAID[301 % 12], at index 1. A higher index gets an older time, which
    // keeps the latest first.
    return Array.from({ length: (itemId % 4) * 7 }, (_, index) => {
      const [itemscore, content] = SAID[(index + itemId) % SAID.length];
      const writer = someone(index + itemId);
      return { writer, itemscore, content, time: rowTime(index + 2), spec: skuName(product) };
    });
  }
}

export const reviews: Area = academy => {
  const said = academy.record(Reviews);
  const orders = academy.record(Orders);

  academy.get('api/Comment/getCommentList', ({ number, page }) => ({
    list: page(said.of(number('itemId'))).map(({ writer, ...review }) => ({
      ...review,
      head: writer.head,
      smallname: writer.nickname,
    })),
  }));

  academy.post('api/Comment/addComment', ({ number, text, viewer }) => {
    const content = text('content', '请填写评论内容！');
    // If a product was both bought and given, the bought line is found, as gifts stand last.
    const line = orders.find(number('orderid')).lines.find(({ product }) => skuOf(product) === number('skuid'));
    if (!line) return fail(404, '该商品不在订单中');
    if (line.isReviewed) return fail(400, '您已评论过该商品');
    // Set on the order's own line, so a second attempt is refused and iscomment turns to 1.
    line.isReviewed = true;
    const { id } = line.product;
    const spec = skuName(line.product);
    said.of(id).unshift({ writer: viewer, itemscore: number('itemscore'), content, time: time(), spec });
    return null;
  });
};
