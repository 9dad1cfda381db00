import { ALL, FEATURED, FOLLOWING, MINE } from './lists';

import type { RequestParams } from '@/services/request';
import type { Choice } from './useFeed';

const COLLECTED = 2;

/** What the academy wants to know for each list of the circles' posts. */
export const circlePosts = ({ vtype, typetab, mytypetab }: Choice): RequestParams =>
  ({
    [ALL]: { is_all: 1, order: typetab },
    [FEATURED]: { is_choice: 1 },
    [FOLLOWING]: { is_all: 2 },
    [MINE]: mytypetab === COLLECTED ? { mind: 2 } : { customerId: 'me' },
  })[vtype] ?? {};

/** Where comments are counted after each page. */
export const COUNTED = [ALL, FEATURED];
