/*
 * Shows a code field on a still page and keeps the typed code in its own state. Asking for a code
 * goes through `useSmsCode`, whose `time` comes back to the field.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { scaleSize } from '@/base/scale';
import { Text } from '@/ui/Text';
import { SAMPLE_PHONE, StillPage } from './BindPhone';
import { CodeField, FieldsCard } from './parts/PhoneFields';
import { useSmsCode } from './parts/smsCode';

// A page for a code, which only the academy opens. It knows no number to send one to.
export default function VerifyCode() {
  const [code, setCode] = useState('');
  // `time` jumps to 60 on a press and begins to fall once the request has ended; above 0 the field
  // shows the seconds in place of the control.
  const { time, request } = useSmsCode();
  return (
    <StillPage>
      <FieldsCard>
        <Text look="heading">请输入验证码</Text>
        <Text look="small" color="muted" style={styles.note}>
          验证码将发送至手机号{SAMPLE_PHONE}
        </Text>
        <CodeField
          value={code}
          onChangeText={setCode}
          time={time}
          ready
          onAsk={() => request({ area_code: undefined, phone: undefined })}
        />
      </FieldsCard>
    </StillPage>
  );
}

const styles = StyleSheet.create({ note: { marginTop: scaleSize(8), marginBottom: scaleSize(24) } });
