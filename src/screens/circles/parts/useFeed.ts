import { useEffect, useState } from 'react';
import { useIsFocused } from '@react-navigation/native';

import { CONST } from '@/base/CONST';
import { circleApi } from '@/services/endpoints';
import { gate, getFetch, isOk, type RequestParams } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { usePagedList } from '@/services/usePagedList';
import { ALL, AUDIT, FOLLOWING, MINE } from './blocks';
import { rowIdOf } from './records';
import { readPost, usualPhotos, type PhotoKind } from './photos';

import type { Id } from '@/services/routeTypes';
import type { TopicRecord } from './records';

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
  /** Nothing is done to the posts while a further page is on its way, nor is that asked for meanwhile. */
  oneAtATime?: boolean;
  /** Comments are asked for with each page, on these tabs. */
  comments?: { tabs: number[]; pageSize: number };
  /** When a busy note says that the first page is on its way. */
  notes: Cause[];
  onPage?: (page: Page) => void;
};

type CommentCount = { count?: { comments_cn?: Id; replies_count?: Id } };

/** An empty page may hold something else than a list. */
const postsOf = ({ list }: FeedPage): TopicRecord[] => (Array.isArray(list) ? list : []);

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
  const toRow = (post: TopicRecord) => readPost(post, photoKind);
  const once = useBusy();

  const list = usePagedList<TopicRecord>({
    url,
    params: page => ({ ...page, ...fields }),
    rows: (page: Page) => postsOf(page).slice(0, options.most?.(page, choice)).map(toRow),
    of: [url, fields],
    idOf: rowIdOf,
    pageSize,
    keepsRows: keeps.includes(cause),
    onPage: (page: Page) => {
      setShown(choice);
      if (choice.vtype === AUDIT) setCounts(page.counts ?? {});
      options.onPage?.(page);
      if (options.comments?.tabs.includes(choice.vtype)) postsOf(page).forEach(countComments);
    },
  });

  const countComments = ({ id: topicid }: TopicRecord) => {
    if (!topicid) return;
    const page = { pageNo: 1, pageSize: options.comments?.pageSize };
    getFetch<CommentCount>(circleApi.commentList, { ...page, topicid, comment_type: 1, order: 1 }, reply => {
      const { comments_cn = 0, replies_count = 0 } = reply.data?.count ?? {};
      if (isOk(reply)) list.patch(topicid, { comment_num: comments_cn, replies_count });
    });
  };

  const { isLoading, isRefreshing } = list.view;
  const isNoted = notes.includes(cause) && (isLoading || isRefreshing);
  const showsNote = useIsFocused() && isNoted;
  useEffect(() => {
    if (!showsNote) return;
    CONST.WModal({ data: '加载中' });
    return () => CONST.WModal();
  }, [showsNote]);

  const readAnew = (why: Cause) => {
    setCause(why);
    list.refresh({ keepsRows: why === 'change' || keeps.includes(why) });
  };
  const choose = (next: Partial<Choice>) => {
    setCause('vtype' in next ? 'tab' : 'choice');
    setChoice({ ...choice, ...next });
  };
  return {
    list,
    /** The screen's guard, which keeps apart what is done to its posts. */
    once,
    /** What `PagedList` draws. Where a note says that something comes, the list need not. */
    view: {
      ...list.view,
      isLoading: isLoading && !isNoted,
      isRefreshing: isRefreshing && !isNoted && cause !== 'change',
      isshowempy: !isLoading && !isRefreshing,
      onRefresh: () => readAnew('pull'),
      // The list tells only once that its end was reached.
      onEndReached: options.oneAtATime ? () => void once(list.more, { waits: true }) : list.view.onEndReached,
    },
    isNoted,
    choice,
    shown,
    counts,
    pageSize,
    toRow,
    choose,
    /** Leads guests to the login where a tab is for members. */
    openTab: (vtype: number) => {
      if (FOR_MEMBERS.includes(vtype)) gate(() => choose({ vtype }));
      else choose({ vtype });
    },
    /** Something has changed at the academy; what is on screen stays until the first page is there. */
    reload: () => readAnew('change'),
  };
}

export type Feed = ReturnType<typeof useFeed>;
