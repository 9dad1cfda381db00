/*
 * Collects a number and a code and hands both, unaltered, to the phone change hook that
 * ChangePhone uses too. The button isn't disabled for incomplete fields; a press with a wrong
 * number or without a code is answered by an alert instead.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Icon } from '@/ui/Icon';
import { isPhone } from '@/base/text';
import { scaleSize } from '@/base/scale';
import { Form } from '@/ui/Form';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { CodeField, FieldsCard, PhoneField } from './parts/PhoneFields';
import { usePhoneChange } from './parts/usePhoneChange';

// An older look of the phone change, which only the academy opens. It takes the number as typed, blanks included.
export default function ChgPhone() {
  // Nothing strips this value, so '139 0013 9000' fails isPhone: no code can be asked for until
  // the blanks are deleted.
  const [phone, setPhone] = useState('');
  const [code, setCode] = useState('');
  // The hook's `bound` is left out, as this screen doesn't show the present number.
  const { time, ask, changing, changePhone } = usePhoneChange();
  return (
    <Screen title="更换手机号" cards>
      <Form action="确认更换手机号" busy={changing} onSubmit={() => changePhone(phone, code)}>
        <FieldsCard title="绑定新手机号">
          <PhoneField
            placeholder="请输入新手机号"
            value={phone}
            onChangeText={setPhone}
            before={
              <Text style={styles.area}>
                +86 <Icon name="chevron-down" size={24} />
              </Text>
            }
          />
          <CodeField value={code} onChangeText={setCode} time={time} ready={isPhone(phone)} onAsk={() => ask(phone)} />
        </FieldsCard>
      </Form>
    </Screen>
  );
}

const styles = StyleSheet.create({ area: { marginRight: scaleSize(20) } });
