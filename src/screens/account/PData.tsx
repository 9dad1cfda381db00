import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { Image } from 'expo-image';

import { useAppEvent, type UserChange } from '@/services/events';
import { push } from '@/services/navigation';
import { coreApi } from '@/services/endpoints';
import { getFetch, isOk } from '@/services/request';
import { settings } from '@/base/settings';
import { CONST } from '@/base/CONST';
import { MainButton } from '@/ui/MainButton';
import { pictureUrl } from '@/base/mediaUrl';
import { MenuRow } from '@/ui/MenuRow';
import { LoadFailed } from '@/ui/LoadFailed';
import { scaleSize } from '@/base/scale';
import { Screen } from '@/ui/Screen';
import { isOne } from '@/base/text';
import { useNewPicture } from '@/services/useNewPicture';
import { DatePicker, OptionPicker, RegionPicker, type Region } from '@/ui/WheelSheet';
import { birthDate, dateText, isStaff, SEXES, sexLabel, type Profile } from './parts/profile';
import { RewardDialog } from './parts/RewardDialog';
import { useSaveProfile } from './parts/saveProfile';

import type { Option } from '@/ui/Wheel';

const AVATAR_SIZE = 300;
const FIRST_DAY = new Date(1900, 1, 1);

type Picker = 'birth' | 'sex' | 'region' | 'profession';

const isKnown = (profile: Profile) => Object.keys(profile).length > 0;

/** The professions and the regions to choose from. */
function useChoices() {
  const [professions, setProfessions] = useState<Option[]>([]);
  const [regions, setRegions] = useState<Region[]>([]);
  useEffect(() => {
    getFetch<{ list?: { id: string; sarea_name: string }[] }>(coreApi.getRequireType, {}, reply => {
      if (isOk(reply))
        setProfessions((reply.data?.list ?? []).map(each => ({ value: each.id, label: each.sarea_name })));
    });
    getFetch<{ list?: Region[] }>(coreApi.getAreaList, {}, reply => {
      if (isOk(reply)) setRegions(reply.data?.list ?? []);
    });
  }, []);
  return { professions, regions };
}

// The learner's own profile
export default function PData() {
  const [profile, setProfile] = useState<Profile>({});
  const [failed, setFailed] = useState(false);
  const [picker, setPicker] = useState<Picker>();
  const { professions, regions } = useChoices();
  const { save, saving, isBusy, isOwn, reward, closeReward } = useSaveProfile(true);
  // An upload ends long after the render in which it began.
  const latest = useRef(profile);
  const pictureWaits = useRef(false);

  const change = (fields: Profile) => {
    latest.current = { ...latest.current, ...fields };
    setProfile(latest.current);
  };

  const load = async () => {
    setFailed(false);
    // The callback is there for the request's own error notes.
    const reply = await getFetch<{ user?: Profile }>(coreApi.userInfo, {}, () => {});
    if (isOk(reply)) change(reply?.data?.user ?? {});
    else setFailed(true);
  };
  const open = useEffectEvent(load);
  useEffect(() => void open(), []);

  const handleBindData = ({ user }: UserChange) => {
    const { head, nickname, name, signature } = user;
    if (!isOne(user.oper) && isKnown(latest.current)) change({ head, nickname, name, signature });
  };
  useAppEvent('changeUserData', news => {
    // The screen knows its own, and may know a newer picture by now.
    if (!isOwn(news.user)) handleBindData(news);
  });

  const submit = async () => {
    if (isBusy()) return;
    let saved;
    do {
      pictureWaits.current = false;
      saved = await save(latest.current);
    } while (pictureWaits.current);
    if (saved && !saved.rewarded) CONST.WToast('修改成功');
  };

  const { uploading, changePhoto } = useNewPicture(AVATAR_SIZE, AVATAR_SIZE, ({ url }) => {
    change({ head: url });
    // A save under way left without the picture; another one follows it.
    pictureWaits.current = true;
    return submit();
  });

  const edit = (name: '昵称' | '签名' | '真实姓名') => () => push('PUpdate', { name, refresh: handleBindData });
  const sheet = (title: string, which: Picker) => ({
    title,
    isShow: picker === which,
    onClose: () => setPicker(undefined),
  });
  const { province, city, area } = profile;

  return (
    <Screen title="个人信息">
      {failed && <LoadFailed onRetry={load} />}
      {isKnown(profile) && (
        <ScrollView contentContainerStyle={styles.page}>
          <MenuRow
            label="头像"
            value={
              <View>
                <Image source={pictureUrl(profile.head || settings.defaultAvatar)} style={styles.avatar} />
                {uploading && <ActivityIndicator color="#fff" style={styles.uploading} />}
              </View>
            }
            onPress={uploading ? undefined : changePhoto}
          />
          <MenuRow label="昵称" value={profile.nickname} onPress={edit('昵称')} />
          {isStaff(profile) && <MenuRow label="签名" value={profile.signature} onPress={edit('签名')} />}
          <MenuRow label="真实姓名" value={profile.name} onPress={edit('真实姓名')} />
          <MenuRow label="手机号" value={profile.phone} onPress={() => push('ChangePhone', { type: 1 })} />
          <MenuRow label="生日" value={profile.birth} onPress={() => setPicker('birth')} />
          <MenuRow label="性别" value={sexLabel(profile.sex)} onPress={() => setPicker('sex')} />
          <MenuRow
            label="地区选择"
            value={[province, city, area].filter(Boolean).join(' ')}
            onPress={() => setPicker('region')}
          />
          <MenuRow label="职业" value={profile.requireType} onPress={() => setPicker('profession')} last />
          <MainButton title="保存" busy={saving} onPress={submit} style={styles.save} />
        </ScrollView>
      )}
      <DatePicker
        {...sheet('日期选择', 'birth')}
        min={FIRST_DAY}
        max={new Date()}
        value={birthDate(profile.birth)}
        onChoose={date => change({ birth: dateText(date) })}
      />
      <OptionPicker
        {...sheet('性别选择', 'sex')}
        options={SEXES}
        value={profile.sex}
        onChoose={({ value }) => change({ sex: value })}
      />
      <RegionPicker
        {...sheet('地区选择', 'region')}
        tree={regions}
        value={[profile.province_code, profile.city_code, profile.area_code]}
        onChoose={([first, second, third]) =>
          change({
            province_code: first.id,
            province: first.name,
            city_code: second?.id,
            city: second?.name,
            area_code: third?.id,
            area: third?.name,
          })
        }
      />
      <OptionPicker
        {...sheet('职业选择', 'profession')}
        options={professions}
        value={profile.partitionid}
        onChoose={({ value, label }) => change({ partitionid: value, requireType: label })}
      />
      <RewardDialog reward={reward} onClose={closeReward} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: scaleSize(60) },
  avatar: { width: scaleSize(128), height: scaleSize(128), marginVertical: scaleSize(16), borderRadius: scaleSize(64) },
  uploading: {
    position: 'absolute',
    inset: 0,
    marginVertical: scaleSize(16),
    borderRadius: scaleSize(64),
    backgroundColor: 'rgba(0,0,0,0.4)',
  },
  save: { marginHorizontal: scaleSize(32), marginTop: scaleSize(56) },
});
