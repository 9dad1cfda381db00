import type { Id, Routes } from '@/services/routeTypes';

/** Called with the address that was chosen or saved; also where nobody knows whether an order has taken it over. */
type AddressBack = (address: { addressid: Id }) => void;

export type MallParams = {
  /** The mall, where points buy things. */
  Iindex: undefined;
  /** A product. */
  Proddetai: { id: Id };
  /** Confirms the order stored on the device as `shopConfirmResult`. */
  order: { addressid?: Id } | undefined;
  /** Paid, unless `payStatus` is something other than 0. The rest is not read. */
  payResult: { payStatus?: Id; id?: Id; money?: number; payresult?: 'success'; type?: 'g' } | undefined;
  /** The learner's orders. */
  ForRecord: undefined;
  /** An order. */
  Exchangedetail: { id: Id };
  /** What buyers say about a product. */
  CommentList: { itemId: Id };
  ProductEval: { orderid: Id; skuid: Id; itemid: Id; refresh?: () => void };
  /** Choosing an address, for the order `orderid` when it is given. */
  AddressList: { orderid?: Id; refresh?: AddressBack } | undefined;
  /** The learner's addresses. */
  addressment: undefined;
  /** A new address, or the address `addressid`. */
  editadd: { addressid?: Id; refresh?: AddressBack } | undefined;
  /** What came in and went out: points when `tabs_id` (or else `type`) is 2, else coins with their balance. */
  Assetsdetail: { tabs_id?: Id; type?: Id; coin?: Id; profit?: Id } | undefined;
  /** Paying out coins. The card form comes back with a new card and the time. */
  Withdrawal: { bankid?: Id; bankAddedAt?: number } | undefined;
  WithdrawalAddBank: undefined;
  WithdrawalRecords: undefined;
  /** Tasks that earn points. */
  Morelist: undefined;
  Coupon: undefined;
  CardPack: undefined;
  /** The courses that a card opens. */
  CardCourseList: { id: Id; source: 'book' | 'card' };
  /** The course cards that came with an order. */
  pickcard: { oid: Id };
};

export const mallRoutes: Routes<MallParams> = {
  Iindex: { screen: () => import('./Iindex/Iindex') },
  Proddetai: { screen: () => import('./Proddetai/Proddetai') },
  order: { screen: () => import('./order/order') },
  payResult: { screen: () => import('./payResult'), slide: true },
  ForRecord: { screen: () => import('./ForRecord/ForRecord') },
  Exchangedetail: { screen: () => import('./Exchangedetail/Exchangedetail') },
  CommentList: { screen: () => import('./CommentList') },
  ProductEval: { screen: () => import('./ProductEval/ProductEval') },
  AddressList: { screen: () => import('./AddressList') },
  addressment: { screen: () => import('./addressment') },
  editadd: { screen: () => import('./editadd/editadd') },
  Assetsdetail: { screen: () => import('./Assetsdetail') },
  Withdrawal: { screen: () => import('./Withdrawal/Withdrawal') },
  WithdrawalAddBank: { screen: () => import('./WithdrawalAddBank') },
  WithdrawalRecords: { screen: () => import('./WithdrawalRecords') },
  Morelist: { screen: () => import('./Morelist/Morelist') },
  Coupon: { screen: () => import('./Coupon/Coupon') },
  CardPack: { screen: () => import('./CardPack') },
  CardCourseList: { screen: () => import('./CardCourseList/CardCourseList') },
  pickcard: { screen: () => import('./pickcard/pickcard') },
};
