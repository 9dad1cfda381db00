/** What stands on a poster, and leads to a question of the day by its code. */
const contents = [
  '早起一杯温水;唤醒身体，也唤醒好心情',
  '日出而作，日落而息',
  '春夏养阳，秋冬养阴；顺着四季，慢慢生长',
  '法于阴阳，和于术数，食饮有节，起居有常，不妄作劳',
  '今天也要好好吃饭',
  '心静则神安;神安则百病少生',
  '慢一点，稳一点，日子就甜一点',
  '一夜好眠，胜过千金良药；放下手机，关灯睡觉',
  '坚持的意义，是遇见更好的自己',
  '清晨的第一缕阳光;送给正在努力的你',
  '三月茵陈四月蒿，五月砍来当柴烧',
  '愿你被草木温柔以待',
].map((content, index) => ({ content, daily_question_id: 31 + index }));

export const contentsOf = (rule: number) => (rule === 1 ? contents : [...contents].reverse());

/** For friends, to be copied beside the poster. */
export const verses: Record<number, string[]> = {
  1: [
    '早安！日出而作，日入而息。新的一天，从一个深呼吸开始。',
    '早起三光，晚起三慌。今天的我，又比昨天的我早了一点点。',
    '晨起叩齿三十六，一口温水下丹田。早安，愿你神清气爽。',
  ],
  2: [
    '晚安！亥时入眠，百脉休养。把今天的疲惫，交给今晚的月亮。',
    '先睡心，后睡眼。放下思虑，一觉到天明。',
    '睡前泡泡脚，胜吃补药。今天的早睡，是明天的底气。',
  ],
};

/** An excerpt of a page of the academy's, to be shown among the app's own. */
export const manual = [
  ['一、打卡时间', '早起打卡 05:00-10:00，早睡打卡 20:00-23:59。每天早、晚各可打卡一次。'],
  ['二、打卡奖励', '同一天完成早起打卡和早睡打卡，即可获得 5 片小禾穗，自动存入“我的小禾穗”。只完成其中一次没有奖励。'],
  ['三、连续天数', '早晚都完成打卡的日子计入连续天数；漏打一次，连续天数重新计算。打卡不支持补签。'],
  ['四、打卡海报', '打卡后可以更换海报的底图、文案和文字颜色，并分享给好友。海报中的二维码通往当天的每日一问。'],
  ['五、温馨提示', '早睡早起贵在坚持，请根据自己的身体情况安排作息，不必勉强。'],
]
  .map(
    ([title, text]) =>
      `<h3 style="margin:0 0 6px;font-size:16px;color:#171717">${title}</h3>` +
      `<p style="margin:0 0 18px;font-size:15px;line-height:1.8;color:#5f5b54">${text}</p>`,
  )
  .join('');
