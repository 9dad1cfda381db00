import { isOne, same } from '@/base/text';
import { circleStaff } from '@/shared/people/roles';
import {
  CASES,
  commentFigure,
  contentOf,
  hasLink,
  isTeacher,
  isZero,
  type CircleRole,
  type TopicRecord,
} from '@/shared/posts/post';
import { ALL, AUDIT, COMMENTS_REFUSED, COMMENTS_WAITING, FOLLOWING, MINE, POSTS_WAITING } from '../lists';

import type { Id } from '@/services/routeTypes';

/** Where a post is shown, and to whom. */
export type PostPlace = Pick<CircleRole, 'user_type' | 'user_identity'> & {
  vtype?: number;
  atypetab?: number;
  /** 1 what one wrote, 2 what one collected. */
  mytypetab?: number;
  /** 1 shows a banner below talks about cases. */
  pisshow?: Id;
};

/** What a row of a feed shows of its post, and what can be done there. */
export function visibleBlocks(post: TopicRecord, place: PostPlace) {
  const { vtype, atypetab, mytypetab } = place;
  const { administers } = circleStaff(place.user_type);
  const isAudit = vtype === AUDIT;
  /** Any tab but the first one, whose posts are only there to be read. */
  const works = !!vtype;
  const canFollow = isZero(post.is_self) && vtype !== MINE && !isAudit;
  const passed = isOne(post.audit_status);
  const refused = same(post.audit_status, 2);
  const content = contentOf(post, 'row');
  const hasTalk = vtype !== FOLLOWING && vtype !== MINE && !isAudit;
  const labels = content.labels && (!isAudit || atypetab === POSTS_WAITING);
  return {
    ...content,
    labels,
    level: vtype !== ALL,
    timeBelowName: isAudit,
    follow: canFollow && isZero(post.subscribe),
    followed: canFollow && isOne(post.subscribe),
    operations: (isOne(post.is_self) || administers) && works && !isAudit,
    circle: !isTeacher(post) && !!post.subtitle && !!post.title && works,
    changeLabels: labels && administers && works,
    waits: vtype === MINE && isZero(post.audit_status),
    whyRefused: vtype === MINE && refused && !!post.reason,
    verdict: isAudit && refused,
    answer: isAudit && atypetab === COMMENTS_REFUSED && !!post.reason,
    // A waiting comment has an `audit_status` of its own, and buttons of its own.
    audit: isAudit && atypetab !== COMMENTS_WAITING && isZero(post.audit_status),
    wholePost: isAudit && atypetab === COMMENTS_WAITING && !!post.topic,
    auditComment: isAudit && atypetab === COMMENTS_WAITING,
    banner: !isAudit && isOne(place.pisshow) && same(post.tid, CASES),
    foot: !isAudit,
    remove: isOne(post.is_self) && mytypetab === 1,
    menu: passed,
    likeHeads: hasTalk && !!post.teacherHead?.length,
    comments: hasTalk && (commentFigure(post) > 0 || (hasLink(post) && isTeacher(post))),
    actions: vtype === FOLLOWING || vtype === MINE,
  };
}

export type Blocks = ReturnType<typeof visibleBlocks>;
