/*
 * Shows an order for confirmation and takes it through to its payment. useOrder supplies the
 * draft, the confirmed order and the receiver; this screen holds only the choices about coins and
 * freight, and works out the sums from both at each render. A press on the button hands prepare to
 * placeOrder, which gets the request fields and the sum due from it, or undefined when something
 * is missing, wrong or declined. An order that is settled puts the result in place of this screen;
 * otherwise it stays for another try.
 */
import { useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';

import { CONST } from '@/base/CONST';
import { replaceScreen } from '@/services/navigation';
import { useBusy } from '@/services/useBusy';
import { ActionBar } from '@/ui/ActionBar';
import { CampNoData } from '@/ui/CampNoData';
import { cardPage } from '@/ui/Card';
import { confirm } from '@/ui/confirm';
import { Loaded } from '@/ui/Loaded';
import { MainButton } from '@/ui/MainButton';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { useAsksToLeave } from '@/ui/useAsksToLeave';
import { amountOf, written } from '../parts/prices';
import { FeesCard, LinesCard } from './OrderCards';
import { placeOrder } from './placeOrder';
import { ContactCard, ParcelCard, UnreadCard } from './ReceiverCard';
import { complaintAbout, requestOf, sumsOf } from './sums';
import { useOrder } from './useOrder';

import type { ScreenProps } from '@/services/routeTypes';

// From what was chosen in the mall to an order that is paid
export default function Order({ route, navigation }: ScreenProps<'order'>) {
  const { draft, order, receiver, isOnline, openAddresses } = useOrder(route.params?.addressid);
  // Undefined until the row of the coins is pressed. Up to then sumsOf decides, and the row shows
  // the usesCoins that it gives back.
  const [usesCoins, setUsesCoins] = useState<boolean>();
  // Another address, or another freight to the same one, has to be agreed to anew.
  const [agreed, setAgreed] = useState<string>();
  const [isBusy, setBusy] = useState(false);
  const once = useBusy(setBusy);
  // Leaving is questioned only as long as work is under way.
  useAsksToLeave(isBusy);

  const { address, contact } = receiver.record ?? {};
  const freight = amountOf(address?.trans_money);
  const freightText = written(address?.trans_money);
  // Freight and id in one string, such as '5 1'. When the address changes to '12 2' the consent no
  // longer matches, and hasFreight turns false without any reset.
  const parcel = `${freight} ${address?.addressid}`;
  const hasFreight = agreed === parcel;
  const sums = sumsOf(order.record, freight, { coins: usesCoins, freight: hasFreight });

  /** Everything that has to be right, and agreed to, before there is an order. */
  const prepare = async (withFreight = hasFreight) => {
    // All three have to be there, as the request is built from each of them.
    if (!draft || !order.record || !receiver.record) return undefined;
    const complaint = complaintAbout(receiver.record);
    if (complaint) return void CONST.WToast(complaint);
    // Worked out again and not taken from sums, since withFreight can be true while this render
    // still has hasFreight as false.
    const { due, ...own } = sumsOf(order.record, freight, { coins: usesCoins, freight: withFreight });
    if (freight > 0 && !withFreight) {
      // due does not contain the freight yet, as it was not agreed to: 100.10 and 12.50 give the
      // 112.60 of the question.
      const all = (due + freight).toFixed(2);
      const question = `偏远地区不包邮,需要支付${freightText}元运费,共需支付${all}元，是否选择支付？`;
      if (!(await confirm(question))) return undefined;
      // Ticks the freight row for the renders to come. This call still sees the old value, so true
      // is passed on by hand; it also skips the question, which keeps the recursion to one step.
      setAgreed(parcel);
      return prepare(true);
    }
    const wish = { draft, lines: order.record.itemlist, receiver: receiver.record, freight };
    // Coins that are not used go out as 0, even if there are some to use.
    return { fields: requestOf({ ...wish, coins: own.usesCoins ? own.coins : 0 }), due };
  };

  const goNext = async () => {
    Keyboard.dismiss();
    // A function and not a value, because the screen may be left while the order or the payment is
    // under way. It looks up the key among the routes at the moment it is called.
    const isOpen = () => navigation.getState().routes.some(({ key }) => key === route.key);
    const settled = await placeOrder({ once, prepare, isOpen });
    if (settled) replaceScreen(route.key, 'payResult', { ...settled, payresult: 'success', type: 'g' });
  };

  const { hasFailed } = receiver.view;
  // The order is there but the receiver is not: the button shows as busy until the address is
  // read, and a failure disables it instead.
  const isReading = !!order.record && !receiver.record && !hasFailed;
  return (
    <Screen title="订单确认" cards>
      <View style={styles.page}>
        {draft === null ? (
          <CampNoData emptymsg="暂无信息" nodatastyle={styles.none} />
        ) : (
          <Loaded {...order.view}>
            {confirmed => (
              <ScrollView
                contentContainerStyle={[cardPage, isBusy && styles.resting]}
                keyboardShouldPersistTaps="handled"
                keyboardDismissMode="interactive"
                automaticallyAdjustKeyboardInsets
              >
                {contact && (
                  <ContactCard
                    contact={contact}
                    onChange={fields => receiver.change(now => ({ contact: { ...now.contact, ...fields } }))}
                  />
                )}
                {address && <ParcelCard address={address} onOpen={openAddresses} />}
                {!receiver.record && <UnreadCard view={receiver.view} onOpen={isOnline ? undefined : openAddresses} />}
                <LinesCard order={confirmed} paytype={draft?.paytype} />
                <FeesCard
                  freight={receiver.record && freightText}
                  hasFreight={hasFreight}
                  onFreight={() => setAgreed(hasFreight ? undefined : parcel)}
                  points={confirmed.totalIntegral}
                  coins={amountOf(sums.coins) > 0 ? sums.coins : undefined}
                  usesCoins={sums.usesCoins}
                  onCoins={() => setUsesCoins(!sums.usesCoins)}
                />
              </ScrollView>
            )}
          </Loaded>
        )}
      </View>
      <ActionBar>
        <View style={styles.due}>
          <Text look="note">需付款</Text>
          <Text look="title" color="honey">
            {order.record && `￥${sums.due.toFixed(2)}`}
          </Text>
        </View>
        <MainButton
          title="提交订单"
          busy={isBusy || isReading}
          disabled={!order.record || hasFailed}
          onPress={goNext}
          style={styles.submit}
        />
      </ActionBar>
    </Screen>
  );
}

/**
 * The resting style dims the page and lets no touch through, so nothing can be changed while an
 * order is on its way.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  none: { flex: 1, justifyContent: 'center' },
  resting: { opacity: 0.6, pointerEvents: 'none' },
  due: { flex: 1, justifyContent: 'center' },
  submit: { flex: 1 },
});
