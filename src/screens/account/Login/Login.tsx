/*
 * Signs a learner in by WeChat or by a code sent to the phone. Login holds which page shows,
 * whether a number is being bound and whether the agreement is ticked; useLogin does the requests
 * and calls back when a WeChat account needs a number. The two pages only draw and report presses,
 * while the phone page keeps its own fields and checks them before it hands them up. The way leads
 * from the WeChat page to the phone page, never back.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { Image, ImageBackground, KeyboardAvoidingView, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';

import { leave, push } from '@/services/navigation';
import { getWxInfo } from '@/services/reviewFlag';
import { phone as system } from '@/platform/os';
import { StatusBar } from '@/platform/statusBar';
import { colors } from '@/base/colors';
import { CONST, wxAllowed } from '@/base/CONST';
import { corner } from '@/base/lengths';
import { Icon } from '@/ui/Icon';
import { MainButton } from '@/ui/MainButton';
import { scaleSize } from '@/base/scale';
import { isOne, isPhone } from '@/base/text';
import { Text } from '@/ui/Text';
import { WeChatIcon } from '@/ui/WeChatIcon';
import { CodeField, PhoneField } from '../parts/PhoneFields';
import { allRight, codeCheck, isCode, phoneCheck, withoutBlanks } from '../parts/smsCode';
import { useLogin } from './useLogin';

/**
 * Opens a static page of the server in the web screen: 'user' gives the path /static/user.html
 * behind wapurl, and `name` goes along as the other parameter.
 */
const openPage = (page: string, name: string) =>
  push('ws', { url: `${CONST.global.wapurl}/static/${page}.html`, name });

export default function Login() {
  // Read once, for the first render; what becomes known later comes in through the effect below.
  const [way, setWay] = useState<'wx' | 'phone'>(CONST.isWx === '2' ? 'phone' : 'wx');
  // Turns the phone page into its short form, without the agreement and the WeChat button.
  const [binding, setBinding] = useState(false);
  // One tick for both pages, which is why it is cleared on the way from one to the other.
  const [agreed, setAgreed] = useState(false);
  const { time, askForCode, login, handleWx } = useLogin({
    // Both are needed: `way` alone would show the phone page with the agreement and another way
    // round to WeChat.
    onBind: () => {
      setBinding(true);
      setWay('phone');
    },
  });

  // Asked once, when the screen opens. The answer comes after the first render, so the page may
  // change under the learner's eyes; without a usable answer it stays as it is.
  useEffect(() => {
    getWxInfo().then(reply => {
      // Only the number, as in `reviewFlag.ts`.
      if (reply?.code !== 200) return;
      // Checked after the answer is in and before the flag. Without WeChat the ordinary phone page
      // is left, where the agreement still has to be ticked.
      if (!wxAllowed()) {
        setBinding(false);
        setWay('phone');
      } else if (isOne(reply.data?.is_examine) && system.os === 'ios') {
        setBinding(true);
        setWay('phone');
      }
    });
  }, []);

  // Both pages start WeChat through this, so neither can do so without the tick. The phone page's
  // own button is held back by its `disabled` instead.
  const byWeChat = () => (agreed ? handleWx() : CONST.WToast('请阅读并同意用户协议和隐私协议'));
  // A function, because the two pages need different colours for the same tick.
  const agreement = (light: boolean) => <Agreement light={light} agreed={agreed} onChange={() => setAgreed(!agreed)} />;

  return (
    <View style={styles.screen}>
      <Pressable
        style={[styles.back, { top: CONST.statusheight + scaleSize(16) }]}
        onPress={leave}
        hitSlop={16}
        accessibilityRole="button"
        accessibilityLabel="返回"
      >
        <Icon name="chevron-back" size={56} color={way === 'wx' ? colors.white : colors.ink} />
      </Pressable>
      {way === 'wx' ? (
        <WeChatPage
          onWeChat={byWeChat}
          onPhone={() => {
            // Asks for the ordinary login, not for binding. The tick is taken back, so the learner
            // agrees again beside the button that is now meant.
            setBinding(false);
            setAgreed(false);
            setWay('phone');
          }}
        >
          {agreement(true)}
        </WeChatPage>
      ) : (
        <PhonePage
          binding={binding}
          agreed={agreed}
          time={time}
          onAsk={askForCode}
          onSubmit={login}
          onWeChat={byWeChat}
        >
          {agreement(false)}
        </PhonePage>
      )}
    </View>
  );
}

/**
 * The agreement comes in as `children`, so this page needs to know nothing about the tick.
 */
type WeChatPageProps = { onWeChat: () => void; onPhone: () => void; children: ReactNode };

/** Behind the clock and behind the words at the foot, which are white. */
const SHADE = ['rgba(20,48,40,0.45)', 'rgba(20,48,40,0)', 'rgba(20,48,40,0)', 'rgba(20,48,40,0.72)'] as const;

/**
 * The shade stops four times: dark at the top, clear from 22% of the height to 60%, dark again
 * from 84% down. On a screen 800 high the picture is clear between 176 and 480. The content lies
 * in a scroll view, so that the buttons can be reached on low screens as well.
 */
const WeChatPage = ({ onWeChat, onPhone, children }: WeChatPageProps) => (
  <ImageBackground source={require('@/assets/images/login-back.jpg')} style={styles.picture} imageStyle={styles.whole}>
    <StatusBar light />
    <LinearGradient colors={SHADE} locations={[0, 0.22, 0.6, 0.84]} style={StyleSheet.absoluteFill} />
    <ScrollView contentContainerStyle={styles.ways} alwaysBounceVertical={false}>
      <View style={styles.brand}>
        <Image source={require('@/assets/images/logo.png')} style={styles.logo} />
        <Text look="figure" style={styles.name}>
          青禾岚舟
        </Text>
      </View>
      <Pressable style={styles.wechat} onPress={onWeChat} accessibilityRole="button">
        <WeChatIcon size={52} color={colors.ink} />
        <Text look="heading">微信登录</Text>
      </Pressable>
      <Pressable style={styles.byPhone} onPress={onPhone} hitSlop={12} accessibilityRole="button">
        <Icon name="phone-portrait-outline" size={34} color={colors.white} />
        <Text color="white">手机号登录</Text>
      </Pressable>
      {children}
    </ScrollView>
  </ImageBackground>
);

type PhonePageProps = {
  /** A number for a WeChat account: nothing to agree to, and no way round. */
  binding: boolean;
  /**
   * Counts for the button and the check only; the box itself is drawn by `children`.
   */
  agreed: boolean;
  /**
   * The seconds the code field counts down before another code can be asked for.
   */
  time: number;
  onAsk: (phone: string) => void;
  /**
   * Called with the bare number, and only when the checks have passed.
   */
  onSubmit: (phone: string, code: string) => void;
  onWeChat: () => void;
  /**
   * The agreement, which is left out while a number is being bound.
   */
  children: ReactNode;
};

/**
 * Keeps the number and the code itself. If binding begins while this page is already showing, it
 * stays mounted and what was typed remains; coming from the WeChat page it starts empty.
 */
function PhonePage({ binding, agreed, time, onAsk, onSubmit, onWeChat, children }: PhonePageProps) {
  const [typed, setTyped] = useState('');
  const [code, setCode] = useState('');
  // The field keeps the blanks, everything else uses this: '138 0013 8000' is checked and sent as
  // '13800138000'.
  const phone = withoutBlanks(typed);
  // Decides only whether the button of the ordinary login can be pressed. While binding it isn't
  // looked at, and the button stays enabled.
  const complete = isPhone(phone) && isCode(code) && agreed;
  // While binding, this is where incomplete fields are caught and explained. An empty number is
  // named first, then, with a good number, a missing code.
  const submit = () => {
    // A pair of what must hold and the words for when it doesn't, the same shape as the other
    // checks. Binding counts as agreed, because no box is shown then and nobody could tick it.
    const agreement: [boolean, string] = [binding || agreed, '查看并同意相关协议'];
    if (allRight([phoneCheck(phone), codeCheck(code), agreement])) onSubmit(phone, code);
  };
  return (
    <KeyboardAvoidingView behavior={system.os === 'ios' ? 'padding' : undefined} style={styles.screen}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <Image source={require('@/assets/images/login-top.png')} style={styles.top} />
        <View style={styles.fields}>
          <PhoneField label="手机号" placeholder="请输入手机号码" value={typed} onChangeText={setTyped} />
          <CodeField
            label="验证码"
            maxLength={6}
            value={code}
            onChangeText={setCode}
            time={time}
            ready={isPhone(phone)}
            onAsk={() => onAsk(phone)}
          />
          <MainButton title={binding ? ' 提交' : '登录注册'} disabled={!binding && !complete} onPress={submit} />
        </View>
        {!binding && children}
        {!binding && wxAllowed() && (
          <View style={styles.other}>
            <View style={styles.divider}>
              <View style={styles.line} />
              <Text look="note">微信登录</Text>
              <View style={styles.line} />
            </View>
            <Pressable
              style={styles.round}
              onPress={onWeChat}
              accessibilityRole="button"
              accessibilityLabel="用微信登录"
            >
              <WeChatIcon size={56} />
            </Pressable>
          </View>
        )}
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

/**
 * Draws the tick and the two links, and keeps no state: the parent owns `agreed` and turns it
 * round in `onChange`. The box and the first words are one target, while the links stand outside
 * it, so that opening a page to read doesn't tick the box.
 */
const Agreement = ({ light, agreed, onChange }: { light: boolean; agreed: boolean; onChange: () => void }) => {
  // White and butter are for the dark foot of the picture, soft and name for the white phone page.
  const color = light ? 'white' : 'soft';
  const link = light ? 'butter' : 'name';
  return (
    <View style={styles.agreement}>
      <Pressable
        style={styles.tick}
        onPress={onChange}
        hitSlop={12}
        accessibilityRole="checkbox"
        aria-checked={agreed}
        accessibilityLabel="同意协议"
      >
        <View style={[styles.box, light && styles.lightBox, agreed && styles.ticked]}>
          {agreed && <Icon name="checkmark" size={24} />}
        </View>
        <Text look="note" color={color}>
          我已阅读并同意
        </Text>
      </Pressable>
      <Text look="note" color={link} onPress={() => openPage('user', '用户协议')} accessibilityRole="link">
        《用户协议》
      </Text>
      <Text look="note" color={color}>
        和
      </Text>
      <Text look="note" color={link} onPress={() => openPage('privacy', '隐私协议')} accessibilityRole="link">
        《隐私协议》
      </Text>
    </View>
  );
};

/**
 * `brand` and `ways` both grow, which pushes the buttons to the foot of a tall screen and still
 * lets a low one scroll. The height of `top` follows the screen's width at 220 to 375, cut to a
 * whole number: a width of 390 gives 228.8 and so 228. `ticked` comes last in the box's style
 * list, so its border wins over that of `lightBox`.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  // The first to be read, it lies over what follows.
  back: { position: 'absolute', zIndex: 1, left: scaleSize(24) },
  // Until the picture is there, too, what stands on it can be read.
  picture: { flex: 1, backgroundColor: '#5C7A69' },
  whole: { width: '100%', height: '100%' },
  ways: { flexGrow: 1, paddingHorizontal: scaleSize(64), paddingBottom: scaleSize(72) },
  brand: { flexGrow: 1, alignItems: 'center', paddingTop: scaleSize(300), paddingBottom: scaleSize(40) },
  logo: { width: scaleSize(180), height: scaleSize(180) },
  name: { marginTop: scaleSize(20), letterSpacing: scaleSize(8) },
  wechat: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSize(16),
    height: scaleSize(100),
    borderRadius: corner.round,
    backgroundColor: colors.brand,
  },
  byPhone: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSize(10),
    marginTop: scaleSize(44),
    marginBottom: scaleSize(72),
  },
  form: { flexGrow: 1, paddingBottom: scaleSize(60) },
  top: { width: CONST.width, height: Math.trunc((CONST.width * 220) / 375) },
  fields: { paddingHorizontal: scaleSize(56), paddingTop: scaleSize(24) },
  agreement: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: scaleSize(32),
  },
  tick: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(12) },
  box: {
    width: scaleSize(32),
    height: scaleSize(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.faint,
    borderRadius: corner.round,
  },
  lightBox: { borderColor: colors.white },
  ticked: { borderColor: colors.brand, backgroundColor: colors.brand },
  other: { flex: 1, justifyContent: 'flex-end', alignItems: 'center', marginTop: scaleSize(60) },
  divider: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20), width: '70%' },
  line: { flex: 1, height: scaleSize(1), backgroundColor: colors.edge },
  round: {
    width: scaleSize(96),
    height: scaleSize(96),
    marginTop: scaleSize(24),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.sand,
  },
});
