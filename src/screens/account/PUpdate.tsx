import { useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';

import { goBack } from '@/services/navigation';
import { coreApi } from '@/services/endpoints';
import { useRecord } from '@/services/useRecord';
import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Input } from '@/ui/Input';
import { LoadFailed } from '@/ui/LoadFailed';
import { MainButton } from '@/ui/MainButton';
import { profileOf } from './parts/profile';
import { RewardDialog } from './parts/RewardDialog';
import { useSaveProfile } from './parts/saveProfile';

import type { ScreenProps } from '@/services/routeTypes';

const TITLE_BAR = CONST.statusheight + scaleSize(88);

const FIELDS = { 昵称: 'nickname', 真实姓名: 'name', 签名: 'signature', 微信: 'wx' } as const;

// One text of the profile, saved at once
export default function PUpdate({ route, navigation }: ScreenProps<'PUpdate'>) {
  const { name, refresh } = route.params;
  const field = FIELDS[name];
  const [text, setText] = useState('');
  const { save, saving, isBusy, reward, closeReward } = useSaveProfile(false);

  // A save carries the whole profile, so that there is none before it has come.
  const { record: profile, view } = useRecord({
    url: coreApi.userInfo,
    read: profileOf,
    // Who types faster than the academy answers keeps what they typed.
    onLoad: user => setText(typed => typed || String(user[field] ?? '')),
  });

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
        <Input
          style={styles.text}
          multiline
          numberOfLines={4}
          placeholder={name}
          value={text}
          onChangeText={setText}
          editable={!saving}
        />
        {view.hasFailed && <LoadFailed onRetry={view.onRetry} />}
        <MainButton title="保存" disabled={!profile} busy={saving} onPress={submit} style={styles.button} />
      </View>
      <RewardDialog reward={reward} onClose={closeReward} />
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  page: { flex: 1, justifyContent: 'space-between', padding: margin },
  text: { height: scaleSize(240), padding: scaleSize(28), borderRadius: corner.small, backgroundColor: colors.ground },
  button: { marginBottom: scaleSize(40) },
});
