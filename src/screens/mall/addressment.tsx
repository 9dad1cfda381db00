/*
 * Shows the address book with two tools under each address: make it the default, or delete it.
 * Both ask the server first and then adjust the loaded list in place, without reading it again.
 * The list from useAddresses is the one state they share, and the cards are drawn from it.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { isOne, same } from '@/base/text';
import { mallApi } from '@/services/endpoints';
import { send } from '@/services/request';
import { confirm } from '@/ui/confirm';
import { BusyGroup, BusyPressable } from '@/ui/BusyPressable';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { AddressBook, AddressCard, useAddresses } from './parts/AddressBook';

import type { ShippingAddress } from './parts/address';

/**
 * Used both as the text handed to send and as a toast of its own, so the two ways of telling it
 * read alike.
 */
const DELETED = '删除成功';

// The learner's addresses: one of them is where orders begin
export default function Addressment() {
  const list = useAddresses();

  // A failed request leaves the list untouched, so the mark never moves before the server has
  // agreed.
  const makeDefault = async ({ addressid }: ShippingAddress) => {
    if (!(await send(mallApi.modifyAddressDefault, { addressId: addressid }))) return;
    CONST.WToast('信息已成功修改');
    // Rewrites every row, not just the chosen one: the old default has to lose its mark, or two
    // would show.
    list.change(rows => rows.map(row => ({ ...row, isdefault: same(row.addressid, addressid) ? '1' : '0' })));
  };

  const remove = async ({ addressid, isdefault }: ShippingAddress) => {
    // Stops before the question and the request, so another address has to become the default
    // first.
    if (isOne(isdefault)) return CONST.WToast('默认地址不能删除');
    if (!(await confirm('确认删除该地址？'))) return;
    // Both flags are set inside the callback that send calls on a refusal. They carry its findings
    // out, because the reply itself is then empty.
    let isGone = false;
    let isTold = false;
    const reply = await send(mallApi.deleteAddress, { addressId: addressid }, ({ code, message, msg }) => {
      // The academy's 500 means that the address is gone, too.
      isGone = same(code, 500);
      // Without any text from the server, send is given the one to show. The toast below must then
      // be left out, or it would appear twice.
      isTold = isGone && !message && !msg;
      return isTold ? DELETED : undefined;
    });
    // Any other failure keeps the address in the list.
    if (!reply && !isGone) return;
    if (!isTold) CONST.WToast(DELETED);
    list.remove(addressid);
  };

  return (
    <BusyGroup>
      <AddressBook title="我的地址" list={list}>
        {(address, edit) => (
          <AddressCard address={address} onEdit={edit}>
            <Tools address={address} onDefault={() => makeDefault(address)} onRemove={() => remove(address)} />
          </AddressCard>
        )}
      </AddressBook>
    </BusyGroup>
  );
}

type ToolsProps = { address: ShippingAddress; onDefault: () => unknown; onRemove: () => unknown };

const Tools = ({ address: { isdefault }, onDefault, onRemove }: ToolsProps) => {
  // The icon, its colour and the state told to screen readers all follow this one value.
  const isDefault = isOne(isdefault);
  return (
    <View style={styles.tools}>
      <BusyPressable
        style={styles.choice}
        onPress={onDefault}
        hitSlop={12}
        accessibilityRole="radio"
        aria-checked={isDefault}
      >
        <Icon
          name={isDefault ? 'checkmark-circle' : 'ellipse-outline'}
          color={isDefault ? colors.amber : colors.faint}
        />
        <Text look="small">设为默认</Text>
      </BusyPressable>
      <BusyPressable
        style={styles.bin}
        onPress={onRemove}
        hitSlop={12}
        accessibilityRole="button"
        accessibilityLabel="删除"
      >
        <Icon name="trash-outline" size={32} color={colors.soft} />
      </BusyPressable>
    </View>
  );
};

const styles = StyleSheet.create({
  tools: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: scaleSize(24),
    paddingTop: scaleSize(20),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.edge,
  },
  choice: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(12) },
  bin: {
    width: scaleSize(56),
    height: scaleSize(56),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(28),
    backgroundColor: colors.sand,
  },
});
