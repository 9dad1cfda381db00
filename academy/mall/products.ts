import { art, type Picture, storedArt } from '../shared/art';

/** What a product is: each kind is used in its own way once it is bought. */
export const VIDEO = 1;
export const BOOK = 2;
export const GOODS = 6;

/** How a product is paid for. */
export const MONEY = 0;
export const POINTS = 1;
export const EITHER = 2;
export const BOTH = 3;

export type Product = {
  id: number;
  name: string;
  kind: number;
  /** The chip that it lies under; 0 for none. */
  style: number;
  paymethod: number;
  price: number;
  integral: number;
  desc: string;
  subject: Picture;
  /** What kind it is, group by group: there is one of each, since the app lets nobody choose. */
  specs: Record<string, string>;
  stock: number;
  /** Goods sold at one price have their own look; the rest is what points are exchanged for. */
  isRetail?: boolean;
  tag?: string;
  notes?: string;
  /** The most that one order may hold. */
  limit?: number;
  /** 1: not on sale yet, 2: sold out. */
  salestype?: number;
  /** The price before it was reduced. */
  before?: number;
  /** Stands before the buy label. */
  transtime?: string;
  /** Course cards lie in the parcel. */
  hasCards?: boolean;
  /** No longer to be had at all. */
  isGone?: boolean;
};

type Price = [paymethod: number, price: number, integral: number];
type More = Partial<Product>;

let lastId = 300;
const product = (
  kind: number,
  style: number,
  name: string,
  subject: Picture,
  price: Price,
  desc: string,
  more: More,
) => {
  const [paymethod, money, integral] = price;
  const specs: Product['specs'] = {};
  lastId += 1;
  return {
    id: lastId,
    kind,
    style,
    name,
    subject,
    paymethod,
    price: money,
    integral,
    desc,
    specs,
    stock: 200,
    ...more,
  };
};
const goods = (style: number, name: string, subject: Picture, price: Price, desc: string, more: More = {}): Product =>
  product(GOODS, style, name, subject, price, desc, more);
const video = (name: string, subject: Picture, price: Price, desc: string, more: More = {}): Product =>
  product(VIDEO, 11, name, subject, price, desc, more);
const book = (name: string, subject: Picture, price: Price, desc: string, more: More = {}): Product =>
  product(BOOK, 0, name, subject, price, desc, more);

const TEA = 1;
const CARE = 2;
const STUDY = 3;
const TEXTBOOKS = 12;

/** The shelves of the mall, with their chips. */
export const categories = [
  {
    title: '好物优选',
    item_type: GOODS,
    index: 0,
    list: [
      { id: TEA, name: '茶饮食养', item_type: GOODS },
      { id: CARE, name: '艾灸理疗', item_type: GOODS },
      { id: STUDY, name: '文房书签', item_type: GOODS },
    ],
  },
  {
    title: '视频课程',
    item_type: VIDEO,
    index: 1,
    list: [
      { id: 11, name: '名师小课', item_type: VIDEO },
      { id: TEXTBOOKS, name: '配套教材', item_type: GOODS },
    ],
  },
  { title: '电子书', item_type: BOOK, index: 2, list: [] },
];

export const products: Product[] = [
  goods(TEA, '桂花陈皮茶礼盒', 'teapot-osmanthus', [EITHER, 39.9, 800], '六年新会陈皮配金桂，十二小罐，一罐一泡', {
    specs: { 规格: '12 小罐', 包装: '礼盒装' },
    tag: '学员好评',
    limit: 3,
  }),
  goods(TEA, '宁夏头茬枸杞', 'goji-red', [BOTH, 19.9, 300], '颗粒饱满，独立小袋，随手一泡', {
    specs: { 规格: '250g' },
  }),
  goods(STUDY, '二十四节气草本书签', 'bamboo-mark', [POINTS, 0, 120], '每个节气一味应季草药，读到哪里夹到哪里', {
    specs: { 套装: '24 枚全套' },
    limit: 5,
  }),
  goods(TEA, '药食同源养生大礼包', 'bowl-gift', [MONEY, 168, 0], '山药、茯苓、芡实、莲子……一盒备齐家常药膳', {
    isRetail: true,
    specs: { 规格: '八味装' },
    before: 238,
    notes: '预售商品，下单后七天内发出\n偏远地区需支付运费',
    transtime: '七天内发货 ',
    limit: 10,
  }),
  goods(CARE, '五年陈艾条', 'mortar-moxa', [MONEY, 49, 0], '蕲艾手工卷制，烟少火温', {
    isRetail: true,
    specs: { 规格: '10 支' },
    before: 69,
  }),
  goods(CARE, '随身艾灸盒', 'gourd-moxa', [BOTH, 29.9, 500], '纯铜内胆，配绒布袋，腰腹腿膝都适用', {
    specs: { 款式: '单孔' },
  }),
  goods(
    STUDY,
    '《伤寒论》教材套装（赠课程卡）',
    'books-shanghan',
    [MONEY, 128, 0],
    '原文、讲义、背诵手册三册，随书附赠课程卡',
    {
      isRetail: true,
      style: TEXTBOOKS,
      specs: { 版本: '平装三册' },
      hasCards: true,
    },
  ),
  goods(CARE, '端午草本香囊', 'lotus-sachet', [POINTS, 0, 260], '艾叶、佩兰、丁香，自己动手缝一个', {
    specs: { 颜色: '藕荷' },
  }),
  goods(STUDY, '经络穴位桌垫', 'bamboo-mat', [EITHER, 25, 450], '十四经循行一目了然，背书喝茶两不误', {
    specs: { 尺寸: '80 × 40 cm' },
  }),
  goods(TEA, '杭白菊胎菊王', 'chrysanthemum-tea', [EITHER, 32.5, 600], '头采胎菊，花型完整，清肝明目', {
    specs: { 规格: '80g' },
    stock: 0,
  }),
  goods(CARE, '手工捣药罐', 'mortar-brass', [MONEY, 88, 0], '黄铜铸造，沉手不晃，捣药捣蒜都称心', {
    isRetail: true,
    before: 108,
    specs: { 尺寸: '小号' },
  }),
  goods(TEA, '养生壶（中医学员定制）', 'teapot-glass', [MONEY, 199, 0], '十二种炖煮程序，内附二十四节气茶方', {
    isRetail: true,
    before: 259,
    specs: { 颜色: '月白' },
    salestype: 1,
  }),
  goods(STUDY, '方歌背诵卡片', 'books-cards', [POINTS, 0, 180], '一百二十首常用方，正面方名，背面歌诀', {
    specs: { 套装: '120 张' },
  }),
  goods(STUDY, '《本草纲目》插图明信片', 'goji-post', [POINTS, 0, 90], '十二味本草，可以寄出，也可以夹在书里', {
    specs: { 套装: '12 张' },
  }),
  video('零基础学会舌诊', 'bowl-tongue', [EITHER, 59, 1000], '十二节小课，看懂舌头上的健康信号', { tag: '热门' }),
  video('四季药膳课', 'lotus-food', [POINTS, 0, 600], '跟着时令下厨房，一季六道家常药膳'),
  video('八段锦跟练二十一天', 'bamboo-exercise', [POINTS, 0, 200], '每天十二分钟，从两手托天到背后七颠'),
  video('小儿推拿入门', 'gourd-child', [MONEY, 79, 0], '积食、睡不安时的日常手法；发热或精神差请先就医'),
  book('《黄帝内经》精读笔记', 'books-neijing', [POINTS, 0, 300], '二十篇原文、注释与白话，随时翻阅'),
  book('常用中药图鉴', 'mortar-herbs', [EITHER, 9.9, 260], '二百味常用药的样子、性味和故事', { tag: '新书' }),
  book('家庭刮痧手册', 'goji-guasha', [POINTS, 0, 150], '十五种常见不适，图解步骤与禁忌'),
  book('古今医案选读', 'chrysanthemum-cases', [BOTH, 5, 100], '六十则医案，看名家怎样想'),
];

/** One that was taken out of the range: old links still lead to it. */
export const gone: Product = { ...products[1], id: 299, isGone: true };

const find = (id: number) => [...products, gone].find(each => each.id === id);
export const productOf = (id: unknown) => find(Number(id));

/** Every product has one kind that can be ordered; its number is the product's with a 1 behind it. */
export const skuOf = ({ id }: Product) => id * 10 + 1;
export const productOfSku = (skuid: unknown) => products.find(each => skuOf(each) === Number(skuid));

export const skuName = ({ kind, specs }: Product) =>
  Object.values(specs).join(' ') || (kind === VIDEO ? '视频课程' : '电子书');

export const photoOf = ({ subject }: Product, view = '') =>
  art(`${subject}${view}` as Picture, { width: 750, height: view ? 900 : 750 });
/** The shelf's own picture, as a storage path. */
export const coverOf = ({ subject }: Product) => storedArt(subject, { width: 360, height: 432 });
