/*
 * Answers the requests of the points mall: its front page, a list of products by kind, one product
 * in full and a few recommendations. The products come from a fixed list, and small helpers turn
 * one of them into the text, the choices and the prices that the app shows. Learner and orders are
 * taken up once, when the area is set up, and the handlers read balances and earlier orders from
 * them at each request. Nothing is bought or changed here.
 */
import type { Area } from '../shared/academy';
import { Learner } from '../shared/learner';
import { scene } from '../shared/pictures/scenes';
import { Orders } from './orders';
import {
  categories,
  coverOf,
  GOODS,
  photoOf,
  type Product,
  productOf,
  products,
  skuName,
  skuOf,
  VIDEO,
} from './products';
import { tasksOf } from './tasks';

const paragraph = (text: string) => `<p style="margin:0 0 14px;font-size:15px;line-height:1.8;color:#444">${text}</p>`;

/** What stands below "详情": a few words and pictures. */
const descriptionOf = (product: Product) =>
  product.desc &&
  `<div style="padding:4px 14px 20px">${paragraph(product.desc)}<img src="${photoOf(product, '-story')}" style="border-radius:10px;margin:0 0 14px">` +
    paragraph(
      product.kind === GOODS
        ? '由学社的老师挑选，每一批都经过检验。收到后如有破损，请在七天内联系客服，我们为您重新寄出。'
        : '兑换后长期有效，可在“查看我的兑换”中随时打开。',
    ) +
    '</div>';

/** The kinds group by group, numbered through. */
const specGroups = ({ specs }: Product) =>
  Object.entries(specs).map(([name, spec_name], group) => ({
    spec_classify_name: name,
    speclist: [{ spec_id: String((group + 1) * 10), spec_name }],
  }));

/**
 * One entry only, since each group of `specGroups` offers a single value. The group id joins those
 * values in order: two groups give "10_20". The price loses its trailing zeros, so 12.5 goes
 * "12.50" to "12.5" and 100 goes "100.00" to "100". Without `toFixed` first, the pattern would cut
 * 100 down to "1".
 */
const skusOf = (product: Product) => [
  {
    skuid: skuOf(product),
    spec_group_id: specGroups(product)
      .map(({ speclist }) => speclist[0].spec_id)
      .join('_'),
    sku_name: skuName(product),
    spec_imgpath: photoOf(product),
    paymethod: product.paymethod,
    stock: product.stock,
    integral: product.integral,
    sales_price: product.price.toFixed(2).replace(/\.?0+$/, ''),
  },
];

/**
 * Goods are shown in three views, other kinds in one. Bottom and top price are the same number
 * because there is just one variant to choose.
 */
const details = (product: Product) => ({
  name: product.name,
  img_paths:
    product.kind === GOODS ? ['', '-detail', '-scene'].map(view => photoOf(product, view)) : [photoOf(product)],
  largeclass: product.isRetail ? 1 : 2,
  item_type: product.kind,
  salestype: product.salestype ?? 0,
  maxlimit: product.limit,
  transtime: product.transtime,
  description: descriptionOf(product),
  sales_obj_desc: product.tag,
  trans_desc: product.notes,
  sales_bottom_price: product.price,
  sales_top_price: product.price,
  cost_bottom_price: product.before,
  cost_top_price: product.before,
  normlist: specGroups(product),
  sku_rule_list: skusOf(product),
});

/** What there is to be had, and what the learner has to spend. */
export const shelf: Area = academy => {
  const learner = academy.record(Learner);
  const orders = academy.record(Orders);

  // One drawing unit is 2.8 pixels: 280 / 2.8 gives the field its height of 100, and dividing the
  // width likewise keeps the proportions.
  const top = { width: 750, height: 280 };
  academy.picture('app/mall-top.png', {
    ...top,
    field: [750 / 2.8, 100],
    shapes: scene('app/mall-top.png', { ...top, subject: 'lotus' }),
  });

  // Points go out as a number and coins as text with two decimals. Anybody but the learner gets 0
  // and "0.00".
  academy.get('api/Integral/integralMall', ({ isLearner }) => ({
    integral: isLearner ? learner.points.total : 0,
    profit: (isLearner ? learner.coins.total : 0).toFixed(2),
    ...tasksOf(academy, isLearner),
  }));

  academy.get('api/Goods/itemClassifyNew', () => ({ list: categories }));

  // The kind must match exactly, while a `styleId` of 0 lets every style through. Filtering comes
  // before paging, so a page is filled with matching products only.
  academy.get('api/Integral/itemList', ({ number, page }) => {
    const style = number('styleId');
    const rows = products.filter(({ kind, style: own }) => kind === number('type') && (!style || own === style));
    return {
      list: page(rows).map(product => ({
        id: product.id,
        cover_img: coverOf(product),
        name: product.name,
        sales_obj_desc: product.tag ?? '',
        desc: product.desc,
        paymethod: product.paymethod,
        price: product.price.toFixed(2),
        integral: product.integral,
      })),
    };
  });

  // An unknown or withdrawn product is a normal answer with `is_invalid` 1 and no item. Only
  // products other than goods can be marked as bought; goods report 0 even after an order.
  academy.get('api/Integral/itemInfo', ({ number, isLearner }) => {
    const product = productOf(number('id'));
    if (!product || product.isGone) return { is_invalid: 1 };
    const isOnce = product.kind !== GOODS;
    return { is_invalid: 0, is_buy: Number(isLearner && isOnce && orders.has(product)), item: details(product) };
  });

  // Videos qualify with or without a tag, other kinds only with one. The first four in list order
  // are taken.
  academy.get('api/Goods/getRecommendItems', () => ({
    list: products
      .filter(({ kind, tag }) => kind === VIDEO || tag)
      .slice(0, 4)
      .map(product => ({
        img_path: photoOf(product),
        name: product.name,
        paymethod: product.paymethod,
        sale_price: product.price,
        integral: product.integral,
      })),
  }));
};
