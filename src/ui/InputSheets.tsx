import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type KeyboardTypeOptions, type StyleProp, type ViewStyle } from 'react-native';

import { phone } from '@/platform/os';
import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { Image } from './Image';
import { MainButton } from './MainButton';
import { scaleSize } from '@/base/scale';
import { Sheet } from './Sheet';
import { Text } from './Text';
import { TextArea } from './TextArea';
import { useInsteadOfBack, useLeaving } from './useAsksToLeave';

type Common = {
  isShow?: boolean;
  hide: () => void;
  /** The text; the host keeps it and hears every change. */
  DataVal?: string;
  placeholder?: string;
  onChange?: (text: string) => void;
  submit?: () => void;
  /** What the host's button started is under way: what stands in the sheet rests, so that what is sent is what is seen. */
  busy?: boolean;
  keyboardType?: KeyboardTypeOptions;
  /** Moves the sheet against the on-screen keyboard. */
  offsety?: number;
  bgstyle?: StyleProp<ViewStyle>;
  borderstyle?: StyleProp<ViewStyle>;
};

type TextSheetProps = Common & {
  name?: string;
  keyboard: { behavior: 'padding' | 'height'; keyboardVerticalOffset: number };
  maxLength?: number;
  above?: ReactNode;
  /** Belongs to the text, and rests with it. */
  children?: ReactNode;
  below: ReactNode;
};

function TextSheet({ keyboard, maxLength, above, children, below, busy = false, ...props }: TextSheetProps) {
  const leaving = useLeaving(busy);
  const close = () => leaving(props.hide);
  useInsteadOfBack(!!props.isShow, close);
  return (
    <Sheet
      isShow={props.isShow}
      name={props.name}
      onClose={close}
      closesOutside
      keyboard={keyboard}
      veilStyle={props.bgstyle}
      panelStyle={[styles.panel, props.borderstyle]}
    >
      {above}
      <View style={[styles.written, busy && styles.resting]}>
        <TextArea
          style={[styles.text, props.keyboardType && styles.figure]}
          value={props.DataVal ?? ''}
          placeholder={props.placeholder}
          maxLength={maxLength}
          keyboardType={props.keyboardType}
          onChangeText={props.onChange}
          editable={!busy}
        />
        {children}
      </View>
      {below}
    </Sheet>
  );
}

type PullProps = Common & {
  title?: string;
  /** Shown below the text with how much of it is used. */
  maxLength?: number;
  twobtn?: boolean;
  btnTit?: string;
  btnTit1?: string;
  btnFun1?: () => void;
  /** The same as `busy`, of what this button started. */
  busy1?: boolean;
  btnStyle1?: StyleProp<ViewStyle>;
  btnTit2?: string;
  btnFun2?: () => void;
  /** What else belongs to the text, such as a `PictureField`. */
  children?: ReactNode;
};

/** Takes a short text, and whatever the host wants with it. */
export function PullTheBox({ title, placeholder = '请填写...', offsety, busy1, ...props }: PullProps) {
  const usual = phone.os === 'ios' ? scaleSize(20) : 0;
  return (
    <TextSheet
      {...props}
      name={title}
      busy={props.busy || busy1}
      placeholder={placeholder}
      keyboard={{ behavior: phone.os === 'ios' ? 'padding' : 'height', keyboardVerticalOffset: offsety || usual }}
      above={
        title ? (
          <Text look="heading" center style={styles.title}>
            {title}
          </Text>
        ) : null
      }
      below={
        props.twobtn ? (
          <View style={styles.two}>
            <MainButton
              title={props.btnTit1 ?? '取消'}
              look="plain"
              busy={busy1}
              // 取消 is there whatever is on its way.
              disabled={busy1 !== undefined && props.busy}
              onPress={props.btnFun1}
              style={[styles.narrow, styles.half, props.btnStyle1]}
            />
            <MainButton
              title={props.btnTit2 ?? '提交'}
              busy={props.busy}
              disabled={busy1}
              onPress={props.btnFun2}
              style={[styles.narrow, styles.rest]}
            />
          </View>
        ) : (
          <MainButton title={props.btnTit ?? '提交'} busy={props.busy} onPress={props.submit} style={styles.one} />
        )
      }
    />
  );
}

/** Takes a comment. */
export function CommentTheBox(props: Common) {
  const leaving = useLeaving(!!props.busy);
  return (
    <TextSheet
      {...props}
      name="评论"
      placeholder={props.placeholder ?? '点赞是喜欢，评论是真爱'}
      keyboard={{ behavior: 'height', keyboardVerticalOffset: Math.max(props.offsety ?? 0, 0) }}
      above={
        <Pressable
          style={styles.close}
          onPress={() => leaving(props.hide)}
          hitSlop={12}
          accessibilityRole="button"
          accessibilityLabel="关闭评论"
        >
          <Image source={CLOSE_ICON} style={styles.closeIcon} />
        </Pressable>
      }
      below={
        <Pressable
          style={[styles.publish, props.busy && styles.resting]}
          onPress={props.submit}
          disabled={props.busy}
          hitSlop={12}
          accessibilityRole="button"
        >
          <Text look="heading" color="honey">
            发布
          </Text>
        </Pressable>
      }
    />
  );
}

const CLOSE_ICON = `${CONST.global.ossImgUrl}Uploads/files/web/20230609/14508422691686301620815.png`;

const styles = StyleSheet.create({
  panel: { padding: scaleSize(32), paddingBottom: scaleSize(48) },
  title: { marginBottom: scaleSize(24) },
  // Above the keyboard of a low phone the text gives way, so that the buttons don't.
  written: { flexShrink: 1 },
  text: {
    flexShrink: 1,
    height: scaleSize(42 * 6 + 48),
    minHeight: scaleSize(42 * 2 + 48),
    padding: scaleSize(24),
    borderRadius: scaleSize(20),
    backgroundColor: colors.ground,
  },
  // One line is enough for it.
  figure: { height: scaleSize(42 + 48), minHeight: scaleSize(42 + 48) },
  resting: { opacity: 0.6, pointerEvents: 'none' },
  two: { flexDirection: 'row', gap: scaleSize(28), marginTop: scaleSize(32) },
  narrow: { paddingHorizontal: scaleSize(24) },
  half: { width: '48%' },
  rest: { flex: 1 },
  one: { marginTop: scaleSize(32) },
  close: { alignSelf: 'flex-end', marginBottom: scaleSize(16) },
  closeIcon: { width: scaleSize(52), height: scaleSize(52) },
  publish: { alignSelf: 'flex-end', marginTop: scaleSize(24) },
});
