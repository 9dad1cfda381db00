import type { Id } from '@/services/routeTypes';
import type { RequestParams } from '@/services/request';
import { usePagedList, type PageRequest } from '@/services/usePagedList';
import { withLike, type ReplyRecord } from './records';

type Source = {
  url: string;
  params: (page: PageRequest) => RequestParams;
};

/** The replies to one comment, page by page, and what happens to them while they are on screen. */
export function useReplies<Row extends ReplyRecord = ReplyRecord>(source: Source) {
  const list = usePagedList<Row>({ ...source, rows: data => data?.replies });
  return {
    rows: list.rows,
    view: list.view,
    reload: list.refresh,
    /** Behind the reply that it answers; without one at the top. */
    insert: (reply: Row, behind?: Id) => list.insertAfter(behind, reply),
    like: (id: Id, liked: boolean) => list.patch(id, row => withLike(row, liked) as Partial<Row>),
  };
}

export type Replies = ReturnType<typeof useReplies>;
