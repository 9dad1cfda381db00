import { appTest, SIGNED_IN } from './app.mjs';

appTest('the assistant writes its answers, and they stand in the history', { keys: SIGNED_IN }, async app => {
  const { page } = app;
  const ask = async question => {
    await app.type('请输入您的问题', question);
    await app.press('发送');
  };
  await app.press('AI助手');
  await ask('失眠怎么分型');
  await page.getByText('肝火扰心').filter({ visible: true }).waitFor();
  await app.press('风寒感冒和风热感冒怎么区分？');
  await app.see('三、日常护理');
  await app.see('大家也在问');
  // A connection that breaks in the middle.
  await ask('断线');
  await app.see('一、先看整体');
  await app.see('请求失败，请重试');

  await app.press('返回');
  // Saved answers are pages of their own, as high as what they hold.
  const answer = page.frameLocator('iframe >> nth=0');
  await answer.getByText('三、日常护理').waitFor();
  await app.see('失眠怎么分型');
  await page.waitForFunction(() => document.querySelector('iframe').clientHeight > 200);
});
