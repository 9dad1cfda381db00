/*
 * Keeps one draft of the learner's profile and saves it whole. The loaded record, the wheels, a
 * new picture and news from elsewhere all enter through `change`, which writes the ref `latest`
 * before the state, so that a save can read the newest draft without waiting for a render. Choices
 * on the wheels stay in the draft until the button sends them, while a picture is saved as soon as
 * it is uploaded. The text rows open PUpdate, which saves by itself and hands its result back
 * through `refresh`.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useAppEvent, type UserChange } from '@/services/events';
import { push } from '@/services/navigation';
import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner } from '@/base/lengths';
import { Avatar } from '@/shared/people/Avatar';
import { ProfileWheels, regionText, sexLabel, type ProfileWheel } from '@/shared/people/ProfileWheels';
import { ActionBar } from '@/ui/ActionBar';
import { MainButton } from '@/ui/MainButton';
import { cardPage } from '@/ui/Card';
import { Menu, MenuRow } from '@/ui/MenuRow';
import { LoadFailed } from '@/ui/LoadFailed';
import { scaleSize } from '@/base/scale';
import { Screen } from '@/ui/Screen';
import { Spinner } from '@/ui/Spinner';
import { Waiting } from '@/ui/Waiting';
import { isOne } from '@/base/text';
import { useNewPicture } from '@/services/useNewPicture';
import { isStaff, type Profile } from './parts/profile';
import { RewardDialog } from './parts/RewardDialog';
import { profileWith, useProfile, useSaveProfile } from './parts/saveProfile';

const AVATAR_SIZE = 300;

/**
 * The state starts as an empty object and `profileOf` lets no empty record through, so a single
 * key means that the record has arrived.
 */
const isKnown = (profile: Profile) => Object.keys(profile).length > 0;

// The learner's own profile
export default function PData() {
  const [profile, setProfile] = useState<Profile>({});
  const [picker, setPicker] = useState<ProfileWheel>();
  // With `true` a save also carries the three region codes, which PUpdate leaves out.
  const { save, saving, isBusy, isOwn, reward, closeReward } = useSaveProfile(true);
  // An upload ends long after the render in which it began.
  const latest = useRef(profile);
  // Stays true until the screen goes: from the first upload on, a `head` from outside is ignored.
  const hasNewPicture = useRef(false);
  // Set in the effect and not as the initial value, so that an effect that is cleaned up and run
  // again turns it back to true.
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => void (isOpen.current = false);
  }, []);

  // Two changes before the next render add up, because the second builds on the ref and not on the
  // rendered `profile`. A key that is present but undefined still overwrites the draft.
  const change = (fields: Profile) => {
    latest.current = { ...latest.current, ...fields };
    setProfile(latest.current);
  };

  const { view } = useProfile(change);

  // Takes only four fields from a save made elsewhere. That save carries the whole record, so
  // merging all of it would undo wheel choices not yet saved here: a newly picked `sex` would fall
  // back to the old one. Before the record has loaded nothing is merged, or these few fields would
  // pass for a full profile and a save would empty the rest.
  const handleBindData = ({ user }: UserChange) => {
    if (isOne(user.oper) || !isKnown(latest.current)) return;
    const { head, nickname, name, signature } = user;
    // A name that was saved before the new picture comes with the old one.
    change({ nickname, name, signature, ...(!hasNewPicture.current && { head }) });
  };
  useAppEvent('changeUserData', news => {
    // News of this screen's own changes may be older than what it shows.
    if (!isOwn(news.user)) handleBindData(news);
  });

  // `save` calls `chosen` only when its turn comes, so the draft is read at sending. With two
  // saves queued, the first ends while `isBusy` is still true and stays silent. A rewarded save
  // shows the dialog instead of the toast.
  const store = async (chosen: () => Profile | Promise<Profile | undefined>) => {
    const saved = await save(chosen);
    // Of several one after the other the last one tells.
    if (saved && !saved.rewarded && !isBusy()) CONST.WToast('修改成功');
  };
  // `isBusy` reads a ref that changes at once, while `saving` waits for a render, so a quick
  // second press sends nothing.
  const submit = async () => {
    if (!isBusy()) await store(() => latest.current);
  };

  // The new `head` must be in the draft before `store` runs, since an open screen sends `latest`.
  // Whether the screen is open is asked when the save's turn comes, not when the upload ends.
  const { uploading, changePhoto } = useNewPicture(AVATAR_SIZE, AVATAR_SIZE, ({ url }) => {
    hasNewPicture.current = true;
    change({ head: url });
    // What was chosen here, but never saved, is given up with the screen.
    return store(() => (isOpen.current ? latest.current : profileWith({ head: url })));
  });

  // An older render's `handleBindData` serves as well as a new one, for it works through refs and
  // the state setter alone.
  const edit = (name: '昵称' | '签名' | '真实姓名') => () => push('PUpdate', { name, refresh: handleBindData });

  return (
    <Screen title="个人信息" cards>
      {view.hasFailed && <LoadFailed onRetry={view.onRetry} />}
      {!isKnown(profile) && !view.hasFailed && <Waiting />}
      {isKnown(profile) && (
        <>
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
          </ScrollView>
          <ActionBar>
            <MainButton title="保存" busy={saving} onPress={submit} style={styles.save} />
          </ActionBar>
        </>
      )}
      <ProfileWheels profile={profile} open={picker} onClose={() => setPicker(undefined)} onChange={change} />
      <RewardDialog reward={reward} onClose={closeReward} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  avatar: { marginVertical: scaleSize(20) },
  uploading: { position: 'absolute', inset: 0, borderRadius: corner.round, backgroundColor: colors.shade },
  save: { flex: 1 },
});
