/*
 * Shows the withdrawal form and the sheet for choosing a card, while useWithdrawal holds the
 * balance, the amount and the payout itself. Submitting the form only sets withdrawalmoney, which
 * is handed to the confirm dialog, and the payout is sent from there. The only state kept here is
 * whether the card sheet is open, and opening or cancelling it sets the mark back to the card
 * shown.
 */
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { colors } from '@/base/colors';
import { push } from '@/services/navigation';
import { Card } from '@/ui/Card';
import { Form } from '@/ui/Form';
import { Icon } from '@/ui/Icon';
import { Loaded } from '@/ui/Loaded';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { BankSheet, sheetRow } from '../parts/BankSheet';
import { AmountCard } from './AmountCard';
import { CardPanel, tailOf } from './CardPanel';
import { ConfirmDialog } from './ConfirmDialog';
import { useWithdrawal } from './useWithdrawal';

import type { ScreenProps } from '@/services/routeTypes';

// Coins go to a bank card
export default function Withdrawal({ route }: ScreenProps<'Withdrawal'>) {
  // The id comes along when a card has just been added, and the balance is then asked for with
  // that card.
  const payout = useWithdrawal(route.params?.bankid);
  const { card, choice } = payout;
  const [showBankModal, setShowBankModal] = useState(false);

  const showBanks = () => {
    choice.reset();
    setShowBankModal(true);
  };
  const hideBanks = () => {
    choice.reset();
    setShowBankModal(false);
  };
  // Closes the sheet first, so it does not stand open when the user comes back.
  const addBank = () => {
    hideBanks();
    push('WithdrawalAddBank');
  };
  return (
    <Screen title="提现" cards>
      <Loaded {...payout.view}>
        {({ balance }) => (
          <Form action="去提现" busy={payout.isBusy} onSubmit={payout.handleSubmit}>
            <CardPanel card={card} onChoose={showBanks} onAdd={addBank} />
            <AmountCard
              value={payout.inputmoney}
              onChange={payout.setInputmoney}
              beyondtype={payout.beyondtype}
              balance={balance}
            />
            <Rules />
          </Form>
        )}
      </Loaded>
      <BankSheet
        title="选择到账银行卡"
        action="确定"
        isShow={showBankModal}
        rows={choice.rows}
        isMarked={choice.isMarked}
        onMark={choice.onMark}
        tailOf={tailOf}
        onCancel={hideBanks}
        onAction={() => {
          // Makes the marked card the shown one. Calling hideBanks here instead would also run
          // reset, which is meant for leaving without a choice.
          choice.take();
          setShowBankModal(false);
        }}
      >
        <Pressable style={sheetRow} onPress={addBank} accessibilityRole="button">
          <Icon name="add" size={40} />
          <Text style={styles.newCard}>使用新卡提现</Text>
          <Icon name="chevron-forward" size={32} color={colors.faint} />
        </Pressable>
      </BankSheet>
      <ConfirmDialog
        withdrawalmoney={payout.withdrawalmoney}
        onCancel={payout.handleCancel}
        onConfirm={payout.handleConfirm}
      />
    </Screen>
  );
}

/**
 * Plain text, tied to the code by nothing: the 6.6% and the 10 yuan have to be changed together
 * with FEE and LEAST in amount.ts.
 */
const RULES = [
  '1. 每次提现需要扣除6.6%的服务费，提1个青禾币，实际到账0.934元。',
  '2. 只能有1笔正在处理的提现；',
  '3. 每次提现金额不得少于10元；',
];

const Rules = () => (
  <Card>
    <Text bold>提现说明：</Text>
    {RULES.map(rule => (
      <Text key={rule} look="small" color="soft">
        {rule}
      </Text>
    ))}
  </Card>
);

const styles = StyleSheet.create({ newCard: { flex: 1 } });
