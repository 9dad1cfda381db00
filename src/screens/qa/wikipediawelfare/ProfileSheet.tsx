/*
 * Collects personal details in a sheet and saves them with one request. The loaded user record is
 * the base, `edited` holds only what was changed here, and `profile` merges the two for the
 * inputs, the wheels and `submit`. Name and phone are typed in place, while the other rows open a
 * wheel; both ways end in `change`. A successful save shows a toast and closes the sheet.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { CONST } from '@/base/CONST';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { isRecord } from '@/base/text';
import { askApi, coreApi } from '@/services/endpoints';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { useRecord } from '@/services/useRecord';
import { ProfileWheels, regionText, sexLabel, type Personal, type ProfileWheel } from '@/shared/people/ProfileWheels';
import { Input } from '@/ui/Input';
import { Loaded } from '@/ui/Loaded';
import { MainButton } from '@/ui/MainButton';
import { Menu, MenuRow } from '@/ui/MenuRow';
import { phoneInput } from '@/ui/phoneInput';
import { Sheet } from '@/ui/Sheet';
import { Waiting } from '@/ui/Waiting';

import type { Id } from '@/services/routeTypes';

type Profile = Personal & { name?: string; phone?: Id };

type Props = { isShow: boolean; onClose: () => void };

/** What the academy wants to know before the trial. What is typed stays while the sheet is closed. */
export function ProfileSheet({ isShow, onClose }: Props) {
  const [isSaving, setSaving] = useState(false);
  const once = useBusy(setSaving);
  // Isn't cleared on closing or after saving, so these values keep covering the loaded record for
  // as long as the component is mounted.
  const [edited, setEdited] = useState<Profile>({});
  // Names the wheel that is open; undefined means none.
  const [wheel, setWheel] = useState<ProfileWheel>();
  const { record, view } = useRecord({
    url: coreApi.userInfo,
    // A reply whose `user` isn't a record yields undefined, so it isn't taken for a profile with
    // empty fields.
    read: ({ user }: { user?: Profile }) => (isRecord(user) ? user : undefined),
  });
  // The order matters: with a record of name 'A' and phone 1 and an edit of name 'B', the result
  // is name 'B' and phone 1. A field that was emptied holds '' and wins over the record as well.
  const profile = { ...record, ...edited };
  // Merges into the latest edits rather than those of this render, so two changes in quick
  // succession both survive.
  const change = (fields: Profile) => setEdited(now => ({ ...now, ...fields }));

  const submit = () =>
    once(async () => {
      // All fields go out on every save, changed or not. One that is missing from the record is
      // sent as an empty string, and `birth` travels under the name `birthday`.
      const { name = '', birth = '', sex = '', phone = '', province = '', city = '', area = '' } = profile;
      const fields = {
        name,
        birthday: birth,
        sex,
        phone,
        province,
        city,
        area,
        partitionid: profile.partitionid ?? '',
      };
      // When the request fails the sheet stays open with the edits in place, and no success toast
      // appears.
      if (!(await send(askApi.editUserInfo, fields))) return;
      CONST.WToast('保存成功！');
      onClose();
    });

  // The value passes through `String` because a phone may arrive as a number. For the phone, the
  // props from `phoneInput` are spread last, so they take precedence over those set above them.
  const field = (label: string, name: 'name' | 'phone') => (
    <MenuRow
      label={label}
      arrow={false}
      value={
        <Input
          style={styles.field}
          value={String(profile[name] ?? '')}
          onChangeText={text => change({ [name]: text })}
          placeholder="请填写"
          accessibilityLabel={label}
          {...(name === 'phone' && phoneInput(phone => change({ phone })))}
        />
      }
    />
  );
  // The wheels are siblings of the sheet and not its children. They read the merged `profile`, so
  // a wheel opened a second time starts from the earlier edit.
  return (
    <>
      <Sheet isShow={isShow} onClose={onClose} closesOutside title="完善个人资料">
        {/* An empty form, saved, would empty what the academy knows. */}
        <Loaded {...view} waiting={<Waiting style={styles.waiting} />}>
          <ScrollView style={[styles.rows, isSaving && styles.resting]} keyboardShouldPersistTaps="handled">
            <Menu>
              {field('真实姓名', 'name')}
              {field('手机号', 'phone')}
              <MenuRow label="生日" value={profile.birth} onPress={() => setWheel('birth')} />
              <MenuRow label="性别" value={sexLabel(profile.sex)} onPress={() => setWheel('sex')} />
              <MenuRow label="地区选择" value={regionText(profile)} onPress={() => setWheel('region')} />
              <MenuRow label="职业" value={profile.requireType} onPress={() => setWheel('profession')} />
            </Menu>
          </ScrollView>
          <View style={styles.buttons}>
            <MainButton title="取消" look="plain" onPress={onClose} style={styles.button} />
            <MainButton title="保存" busy={isSaving} onPress={submit} style={styles.button} />
          </View>
        </Loaded>
      </Sheet>
      <ProfileWheels profile={profile} open={wheel} onClose={() => setWheel(undefined)} onChange={change} fromToday />
    </>
  );
}

const styles = StyleSheet.create({
  rows: { flexGrow: 0, flexShrink: 1 },
  resting: { opacity: 0.6, pointerEvents: 'none' },
  waiting: { minHeight: scaleSize(600) },
  field: { width: '100%', textAlign: 'right' },
  buttons: { flexDirection: 'row', gap: scaleSize(24), marginHorizontal: margin, marginVertical: scaleSize(20) },
  button: { flex: 1 },
});
