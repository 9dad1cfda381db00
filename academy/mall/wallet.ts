/*
 * Keeps the learner's bank cards and payouts, and shows the histories of coins and points. The
 * balances belong to the learner's record, the cards and payouts to `Wallet`; a withdrawal changes
 * both, taking the coins at once and noting a waiting payout. While that payout waits, its amount
 * is shown as locked and no other can be asked for. Reading is open to everybody, but those who
 * are not the learner get empty lists and zeros.
 */
import { settings } from '../../src/base/settings';
import { type Academy, type Area, fail } from '../shared/academy';
import { rowTime, time } from '../shared/dates';
import { Learner } from '../shared/learner';
import { LEARNER } from '../shared/people';
import { sans } from '../shared/pictures/svg';
import { earlierCoins, earlierPoints } from './ledgers';
import { cents } from './orders';

type Card = { id: number; name: string; bank_num: string; bank_name: string; logo: string };

type Payout = { add_time: string; money: number; card: Card; audit_status: number; refuse_reason?: string };

/** How far a payout has come. */
const WAITING = 0;
const PAID = 1;
const REFUSED = 2;

/**
 * Compared with amounts in yuan, not in cents.
 */
const LEAST = 10;

/**
 * The picture's number is the place in this list plus one, and `Wallet` picks its first banks by
 * index. Add new banks at the end, or both will shift.
 */
const banks = [
  ['中国工商银行', '工', '#C7242C'],
  ['中国农业银行', '农', '#12867A'],
  ['中国银行', '中', '#A71E32'],
  ['中国建设银行', '建', '#1B5BA8'],
  ['招商银行', '招', '#D23B3F'],
  ['交通银行', '交', '#20417E'],
  ['中国邮政储蓄银行', '邮', '#1F7F44'],
].map(([bank_name, sign, color], index) => ({ bank_name, sign, color, logo: `Uploads/files/bank/${index + 1}.png` }));

/** No bank of the list has this one: it stands for those without a picture. */
const unknownBank = { sign: '银', color: '#B98A1E', logo: settings.defaultBankLogo };

const withoutPicture = { bank_name: '青禾村镇银行', logo: '' };

/** The learner's bank cards, and the coins that went there. */
class Wallet {
  /**
   * Must stand before `payouts`, which reads `this.cards` while the object is being built.
   */
  cards: Card[] = [this.card(1, '6222021202033456789', 0), this.card(2, '6217001210088123', 3)];
  /**
   * The cards are taken crosswise: the refused payout at index 0 went to the second card, the paid
   * one at index 1 to the first. The newest comes first, as `unshift` in the withdrawal keeps it.
   */
  payouts: Payout[] = [
    { money: 50, days: 17, audit_status: REFUSED, refuse_reason: '持卡人姓名与卡号不符，请核对后重新提交' },
    { money: 60, days: 40, audit_status: PAID },
  ].map(({ days, ...payout }, index) => ({ ...payout, add_time: rowTime(days), card: this.cards[1 - index] }));

  private card(id: number, bank_num: string, bank: number): Card {
    const { bank_name, logo } = banks[bank];
    return { id, name: '禾苗', bank_num, bank_name, logo: `oss://${logo}` };
  }

  find = (id: number) => this.cards.find(card => card.id === id);

  /** Coins that are on their way to a card. */
  get locked() {
    // Looking for one payout is enough, because a withdrawal is refused as long as this is not 0.
    return this.payouts.find(({ audit_status }) => audit_status === WAITING)?.money ?? 0;
  }
}

function drawLogos(academy: Academy) {
  for (const { sign, color, logo } of [...banks, unknownBank]) {
    const word = `<text x="24" y="32" text-anchor="middle" font-size="23" font-weight="700" fill="#fff" ${sans}>${sign}</text>`;
    const shapes = `<circle cx="24" cy="24" r="24" fill="${color}"/>${word}`;
    academy.picture(logo, { width: 96, height: 96, field: [48, 48], shapes });
  }
}

/** Coins and points: what came, what went, and the way to a bank card. */
export const wallet: Area = academy => {
  const { coins, points } = academy.record(Learner);
  const own = academy.record(Wallet);
  // Worked out once at setup, from the balance as it stands before any request can change it. Rows
  // added later are put in front of these; computing them anew after a withdrawal would count from
  // a different balance.
  const before = {
    coins: earlierCoins(coins.total),
    points: earlierPoints(academy),
  };
  drawLogos(academy);

  academy.get('api/Integral/profitList', ({ page, isLearner }) => ({
    list: page(isLearner ? [...coins.changes, ...before.coins] : []).map(({ amount, ...row }) => ({
      ...row,
      money: amount.toFixed(2),
    })),
  }));

  // The sign moves into `type`: -180 points go out as `num` 180 with `type` 2.
  academy.get('api/Integral/integralList', ({ page, isLearner }) => ({
    list: page(isLearner ? [...points.changes, ...before.points] : []).map(({ amount, ...row }) => ({
      ...row,
      num: Math.abs(amount),
      type: amount > 0 ? 1 : 2,
    })),
  }));

  // The card asked for comes first, then the first card, then null when there is none. The total
  // no longer holds the locked sum: from 100 coins, a payout of 10.10 leaves "89.90" beside
  // "10.10" locked.
  academy.get('api/Withdraw/withdrawalInfo', ({ number, isLearner }) => {
    const cards = isLearner ? own.cards : [];
    const [total, locked] = isLearner ? [coins.total, own.locked] : [0, 0];
    return {
      default_bank: cards.find(({ id }) => id === number('bankId')) ?? cards[0] ?? null,
      banks: cards,
      balance: { withdraw_money: total.toFixed(2), lock_money: locked.toFixed(2) },
    };
  });

  // Every check comes before the first change, so a refused request leaves coins and payouts as
  // they were. The amount is brought to whole cents first, and the limits are tested on that same
  // value.
  academy.only(LEARNER).post('api/Withdraw/withdraw', ({ number }) => {
    const card = own.find(number('bankId')) ?? fail(404, '银行卡不存在');
    const money = cents(number('money'));
    if (own.locked) fail(400, '您有一笔提现正在处理中，请稍后再申请');
    if (money < LEAST) fail(400, '每次提现金额不得少于10元');
    if (money > coins.total) fail(400, '超出最大可提现金额');
    // The coins go when the payout is asked for, not when it is paid, so they cannot be spent
    // again meanwhile.
    coins.add(-money, '提现');
    own.payouts.unshift({ add_time: time(), money, card, audit_status: WAITING });
    return null;
  });

  academy.get('api/Withdraw/withdrawRecords', ({ page, isLearner }) => ({
    list: page(isLearner ? own.payouts : []).map(({ card: { bank_name, bank_num }, money, ...payout }) => ({
      ...payout,
      money: money.toFixed(2),
      bank_name,
      bank_num,
    })),
  }));

  academy.get('api/Withdraw/banks', () => ({
    list: [...banks.map(({ bank_name, logo }) => ({ bank_name, logo: `oss://${logo}` })), withoutPicture],
  }));

  // The number is trimmed before it is compared, so surrounding spaces do not hide a duplicate.
  // Counting gives unique ids because cards are only ever added here.
  academy.only(LEARNER).post('api/Withdraw/addBankCard', ({ text }) => {
    const bank_num = text('bank_num', '请输入银行卡卡号！').trim();
    if (own.cards.some(card => card.bank_num === bank_num)) fail(400, '该银行卡已添加');
    const id = own.cards.length + 1;
    const name = text('name', '请输入持卡人！').trim();
    own.cards.push({ id, name, bank_num, bank_name: text('bank_name', '请选择卡类型！'), logo: text('bank_logo') });
    return { id };
  });
};
