import { isNull, isOne, rowsOf, same, textOf } from '@/base/text';

import type { Id } from '@/services/routeTypes';

/** A picture with its own size, of which only the ratio counts. */
export type SizedPicture = { img: string; width: number; height: number };

export type ChapterRecord = {
  id: Id;
  name: string;
  /** A video in the cloud, or its address; a chapter may have neither. */
  vid?: string;
  video_url?: string;
  desc_list?: SizedPicture[];
  has_question?: Id;
  hasQuestion?: Id;
};

export type CourseRecord = {
  id: Id;
  name: string;
  img?: string;
  is_buy?: Id;
  /** Whether its chapters have comments, and whether the viewer decides which of them everybody sees. */
  is_comment?: Id;
  is_admin?: Id;
  /** 1 is a course of nothing but its introduction. */
  course_kind?: Id;
  /** The bank of its self-tests. */
  typeId?: Id;
  txtchuck?: Id;
  /** 1 goes on to the next chapter, anything else plays a chapter over and over. */
  repeat_method?: Id;
  /** Minutes of each chapter that anybody may watch. */
  try_play?: Id;
  study_chapter_id?: Id;
  study_learn_time?: Id;
  categorie_num?: Id;
  view_num?: Id;
  course_desc_list?: SizedPicture[];
  chapter_list?: ChapterRecord[];
};

/** A course as the screen needs it; nothing where the academy sent none. An empty list may come as a text. */
export const readCourse = (data: CourseRecord): CourseRecord | undefined =>
  data.id
    ? {
        ...data,
        name: textOf(data.name),
        course_desc_list: rowsOf(data.course_desc_list),
        chapter_list: rowsOf(data.chapter_list).map(each => ({ ...each, desc_list: rowsOf(each.desc_list) })),
      }
    : undefined;

export const isBought = (course: CourseRecord): boolean => isOne(course.is_buy);

export const isChapterCommentVisible = (course: CourseRecord): boolean => isOne(course.is_comment);

export const isCourseCommentAdmin = (course: CourseRecord): boolean => isOne(course.is_admin);

export const canPostChapterComment = (course: CourseRecord): boolean =>
  isBought(course) || isCourseCommentAdmin(course);

export const hasVideo = (chapter: ChapterRecord | undefined): boolean =>
  !!chapter && (!isNull(chapter.vid) || !isNull(chapter.video_url));

/** The slides shown with a chapter: they belong to its video, and to those who bought the course. */
export const slidesOf = (course: CourseRecord | undefined, chapter: ChapterRecord | undefined): SizedPicture[] =>
  (course && isBought(course) && hasVideo(chapter) && chapter?.desc_list) || [];

/** The tabs of a course, by the numbers that other screens use for them. */
export const Tab = {
  introduction: 1,
  chapters: 2,
  tests: 3,
  /** These two are listed nowhere: a target of the academy's opens them. */
  questions: 4,
  topics: 5,
  booking: 6,
  practice: 7,
  summary: 8,
  slides: 88,
} as const;

export type TabId = (typeof Tab)[keyof typeof Tab];

/** Tabs that belong to a signed-in learner. */
export const GATED: TabId[] = [Tab.tests, Tab.booking, Tab.practice, Tab.summary];

/** The tabs of a course in their order. */
export function tabsOf(course: CourseRecord, current: ChapterRecord | undefined, wx: boolean) {
  const bought = isBought(course);
  const full = !isOne(course.course_kind);
  const slides = slidesOf(course, current).length > 0;
  const listed: [TabId, string, boolean][] = [
    [Tab.introduction, '简介', true],
    [Tab.chapters, '目录', full],
    [Tab.slides, '课件', slides && full],
    [Tab.tests, '测试', full && Number(course.typeId) > 0],
    [Tab.practice, '练习', bought && isOne(course.txtchuck)],
    [Tab.summary, '总结', bought],
    [Tab.slides, '课件', slides && !full],
    [Tab.booking, '预约试学', wx && !bought],
  ];
  return listed.filter(([, , there]) => there).map(([id, label]) => ({ id, label }));
}

/** Servers write 0 or nothing for "none". */
export const isSet = (id: Id | undefined): boolean => !!id && !same(id, 0);

/** Where a visit starts: at the chapter asked for, else at the one studied last. It needs a video. */
export function startingChapter({ chapter_list = [], study_chapter_id }: CourseRecord, asked?: Id): number {
  const wanted = isSet(asked) ? asked : study_chapter_id;
  return chapter_list.findIndex(chapter => same(chapter.id, wanted) && hasVideo(chapter));
}

const NEAR_END = 5;

/** The last seconds of a video count as its end. */
export const isOver = (seconds: number, duration: number): boolean => duration - seconds <= NEAR_END;

/**
 * The second at which a chapter goes on: where it was left the last time. Its end counts as its start,
 * and so does the end of what may be watched without buying.
 */
export function resumeAt(course: CourseRecord, chapter: Id, duration: number): number {
  const seconds = same(chapter, course.study_chapter_id) ? Number(course.study_learn_time) || 0 : 0;
  const end = Math.min(duration || Infinity, trialLimit(course) ?? Infinity);
  return isOver(seconds, end) ? 0 : seconds;
}

/** The chapter to practise: the current one, else the one studied last, else the first. */
export const practiceChapter = (course: CourseRecord, current: ChapterRecord | undefined): Id =>
  [current?.id, course.study_chapter_id, course.chapter_list?.[0]?.id].find(isSet) ?? '';

/** Whether a chapter has a self-test; one that says nothing has. */
export const hasChapterTest = (course: CourseRecord, chapter: ChapterRecord | undefined): boolean =>
  Number(course.typeId) > 0 && !same(chapter?.has_question ?? chapter?.hasQuestion ?? 1, 0);

/** What may be watched without buying, in seconds; nothing where there is no limit. */
export const trialLimit = ({ is_buy, try_play }: CourseRecord): number | undefined => {
  const minutes = isNull(try_play) ? NaN : Number(try_play);
  return same(is_buy, 0) && Number.isFinite(minutes) ? minutes * 60 : undefined;
};
