/*
 * Walks three roads through a course's page: playing and resuming, the limited preview, and
 * practice with its summary. Each test gets a phone and sample academy of its own, so none relies
 * on another, but the steps inside one build on each other. Playback is judged by the video
 * element's own currentTime, polled in the page.
 */
import assert from 'node:assert/strict';
import { appTest, SIGNED_IN } from './app.mjs';

appTest('a course plays, and goes on where the learner left it', { keys: SIGNED_IN }, async app => {
  const video = app.page.locator('video');
  const openCourse = async () => {
    await app.press('肺与大肠');
    await app.see('正在学习：第8讲　肺与大肠');
  };
  // While there is no video yet, the comparison is undefined >= time, which is false, so the
  // polling goes on.
  const playTo = seconds =>
    app.page.waitForFunction(time => document.querySelector('video')?.currentTime >= time, seconds);

  await openCourse();
  assert.deepEqual(await app.page.getByRole('tab').filter({ visible: true }).allInnerTexts(), [
    '简介',
    '目录',
    '课件',
    '测试',
    '练习',
    '总结',
  ]);
  // The back button closes what lies over the course, not the course.
  await app.press('课件第1页');
  const slide = app.page.getByLabel('图片 1/2');
  await slide.waitFor();
  await app.page.keyboard.press('Escape');
  await slide.waitFor({ state: 'detached' });
  await app.press('测试');
  await app.see('肺与大肠 · 随堂测试');
  await playTo(10.6);
  // Exactly one: none by 10.6 s fails, and so does a second.
  assert.equal(app.requests.filter(({ path }) => path.endsWith('studyRecord')).length, 1);

  await app.press('返回');
  // The old player already stands past 10.6 s; were it still there, the wait for 10 s below could
  // pass on it.
  await video.waitFor({ state: 'detached' });
  await openCourse();
  // It goes on where it was left: from the beginning it would take longer than this.
  await app.page.waitForFunction(() => document.querySelector('video')?.currentTime >= 10, null, { timeout: 8000 });

  // The page brings the list to the chapter that plays.
  await app.press('目录');
  await app.page.getByRole('button', { name: '第8讲　肺与大肠' }).waitFor();
  await app.page.waitForFunction(() => {
    const row = document.querySelector('[aria-current="true"]').getBoundingClientRect();
    return row.top > document.querySelector('video').getBoundingClientRect().bottom && row.bottom < innerHeight;
  });
  // Another chapter shows its slides from the first one on.
  await app.press('第10讲　奇恒之腑');
  await app.page.waitForFunction(() => {
    const slide = document.querySelector('[aria-label="课件第1页"]')?.getBoundingClientRect();
    return slide && slide.top > document.querySelector('video').getBoundingClientRect().bottom;
  });
});

appTest(
  'who has not bought a course may watch its beginning',
  { path: '/CourseDetailAli?id=10&tabs_id=2', keys: SIGNED_IN },
  async app => {
    // The upper bound matters after the seek to 61 s: only a video that went back to its beginning
    // passes again.
    const plays = () =>
      app.page.waitForFunction(() => {
        const at = document.querySelector('video')?.currentTime;
        return at > 0 && at < 10;
      });
    await app.press('第1讲　取穴的方法');
    await plays();
    // One second past the free minute, without playing through it.
    await app.page.locator('video').evaluate(element => (element.currentTime = 61));
    await app.see('仅可试看1分钟，请点击预约试学联系学习顾问');
    await app.press('确定');
    await plays();
  },
);

appTest(
  'a scene is practised to its end, and the course sums it up',
  { path: '/CourseDetailAli?id=1&tabs_id=2', keys: SIGNED_IN },
  async app => {
    await app.press('练习');
    await app.see('我的练习 0 次');
    await app.press('去练习');
    for (const answer of ['先练习下', 'B. 先想到秋燥，劝她少辣、多吃些润的', '雪梨、百合、银耳'])
      await app.press(answer);
    await app.see('这道题练完了');
    await app.press('返回');
    // The count was 0 before, so a page that kept its old figure fails here.
    await app.see('我的练习 1 次');
    await app.press('总结');
    await app.see('您的课程学习总结');
    // The next course of the path opens above this one.
    await app.press('中医辨证');
    await app.see('正在学习：第6讲　十问歌');
  },
);
