import { isOne, rowsOf, same, textOf, wholeNumber } from '@/base/text';
import { amountOf } from '../parts/prices';

import type { Id } from '@/services/routeTypes';

export type SpecGroup = { spec_classify_name?: string; speclist?: { spec_id: Id; spec_name?: string }[] };

type Sku = {
  skuid?: Id;
  /** Which kind of each group it is: "11_21". */
  spec_group_id?: Id;
  sku_name?: string;
  spec_imgpath?: string;
  paymethod?: Id;
  stock?: Id;
  integral?: Id;
  sales_price?: Id;
};

export type Item = {
  name?: string;
  img_paths?: string[];
  /** 1: goods of the shop; 2: what points are exchanged for. */
  largeclass?: Id;
  /** 1 for courses. */
  item_type?: Id;
  salestype?: Id;
  maxlimit?: Id;
  transtime?: string;
  description?: string;
  sales_obj_desc?: string;
  trans_desc?: string;
  sales_bottom_price?: Id;
  sales_top_price?: Id;
  cost_bottom_price?: Id;
  cost_top_price?: Id;
  normlist?: SpecGroup[];
  sku_rule_list?: Sku[];
};

export type Product = { is_invalid?: Id; is_buy?: Id; item?: Item };

/** What is about to be bought. A product of several kinds has a title only: there is no way to choose one here. */
export type Goods = {
  title?: string;
  largeclass?: Id;
  skuId?: Id;
  skuname?: string;
  picture?: string;
  paymethod?: Id;
  integral?: Id;
  skuprice?: number;
  /** The chosen kind of each group. */
  specs: string[];
  /** How many, as typed. */
  itemnum?: string;
  /** The most that one order may hold; no limit unless above 0. */
  quota?: number;
};

export function goodsOf({ name, largeclass, maxlimit, sku_rule_list }: Item): Goods {
  const [sku, another] = rowsOf(sku_rule_list);
  if (!sku || another) return { title: name, specs: [] };
  return {
    title: name,
    largeclass,
    skuId: sku.skuid,
    skuname: sku.sku_name,
    picture: sku.spec_imgpath,
    paymethod: sku.paymethod,
    integral: sku.integral,
    skuprice: amountOf(sku.sales_price),
    specs: textOf(sku.spec_group_id).split('_').slice(0, 3),
    itemnum: '1',
    quota: wholeNumber(maxlimit),
  };
}

type SaleState = 'on sale' | 'waiting' | 'sold out';

function saleStateOf({ salestype, sku_rule_list }: Item): SaleState {
  if (isOne(salestype)) return 'waiting';
  const isThere = rowsOf(sku_rule_list).some(({ stock }) => amountOf(stock) > 0);
  return same(salestype, 0) && isThere ? 'on sale' : 'sold out';
}

type BuyButton = {
  title: string;
  /** Yellow: it can be had. */
  isOn: boolean;
  /** Opens the buy sheet, which also tells of goods that can't be had now. */
  opens: boolean;
};

/** What the button at the foot of a product says and does. Without a product there is nothing to be had. */
export function buyButton({ is_invalid, is_buy, item = {} }: Product = {}): BuyButton {
  const state = saleStateOf(item);
  const isOnSale = state === 'on sale';
  const instead = state === 'waiting' ? '待售' : '售罄';
  const isThere = same(is_invalid, 0);
  if (item.largeclass && !same(item.largeclass, 2)) {
    return { title: isOnSale ? `${item.transtime ?? ''}立即购买` : instead, isOn: isOnSale, opens: isThere };
  }
  if (isOne(is_buy)) return { title: '您已兑换', isOn: false, opens: false };
  return { title: isOnSale ? '立即兑换' : instead, isOn: isOnSale, opens: isThere };
}

/** The order as the screen `order` finds it on the device. */
export const draftOf = ({ skuId, itemnum, skuprice = 0 }: Goods, paytype: number) => ({
  skuidArr: [skuId],
  paytype,
  from: 2,
  orderfrom: 1,
  itemNum: [itemnum],
  totalmoney: skuprice * Number(itemnum),
  totalnum: itemnum,
  communityid: '',
});
