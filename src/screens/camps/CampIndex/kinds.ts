import { same } from '@/base/text';

import type { Id } from '@/services/routeTypes';

/** How a kind of class is called. */
export const kindName = (kind: Id | undefined): string =>
  same(kind, 0) ? '精修班' : same(kind, 1) ? '强化班' : '研修课';
