import { isOne, isPhone, rowsOf, textOf } from '@/base/text';
import { amountOf } from '../parts/prices';

import type { Id } from '@/services/routeTypes';
import type { ShippingAddress } from '../parts/address';

/** What the page of a product has left on the device. */
export type Draft = { skuidArr?: Id[]; itemNum?: Id[]; paytype?: Id; from?: Id; orderfrom?: Id };

export type Line = {
  skuid?: Id;
  num?: Id;
  price?: Id;
  integral?: Id;
  /** 1: received online, a name and a number are enough; 2: sent to an address. */
  ship_method?: Id;
  isgift?: Id;
  img_path?: string;
  name?: string;
  skuname?: string;
  gift_act_name?: string;
};

/** The order as the academy has worked it out. */
export type Confirmed = { itemlist: Line[]; totalMoney?: Id; totalIntegral?: Id; borvel_coin?: Id };

/** Who gets what needs no parcel. The academy may know more of them, which comes along. */
export type Contact = { name?: string; mobile?: Id };

export type Receiver = { contact?: Contact; address?: ShippingAddress };

/** How many of a line; one where that can't be read. */
export function piecesOf({ num }: Line): number {
  const pieces = parseInt(textOf(num), 10);
  return pieces >= 0 ? pieces : 1;
}

export const allPieces = (lines: Line[]): number => lines.reduce((sum, line) => sum + piecesOf(line), 0);

type Ticks = { coins?: boolean; freight: boolean };

/** Fractions of a yuan don’t add up exactly, whole cents do. */
const cents = (amount: unknown) => Math.round(amountOf(amount) * 100);

/** What has to be paid, worked out anew from its parts each time. Coins count unless somebody has said no. */
export function sumsOf(order: Confirmed | undefined, freight: unknown, ticks: Ticks) {
  const goods = cents(order?.totalMoney);
  const coins = Math.min(goods, cents(order?.borvel_coin));
  const usesCoins = coins > 0 && (ticks.coins ?? true);
  const due = goods - (usesCoins ? coins : 0) + (ticks.freight ? cents(freight) : 0);
  return { coins: (coins / 100).toFixed(2), usesCoins, due: due / 100 };
}

/** What is missing of who gets the order; nothing where it can be sent. */
export function complaintAbout({ address, contact = {} }: Receiver): string | undefined {
  if (address) return address.address ? undefined : '请添加收货地址再提交';
  if (!contact.name) return '请输入您的真实姓名';
  if (!contact.mobile) return '请输入您的联系方式';
  return isPhone(String(contact.mobile)) ? undefined : '手机号码有误，请重填';
}

type Ordered = { draft: Draft; lines: Line[]; receiver: Receiver; coins: string | 0; freight: number };

/** The order as the academy takes it. What is a gift it adds itself. */
export function requestOf({ draft, lines, receiver, coins, freight }: Ordered) {
  const bought = rowsOf(lines).filter(({ isgift }) => !isOne(isgift));
  return {
    skuids: bought.map(({ skuid }) => skuid).join(','),
    itemnums: bought.map(({ num }) => num).join(','),
    borvel_coin: coins,
    from: draft.orderfrom,
    paytype: draft.paytype,
    transmoney: freight,
    ...(receiver.address ? { addressid: receiver.address.addressid } : { virtual_address: receiver.contact }),
  };
}
