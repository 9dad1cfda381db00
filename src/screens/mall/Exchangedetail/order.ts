import { rowsOf, same } from '@/base/text';

import type { Id } from '@/services/routeTypes';

export type MallOrderLine = {
  img_path?: string;
  name?: string;
  nums?: Id;
  price?: Id;
  /** 0 as long as a review can be written. */
  iscomment?: Id;
  skuid: Id;
  itemid: Id;
  ship_method?: Id;
};

export type MallOrderDetail = {
  itemlist?: MallOrderLine[];
  gettername?: string;
  gettermobile?: Id;
  address?: { province_name?: string; city_name?: string; area_name?: string; address?: string };
  /** 1 while the parcel can go somewhere else. */
  isedit?: Id;
  transname?: string;
  /** Empty until the parcel has left. */
  transno?: Id;
  item_money?: Id;
  trans_money?: Id;
  discount_money?: Id;
  order_integral?: Id;
  order_borvel_coin?: Id;
  pay_money?: Id;
  no?: string;
  ordertime?: string;
  paytime?: string;
  paymethod?: string;
  /** 2 where course cards lie in the parcel. */
  is_ele_card?: Id;
};

const BY_PARCEL = 2;

/** Whether an order is sent to an address: its first line speaks for all. */
export const isShipped = ({ itemlist }: MallOrderDetail): boolean => same(rowsOf(itemlist)[0]?.ship_method, BY_PARCEL);
