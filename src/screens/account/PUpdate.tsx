import { useEffect, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, TextInput, View } from 'react-native';

import { goBack } from '@/services/navigation';
import { coreApi } from '@/services/endpoints';
import { getFetch, isOk } from '@/services/request';
import { CONST } from '@/base/CONST';
import { MainButton } from '@/ui/MainButton';
import { scaleSize } from '@/base/scale';
import { RewardDialog } from './parts/RewardDialog';
import { useSaveProfile } from './parts/saveProfile';

import type { ScreenProps } from '@/services/routeTypes';
import type { Profile } from './parts/profile';

const TITLE_BAR = CONST.statusheight + scaleSize(88);

const FIELDS = { 昵称: 'nickname', 真实姓名: 'name', 签名: 'signature', 微信: 'wx' } as const;

// One text of the profile, saved at once
export default function PUpdate({ route, navigation }: ScreenProps<'PUpdate'>) {
  const { name, refresh } = route.params;
  const field = FIELDS[name];
  const [profile, setProfile] = useState<Profile>();
  const [text, setText] = useState('');
  const { save, saving, isBusy, reward, closeReward } = useSaveProfile(false);

  useEffect(() => {
    getFetch<{ user?: Profile }>(coreApi.userInfo, {}, reply => {
      if (!isOk(reply)) return;
      setProfile(reply.data?.user);
      // Who types faster than the academy answers keeps what they typed.
      setText(typed => typed || (reply.data?.user?.[field] ?? ''));
    });
  }, [field]);

  const submit = async () => {
    if (isBusy() || !profile || !text.replaceAll(' ', '')) return;
    const saved = await save({ ...profile, [field]: text });
    if (!saved || saved.rewarded) return;
    CONST.WToast('修改成功');
    refresh?.({ user: saved.user });
    // Whoever has left by now must not lose another screen.
    if (navigation.isFocused()) goBack();
  };

  return (
    // The button stays above the on-screen keyboard, which a text of several lines has no key to close.
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={TITLE_BAR} style={styles.screen}>
      <View style={styles.page}>
        <TextInput
          style={styles.text}
          multiline
          numberOfLines={4}
          placeholder={name}
          placeholderTextColor="#A7A299"
          value={text}
          onChangeText={setText}
          accessibilityLabel={name}
        />
        <MainButton title="保存" busy={saving} onPress={submit} style={styles.button} />
      </View>
      <RewardDialog reward={reward} onClose={closeReward} />
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#fff' },
  page: { flex: 1, justifyContent: 'space-between', padding: scaleSize(32) },
  text: {
    height: scaleSize(240),
    padding: scaleSize(28),
    borderRadius: scaleSize(20),
    backgroundColor: '#F8F6F1',
    fontSize: CONST.global.fourSize,
    lineHeight: scaleSize(44),
    color: CONST.global.basicDarkColor,
    textAlignVertical: 'top',
  },
  button: { marginBottom: scaleSize(40) },
});
