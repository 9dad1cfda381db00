/*
 * Draws the card that says who receives an order, in one of three forms: two fields for a name and
 * a number, the address of a parcel, or a note that the receiver is still being read or could not
 * be read. The screen decides which of them stands. None keeps state: typing goes out through
 * onChange, and the ways to the address list or the address form go through onOpen.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { textOf } from '@/base/text';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { Input } from '@/ui/Input';
import { Loaded } from '@/ui/Loaded';
import { phoneInput } from '@/ui/phoneInput';
import { SmallButton } from '@/ui/SmallButton';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';
import { isId, type ShippingAddress } from '../parts/address';
import { Receiver } from '../parts/AddressBook';
import { FieldRow } from '../parts/FieldRow';

import type { Id } from '@/services/routeTypes';
import type { Contact, Receiver as Receiving } from './sums';

/**
 * onChange gets just the field that was typed in, such as { name: '禾苗' }. Whoever handles it has
 * to merge it into the contact, or the other field is lost.
 */
type ContactProps = { contact: Contact; onChange: (fields: Contact) => void };

/** Who gets what needs no parcel. */
export const ContactCard = ({ contact: { name, mobile }, onChange }: ContactProps) => (
  <Card style={styles.contact}>
    <FieldRow label="姓名：">
      <Input
        style={styles.field}
        value={textOf(name)}
        onChangeText={text => onChange({ name: text })}
        placeholder="请输入姓名"
      />
    </FieldRow>
    <FieldRow label="联系方式：" isLast>
      <Input
        style={styles.field}
        value={textOf(mobile)}
        placeholder="请输入联系方式"
        {...phoneInput(mobile => onChange({ mobile }))}
      />
    </FieldRow>
  </Card>
);

/** The way to another address; the one that stands is named. */
type Open = (name: 'AddressList' | 'editadd', standing?: Id) => void;

type AddressProps = { address: ShippingAddress; onOpen: Open };

/** Where the parcel goes, and the way to another place. */
export function ParcelCard({ address, onOpen }: AddressProps) {
  // An address without its street text counts as none to show. If it has an id all the same, the
  // press leads to the list with that id; without one it leads to the form for a new address.
  const onChoose = () => onOpen('AddressList', address.addressid);
  if (!address.address) {
    const isKnown = isId(address.addressid);
    return (
      <Card onPress={isKnown ? onChoose : () => onOpen('editadd')} style={styles.parcel}>
        <Icon name="add-circle" size={44} color={colors.amber} />
        <Text>{isKnown ? '选择地址' : '新增地址'}</Text>
      </Card>
    );
  }
  // Missing place names become empty strings, as the template would otherwise print the word
  // undefined.
  return (
    <Card onPress={onChoose} style={styles.parcel}>
      <Icon name="location" size={44} color={colors.amber} />
      <View style={styles.words}>
        <Receiver address={address} />
        <Text look="small" color="soft">
          {`${address.provincename ?? ''} ${address.cityname ?? ''} ${address.areaname ?? ''}${address.address}`}
        </Text>
      </View>
      <Icon name="chevron-forward" size={32} color={colors.faint} />
    </Card>
  );
}

/**
 * Loaded serves here for its waiting and failed states alone, hence the null child: once the
 * receiver is read, another card takes over. Without onOpen a failure offers no other address,
 * which is how an order received online is shown.
 */
type UnreadProps = { view: Omit<ComponentProps<typeof Loaded<Receiving>>, 'children'>; onOpen?: Open };

/** Who gets the order is not known yet. An address that can't be had may give way to another one. */
export const UnreadCard = ({ view, onOpen }: UnreadProps) => (
  <Card style={[styles.parcel, styles.unread]}>
    <Text color="muted" style={styles.words}>
      {view.hasFailed ? '收货信息读取失败' : '正在读取收货信息'}
    </Text>
    {view.hasFailed && onOpen && <SmallButton title="换个地址" onPress={() => onOpen('AddressList')} />}
    <Loaded {...view} waiting={<Spinner />} small>
      {null}
    </Loaded>
  </Card>
);

const styles = StyleSheet.create({
  contact: { paddingVertical: 0 },
  field: { flex: 1 },
  parcel: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20) },
  // As high as most addresses: what is below stays where it is.
  unread: { minHeight: scaleSize(188) },
  words: { flex: 1, gap: scaleSize(8) },
});
