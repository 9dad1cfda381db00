/*
 * Offers to give money for an answer: the sheet shows either the fixed amounts that came with the
 * question or a field for another one. Both ways end in reward, which checks the amount and gives
 * payOrder a callback that makes the order. That callback hides the sheet as soon as the order
 * request is answered, so the rest of the payment runs on without it. For that reason the news of
 * a payment goes through handlePayInfo and not through state kept here.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { askApi } from '@/services/endpoints';
import { paymentFor } from '@/services/payments';
import { payOrder } from '@/services/payOrder';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { Input } from '@/ui/Input';
import { MainButton } from '@/ui/MainButton';
import { Sheet } from '@/ui/Sheet';
import { Text } from '@/ui/Text';
import { askToPayAgain } from '../parts/payAgain';

import type { Id } from '@/services/routeTypes';

type Props = {
  /** What is rewarded. */
  info: { id: Id; reward_moneys?: Id[] };
  /** 0 for questions of the library, 1 for older ones and cases. */
  type: 0 | 1;
  /** Hears of a payment, also when the sheet has gone. */
  handlePayInfo?: () => void;
  hide: () => void;
};

/**
 * Indexed by the type prop, so the places must stay in step with it: 0 takes the first endpoint, 1
 * the second.
 */
const orders = [askApi.addRewardOrderBybk, askApi.addRewardOrderByya];

/** Nothing below one yuan can be typed. */
const atLeastOne = (text: string) => (parseInt(text, 10) <= 0 ? '1' : text);

/** Sends whoever answered a little money. The sheet is gone once there is an order; WeChat does the rest. */
export function Exceptional({ info, type, handlePayInfo, hide }: Props) {
  // False shows the fixed amounts. This is the start even when there are none, and then only the
  // switch to the field is offered.
  const [typed, setTyped] = useState(false);
  // The text in the field. A fixed amount that is pressed lands here too, so switching to the
  // field afterwards starts from it.
  const [money, setMoney] = useState('');
  // Does nothing when work begins; when it ends, WModal is called without data, the counterpart of
  // the call with data in the order callback.
  const once = useBusy(busy => busy || CONST.WModal());
  const amounts = Array.isArray(info.reward_moneys) ? info.reward_moneys : [];
  // Names this gift for the lookup, the question to the giver and the payment itself, so all three
  // must use the same text. Type 0 and id 9002 give "gift 0 9002"; the amount is not in it, so
  // giving a different sum still counts as giving again.
  const buys = `gift ${type} ${info.id}`;
  const reward = async (amount: Id) => {
    setMoney(String(amount));
    // An empty field becomes 0 and a text that is no number becomes NaN; both fail the comparison
    // and only bring the toast. The fixed amounts pass through here as well.
    if (!(Number(amount) > 0 && Number.isFinite(Number(amount)))) return CONST.WToast('请输入打赏金额！');
    const paid = await payOrder({
      once,
      endpoint: askApi.getAskRewardOrderInfo,
      paidText: '支付成功',
      buys,
      // Returning undefined when the giver declines leaves before the request and before hide, so
      // no order is made and the sheet stays open.
      order: async () => {
        // Whoever has given may give again, but not because nobody told them that it went through.
        if ((await paymentFor(buys)) === 'unknown' && !(await askToPayAgain(buys))) return undefined;
        CONST.WModal({ data: '正在处理' });
        const order = await send<{ oid?: Id }>(orders[type], { askId: info.id, money: amount, sharecid: 0 });
        if (order) hide();
        return order?.data?.oid;
      },
    });
    if (paid) handlePayInfo?.();
  };

  return (
    <Sheet isShow title="鼓励一下" onClose={hide} closesOutside>
      <View style={styles.panel}>
        {typed ? (
          <>
            <Input
              value={money}
              onChangeText={text => setMoney(atLeastOne(text))}
              placeholder="请输入金额......"
              keyboardType="decimal-pad"
              style={styles.field}
              autoFocus
            />
            <MainButton title="确定" onPress={() => reward(money)} />
          </>
        ) : (
          <View style={styles.amounts}>
            {amounts.map((amount, place) => (
              <Pressable
                key={place}
                style={({ pressed }) => [styles.amount, pressed && styles.pressed]}
                onPress={() => reward(amount)}
                accessibilityRole="button"
              >
                <Text look="heading" color="honey">
                  {amount}元
                </Text>
              </Pressable>
            ))}
          </View>
        )}
        <Pressable style={styles.other} onPress={() => setTyped(!typed)} hitSlop={12} accessibilityRole="button">
          <Text look="small" color="name">
            {typed ? '固定金额' : '输入金额'}
          </Text>
        </Pressable>
      </View>
    </Sheet>
  );
}

/**
 * The minimum height keeps room below a short content, and the automatic margin of the switch
 * pushes it to the bottom of the panel.
 */
const styles = StyleSheet.create({
  panel: { gap: scaleSize(32), minHeight: scaleSize(420), padding: margin },
  amounts: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: scaleSize(24) },
  amount: {
    minWidth: scaleSize(200),
    alignItems: 'center',
    paddingVertical: scaleSize(20),
    borderWidth: 1,
    borderColor: colors.orange,
    borderRadius: corner.small,
  },
  pressed: { opacity: 0.6 },
  field: { padding: scaleSize(24), borderRadius: corner.small, backgroundColor: colors.ground },
  other: { alignSelf: 'center', marginTop: 'auto' },
});
