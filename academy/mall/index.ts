/*
 * Opens the mall by handing one academy to each of its areas; they share state, such as Orders,
 * through the academy's records and not through anything passed here.
 */
import type { Area } from '../shared/academy';
import { addresses } from './addresses';
import { cards } from './cards';
import { checkout } from './checkout';
import { records } from './records';
import { reviews } from './reviews';
import { shelf } from './shelf';
import { coupons } from './vouchers';
import { wallet } from './wallet';

/** Points, goods and tasks. */
export const mall: Area = academy => {
  shelf(academy);
  checkout(academy);
  addresses(academy);
  records(academy);
  reviews(academy);
  wallet(academy);
  coupons(academy);
  cards(academy);
};
