import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type TextInputProps } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Card } from '@/ui/Card';
import { Input } from '@/ui/Input';
import { phoneInput } from '@/ui/phoneInput';
import { Text } from '@/ui/Text';
import { AREA_CODE } from './smsCode';

type FieldProps = TextInputProps & { label?: string; before?: ReactNode; after?: ReactNode };

const Field = ({ label, before, after, ...input }: FieldProps) => (
  <View style={styles.field}>
    {label && <Text look="small">{label}</Text>}
    <View style={styles.box}>
      {before}
      <Input style={styles.input} accessibilityLabel={label ?? input.placeholder} {...input} />
      {after}
    </View>
  </View>
);

/** Where they stand on a page of cards. */
export const FieldsCard = ({ title, children }: { title?: string; children: ReactNode }) => (
  <Card title={title} style={styles.card}>
    {children}
  </Card>
);

/** A phone number, which may be typed in groups. */
export const PhoneField = ({ onChangeText, ...props }: FieldProps) => (
  <Field {...phoneInput(onChangeText)} before={<Text style={styles.area}>+{AREA_CODE}</Text>} {...props} />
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
    autoComplete="one-time-code"
    placeholder="请输入验证码"
    after={
      time > 0 ? (
        <Text look="small" color="muted">
          {time}s后重新发送
        </Text>
      ) : (
        <Pressable onPress={ready ? onAsk : undefined} hitSlop={12} accessibilityRole="button" aria-disabled={!ready}>
          <Text look="small" bold={ready} color={ready ? 'ink' : 'muted'} style={ready && styles.ready}>
            获取验证码
          </Text>
        </Pressable>
      )
    }
    {...props}
  />
);

const styles = StyleSheet.create({
  // The last field has its room below it.
  card: { paddingBottom: 0 },
  field: { marginBottom: scaleSize(36), gap: scaleSize(12) },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    height: scaleSize(100),
    paddingHorizontal: scaleSize(28),
    borderRadius: corner.small,
    backgroundColor: colors.ground,
  },
  area: { marginRight: scaleSize(20), paddingRight: scaleSize(20), borderRightWidth: 1, borderRightColor: colors.edge },
  input: { flex: 1, height: '100%' },
  // The brand's yellow can't be read on a light ground: it marks the control from below.
  ready: { borderBottomWidth: scaleSize(6), borderBottomColor: colors.brand },
});
