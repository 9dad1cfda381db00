/*
 * Fills the landing tab: entries and banners that are the same for everybody, and a greeting that
 * depends on who asks. The first come from fixed tables and need no viewer. The second adds the
 * learner's name and study figures, read from the shared `Learner` and `Progress` records at each
 * request, so a study record made elsewhere shows at the next reading.
 */
import { type Area, beside } from '../shared/academy';
import { art } from '../shared/art';
import { beginnersPath } from '../shared/courses';
import { Learner } from '../shared/learner';
import { Progress } from '../shared/progress';
import { entry, target } from '../shared/targets';

/**
 * Sent in this order, each with `ad_type` 0 added on the way out.
 */
const tabs = [
  entry('课程', 'course', 'Study', { type: 3 }),
  entry('题库', 'exam', 'Study', { type: 2 }),
  entry('医案', 'case', 'YQSearch'),
  entry('打卡', 'clock', 'Clock'),
  entry('早报', 'news', 'morning', { name: '青禾早报' }),
  entry('领课', 'gift'),
  entry('AI助手', 'robot', 'AqHistory', { name: 'AI助手' }),
  entry('训练营', 'camp', 'CList'),
  entry('短视频', 'video', 'VideoStudy'),
  entry('商城', 'shop', 'Iindex'),
];

/**
 * `name` is the first half of a picture's key, as in `lotus-banner`, so it must be one that `art`
 * can draw. `as const` keeps the names as literal types and not plain strings.
 */
const banners = [
  {
    name: 'lotus',
    title: '中医，从今天开始',
    subtitle: '每天十分钟，听懂自己的身体',
    ad_target: target('Study', { type: 3 }),
  },
  {
    name: 'bowl',
    title: '四季药膳',
    subtitle: '一节气，一道家常药膳',
    ad_target: target('CourseDetailAli', { id: 9 }),
  },
  {
    name: 'mortar',
    title: '辨证训练营',
    subtitle: '每天几道小题，练出判断力',
    ad_target: target('DiagnosisTrainingHome'),
  },
  { name: 'teapot', title: '青禾早报', subtitle: '每天早晨七点，一篇好读的中医', ad_target: target('Newspaper') },
  { name: 'chrysanthemum', title: '春季研习营', subtitle: '二十四节气养生，名师带练', ad_target: target('CList') },
  {
    name: 'books',
    title: '学到哪里了',
    subtitle: '全部课程与进度，一页看完',
    ad_target: target('AllCourseProgress'),
  },
] as const;

/** The landing tab. */
export const home: Area = academy => {
  const learner = academy.record(Learner);
  const progress = academy.record(Progress);
  academy.get('api/Indexnotoken/indexBannerList', () =>
    beside({
      top_banner: tabs.map(tab => ({ ...tab, ad_type: 0 })),
      lb_banners: banners.map(({ name, title, subtitle, ad_target }) => ({
        ad_title: title,
        ad_type: 1,
        ad_target,
        img_path: art(`${name}-banner`, { width: 750, height: 680, title, subtitle }),
      })),
    }),
  );

  // The answer has three forms. A visitor gets courses and adverts, signed-in staff also a
  // nickname, and a learner the figures as well. For a visitor the spread of `false` adds nothing,
  // so the `nickname` key is absent, not empty.
  academy.get('api/Index/getStudyCourse', ({ signedIn, isLearner, viewer }) => {
    const course_list = beginnersPath(signedIn);
    // `ad_type` goes with the kind of target: 2 comes with the address of a video, 1 with a page
    // of the app.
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
        img_path: art('books-plan', {
          width: 702,
          height: 234,
          title: '您适合从哪里学起？',
          subtitle: '做一次学习规划评估',
        }),
      },
    ];
    // Staff are greeted, too, but have studied nothing here.
    if (!isLearner) return { course_list, adinfo, ...(signedIn && { nickname: viewer.nickname }) };

    // The learner's own flower is part of the total: 1286 before studying today, 1287 after.
    return {
      study: { ...progress.latest(), ischeck: 1 },
      course_list,
      adinfo,
      nickname: learner.nickname,
      isflower: Number(progress.studiedToday),
      totalflower: 1286 + Number(progress.studiedToday),
      studyDays: progress.thisMonth(),
      totalStudyDay: progress.totalDays(),
      totalStudyHours: progress.hours(),
      totalScene: progress.practised.size,
      qrcode: 'oss://Uploads/files/qr/invite.png',
    };
  });
};
