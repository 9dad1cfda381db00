/*
 * Edits the one profile text that the route names and saves it without a further step. The loaded
 * record fills the field and unlocks the button, but what is sent comes from a fresh read in
 * `profileWith`, made when the save's turn has come. After a plain success the opener gets the
 * sent record through `refresh` and the screen closes; after a reward it stays open for the
 * dialog.
 */
import { useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';

import { goBack } from '@/services/navigation';
import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { ActionBar } from '@/ui/ActionBar';
import { Card } from '@/ui/Card';
import { LoadFailed } from '@/ui/LoadFailed';
import { MainButton } from '@/ui/MainButton';
import { TextArea } from '@/ui/TextArea';
import { RewardDialog } from './parts/RewardDialog';
import { profileWith, useProfile, useSaveProfile } from './parts/saveProfile';

import type { ScreenProps } from '@/services/routeTypes';

/**
 * The keyboard padding is reckoned from the top of the window, and this view begins below the
 * status bar and the title.
 */
const TITLE_BAR = CONST.statusheight + scaleSize(88);

/**
 * The Chinese label is at once route parameter, placeholder and key: 昵称 leads to `nickname`.
 */
const FIELDS = { 昵称: 'nickname', 真实姓名: 'name', 签名: 'signature', 微信: 'wx' } as const;

// One text of the profile, saved at once
export default function PUpdate({ route, navigation }: ScreenProps<'PUpdate'>) {
  const { name, refresh } = route.params;
  const field = FIELDS[name];
  const [text, setText] = useState('');
  const { save, saving, isBusy, reward, closeReward } = useSaveProfile(false);

  // The updater form sees the text as it is when the answer comes. An emptied field counts as
  // untyped and is filled.
  const { record: profile, view } = useProfile(user =>
    // Who types faster than the academy answers keeps what they typed.
    setText(typed => typed || String(user[field] ?? '')),
  );

  // Spaces are removed for the test only: three spaces are refused, while " Li " is sent with its
  // spaces.
  const submit = async () => {
    if (isBusy() || !profile || !text.replaceAll(' ', '')) return;
    // Only this field is replaced; the others go back as the academy holds them at that moment.
    const saved = await save(() => profileWith({ [field]: text }));
    // A failed save leaves the typed text in place for another try.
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
        <Card>
          <TextArea
            rows={name === '签名' ? 4 : 1}
            placeholder={name}
            value={text}
            onChangeText={setText}
            editable={!saving}
          />
        </Card>
        {view.hasFailed && <LoadFailed onRetry={view.onRetry} />}
      </View>
      <ActionBar>
        <MainButton title="保存" disabled={!profile} busy={saving} onPress={submit} style={styles.button} />
      </ActionBar>
      <RewardDialog reward={reward} onClose={closeReward} />
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.ground },
  page: { flex: 1, paddingTop: scaleSize(24) },
  button: { flex: 1 },
});
