/*
 * Holds a screen behind a consent dialog until the user decides. The dialog is handed no
 * `onClose`, so the ways out that it offers are its two buttons: one exits the app, the other
 * records the consent and then calls `onAgree`. No state is kept here, so the host has to take the
 * overlay away once it is told. The two links push the full texts as web pages on top.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { push } from '@/services/navigation';
import { setPrivacyAgreed } from '@/services/stores';
import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { exitApp } from '@/platform/appLife';
import { Dialog, DialogCard } from '@/ui/Dialog';
import { MainButton } from '@/ui/MainButton';
import { Span, Text } from '@/ui/Text';

type Props = {
  /** Consent is on record. */
  onAgree: () => void;
  /** What the addresses of the two full texts begin with. */
  pages?: string;
};

/** Asks for consent to the privacy policy, over everything else of a screen. */
export function PrivacyOverlay({ onAgree, pages = CONST.global.wapurl }: Props) {
  // `onAgree` waits for the stored consent. The failure handler is the second argument of `then`,
  // not a `catch` behind it, so an error thrown by `onAgree` itself is not reported as a lack of
  // space.
  const agree = () =>
    setPrivacyAgreed().then(onAgree, () => {
      // Not on record: the overlay stays, and another press tries again.
      CONST.WToast('手机空间不足，请清理后重试');
    });
  // The parts are joined without a separator, so `pages` has to end in a slash: `user` gives
  // `pages` followed by `static/user.html`.
  const open = (page: string, name: string) => push('ws', { url: `${pages}static/${page}.html`, name });
  return (
    <Dialog>
      <DialogCard style={styles.card}>
        <Text look="title" center accessibilityRole="header">
          隐私指引概要
        </Text>
        <ScrollView contentContainerStyle={styles.text}>
          <Text>
            感谢您使用青禾岚舟APP！我们非常重视您的个人信息和隐私保护。在使用青禾岚舟服务前，认真阅读并充分理解相关条款。
          </Text>
          <Text bold>承诺:</Text>
          <Text>1.我们会严格按照《网络安全法》、《信息网络传播保护条例》等保护您的个人信息</Text>
          <Text>2.如果未经您的授权，我们不会使用您的个人信息用于您未授权的其他途径或目的</Text>
          <Text bold>您点击“同意”，即表示您已阅读并同意更新后的《用户协议》及《隐私协议》</Text>
          <Text look="small" color="muted" center>
            查看完整版
            <Span color="name" accessibilityRole="link" onPress={() => open('user', '用户协议')}>
              《用户协议》
            </Span>
            及
            <Span color="name" accessibilityRole="link" onPress={() => open('privacy', '隐私协议')}>
              《隐私协议》
            </Span>
          </Text>
        </ScrollView>
        <View style={styles.buttons}>
          <MainButton title="不同意退出" look="plain" onPress={exitApp} style={styles.button} />
          <MainButton title="同意" onPress={agree} style={styles.button} />
        </View>
      </DialogCard>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  card: { gap: scaleSize(24) },
  text: { gap: scaleSize(14) },
  buttons: { flexDirection: 'row', gap: scaleSize(24) },
  button: { flex: 1, paddingHorizontal: scaleSize(16) },
});
