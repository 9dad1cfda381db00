import { useRef, useState } from 'react';

import { rowsOf, same, wholeNumber } from '@/base/text';
import { circleApi } from '@/services/endpoints';
import { gate, getFetch, isOk, type RequestParams } from '@/services/request';
import { usePagedList } from '@/services/usePagedList';
import { useLoadingNote } from '@/services/useLoadingNote';
import { usualPhotos, type PhotoKind } from '@/shared/posts/photos';
import { readPost, rowIdOf } from '@/shared/posts/post';
import { ALL, AUDIT, FOLLOWING, MINE } from './lists';

import type { Id } from '@/services/routeTypes';
import type { TopicRecord } from '@/shared/posts/post';

/** Which of a feed's lists is shown: a tab, and what was chosen below each tab, which stays. */
export type Choice = {
  vtype: number;
  /** 2 the newest posts, 1 the hottest. */
  typetab: number;
  mytypetab: number;
  atypetab: number;
};

/** What a page holds. */
export type FeedPage = { list?: TopicRecord[]; counts?: AuditCounts };

/** Where a page comes from, and the fields that ask for it, beside its number and size. */
export type FeedCall = [url: string, fields: RequestParams];

/** How much waits in each queue of the auditors, and how much they refused. */
export type AuditCounts = { adopt_cn?: Id; refuse_cn?: Id; comment_adopt_cn?: Id; comment_refuse_cn?: Id };

/** Why the first page is asked for. */
type Cause = 'opening' | 'tab' | 'choice' | 'pull' | 'change';

type Options<Page> = {
  first?: Partial<Choice>;
  source: (choice: Choice) => FeedCall;
  pageSize: number;
  photoKind?: PhotoKind;
  /** How many posts of a page are for this viewer. */
  most?: (page: Page, choice: Choice) => number | undefined;
  /** When the rows on screen stay until the next ones are there. */
  keeps?: Cause[];
  /** Comments are asked for with each page, on these tabs. */
  comments?: { tabs: number[]; pageSize: number };
  /** When a busy note says that the first page is on its way. */
  notes: Cause[];
  onPage?: (page: Page) => void;
  /** What stands above the posts. Where it did not come, whoever asks for the posts again asks for it, too. */
  head: { hasFailed: boolean; onRetry: () => void };
};

type CommentCount = { count?: { comments_cn?: Id; replies_count?: Id } };

/** Whom one follows, what one wrote, what the auditors have to do: guests have none of it. */
const FOR_MEMBERS = [FOLLOWING, MINE, AUDIT];

/** The posts of a feed, and the choice among its lists. */
export function useFeed<Page extends FeedPage>(options: Options<Page>) {
  const { keeps = [], notes, pageSize, photoKind = usualPhotos } = options;
  const [choice, setChoice] = useState<Choice>({ vtype: ALL, typetab: 2, mytypetab: 1, atypetab: 1, ...options.first });
  // Rows that stay while another list is on its way are still those of the last one.
  const [shown, setShown] = useState(choice);
  const [counts, setCounts] = useState<AuditCounts>({});
  const [cause, setCause] = useState<Cause>('opening');
  const [url, fields] = options.source(choice);

  const list = usePagedList<TopicRecord>({
    url,
    params: page => ({ ...page, ...fields }),
    rows: (page: Page) => rowsOf(page.list).slice(0, options.most?.(page, choice)),
    toRow: readPost,
    of: [url, fields],
    idOf: rowIdOf,
    pageSize,
    keepsRows: keeps.includes(cause),
    onPage: (page: Page) => {
      setShown(choice);
      if (choice.vtype === AUDIT) setCounts(page.counts ?? {});
      options.onPage?.(page);
      if (options.comments?.tabs.includes(choice.vtype)) rowsOf(page.list).forEach(countComments);
    },
  });

  /** By post, the newest count of its comments that is under way. */
  const counting = useRef(new Map<string, object>());
  const countComments = async ({ id: topicid }: TopicRecord) => {
    if (!topicid) return;
    const mine = {};
    const isNewest = () => counting.current.get(String(topicid)) === mine;
    counting.current.set(String(topicid), mine);
    const page = { pageNo: 1, pageSize: options.comments?.pageSize };
    await getFetch<CommentCount>(circleApi.commentList, { ...page, topicid, comment_type: 1, order: 1 }, reply => {
      const { comments_cn = 0, replies_count = 0 } = reply.data?.count ?? {};
      if (isOk(reply) && isNewest()) list.patch(topicid, { comment_num: comments_cn, replies_count });
    });
    if (isNewest()) counting.current.delete(String(topicid));
  };
  /** Where a post's figure still waits for its count, a new comment may be in it or not. Yields whether it is counted again. */
  const countAgain = (topicid: unknown): boolean => {
    const post = list.rows.find(({ id }) => same(id, topicid));
    const waits = !!post && !wholeNumber(post.coment_count) && counting.current.has(String(topicid));
    if (waits) void countComments(post);
    return waits;
  };

  const { isLoading, isRefreshing } = list.view;
  const isNoted = notes.includes(cause) && (isLoading || isRefreshing);
  useLoadingNote(isNoted);

  const readAnew = (why: Cause) => {
    setCause(why);
    return list.refresh({ keepsRows: why === 'change' || keeps.includes(why) });
  };
  const choose = (next: Partial<Choice>) => {
    setCause('vtype' in next ? 'tab' : 'choice');
    setChoice({ ...choice, ...next });
  };
  return {
    list,
    /** What `PagedList` draws. While 加载中 is shown the list has no sign of its own. */
    view: {
      ...list.view,
      isLoading: isLoading && !isNoted,
      isRefreshing: isRefreshing && !isNoted && cause !== 'change',
      isshowempy: !isLoading && !isRefreshing,
      onRefresh: () => {
        if (options.head.hasFailed) options.head.onRetry();
        void readAnew('pull');
      },
    },
    isNoted,
    choice,
    shown,
    counts,
    photoKind,
    countAgain,
    choose,
    /** Leads guests to the login where a tab is for members. */
    openTab: (vtype: number) => {
      if (FOR_MEMBERS.includes(vtype)) gate(() => choose({ vtype }));
      else choose({ vtype });
    },
    /** Something has changed at the academy; what is on screen stays until the first page is there. Ends with it. */
    reload: () => readAnew('change'),
  };
}

export type Feed = ReturnType<typeof useFeed>;
