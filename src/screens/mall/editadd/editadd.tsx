/*
 * Shows the form for a delivery address and saves what was entered. A usable addressid in the
 * route params makes it an edit: the stored address is read first and the form opens on it, while
 * without one the form opens empty. AddressForm holds the fields as they are typed and checks them
 * on submit; fields without a complaint go up to save, which sends them, passes the id to refresh
 * and closes the screen. The region tree is held by the screen and serves both the wheels and the
 * check.
 */
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { mallApi } from '@/services/endpoints';
import { closeScreen } from '@/services/navigation';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { useRecord } from '@/services/useRecord';
import { useRegions } from '@/shared/people/ProfileWheels';
import { Card } from '@/ui/Card';
import { Form } from '@/ui/Form';
import { Icon } from '@/ui/Icon';
import { Input } from '@/ui/Input';
import { Loaded } from '@/ui/Loaded';
import { phoneInput } from '@/ui/phoneInput';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { RegionPicker } from '@/ui/WheelSheet';
import { isId, type ShippingAddress } from '../parts/address';
import { FieldRow } from '../parts/FieldRow';
import { complaintAbout, fieldsOf, phoneDigits, placeOf, requestOf, type Fields } from './fields';

import type { Id, ScreenProps } from '@/services/routeTypes';

// A new address, or one that changes
export default function Editadd({ route }: ScreenProps<'editadd'>) {
  const { addressid, refresh } = route.params ?? {};
  const isStored = isId(addressid);
  const stored = useRecord<ShippingAddress>({
    url: mallApi.getAddressById,
    params: { addressId: addressid },
    // Without its id nothing could be saved.
    read: address => (isId(address.addressid) ? address : undefined),
    paused: !isStored,
  });
  const places = useRegions();

  // Without a reply it stops early: the form stays open with all that was typed, and refresh is
  // not called.
  const save = async (fields: Fields) => {
    const url = isStored ? mallApi.modifyAddress : mallApi.addAddress;
    const reply = await send<{ addressId?: Id }>(url, requestOf(fields));
    if (!reply) return;
    CONST.WToast('保存成功！');
    // A new address has '' as its addressid, so its id can come only from the reply. After an edit
    // the id in the form stands in where the reply names none.
    const saved = reply.data?.addressId;
    refresh?.({ addressid: isId(saved) ? saved : fields.addressid });
    closeScreen(route.key);
  };

  return (
    <Screen title={isStored ? '编辑地址' : '添加地址'} cards>
      {isStored ? (
        <Loaded {...stored.view}>
          {address => <AddressForm first={fieldsOf(address)} places={places} onSave={save} />}
        </Loaded>
      ) : (
        <AddressForm first={fieldsOf()} places={places} onSave={save} />
      )}
    </Screen>
  );
}

type FormProps = {
  first: Fields;
  places: ReturnType<typeof useRegions>;
  onSave: (fields: Fields) => Promise<void>;
};

function AddressForm({ first, places, onSave }: FormProps) {
  // The first fields count only when the form mounts; a later render with others leaves the typing
  // alone. That is why a stored address has to be there before the form is rendered.
  const [fields, setFields] = useState(first);
  const [isChoosing, setChoosing] = useState(false);
  const [isSaving, setSaving] = useState(false);
  const [chosen, setChosen] = useState<Id[]>([]);
  const once = useBusy(setSaving);
  // Merges into the latest state, so two changes before the next render don't undo each other.
  const change = (some: Partial<Fields>) => setFields(all => ({ ...all, ...some }));

  const submit = () =>
    once(async () => {
      // The check is as strict as the tree loaded so far. A province without an area passes while
      // the tree is empty, but is refused once the tree shows districts under that city.
      const complaint = complaintAbout(fields, places.regions);
      if (complaint) CONST.WToast(complaint);
      else await onSave(fields);
    });
  const choosePlace = () => {
    // The sheet opens at once and does not wait for the tree, which reaches it through places.
    if (!places.regions.length) void places.load();
    setChoosing(true);
  };

  return (
    <>
      <Form action="保存" busy={isSaving} onSubmit={submit}>
        <Card style={styles.card}>
          <FieldRow label="收货人：">
            <Input
              style={styles.field}
              value={fields.name}
              onChangeText={name => change({ name })}
              placeholder="请输入收货人"
            />
          </FieldRow>
          <FieldRow label="联系方式：">
            <Input
              style={styles.field}
              value={fields.mobile}
              placeholder="请输入手机号码"
              {...phoneInput(text => change({ mobile: phoneDigits(text) }))}
            />
          </FieldRow>
          <Pressable onPress={choosePlace} accessibilityRole="button">
            <FieldRow label="所在地区：">
              <Text color={fields.province ? 'ink' : 'muted'} style={styles.field}>
                {fields.province ? `${fields.province} ${fields.city} ${fields.area}` : '请选择'}
              </Text>
              <Icon name="chevron-forward" size={32} color={colors.faint} />
            </FieldRow>
          </Pressable>
          <FieldRow label="详细地址：" isLast>
            <Input
              style={[styles.field, styles.street]}
              value={fields.address}
              onChangeText={address => change({ address })}
              placeholder="请输入详细地址"
              numberOfLines={4}
              multiline
            />
          </FieldRow>
        </Card>
      </Form>
      <RegionPicker
        title="地区选择"
        isShow={isChoosing}
        onClose={() => setChoosing(false)}
        tree={places.regions}
        value={chosen}
        onChoose={regions => {
          // The ids go back to the wheels as their value. placeOf sets all six place fields, so
          // changing from a city with districts to one without also empties the old area.
          setChosen(regions.map(({ id }) => id));
          change(placeOf(regions));
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: 0 },
  field: { flex: 1, minHeight: scaleSize(42) },
  street: { height: scaleSize(4 * 42) },
});
