/*
 * Puts together the list of tasks that earn points and the rules shown beside it. The rules are
 * turned into markup once, when the module loads, and the same object goes into each answer. The
 * state of the tasks is read afresh from the learner and the punch book at each call.
 */
import { INVITE_REWARD } from '../clock-in/invitations';
import { DAILY_REWARD, PunchBook } from '../clock-in/punches';
import type { Academy } from '../shared/academy';
import { Learner, TIP_REWARD } from '../shared/learner';

const SCREEN = 2;
const CLOCK = 1;

const sections: [string, string[]][] = [
  [
    '如何获取小禾穗',
    [
      '完善个人资料，一次性奖励 100 小禾穗。',
      '当天早晚打卡都完成，奖励 5 小禾穗。',
      '在岚舟问答中打赏老师，每次奖励 10 小禾穗。',
      '邀请好友加入学社，每位奖励 50 小禾穗。',
    ],
  ],
  [
    '如何使用小禾穗',
    ['小禾穗可以在积分商城兑换好物、视频课和电子书。', '部分商品需要小禾穗加现金购买，以商品页说明为准。'],
  ],
  [
    '温馨提示',
    [
      '小禾穗不能提现，也不能转赠他人。',
      '兑换成功后，小禾穗不予退还；商品质量问题除外。',
      '通过不正当方式获取的小禾穗，学社有权收回。',
    ],
  ],
];

/**
 * The numbering starts again at 1 under each heading, because `place` counts within one section.
 */
const rule = {
  content: sections
    .map(
      ([title, lines]) =>
        `<h3 style="margin:8px 0;font-size:16px">${title}</h3>` +
        lines
          .map((line, place) => `<p style="margin:0 0 8px;font-size:15px;line-height:1.8">${place + 1}. ${line}</p>`)
          .join(''),
    )
    .join(''),
};

/** How points are earned, and what the learner has done of it; everybody else has done nothing. */
export function tasksOf(academy: Academy, isLearner: boolean) {
  const learner = academy.record(Learner);
  // `isLearner` stands first, so for others the punch book is not even asked and the task counts
  // as open. Tips and invitations stay at 0 below: the rules reward every tip and every friend.
  const isPunched = isLearner && academy.record(PunchBook).of(learner).isRewarded;
  const isComplete = isLearner && learner.isProfileRewarded;
  return {
    taskList: [
      { name: '完善资料', integral: 100, is_complete: Number(isComplete), type: SCREEN, url: 'PData' },
      { name: '早晚打卡', integral: DAILY_REWARD, is_complete: Number(isPunched), type: CLOCK, url: '' },
      { name: '岚舟问答打赏', integral: TIP_REWARD, is_complete: 0, type: SCREEN, url: 'RecommandList' },
      { name: '邀请有礼', integral: INVITE_REWARD, is_complete: 0, type: SCREEN, url: 'InviteInfo' },
    ],
    rule,
  };
}
