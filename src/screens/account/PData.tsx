import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useAppEvent, type UserChange } from '@/services/events';
import { push } from '@/services/navigation';
import { coreApi } from '@/services/endpoints';
import { useRecord } from '@/services/useRecord';
import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner, margin } from '@/base/lengths';
import { Avatar } from '@/shared/people/Avatar';
import { ProfileWheels, regionText, sexLabel, type ProfileWheel } from '@/shared/people/ProfileWheels';
import { MainButton } from '@/ui/MainButton';
import { cardPage } from '@/ui/Card';
import { Menu, MenuRow } from '@/ui/MenuRow';
import { LoadFailed } from '@/ui/LoadFailed';
import { scaleSize } from '@/base/scale';
import { Screen } from '@/ui/Screen';
import { Spinner } from '@/ui/Spinner';
import { isOne } from '@/base/text';
import { useNewPicture } from '@/services/useNewPicture';
import { isStaff, profileOf, type Profile } from './parts/profile';
import { RewardDialog } from './parts/RewardDialog';
import { useSaveProfile } from './parts/saveProfile';

const AVATAR_SIZE = 300;

const isKnown = (profile: Profile) => Object.keys(profile).length > 0;

// The learner's own profile
export default function PData() {
  const [profile, setProfile] = useState<Profile>({});
  const [picker, setPicker] = useState<ProfileWheel>();
  const { save, saving, isBusy, isOwn, reward, closeReward } = useSaveProfile(true);
  // An upload ends long after the render in which it began.
  const latest = useRef(profile);
  const pictureWaits = useRef(false);

  const change = (fields: Profile) => {
    latest.current = { ...latest.current, ...fields };
    setProfile(latest.current);
  };

  const { view } = useRecord({ url: coreApi.userInfo, read: profileOf, onLoad: change });

  const handleBindData = ({ user }: UserChange) => {
    const { head, nickname, name, signature } = user;
    if (!isOne(user.oper) && isKnown(latest.current)) change({ head, nickname, name, signature });
  };
  useAppEvent('changeUserData', news => {
    // News of this screen's own changes may be older than what it shows.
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

  return (
    <Screen title="个人信息" cards>
      {view.hasFailed && <LoadFailed onRetry={view.onRetry} />}
      {isKnown(profile) && (
        <ScrollView contentContainerStyle={cardPage}>
          <Menu>
            <MenuRow
              label="头像"
              value={
                <View style={styles.avatar}>
                  <Avatar head={profile.head} size={112} />
                  {uploading && <Spinner color={colors.white} style={styles.uploading} />}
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
            <MenuRow label="地区选择" value={regionText(profile)} onPress={() => setPicker('region')} />
            <MenuRow label="职业" value={profile.requireType} onPress={() => setPicker('profession')} />
          </Menu>
          <MainButton title="保存" busy={saving} onPress={submit} style={styles.save} />
        </ScrollView>
      )}
      <ProfileWheels profile={profile} open={picker} onClose={() => setPicker(undefined)} onChange={change} />
      <RewardDialog reward={reward} onClose={closeReward} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  avatar: { marginVertical: scaleSize(20) },
  uploading: { position: 'absolute', inset: 0, borderRadius: corner.round, backgroundColor: colors.shade },
  save: { marginHorizontal: margin, marginTop: scaleSize(24) },
});
