import { appTest, SIGNED_IN } from './app.mjs';

const MALL = { path: '/Iindex', keys: SIGNED_IN };

appTest('what is bought in the mall stands in the records once it is paid', MALL, async app => {
  const answerPayment = code => app.page.evaluate(pay => (globalThis.nativeAnswers = { 'Wxpay.pay': pay }), code);
  await app.press('药食同源养生大礼包');
  await app.press('七天内发货 立即购买');
  await app.press('立即购买');

  // Less the learner's coins. Whoever turns back in WeChat has bought nothing.
  await app.see('￥39.50');
  await answerPayment(-2);
  await app.press('提交订单');
  await app.see('取消支付');
  await answerPayment(0);
  // Nobody is back from WeChat in no time.
  await app.page.waitForTimeout(500);
  await app.press('提交订单');
  await app.see('支付成功');

  await app.press('完成');
  await app.press('返回');
  await app.press('查看我的兑换');
  await app.see('兑换记录');
  await app.see('药食同源养生大礼包');
  await app.see('39.50元');
});
