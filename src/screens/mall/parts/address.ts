import type { Id } from '@/services/routeTypes';

/** Where parcels go, as the academy keeps it. */
export type ShippingAddress = {
  addressid?: Id;
  name?: string;
  mobile?: Id;
  provincecode?: Id;
  provincename?: string;
  citycode?: Id;
  cityname?: string;
  areacode?: Id;
  areaname?: string;
  /** Street and number. */
  address?: string;
  /** "1" for the one that orders begin with. */
  isdefault?: Id;
  /** What a parcel to it costs, in yuan. Lists don't tell. */
  trans_money?: Id;
};

/** Adding an address opens the editor without an id, and some answers name 0 for none. */
export const isId = (id: Id | undefined): id is Id => Number(id) > 0;
