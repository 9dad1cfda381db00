import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View, type TextInputProps } from 'react-native';

import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { AREA_CODE } from './smsCode';

type FieldProps = TextInputProps & { label?: string; before?: ReactNode; after?: ReactNode };

const Field = ({ label, before, after, ...input }: FieldProps) => (
  <View style={styles.field}>
    {label && <Text style={styles.label}>{label}</Text>}
    <View style={styles.box}>
      {before}
      <TextInput
        style={styles.input}
        placeholderTextColor="#A7A299"
        accessibilityLabel={label ?? input.placeholder}
        {...input}
      />
      {after}
    </View>
  </View>
);

/** A phone number, which may be typed in groups. */
export const PhoneField = (props: FieldProps) => (
  <Field
    keyboardType="phone-pad"
    autoComplete="tel"
    before={<Text style={styles.area}>+{AREA_CODE}</Text>}
    {...props}
  />
);

type CodeProps = FieldProps & {
  /** Seconds until another code may be asked for. */
  time: number;
  /** Whether there is a number to send it to. */
  ready: boolean;
  onAsk: () => void;
};

/** An SMS code, with the control that asks for one. Codes are text: a zero in front counts. */
export const CodeField = ({ time, ready, onAsk, ...props }: CodeProps) => (
  <Field
    keyboardType="number-pad"
    autoComplete="sms-otp"
    placeholder="请输入验证码"
    after={
      time > 0 ? (
        <Text style={styles.wait}>{time}s后重新发送</Text>
      ) : (
        <Pressable onPress={ready ? onAsk : undefined} hitSlop={12} accessibilityRole="button" aria-disabled={!ready}>
          <Text style={[styles.ask, ready && styles.ready]}>获取验证码</Text>
        </Pressable>
      )
    }
    {...props}
  />
);

const styles = StyleSheet.create({
  field: { marginBottom: scaleSize(36) },
  label: { marginBottom: scaleSize(16), fontSize: CONST.global.fiveSize, color: CONST.global.basicDarkColor },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    height: scaleSize(100),
    paddingHorizontal: scaleSize(28),
    borderRadius: scaleSize(20),
    backgroundColor: '#F8F6F1',
  },
  area: {
    marginRight: scaleSize(20),
    paddingRight: scaleSize(20),
    borderRightWidth: 1,
    borderRightColor: '#E1DCD0',
    fontSize: CONST.global.fourSize,
    color: CONST.global.basicDarkColor,
  },
  input: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    fontSize: CONST.global.fourSize,
    color: CONST.global.basicDarkColor,
    outlineStyle: 'none',
  } as object,
  ask: { fontSize: CONST.global.fiveSize, color: '#B5B0A6' },
  // The brand's yellow can't be read on a light ground: it marks the control from below.
  ready: {
    color: CONST.global.basicDarkColor,
    fontWeight: '600',
    borderBottomWidth: scaleSize(6),
    borderBottomColor: CONST.global.standardColor,
  },
  wait: { fontSize: CONST.global.fiveSize, color: CONST.global.basicLightColor },
});
