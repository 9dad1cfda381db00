import { appTest, SIGNED_IN } from './app.mjs';

const options = { path: '/VideoInfo?id=1&page=1', keys: SIGNED_IN };

appTest('a video that was left while it came to rest is there again afterwards', options, async app => {
  const { page } = app;
  /** The button of the video that fills the screen. */
  const trial = async () => {
    const found = await page.waitForFunction(() =>
      [...document.querySelectorAll('[role=button]')].find(button => {
        const { top, bottom } = button.getBoundingClientRect();
        return button.textContent === '预约试学' && top > 0 && bottom < innerHeight;
      }),
    );
    return found.asElement();
  };
  await trial();
  const list = await page.evaluateHandle(() =>
    [...document.querySelectorAll('div')].find(
      ({ clientHeight, scrollHeight }) => clientHeight > 500 && scrollHeight > 4 * clientHeight,
    ),
  );
  // The first three are always drawn.
  for (let place = 1; place <= 4; place += 1) {
    await list.evaluate((area, to) => (area.scrollTop = to * area.clientHeight), place);
    await trial();
  }
  // It tells that it moves until it is covered.
  await list.evaluate(area => {
    const moving = setInterval(() => {
      if (area.clientHeight) area.dispatchEvent(new Event('scroll'));
      else clearInterval(moving);
    }, 20);
  });
  await (await trial()).tap();
  await page.waitForURL(/CourseDetailAli/);
  // It takes a tenth of a second to see that it has stopped, and as long to draw what it then takes for its place.
  await page.waitForTimeout(300);
  await page.goBack();
  await page.waitForTimeout(300);
  await trial();
});
