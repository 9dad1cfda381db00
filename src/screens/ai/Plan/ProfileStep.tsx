/*
 * Asks for gender, age range and, if wanted, a region, but holds none of these itself: the values
 * come in as profile, and each choice goes out through onChange. RegionField turns the names in
 * the profile into picker ids and back. The submit button runs onSubmit through useBusy, whose
 * flag sets its label and disables it. Required fields are only marked here, so the button can be
 * pressed without them.
 */
import { useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { useBusy } from '@/services/useBusy';
import { useRegions } from '@/shared/people/ProfileWheels';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { MainButton } from '@/ui/MainButton';
import { Pills } from '@/ui/Pills';
import { Span, Text } from '@/ui/Text';
import { RegionPicker, type Region } from '@/ui/WheelSheet';
import { PROFILE_AGE_OPTIONS, PROFILE_GENDER_OPTIONS, type Profile } from './profile';
import { StepHead } from './StepHead';

type Props = {
  identity: string;
  profile: Profile;
  /**
   * Takes just the fields that change: a pill sends one, the region picker sends province and city
   * together, so an old city cannot stay behind under a new province.
   */
  onChange: (fields: Partial<Profile>) => void;
  /** Yields once the profile is saved, or could not be. */
  onSubmit: () => Promise<void>;
};

export function ProfileStep({ identity, profile, onChange, onSubmit }: Props) {
  const [profileSubmitting, setProfileSubmitting] = useState(false);
  // The flag follows the promise of onSubmit, so that promise has to settle even when saving
  // fails, or the button would stay disabled.
  const once = useBusy(setProfileSubmitting);
  return (
    <>
      <StepHead title="信息完善" identity={identity} />
      <Card style={styles.card}>
        <Text look="note">性别、年龄段必填；地区选填（省/市）</Text>
        <Group title="性别" isNeeded>
          <Pills
            choices={PROFILE_GENDER_OPTIONS}
            isChosen={gender => gender === profile.gender}
            onPress={gender => onChange({ gender })}
          />
        </Group>
        <Group title="年龄段" isNeeded>
          <Pills
            choices={PROFILE_AGE_OPTIONS}
            isChosen={ageRange => ageRange === profile.ageRange}
            onPress={ageRange => onChange({ ageRange })}
          />
        </Group>
        <Group title="地区（选填）">
          <RegionField profile={profile} onChange={onChange} />
        </Group>
      </Card>
      <MainButton
        title={profileSubmitting ? '提交中...' : '提交查看结果'}
        disabled={profileSubmitting}
        onPress={() => once(onSubmit)}
        style={[styles.button, profileSubmitting && styles.faded]}
      />
    </>
  );
}

const Group = ({ title, isNeeded, children }: { title: string; isNeeded?: boolean; children: ReactNode }) => (
  <View style={styles.group}>
    <Text bold>
      {title}
      {isNeeded && <Span color="red">*</Span>}
    </Text>
    {children}
  </View>
);

/**
 * Doubles as the first entry of the picker and as the placeholder text. onChoose recognises it by
 * object identity, so it has to stay one shared constant; choosing it clears province and city.
 */
const NOWHERE: Region = { id: '', name: '请选择省 / 市' };

function RegionField({ profile: { province, city }, onChange }: Pick<Props, 'profile' | 'onChange'>) {
  const [isOpen, setIsOpen] = useState(false);
  const tree = [NOWHERE, ...useRegions().regions];
  // The profile keeps names, the picker wants ids. A name that the tree does not have gives
  // undefined ids, while the field still shows the name.
  const chosen = tree.find(({ name }) => name === province);
  // 广东省 with an empty city gives "广东省" with no trailing space; two empty names give "", and the
  // placeholder shows.
  const text = [province, city].filter(Boolean).join(' ');
  return (
    <>
      <Pressable
        style={({ pressed }) => [styles.field, pressed && styles.pressed]}
        onPress={() => setIsOpen(true)}
        accessibilityRole="button"
      >
        <Text color={text ? 'ink' : 'muted'} lines={1} style={styles.region}>
          {text || NOWHERE.name}
        </Text>
        <Icon name="chevron-down" size={30} color={colors.muted} />
      </Pressable>
      <RegionPicker
        title="地区选择"
        isShow={isOpen}
        onClose={() => setIsOpen(false)}
        isCoarse
        tree={tree}
        value={[chosen?.id, chosen?.child?.find(({ name }) => name === city)?.id]}
        onChoose={([first, second]) =>
          onChange({ province: first === NOWHERE ? '' : first.name, city: second?.name ?? '' })
        }
      />
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: scaleSize(32) },
  group: { gap: scaleSize(20) },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(12),
    minHeight: scaleSize(80),
    paddingHorizontal: scaleSize(28),
    borderRadius: corner.card,
    backgroundColor: colors.sand,
  },
  pressed: { opacity: 0.7 },
  region: { flex: 1 },
  button: { marginHorizontal: margin },
  faded: { opacity: 0.6 },
});
