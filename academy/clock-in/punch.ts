/*
 * Answers everything about the two daily punches: the card, the calendar, verses, materials for
 * posters and the punch itself. What somebody has done is kept in `PunchBook`, and the handlers
 * fetch the viewer's `Punches` from there on every call. A punch stores a poster, which the card
 * then shows in place of the plain head and which can be changed afterwards. The second punch of a
 * day brings the learner points.
 */
import { fail, type Area, type Call } from '../shared/academy';
import { art } from '../shared/art';
import { Learner } from '../shared/learner';
import { target } from '../shared/targets';
import { backgrounds, drawBackgrounds, photos, popular } from './backgrounds';
import { DAILY_REWARD, EVENING, MORNING, PunchBook } from './punches';
import { contentsOf, manual, verses } from './words';

const SHARE = '我在青禾岚舟学社打卡，一起来吧！';

/**
 * The hours are for display; which punch is open is decided by `punches.rule`.
 */
const rules = [
  { rule: MORNING, title: '早打卡', name: '早起打卡', start: '05:00', end: '10:00' },
  { rule: EVENING, title: '晚打卡', name: '早睡打卡', start: '20:00', end: '23:59' },
];

/**
 * The fixed time zone makes the day change at midnight in China, wherever the server runs.
 */
const lunar = new Intl.DateTimeFormat('zh-CN-u-ca-chinese', {
  year: 'numeric',
  month: 'long',
  day: 'numeric',
  timeZone: 'Asia/Shanghai',
});
/**
 * The ten comes first because it is looked up with `date % 10`, which is 0 for 10, 20 and 30.
 */
const NUMERALS = [...'十一二三四五六七八九'];

/** `{ year: '丙午年', date: '冬月十六' }` */
function lunarDate() {
  const parts = Object.fromEntries(lunar.formatToParts(new Date()).map(({ type, value }) => [type, value]));
  const date = parseInt(parts.day, 10);
  // Full tens need other first signs: 16 gives 十 + 六 and 21 gives 廿 + 一, but 10 gives 初 + 十 and 20
  // gives 二 + 十.
  const tens = (date % 10 ? ['初', '十', '廿'] : ['', '初', '二', '三'])[Math.floor(date / 10)];
  const month = parts.month.replace('十一月', '冬月').replace('十二月', '腊月');
  return { year: `${parts.yearName}年`, date: month + tens + NUMERALS[date % 10] };
}

/** Two punches a day, with their calendar and their posters. */
export const punch: Area = academy => {
  drawBackgrounds(academy);
  const learner = academy.record(Learner);
  const book = academy.record(PunchBook);
  const punchesOf = ({ viewer }: Call) => book.of(viewer);
  let versesRead = 0;

  academy.get('api/Punch/punchIndex', call => {
    const punches = punchesOf(call);
    // `punches.rule` is either MORNING or EVENING, and both stand in `rules`, so something is
    // found.
    const { rule, name } = rules.find(each => each.rule === punches.rule)!;
    const poster = punches.poster(rule);
    // `usenum` goes by place with the seven entries of `popular`. The background is a place in the
    // flat list: 27 is the fourth of 草木 (9 + 7 + 8 = 24 come before), 17 the second of 夜色 (after
    // 16). Adding a subject to an earlier kind shifts both.
    return {
      punchInfo: {
        punch_rule_id: rule,
        name,
        // Staff see what the others see outside the hours.
        punch_status: call.role ? 0 : 1,
        is_punched: Number(!!poster),
        integral: DAILY_REWARD,
        integral_rule: '早晚打卡可获得5片小禾穗',
        punchShareMsg: SHARE,
        info: poster ?? punches.head(),
      },
      lunar_date: lunarDate(),
      dailyQa: { daliyquesid: (poster ?? contentsOf(rule)[0]).daily_question_id },
      recommendList: popular.map((each, index) => ({
        ...each,
        usenum: [1286, 942, 805, 513, 266, 87, 0][index],
      })),
      punchTips: rules.map(each => `${each.name}时间为${each.start}-${each.end}`),
      banner: {
        img_path: art('gourd-punch', { width: 1372, height: 292, title: '打卡勋章', subtitle: '坚持的每一天，都算数' }),
        ad_target: target('MedalsDetail', { user_id: call.viewer.id }),
      },
      dailyVerse: verses[rule][0],
      background: backgrounds[rule === MORNING ? 27 : 17],
    };
  });

  academy.get('api/Punch/calendar', call => {
    const punches = punchesOf(call);
    return {
      calendar: punches.calendar(),
      continue_num: punches.streak(),
      rule: rules.map(({ rule, title, start, end }) => ({
        title,
        start,
        end,
        is_punch: Number(!!punches.poster(rule)),
      })),
      manual,
    };
  });

  academy.get('api/Punch/dailyVerses', ({ number }) => {
    const list = verses[number('punch_rule_id')] ?? verses[MORNING];
    versesRead += 1;
    // Counted up before reading, so the first call gives verse 1, not verse 0, which the card
    // shows. With three verses it goes 1, 2, 0. The counter is shared by all callers and both
    // rules.
    return { dailyVerse: list[versesRead % list.length] };
  });

  academy.get('api/Punch/punchMaterial', ({ number }) => ({ photos, contents: contentsOf(number('punch_rule_id')) }));

  academy.post('api/Punch/punch', call => {
    const { number, text } = call;
    const punches = punchesOf(call);
    const rule = number('punch_rule_id');
    const made = punches.poster(rule);
    const background = { material_id: number('material_id'), background: text('background') };
    // Type 1 changes a poster that exists already. `Object.assign` writes into the stored object,
    // so the card shows the new words too, while time, rank and days in a row stay.
    if (number('type') === 1) {
      const words = { content: text('content'), daily_question_id: number('daily_question_id') };
      return made
        ? Object.assign(made, background, words, { content_color: text('content_color') })
        : fail(400, '请先打卡');
    }
    // Has to be asked before the rule: after the evening punch the rule stays EVENING, so a second
    // one would pass the next check and earn points again.
    if (made) return fail(400, '您已经打过卡了');
    if (rule !== punches.rule) return fail(400, '未到打卡时间');
    const poster = punches.make(rule, background, contentsOf(rule)[0]);
    // `make` must have stored the punch before this, or the day would not be complete yet. The
    // morning punch leaves the day incomplete, so the 5 points come with the evening's.
    if (punches.isRewarded && call.viewer === learner) learner.points.add(DAILY_REWARD, '早晚打卡');
    return { ...poster, integral: DAILY_REWARD, punchShareMsg: SHARE, lunar_date: lunarDate() };
  });
};
