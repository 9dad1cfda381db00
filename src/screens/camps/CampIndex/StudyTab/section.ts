import type { ComponentProps, ReactElement, ReactNode } from 'react';

import type { Id } from '@/services/routeTypes';
import type { PagedList } from '@/ui/PagedList';
import type { Camp, Plan } from '../camp';

/** What every section of 学习 gets. */
export type Study = {
  campId: Id;
  camp: Camp;
  /** The current week. Another one is another record and another list. */
  plan: Plan;
  /** The last week, the graduation. */
  isLast: boolean;
  /** Whether it is shown; what it reads waits else. */
  isOpen: boolean;
};

/**
 * A section of 学习. All of them lie in one scroll area, below the strip of weeks, so each hands out its parts: a hook
 * that keeps its state and draws them.
 */
export type Section<Row extends object = any> = {
  /** Above its rows, or all there is. */
  above: ReactNode;
  /** `view` of `usePagedList` and what it says when it is empty, for a section with rows. Pulling the page down reads it anew. */
  list?: Omit<ComponentProps<typeof PagedList<Row>>, 'renderItemView' | 'listHeaderView'>;
  row?: (row: Row, index: number) => ReactElement | null;
  /** Below the page: its main action. */
  below?: ReactNode;
  /** To write in. They keep their words while another section is shown. */
  sheets?: ReactNode;
  /** Reads anew what it shows, after something was written elsewhere (`changeDom`). */
  reload?: () => unknown;
};
