import { Friends, INVITE_REWARD } from '../clock-in/invitations';
import { DAILY_REWARD, PunchBook } from '../clock-in/punches';
import type { Academy } from '../shared/academy';
import { rowTime } from '../shared/dates';
import { Learner, TIP_REWARD } from '../shared/learner';
import { cents, Orders } from './orders';

/** The place of the oldest movement among the times of rows. */
const OLDEST = 70;

/** One movement of points or coins, before the academy was started. */
type Earlier = { id?: number; title: string; amount: number; time: string; subtitle?: string };

/** The oldest movement is as large as it takes to come to the learner's balance. */
const upTo = (total: number, title: string, later: Earlier[]): Earlier[] => {
  const rest = later.reduce((left, { amount }) => left - amount, total);
  const all = [...later, { title, amount: cents(rest), time: rowTime(OLDEST) }];
  return all.map((change, place) => ({ id: -place - 1, ...change }));
};

/** Points that were spent on the orders that stand there, and earned by punches, friends and tips. */
export function earlierPoints(academy: Academy): Earlier[] {
  const learner = academy.record(Learner);
  const spent = academy
    .record(Orders)
    .list.filter(({ points }) => points > 0)
    .map(({ points, lines, ordertime }) => ({
      title: `兑换${lines[0].product.name}`,
      amount: -points,
      time: ordertime,
    }));
  const punched = academy
    .record(PunchBook)
    .of(learner)
    .earlierDays()
    .map(date => ({
      title: '早晚打卡',
      amount: DAILY_REWARD,
      time: `${date} 21:${20 + (Number(date.slice(8)) % 30)}`,
    }));
  const invited = academy.record(Friends).list.map(({ friend, addtime }) => ({
    title: '邀请好友',
    amount: INVITE_REWARD,
    time: addtime,
    subtitle: `${friend.nickname}加入了学社`,
  }));
  // Those of 我的打赏 that were paid.
  const tipped = [0, 2, 3].map(place => ({ title: '岚舟问答打赏', amount: TIP_REWARD, time: rowTime(place) }));
  const all = [...spent, ...punched, ...invited, ...tipped].sort((a, b) => b.time.localeCompare(a.time));
  const oldest = rowTime(OLDEST);
  return upTo(
    learner.points.total,
    '往期学习奖励',
    all.filter(({ time }) => time > oldest),
  );
}

/** Coins that came in and went out; three of the movements belong to payouts. */
export const earlierCoins = (total: number): Earlier[] =>
  upTo(total, '往期收益', [
    { title: '邀请好友报名课程', amount: 30, time: rowTime(4), subtitle: '好友青黛报名了《配伍精析》' },
    { title: '问题被围观', amount: 1.5, time: rowTime(9), subtitle: '四君子汤和补中益气汤，什么时候选哪一个？' },
    { title: '提现失败退回', amount: 50, time: rowTime(15), subtitle: '持卡人姓名与卡号不符' },
    { title: '提现', amount: -50, time: rowTime(17) },
    { title: '问题被围观', amount: 2, time: rowTime(21) },
    { title: '邀请好友报名课程', amount: 30, time: rowTime(26), subtitle: '好友小满报名了《本草精析（上）》' },
    { title: '问题被围观', amount: 0.5, time: rowTime(33) },
    { title: '提现', amount: -60, time: rowTime(40) },
    { title: '邀请好友报名课程', amount: 45, time: rowTime(47), subtitle: '好友海棠依旧报名了《经络与穴位》' },
    { title: '问题被围观', amount: 1, time: rowTime(52) },
    { title: '邀请好友报名课程', amount: 30, time: rowTime(60), subtitle: '好友老周学中医报名了《本草精析（上）》' },
  ]);
