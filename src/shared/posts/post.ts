import { isOne, isRecord, rowsOf, same, textOf, wholeNumber } from '@/base/text';
import { authorRole } from '@/shared/people/roles';

import type { Id, Label } from '@/services/routeTypes';
import type { Person } from '@/shared/people/PersonRow';
import type { FileOfPost } from './PostFile';

/** Whoever wrote a post, and how the viewer stands to them. */
export type AuthorInfo = Person & {
  cid?: Id;
  /** 1 the viewer's own, 0 somebody else's. */
  is_self?: Id;
  /** 1 the viewer follows the author, 0 not. */
  subscribe?: Id;
};

/** What a post's link card leads to: a web address, or a screen of the app. */
export type LinkOfPost = { url?: string; img?: string; title?: string; desc?: string };

/** Somebody who likes a post. */
export type LikeHead = { customerid?: Id; head?: string };

/** Circles that the app knows. */
export const TEACHERS = 10;
export const CASES = 18;

/** What a post carries, by its `note_type`. */
export const PHOTOS = 1;
export const VOICE = 2;
export const VIDEO = 3;
export const CASE = 4;

/** A post of a circle. Figures arrive as numbers or texts, and any of them may be missing. */
export type TopicRecord = AuthorInfo & {
  id: Id;
  /** The post's id where posts wait for the auditors; use `postIdOf`. */
  topicid?: Id;
  /** The circle. */
  tid?: Id;
  /** The viewer's role in this post's circle, where posts of many circles come together. */
  user_type?: Id;
  add_time?: string;
  /** Two short texts that name the circle. */
  subtitle?: string;
  title?: string;
  content?: string;
  note_type?: Id;
  /** 1 where the video plays in the row; 2 shows the picture of a case in its place. */
  show_type?: Id;
  photos?: string[];
  audiourl?: string;
  video_url?: string;
  video_img?: string;
  videoId?: Id;
  /** A case explained: a video, and a text. */
  interpret_url?: string;
  interpret_img?: string;
  interpret_desc?: string;
  ya_img?: string;
  gzh_url?: string;
  file?: FileOfPost;
  link?: LinkOfPost;
  label_list?: Label[];
  /** 0 waits for the auditors, 1 passed, 2 was refused for `reason` at `audit_time`. */
  audit_status?: Id;
  reason?: string;
  audit_time?: string;
  is_top?: Id;
  /** 0 hidden by an administrator. */
  ispublish?: Id;
  is_choice?: Id;
  is_like?: Id;
  likenums?: Id;
  is_collect?: Id;
  /** Who likes it, newest first. */
  teacherHead?: LikeHead[];
  coment_count?: Id;
  sharenums?: Id;
  /** What it is about, named on its author's home page. */
  course?: string;
  /** The post below which a comment waits for the auditors; the record itself is the comment. */
  topic?: TopicRecord;

  /** Of comments, of all kinds; the figure that the lists of one's own and of whom one follows show. */
  commentnums?: Id;

  /** What the feeds add: the menu beside the post is open, its long text is unfolded. */
  showPopover?: boolean;
  isshow?: boolean;
  /** What the academy tells about comments when it is asked for them; see `commentFigure`. */
  comment_num?: Id;
  replies_count?: Id;
};

/** What the viewer may do in a circle. */
export type CircleRole = {
  /** 1 an administrator, 2 a teacher. */
  user_type?: Id;
  /** 1 may publish. */
  is_partner?: Id;
  /** 0 sees the teachers' circle in preview: who learns no course yet. */
  user_identity?: Id;
};

/** An empty text counts as 0, a missing figure as none. */
export const isZero = (value: unknown): boolean => value != null && Number(value) === 0;

/** Where the auditors work, records have an id of their own, and a comment stands for its post. */
export const postIdOf = ({ id, topicid, topic }: TopicRecord, isAudit: boolean): Id =>
  isAudit ? (topicid ?? topic?.id ?? id) : id;

/** What tells a row from the others. Among the auditors' posts some may come without an `id`. */
export const rowIdOf = ({ id, topicid }: TopicRecord): Id | undefined => id ?? topicid;

/** A post as it arrived, with a list wherever one was promised. */
export const readPost = <Post extends Partial<TopicRecord>>(post: Post): Post => ({
  ...post,
  content: textOf(post.content),
  photos: rowsOf(post.photos),
  label_list: rowsOf(post.label_list),
  teacherHead: rowsOf(post.teacherHead),
  topic: isRecord(post.topic) ? readPost(post.topic) : undefined,
});

export const isTeacher = (author: AuthorInfo): boolean => !!authorRole(author.user_role).isTeacher;

export const hasLink = (post: TopicRecord): boolean => Object.keys(post.link ?? {}).length > 0;

/** The figure beside 评论. */
export const commentFigure = ({ coment_count, replies_count, comment_num }: TopicRecord): number =>
  wholeNumber(coment_count) || wholeNumber(replies_count) + wholeNumber(comment_num);

/** Where a post is drawn: a row of a list, whole where it is only read, or on its own page. */
export type PostView = 'row' | 'whole' | 'page';

/** What a post brings, from top to bottom; `PostContent` draws it. */
export function contentOf(post: TopicRecord, view: PostView) {
  const is = (kind: number) => same(post.note_type, kind);
  const isPage = view === 'page';
  const hasPhotos = !!post.photos?.length;
  const hasVideo = !!post.video_url || !!post.interpret_url;
  const plays = view !== 'row' || isOne(post.show_type);
  const hasCover = view === 'row' || (isPage && !hasVideo);
  return {
    text: !!post.content,
    file: !!post.file?.url,
    video: (is(VIDEO) || is(CASE)) && !!post.video_url && plays,
    explained: is(CASE) && !!post.interpret_url && plays,
    caseCover: is(CASE) && !!post.ya_img && same(post.show_type, 2) && hasCover,
    voice: is(VOICE) && !!post.audiourl,
    photos: is(PHOTOS) && hasPhotos,
    casePictures: (isPage ? same(post.tid, CASES) : is(CASE)) && hasPhotos,
    interpretation: is(CASE) && !!post.interpret_desc && !isPage,
    link: hasLink(post) && !isTeacher(post),
    labels: !isTeacher(post),
  };
}
