import { rowTime } from '../shared/dates';
import { cents, type Orders } from './orders';

/** One movement of points or coins, before the academy was started. */
type Earlier = { id?: number; title: string; amount: number; time: string; subtitle?: string };

/** The oldest movement is as large as it takes to come to the learner's balance. */
const upTo = (total: number, title: string, later: Earlier[]): Earlier[] => {
  const rest = later.reduce((left, { amount }) => left - amount, total);
  const all = [...later, { title, amount: cents(rest), time: rowTime(70) }];
  return all.map((change, place) => ({ id: -place - 1, ...change }));
};

const earned: [title: string, amount: number, subtitle?: string][] = [
  ['早晚打卡', 5],
  ['学完一门课程', 30, '《黄帝内经》导读'],
  ['早晚打卡', 5],
  ['岚舟问答打赏', 10],
  ['邀请好友', 50, '半夏微凉加入了学社'],
  ['早晚打卡', 5],
];

/** Points that were earned day by day, and spent on the orders that stand there. */
export function earlierPoints(total: number, orders: Orders): Earlier[] {
  const spent = orders.list
    .filter(({ points }) => points > 0)
    .map(({ points, lines, ordertime }) => ({
      title: `兑换${lines[0].product.name}`,
      amount: -points,
      time: ordertime,
    }));
  const gained = Array.from({ length: 18 }, (_, index) => {
    const [title, amount, subtitle] = earned[index % earned.length];
    return { title, amount, subtitle, time: rowTime(3 * index + 1) };
  });
  const both = [...spent, ...gained].sort((a, b) => b.time.localeCompare(a.time));
  return upTo(total, '往期学习奖励', both);
}

/** Coins that came in and went out; three of the movements belong to payouts. */
export const earlierCoins = (total: number): Earlier[] =>
  upTo(total, '往期收益', [
    { title: '邀请好友报名课程', amount: 30, time: rowTime(4), subtitle: '好友青黛报名了《方剂学精讲》' },
    { title: '问题被围观', amount: 1.5, time: rowTime(9), subtitle: '春天总是犯困，是湿气重吗？' },
    { title: '提现失败退回', amount: 50, time: rowTime(15), subtitle: '持卡人姓名与卡号不符' },
    { title: '提现', amount: -50, time: rowTime(17) },
    { title: '问题被围观', amount: 2, time: rowTime(21) },
    { title: '邀请好友报名课程', amount: 30, time: rowTime(26), subtitle: '好友小满报名了《零基础学中药》' },
    { title: '问题被围观', amount: 0.5, time: rowTime(33) },
    { title: '提现', amount: -60, time: rowTime(40) },
    { title: '邀请好友报名课程', amount: 45, time: rowTime(47), subtitle: '好友云起时报名了《针灸入门》' },
    { title: '问题被围观', amount: 1, time: rowTime(52) },
    { title: '邀请好友报名课程', amount: 30, time: rowTime(60), subtitle: '好友忍冬报名了《零基础学中药》' },
  ]);
