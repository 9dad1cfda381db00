import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { textOf } from '@/base/text';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { Input } from '@/ui/Input';
import { phoneInput } from '@/ui/phoneInput';
import { Text } from '@/ui/Text';
import { isId, type ShippingAddress } from '../parts/address';
import { Receiver } from '../parts/AddressBook';
import { FieldRow } from '../parts/FieldRow';

import type { Contact } from './sums';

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

type AddressProps = { address: ShippingAddress; onChoose: () => void; onAdd: () => void };

/** Where the parcel goes, and the way to another place. */
export function ParcelCard({ address, onChoose, onAdd }: AddressProps) {
  if (!address.address) {
    const isKnown = isId(address.addressid);
    return (
      <Card onPress={isKnown ? onChoose : onAdd} style={styles.parcel}>
        <Icon name="add-circle" size={44} color={colors.amber} />
        <Text>{isKnown ? '选择地址' : '新增地址'}</Text>
      </Card>
    );
  }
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

const styles = StyleSheet.create({
  contact: { paddingVertical: 0 },
  field: { flex: 1 },
  parcel: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20) },
  words: { flex: 1, gap: scaleSize(8) },
});
