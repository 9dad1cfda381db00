/*
 * Collects the holder, number and bank of a new card and saves them. The banks are loaded first,
 * and the sheet marks one by its place in that list; only confirming the sheet copies its name and
 * logo into the form. Saving checks the fields, sends them, and then either leads to the
 * withdrawal screen with the new card or, if the user has moved on, just announces the change. In
 * both cases this screen closes itself afterwards.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { rowsOf, textOf } from '@/base/text';
import { mallApi } from '@/services/endpoints';
import { emit } from '@/services/events';
import { closeScreen, navigate } from '@/services/navigation';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { useRecord } from '@/services/useRecord';
import { Card } from '@/ui/Card';
import { Form } from '@/ui/Form';
import { Icon } from '@/ui/Icon';
import { Input } from '@/ui/Input';
import { Loaded } from '@/ui/Loaded';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { logoOf, type Bank } from './parts/bank';
import { BankName, BankSheet } from './parts/BankSheet';
import { FieldRow } from './parts/FieldRow';

import type { Id, ScreenProps } from '@/services/routeTypes';

/**
 * Start of the form and source of its type. The keys are also the field names of the request,
 * since the whole object is sent.
 */
const blank = { name: '', bank_num: '', bank_name: '', bank_logo: '' };

/** What has to be changed first. Blanks at the ends don't count, and go out all the same. */
function complaintAbout({ name, bank_num, bank_name }: typeof blank): string | undefined {
  // The checks follow the order of the form, and the first one that fails is the only one
  // reported.
  if (!name.trim()) return '请输入持卡人！';
  if (!bank_num.trim()) return '请输入银行卡卡号！';
  // Takes 10 to 30 plain digits, so a number typed in groups such as "6222 0202 0202" is turned
  // down.
  if (!/^[0-9]{10,30}$/.test(bank_num.trim())) return '银行卡输入不正确！';
  return bank_name.trim() ? undefined : '请选择卡类型！';
}

// One more card that coins can go to
export default function WithdrawalAddBank({ route, navigation }: ScreenProps<'WithdrawalAddBank'>) {
  const [info, setInfo] = useState(blank);
  // The first bank is marked from the start, but the form counts as without a bank until the sheet
  // is confirmed.
  const [bankIndex, setBankIndex] = useState(0);
  const [showBankModal, setShowBankModal] = useState(false);
  const [isBusy, setBusy] = useState(false);
  const once = useBusy(setBusy);
  const banks = useRecord({
    url: mallApi.withdrawBanks,
    // Missing data stays undefined instead of turning into an empty list of banks.
    read: (_: { list?: Bank[] }, { data }) => data && rowsOf(data.list),
  });
  // Merges into the latest state, so that changing one field keeps the others.
  const change = (fields: Partial<typeof blank>) => setInfo(all => ({ ...all, ...fields }));

  const chooseBank = () => {
    const bank = banks.record?.[bankIndex];
    // With an empty list there is no bank at this place: the form stays as it is and the sheet
    // just closes. A bank without a logo gets the general one.
    if (bank) change({ bank_name: textOf(bank.bank_name), bank_logo: bank.logo || logoOf({}) });
    setShowBankModal(false);
  };

  // Runs inside once, as the payout does, so that a second press during the request does not add
  // the card twice.
  const save = () =>
    once(async () => {
      const complaint = complaintAbout(info);
      if (complaint) return CONST.WToast(complaint);
      const reply = await send<{ id?: Id }>(mallApi.addBankCard, info, () => '添加失败');
      // On failure the screen stays open with everything that was typed.
      if (!reply) return;
      CONST.WToast('银行卡添加成功！');
      // Who has gone somewhere else meanwhile stays there.
      if (navigation.isFocused()) navigate('Withdrawal', { bankid: reply.data?.id ?? 0, bankAddedAt: Date.now() });
      else emit('changeBankCards', undefined);
      // Closed by its key, because after navigating another screen may be in front. It has to go
      // in either case, or the finished form would still lie in the stack.
      closeScreen(route.key);
    });

  return (
    <Screen title="添加银行卡" cards>
      <Loaded {...banks.view}>
        {list => (
          <>
            <Form action="确定" busy={isBusy} onSubmit={save}>
              <Card style={styles.card}>
                <FieldRow label="持卡人">
                  <Input
                    style={styles.field}
                    value={info.name}
                    onChangeText={name => change({ name })}
                    placeholder="持卡人姓名"
                  />
                </FieldRow>
                <FieldRow label="卡号">
                  <Input
                    style={styles.field}
                    value={info.bank_num}
                    onChangeText={bank_num => change({ bank_num })}
                    placeholder="银行卡卡号"
                    keyboardType="number-pad"
                  />
                </FieldRow>
                <Pressable onPress={() => setShowBankModal(true)} accessibilityRole="button">
                  <FieldRow label="卡类型" isLast>
                    <View style={styles.field}>
                      {info.bank_name ? (
                        <BankName bank={{ bank_name: info.bank_name, logo: info.bank_logo }} />
                      ) : (
                        <Text color="muted">请选择卡类型</Text>
                      )}
                    </View>
                    <Icon name="chevron-forward" size={32} color={colors.faint} />
                  </FieldRow>
                </Pressable>
              </Card>
            </Form>
            <BankSheet
              title="选择银行"
              action="确认"
              isShow={showBankModal}
              rows={list}
              isMarked={(_, place) => place === bankIndex}
              onMark={(_, place) => setBankIndex(place)}
              onCancel={() => setShowBankModal(false)}
              onAction={chooseBank}
            />
          </>
        )}
      </Loaded>
    </Screen>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: 0 },
  field: { flex: 1 },
});
