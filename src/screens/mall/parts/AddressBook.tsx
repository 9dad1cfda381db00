/*
 * Shows saved addresses as a paged list and leads to the editor for a new or an existing one. The
 * list is made by `useAddresses` and handed in by the caller, so a screen can work on the same
 * list object that is shown here, and its render function decides what a row looks like. Adding
 * and editing pass the same callback along with the route, and the list is loaded again through
 * it. `AddressCard` is a ready row for such a list: `Receiver` on top, then region and street,
 * then whatever the caller puts below.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { isOne } from '@/base/text';
import { mallApi } from '@/services/endpoints';
import { push } from '@/services/navigation';
import { usePagedList } from '@/services/usePagedList';
import { ActionBar } from '@/ui/ActionBar';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { MainButton } from '@/ui/MainButton';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { isId, type ShippingAddress } from './address';

/** The learner's addresses, page by page. */
export const useAddresses = () =>
  usePagedList<ShippingAddress>({
    url: mallApi.getAddressList,
    rows: (data: { addressList?: ShippingAddress[] }) => data.addressList,
    idOf: ({ addressid }) => addressid,
  });

type Props = {
  title: string;
  list: ReturnType<typeof useAddresses>;
  /** Given the way to change an address. */
  children: (address: ShippingAddress, edit: () => void) => ReactNode;
};

/** A screen of addresses, and the way to one more. What was saved in the editor is read anew. */
export function AddressBook({ title, list, children }: Props) {
  const refresh = ({ addressid }: ShippingAddress) => {
    // An id that is missing, 0 or not a number fails `isId`, and the list stays as it is. The
    // reload isn't awaited, so whoever calls back goes on at once.
    if (isId(addressid)) void list.refresh();
  };
  // Each row gets an `edit` bound to its own `addressid`, while the button below pushes the same
  // route without one, which opens the editor for a new address.
  return (
    <Screen title={title} cards>
      <PagedList
        {...list.view}
        isshowempy
        emptymsg="暂无信息"
        contentStyle={styles.list}
        renderItemView={address => (
          <View style={styles.row}>
            {children(address, () => push('editadd', { addressid: address.addressid, refresh }))}
          </View>
        )}
      />
      <ActionBar>
        <MainButton title="添加收货地址" onPress={() => push('editadd', { refresh })} style={styles.add} />
      </ActionBar>
    </Screen>
  );
}

/**
 * `Receiver` borrows these props but has the opposite default for `tagsDefault`: the tag is off in
 * a card unless asked for, and on where `Receiver` stands alone.
 */
type CardProps = {
  address: ShippingAddress;
  /** A small tag says which one orders begin with. */
  tagsDefault?: boolean;
  onEdit: () => void;
  /**
   * Without it `Opener` returns its children bare, so no button that does nothing is announced.
   */
  onPress?: () => void;
  children?: ReactNode;
};

/** Who gets parcels, and where. */
export const AddressCard = ({ address, tagsDefault = false, onEdit, onPress, children }: CardProps) => (
  <Card onPress={onPress} hasButtons>
    <View style={styles.top}>
      <Opener onPress={onPress}>
        <Receiver address={address} tagsDefault={tagsDefault} />
      </Opener>
      <Pressable style={styles.edit} onPress={onEdit} hitSlop={16} accessibilityRole="button">
        <Text look="note">编辑</Text>
        <Icon name="chevron-forward" size={26} color={colors.muted} />
      </Pressable>
    </View>
    <Text look="small" color="soft">
      {[address.provincename, address.cityname, address.areaname, address.address].filter(Boolean).join(' ')}
    </Text>
    {children}
  </Card>
);

/** What a screen reader chooses the address by. */
const Opener = ({ onPress, children }: { onPress?: () => void; children: ReactNode }) =>
  onPress ? (
    <Pressable style={styles.opener} onPress={onPress} accessibilityRole="button">
      {children}
    </Pressable>
  ) : (
    children
  );

/** Name and number, with a tag for the address that orders begin with. */
export const Receiver = ({ address: { name, mobile, isdefault }, tagsDefault = true }: Omit<CardProps, 'onEdit'>) => (
  <View style={styles.receiver}>
    <Text look="heading" style={styles.name}>
      {name}
    </Text>
    <Text look="heading">{mobile}</Text>
    {tagsDefault && isOne(isdefault) && (
      <Text look="tiny" color="brown" style={styles.tag}>
        默认
      </Text>
    )}
  </View>
);

/**
 * `opener` and `receiver` both need `flex: 1`: without `onPress` the receiver is itself the child
 * of the top row, and has to push the edit button to the right edge.
 */
const styles = StyleSheet.create({
  list: { paddingTop: scaleSize(12), paddingBottom: scaleSize(40) },
  row: { marginBottom: scaleSize(24) },
  add: { flex: 1 },
  top: { flexDirection: 'row', alignItems: 'flex-start', gap: scaleSize(20), marginBottom: scaleSize(12) },
  opener: { flex: 1, flexDirection: 'row' },
  edit: { flexDirection: 'row', alignItems: 'center', height: scaleSize(45) },
  receiver: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: scaleSize(20) },
  name: { flexShrink: 1 },
  tag: {
    paddingHorizontal: scaleSize(14),
    borderRadius: scaleSize(8),
    backgroundColor: colors.cream,
    overflow: 'hidden',
  },
});
