import { useRef, useState } from 'react';

import { CONST } from '@/base/CONST';
import { plainSum, rowsOf, same } from '@/base/text';
import { mallApi } from '@/services/endpoints';
import { emit, useAppEvent } from '@/services/events';
import { forgetUnanswered, send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { useRecord } from '@/services/useRecord';
import { isId } from '../parts/address';
import { amountOf, isSum } from '../parts/prices';
import { arriving, FINE, isbeyond, LEAST, readAmount } from './amount';

import type { Id } from '@/services/routeTypes';
import type { BankCard } from '../parts/bank';

export type WithdrawalInfo = {
  default_bank?: BankCard;
  banks?: BankCard[];
  balance?: { withdraw_money?: Id; lock_money?: Id };
};

/** What there was when the last payout was sent, by whichever screen. */
let before = 0;

/** Once the balance has fallen the last payout is known to have gone, and the next one is another. Tells whether it has. */
function hasGone({ balance }: WithdrawalInfo): boolean {
  if (!isSum(balance?.withdraw_money) || amountOf(balance?.withdraw_money) >= before) return false;
  before = 0;
  forgetUnanswered(mallApi.withdraw);
  return true;
}

/** Coins on their way to a bank card: what there is, where it goes, how much, and the payout itself. */
export function useWithdrawal(first: Id = 0) {
  const [bankid, setBankid] = useState(first);
  const [inputmoney, setInputmoney] = useState('');
  // What would arrive, once everything is right and only the last yes is missing.
  const [withdrawalmoney, setWithdrawalmoney] = useState<string>();
  // Something was sent, and what is left since then could not be read.
  const [isOutdated, setOutdated] = useState(false);
  const [isBusy, setBusy] = useState(false);
  // What is typed is what was sent last. Another screen's payout leaves it alone.
  const isSent = useRef(false);
  const once = useBusy(setBusy);
  const {
    record: info,
    load,
    change,
    view,
  } = useRecord({
    url: mallApi.withdrawalInfo,
    params: { source: 2, ...(isId(bankid) && { bankId: bankid }) },
    // Another card is not another wallet.
    of: 'wallet',
    read: (_: WithdrawalInfo, { data }) => data,
    onLoad: now => {
      if (hasGone(now) && isSent.current) clear();
    },
  });
  const clear = () => {
    isSent.current = false;
    setInputmoney('');
  };
  const readAnew = async () => {
    const left = await load();
    setOutdated(!left);
    return left;
  };
  // A payout may have been on its way when this screen opened. Its own it reads after by itself.
  useAppEvent('changeBalance', () => {
    if (!isBusy) void readAnew();
  });
  useAppEvent('changeBankCards', () => void load());
  const card = info?.default_bank;
  const beyondtype = isbeyond(inputmoney, info?.balance?.withdraw_money);

  const handleSubmit = () => {
    if (isBusy) return;
    if (isOutdated) return void once(readAnew);
    const amount = readAmount(inputmoney);
    if (!(amount >= LEAST)) CONST.WToast('请输入提现金额！');
    else if (!isId(card?.id)) CONST.WToast('请选择提现银行卡！');
    else if (beyondtype !== FINE) CONST.WToast('提现金额不满足条件！');
    else setWithdrawalmoney(arriving(amount));
  };

  const handleConfirm = () =>
    once(async () => {
      setWithdrawalmoney(undefined);
      let isRefused = false;
      before = amountOf(info?.balance?.withdraw_money);
      isSent.current = true;
      const fields = { bankId: card?.id, money: plainSum(inputmoney), account_type: 0, source: 2 };
      const agreed = await send(mallApi.withdraw, fields, () => {
        isRefused = true;
        return '提交失败';
      });
      // There may be less than was shown. What is typed stays.
      if (isRefused) isSent.current = false;
      if (agreed) {
        CONST.WToast('提交成功，待审核！');
        clear();
      }
      // Without an answer the coins may be on their way all the same: the balance tells. After a refusal none are, and
      // the next press need not wait for it.
      const left = await (isRefused ? load() : readAnew());
      emit('changeBalance', { coin: left?.balance?.withdraw_money });
    });

  return {
    view,
    card,
    inputmoney,
    setInputmoney: (text: string) => {
      isSent.current = false;
      setInputmoney(text);
    },
    beyondtype,
    isBusy,
    handleSubmit,
    withdrawalmoney,
    handleConfirm,
    handleCancel: () => setWithdrawalmoney(undefined),
    choice: {
      rows: rowsOf(info?.banks),
      isMarked: ({ id }: BankCard) => same(id, bankid),
      onMark: ({ id = 0 }: BankCard) => setBankid(id),
      /** Marks the card that is shown, whatever was marked before. */
      reset: () => setBankid(card?.id ?? 0),
      /** The payout goes to the marked card. */
      take: () => {
        const chosen = rowsOf(info?.banks).find(({ id }) => same(id, bankid));
        if (chosen) change({ default_bank: chosen });
      },
    },
  };
}
