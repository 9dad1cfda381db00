import { isOne, same } from '@/base/text';
import {
  CASE,
  CASES,
  commentFigure,
  hasLink,
  isTeacher,
  isZero,
  PHOTOS,
  VIDEO,
  VOICE,
  type CircleRole,
  type TopicRecord,
} from './records';

import type { Id } from '@/services/routeTypes';

/** The feeds' tabs, by `vtype`. Every feed has some of them; the posts with one label have none. */
export const ALL = 0;
export const FOLLOWING = 1;
export const FEATURED = 2;
export const MINE = 3;
export const AUDIT = 4;
export const CASE_TALK = 5;

/** Queues of the auditors, by `atypetab`. */
export const POSTS_WAITING = 1;
export const POSTS_REFUSED = 2;
export const COMMENTS_WAITING = 3;
export const COMMENTS_REFUSED = 4;

/** Where a post is shown, and to whom. */
export type PostPlace = Pick<CircleRole, 'user_type' | 'user_identity'> & {
  vtype?: number;
  atypetab?: number;
  /** 1 what one wrote, 2 what one collected. */
  mytypetab?: number;
  /** 1 shows a banner below talks about cases. */
  pisshow?: Id;
};

/** What a post brings, from top to bottom. */
export function contentOf(post: TopicRecord, { playsAlways = false } = {}) {
  const is = (kind: number) => same(post.note_type, kind);
  const plays = playsAlways || isOne(post.show_type);
  const hasPhotos = !!post.photos?.length;
  return {
    text: !!post.content,
    file: !!post.file?.url,
    video: (is(VIDEO) || is(CASE)) && !!post.video_url && plays,
    explained: is(CASE) && !!post.interpret_url && plays,
    caseCover: is(CASE) && !!post.ya_img && same(post.show_type, 2) && !playsAlways,
    voice: is(VOICE) && !!post.audiourl,
    photos: is(PHOTOS) && hasPhotos,
    casePictures: is(CASE) && hasPhotos,
    interpretation: is(CASE) && !!post.interpret_desc,
    link: hasLink(post) && !isTeacher(post),
    labels: !isTeacher(post),
  };
}

/** What a row of a feed shows of its post, and what can be done there. */
export function visibleBlocks(post: TopicRecord, place: PostPlace) {
  const { vtype, atypetab, mytypetab } = place;
  const administers = isOne(place.user_type);
  const isAudit = vtype === AUDIT;
  /** Any tab but the first one, whose posts are only there to be read. */
  const works = !!vtype;
  const canFollow = isZero(post.is_self) && vtype !== MINE && !isAudit;
  const passed = isOne(post.audit_status);
  const refused = same(post.audit_status, 2);
  const content = contentOf(post);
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
    // A waiting comment may say the same of itself.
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
