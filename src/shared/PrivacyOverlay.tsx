import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import { push } from '@/services/navigation';
import { setPrivacyAgreed } from '@/services/stores';
import { exitApp } from '@/platform/appLife';
import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';

type Props = {
  /** Consent is on record. */
  onAgree: () => void;
  /** What the addresses of the two full texts begin with. */
  pages?: string;
};

/** Asks for consent to the privacy policy, over everything else of a screen. */
export function PrivacyOverlay({ onAgree, pages = CONST.global.wapurl }: Props) {
  const agree = () =>
    setPrivacyAgreed().then(onAgree, () => {
      // Not stored: the overlay stays, and another press tries again.
    });
  const open = (page: string, name: string) => push('ws', { url: `${pages}static/${page}.html`, name });
  return (
    <View style={styles.veil} accessibilityViewIsModal>
      <View style={styles.card}>
        <Text style={styles.title} accessibilityRole="header">
          隐私指引概要
        </Text>
        <ScrollView style={styles.text}>
          <Text style={styles.line}>
            感谢您使用青禾岚舟APP！我们非常重视您的个人信息和隐私保护。在使用青禾岚舟服务前，认真阅读并充分理解相关条款。
          </Text>
          <Text style={[styles.line, styles.bold]}>承诺:</Text>
          <Text style={styles.line}>1.我们会严格按照《网络安全法》、《信息网络传播保护条例》等保护您的个人信息</Text>
          <Text style={styles.line}>2.如果未经您的授权，我们不会使用您的个人信息用于您未授权的其他途径或目的</Text>
          <Text style={[styles.line, styles.bold]}>
            您点击“同意”，即表示您已阅读并同意更新后的《用户协议》及《隐私协议》
          </Text>
          <Text style={styles.links}>
            查看完整版
            <Text style={styles.link} accessibilityRole="link" onPress={() => open('user', '用户协议')}>
              《用户协议》
            </Text>
            及
            <Text style={styles.link} accessibilityRole="link" onPress={() => open('privacy', '隐私协议')}>
              《隐私协议》
            </Text>
          </Text>
        </ScrollView>
        <View style={styles.buttons}>
          <Pressable style={styles.button} accessibilityRole="button" onPress={exitApp}>
            <Text style={styles.refuse}>不同意退出</Text>
          </Pressable>
          <Pressable style={[styles.button, styles.main]} accessibilityRole="button" onPress={agree}>
            <Text style={styles.agree}>同意</Text>
          </Pressable>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  veil: {
    position: 'absolute',
    inset: 0,
    zIndex: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  card: {
    width: scaleSize(620),
    height: scaleSize(860),
    maxHeight: '86%',
    padding: scaleSize(40),
    borderRadius: scaleSize(28),
    backgroundColor: '#fff',
  },
  title: {
    marginBottom: scaleSize(24),
    fontSize: CONST.global.oneSize,
    fontWeight: 'bold',
    color: CONST.global.basicDarkColor,
    textAlign: 'center',
  },
  text: { flex: 1 },
  line: {
    marginBottom: scaleSize(14),
    fontSize: CONST.global.fourSize,
    lineHeight: scaleSize(42),
    color: CONST.global.basicDarkColor,
  },
  bold: { fontWeight: 'bold' },
  links: {
    fontSize: CONST.global.fiveSize,
    lineHeight: scaleSize(44),
    color: CONST.global.basicLightColor,
    textAlign: 'center',
  },
  link: { color: CONST.global.warnColor2 },
  buttons: { flexDirection: 'row', gap: scaleSize(24), marginTop: scaleSize(28) },
  button: {
    flex: 1,
    height: scaleSize(88),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(44),
    backgroundColor: '#F5F3EE',
  },
  main: { backgroundColor: CONST.global.standardColor },
  refuse: { fontSize: CONST.global.fourSize, color: CONST.global.basicLightColor },
  agree: { fontSize: CONST.global.fourSize, fontWeight: 'bold', color: CONST.global.basicDarkColor },
});
