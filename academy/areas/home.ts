/*
 * Builds the landing tab: a public call for the tabs and banners, and one for courses,
 * advertisements and the learner's standing. Tabs and banners are fixed data, whose pictures are
 * made when the call is answered. The second call returns early for a signed-out viewer and reads
 * `progress` only after that.
 */
import { art, icon } from '../art';
import { courses, coverOf } from '../courses';
import { beside } from '../router';
import type { Area } from '.';

/**
 * Writes a screen and its arguments as JSON text. JSON.stringify drops an undefined `arg`, so
 * `target('Clock')` becomes {"path":"Clock"}.
 */
const target = (path: string, arg?: object) => JSON.stringify({ path, arg });

/**
 * The tuples hold title, icon name and target in that order, and the tabs are sent in the order of
 * this list.
 */
const tabs: [ad_title: string, picture: string, ad_target: string][] = [
  ['课程', 'course', target('Study', { type: 3 })],
  ['题库', 'exam', target('Study', { type: 2 })],
  ['医案', 'case', target('YQSearch')],
  ['打卡', 'clock', target('Clock')],
  ['早报', 'news', target('morning', { name: '青禾早报' })],
  ['领课', 'gift', ''],
  ['AI助手', 'robot', target('AqHistory', { name: 'AI助手' })],
  ['学习营', 'camp', target('CList')],
  ['短视频', 'video', target('VideoStudy')],
  ['商城', 'shop', target('Iindex')],
];

const banners = [
  { name: 'lotus', title: '中医，从今天开始', subtitle: '每天十分钟，听懂自己的身体', ad_target: target('Study', { type: 3 }) },
  { name: 'bowl', title: '四季药膳', subtitle: '一节气，一道家常药膳', ad_target: target('CourseDetailAli', { id: 9 }) },
  { name: 'chrysanthemum', title: '春季研习营', subtitle: '二十四节气养生，名师带练', ad_target: target('CList') },
] as const;

/** The landing tab. */
export const home: Area = (router, { learner, progress }) => {
  router.get('api/Indexnotoken/indexBannerList', () =>
    beside({
      top_banner: tabs.map(([ad_title, picture, ad_target]) => ({ ad_title, ad_target, img_path: icon(picture), ad_type: 0 })),
      lb_banners: banners.map(({ name, title, subtitle, ad_target }) => ({
        ad_title: title,
        ad_type: 1,
        ad_target,
        img_path: art(`${name}-banner`, { width: 750, height: 680, title, subtitle }),
      })),
    }),
  );

  router.get('api/Index/getStudyCourse', ({ signedIn }) => {
    // Sent to everybody; signed out, `is_buy` is 0 even for a bought course.
    const course_list = courses.slice(0, 7).map(course => ({
      id: course.id,
      name: course.name,
      app_img: coverOf(course, 480, 360),
      is_buy: Number(signedIn && course.bought),
    }));
    // `ad_target` differs with `ad_type`: the entry of type 2 holds the path of a video file, the
    // one of type 1 holds the JSON made by `target`.
    const adinfo = [
      {
        sort: 1,
        ad_type: 2,
        ad_title: '三分钟认识学社',
        ad_target: 'oss://Uploads/files/video/welcome.mp4',
        img_path: art('gourd-welcome', { width: 702, height: 234, title: '三分钟认识学社', subtitle: '点击观看' }),
      },
      {
        sort: 2,
        ad_type: 1,
        ad_title: '学习规划评估',
        ad_target: target('Plan'),
        img_path: art('books-plan', { width: 702, height: 234, title: '您适合从哪里学起？', subtitle: '做一次学习规划评估' }),
      },
    ];
    // Fields such as `study` and `nickname` are absent from this answer, not empty, so a client
    // has to check for them.
    if (!signedIn) return { course_list, adinfo };

    // The course studied last, with the chapter's id and name, fills the `study` card. Below,
    // studying today adds one flower to the fixed total: 1286 becomes 1287.
    const { course, chapter, name } = progress.latest();
    return {
      study: {
        course_id: course.id,
        course_name: course.name,
        chapter_id: chapter,
        chapter_name: name,
        course_img: coverOf(course, 480, 360),
        ischeck: 1,
      },
      course_list,
      adinfo,
      nickname: learner.nickname,
      isflower: Number(progress.studiedToday),
      totalflower: 1286 + Number(progress.studiedToday),
      studyDays: progress.thisMonth(),
      totalStudyDay: progress.totalDays(),
      totalStudyHours: progress.hours,
      totalScene: progress.scenes,
      qrcode: 'oss://Uploads/files/qr/invite.png',
    };
  });
};
