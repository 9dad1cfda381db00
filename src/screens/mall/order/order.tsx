import { useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';

import { CONST } from '@/base/CONST';
import { same } from '@/base/text';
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
import { amountOf } from '../parts/prices';
import { FeesCard, LinesCard } from './OrderCards';
import { placeOrder } from './placeOrder';
import { ContactCard, ParcelCard } from './ReceiverCard';
import { complaintAbout, requestOf, sumsOf } from './sums';
import { useAddressChoice } from './useAddressChoice';
import { useOrder } from './useOrder';

import type { ScreenProps } from '@/services/routeTypes';
import type { ShippingAddress } from '../parts/address';

// From what was chosen in the mall to an order that is paid
export default function Order({ route, navigation }: ScreenProps<'order'>) {
  const { draft, order, receiver } = useOrder(route.params?.addressid);
  const [ticks, setTicks] = useState<{ coins?: boolean; freight: boolean }>({ freight: false });
  const [isBusy, setBusy] = useState(false);
  const once = useBusy(setBusy);
  useAsksToLeave(isBusy);

  const { address, contact } = receiver.record ?? {};
  const freight = amountOf(address?.trans_money);
  const sums = sumsOf(order.record, freight, ticks);

  const changeAddress = (chosen: ShippingAddress) => {
    const isAnother = !same(chosen.addressid, address?.addressid) || amountOf(chosen.trans_money) !== freight;
    // Another freight has to be agreed to anew.
    if (isAnother) setTicks(all => ({ ...all, freight: false }));
    receiver.change({ address: chosen });
  };
  const choice = useAddressChoice(address, changeAddress);

  /** Everything that has to be right, and agreed to, before there is an order. */
  const prepare = async (hasFreight = ticks.freight) => {
    if (!draft || !order.record || !receiver.record || choice.isReading) return undefined;
    const complaint = complaintAbout(receiver.record);
    if (complaint) return void CONST.WToast(complaint);
    const { coins, usesCoins, due } = sumsOf(order.record, freight, { ...ticks, freight: hasFreight });
    if (freight > 0 && !hasFreight) {
      const all = (due + freight).toFixed(2);
      const question = `偏远地区不包邮,需要支付${freight}元运费,共需支付,${all}元，是否选择支付？`;
      if (!(await confirm(question))) return undefined;
      setTicks(others => ({ ...others, freight: true }));
      return prepare(true);
    }
    const wish = { draft, lines: order.record.itemlist, receiver: receiver.record, freight };
    return { fields: requestOf({ ...wish, coins: usesCoins ? coins : 0 }), due };
  };

  const goNext = async () => {
    Keyboard.dismiss();
    const isOpen = () => navigation.getState().routes.some(({ key }) => key === route.key);
    const settled = await placeOrder({ once, prepare, isOpen });
    if (settled) replaceScreen(route.key, 'payResult', { ...settled, payresult: 'success', type: 'g' });
  };

  const isReady = !!order.record && !!receiver.record;
  return (
    <Screen title="订单确认" cards>
      <View style={styles.page}>
        {draft === null ? (
          <CampNoData emptymsg="暂无信息" nodatastyle={styles.none} />
        ) : (
          <Loaded {...order.view}>
            {confirmed => (
              <Loaded {...receiver.view}>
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
                  {address && <ParcelCard address={address} onChoose={choice.choose} onAdd={choice.add} />}
                  <LinesCard order={confirmed} paytype={draft?.paytype} />
                  <FeesCard
                    freight={freight}
                    hasFreight={ticks.freight}
                    onFreight={() => setTicks({ ...ticks, freight: !ticks.freight })}
                    points={confirmed.totalIntegral}
                    coins={amountOf(sums.coins) > 0 ? sums.coins : undefined}
                    usesCoins={sums.usesCoins}
                    onCoins={() => setTicks({ ...ticks, coins: !sums.usesCoins })}
                  />
                </ScrollView>
              </Loaded>
            )}
          </Loaded>
        )}
      </View>
      <ActionBar>
        <View style={styles.due}>
          <Text look="note">需付款</Text>
          <Text look="title" color="honey">{`￥${(isReady ? sums.due : 0).toFixed(2)}`}</Text>
        </View>
        <MainButton title="提交订单" busy={isBusy || choice.isReading} onPress={goNext} style={styles.submit} />
      </ActionBar>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  none: { flex: 1, justifyContent: 'center' },
  resting: { opacity: 0.6, pointerEvents: 'none' },
  due: { flex: 1 },
  submit: { flex: 1 },
});
