/*
 * The field for the sum to withdraw, with the balance below it. The text and the verdict on it
 * both come from the caller, and each change goes back up, so nothing is kept or judged here. A
 * complaint takes the place of the balance lines, along with the button that fills in the whole
 * sum.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { plainSum } from '@/base/text';
import { Card } from '@/ui/Card';
import { Input } from '@/ui/Input';
import { Text } from '@/ui/Text';
import { moneyOf } from '../parts/bank';
import { amountOf } from '../parts/prices';
import { FINE, TOO_LITTLE, TOO_MUCH } from './amount';

import type { WithdrawalInfo } from './useWithdrawal';

/**
 * Keyed by the verdicts themselves. Props takes its type from these keys, so a new verdict needs
 * its text here before it can be passed in.
 */
const COMPLAINTS = { [TOO_MUCH]: '超出最大可提现金额', [TOO_LITTLE]: '单次申请提现金额不得少于10元' };

type Props = {
  value: string;
  /**
   * Hears typed text and also the sum from 全部提现, which replaces whatever was typed. Where amountOf
   * finds nothing to withdraw, that sum is an empty text, so the placeholder shows instead of a
   * zero.
   */
  onChange: (text: string) => void;
  /**
   * FINE has no text of its own and is handled first; what is left is sure to be a key of
   * COMPLAINTS.
   */
  beyondtype: typeof FINE | keyof typeof COMPLAINTS;
  /**
   * May be missing, so each use reads it with ?. and leaves the rest to the helpers.
   */
  balance: WithdrawalInfo['balance'];
};

/** How much goes to the card, and how much could. */
export const AmountCard = ({ value, onChange, beyondtype, balance }: Props) => (
  <Card title="提现金额">
    <View style={styles.field}>
      <Text look="figure">￥</Text>
      <Input
        style={styles.input}
        value={value}
        onChangeText={onChange}
        placeholder="0.00"
        keyboardType="decimal-pad"
        accessibilityLabel="提现金额"
      />
    </View>
    {beyondtype === FINE ? (
      <>
        <View style={styles.balance}>
          {/* Where there is too little room for both, the second one has a line of its own. */}
          <View style={styles.amounts}>
            <Text look="small">{`可提现金额:${moneyOf(balance?.withdraw_money)}元，`}</Text>
            <Text look="small">{`锁定金额:${moneyOf(balance?.lock_money)}元`}</Text>
          </View>
          <Pressable onPress={() => onChange(allOf(balance))} hitSlop={12} accessibilityRole="button">
            <Text look="small" color="name">
              全部提现
            </Text>
          </Pressable>
        </View>
        <Text look="note">提现金额=账户总金额-锁定金额</Text>
      </>
    ) : (
      <Text look="small" color="red">
        {COMPLAINTS[beyondtype]}
      </Text>
    )}
  </Card>
);

/** As the academy wrote it; nothing where nothing is left. */
const allOf = (balance: Props['balance']): string =>
  amountOf(balance?.withdraw_money) ? plainSum(balance?.withdraw_money) : '';

/**
 * amounts may wrap and takes the free width, which keeps 全部提现 at the right edge when the two sums
 * need two lines.
 */
const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(8),
    marginBottom: scaleSize(20),
    paddingBottom: scaleSize(16),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.edge,
  },
  input: { flex: 1, height: scaleSize(80), fontSize: scaleSize(52), fontWeight: 'bold' },
  balance: { flexDirection: 'row', alignItems: 'flex-start', gap: scaleSize(16), marginBottom: scaleSize(4) },
  amounts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' },
});
