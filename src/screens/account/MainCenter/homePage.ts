/*
 * Turns a profile record into the tabs of a public profile page and tells how each list behind
 * them is fetched. The role decides first: isTeacher splits the two sets of tabs, and wx then
 * drops the tabs that may only show with it. The kind of the chosen tab is also the index into
 * SOURCES, whose entry builds the request and picks the rows out of the reply.
 */
import { coreApi } from '@/services/endpoints';
import { beginningOf, same } from '@/base/text';
import { ownerRole } from '@/shared/people/roles';

import type { Id } from '@/services/routeTypes';
import type { RequestParams } from '@/services/request';
import type { PageRequest } from '@/services/usePagedList';
import type { TopicRecord } from '@/shared/posts/post';
import type { Answered, Question } from './MainRows';

/** Somebody's public profile. */
export type UserHomeInfo = {
  id: Id;
  is_self?: Id;
  user_type?: Id;
  askuserid?: Id;
  background?: string;
  head?: string;
  user_role?: Id;
  nickname?: string;
  level_img?: string;
  isflower?: Id;
  is_flower?: Id;
  is_subscribe?: Id;
  content?: string;
  medal_list?: { img_path: string }[];
  me_medal_count?: Id;
  credentials?: string[];
  credentials_num?: Id;
  courses?: { img?: string; name?: string }[];
};

export type UserCounts = { topic_num?: Id; likenums?: Id; subscribed_num?: Id; subscribe_num?: Id };

/** 0 posts, 1 questions, 2 a teacher's answers, 3 nothing but the way to the teachers' circle. */
export type ListKind = 0 | 1 | 2 | 3;

export const isTeacher = (info: UserHomeInfo) => !!ownerRole(info.user_type).isTeacher;

/**
 * Has to agree with the first tab of tabsOf: a teacher starts at 2 with wx and at 3 without,
 * everybody else at 0.
 */
export const firstKind = (info: UserHomeInfo, wx: boolean): ListKind => (isTeacher(info) ? (wx ? 2 : 3) : 0);

export function tabsOf(info: UserHomeInfo, wx: boolean): { id: ListKind; label: string }[] {
  if (isTeacher(info)) return [...(wx ? [{ id: 2 as const, label: '问答' }] : []), { id: 3, label: '岚舟圈' }];
  const questions = { id: 1 as const, label: same(info.is_self, 0) ? '他(她)的提问' : '我的提问' };
  return [{ id: 0, label: '学友动态' }, ...(wx ? [questions] : [])];
}

type Row = TopicRecord | Question | Answered;

type Source = {
  url: string;
  params: (page: PageRequest, customerId: Id, info?: UserHomeInfo) => RequestParams;
  rows: (data: { list?: Row[]; askList?: Row[] }) => Row[] | undefined;
  empty: string;
};

const byCustomer: Source['params'] = (page, customerId) => ({ ...page, customerId });

/**
 * The order is fixed by ListKind, as the kind is the index. Kind 3 has no entry, since it lists
 * nothing.
 */
export const SOURCES: Source[] = [
  { url: coreApi.topicList, params: byCustomer, rows: data => data.list, empty: '还没有动态信息' },
  { url: coreApi.askList, params: byCustomer, rows: data => data.askList, empty: '还未提问' },
  {
    url: coreApi.answerList,
    // Answers are looked up by askuserid from the profile, not by the customer id, so the profile
    // must be there before this list is asked for.
    params: (page, _, info) => ({ ...page, teacherId: info?.askuserid, is_del: 0, is_answer: 1 }),
    rows: data => data.list,
    empty: '还没有问答信息',
  },
];

const FOLDED = 70;

/** The part of a long introduction that is shown at first, and whether there is more. */
export const foldIntroduction = (content: string): { text: string; folds: boolean } => ({
  text: beginningOf(content, FOLDED),
  folds: content.length > FOLDED,
});

/**
 * A name of 9 characters stays whole; one of 10 becomes its first 8 and three dots.
 */
export const courseName = (name = ''): string => (name.length > 9 ? `${name.slice(0, 8)}...` : name);
