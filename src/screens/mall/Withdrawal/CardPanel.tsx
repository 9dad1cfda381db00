/*
 * Shows the bank card a withdrawal goes to, or asks for one, and links to the earlier withdrawals.
 * Choosing and adding are left to the caller; only the way to the records is opened from here.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { push } from '@/services/navigation';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';
import { isId } from '../parts/address';
import { getBankTail, type BankCard } from '../parts/bank';
import { BankName } from '../parts/BankSheet';

/** Brackets stay where a card has no number. */
export const tailOf = ({ bank_num }: BankCard): string => `(${getBankTail(bank_num)})`;

/**
 * A card without a valid id counts as no card, so an empty object is as good as undefined.
 */
type Props = { card?: BankCard; onChoose: () => void; onAdd: () => void };

/** The card that the coins go to. */
export function CardPanel({ card, onChoose, onAdd }: Props) {
  // Decides both the title and the action of the button: with a card it changes the choice,
  // without one it adds. Below, card is tested again beside it because this boolean doesn't tell
  // TypeScript that card is defined.
  const hasCard = isId(card?.id);
  return (
    <Card style={styles.panel}>
      <View style={styles.line}>
        <Text look="heading">提现银行卡</Text>
        <SmallButton title={hasCard ? '更换银行卡' : '添加银行卡'} onPress={hasCard ? onChoose : onAdd} />
      </View>
      <View style={styles.line}>
        {card && hasCard ? (
          <Pressable style={styles.card} onPress={onChoose} hitSlop={10} accessibilityRole="button">
            <BankName bank={card} tail={tailOf(card)} />
          </Pressable>
        ) : (
          <Text color="muted" style={styles.card}>
            请先添加提现银行卡
          </Text>
        )}
        <Pressable
          style={styles.records}
          onPress={() => push('WithdrawalRecords')}
          hitSlop={12}
          accessibilityRole="button"
        >
          <Text look="note">提现记录</Text>
          <Icon name="chevron-forward" size={26} color={colors.muted} />
        </Pressable>
      </View>
    </Card>
  );
}

/**
 * card may shrink, so a long bank name gives way and the link to the records keeps its place.
 */
const styles = StyleSheet.create({
  panel: { gap: scaleSize(24) },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: scaleSize(20) },
  card: { flexShrink: 1 },
  records: { flexDirection: 'row', alignItems: 'center' },
});
