import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { Icon } from '@/ui/Icon';
import { isPhone } from '@/base/text';
import { MainButton } from '@/ui/MainButton';
import { scaleSize } from '@/base/scale';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { formStyle } from './parts/BoundPhone';
import { CodeField, PhoneField } from './parts/PhoneFields';
import { usePhoneChange } from './parts/usePhoneChange';

// An older look of the phone change, which only the academy opens. It takes the number as typed, blanks included.
export default function ChgPhone() {
  const [phone, setPhone] = useState('');
  const [code, setCode] = useState('');
  const { time, ask, changing, changePhone } = usePhoneChange();
  return (
    <Screen title="更换手机号">
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={formStyle}>
        <Text look="title" style={styles.title}>
          绑定新手机号
        </Text>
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
        <MainButton title="确认更换手机号" busy={changing} onPress={() => changePhone(phone, code)} />
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({ title: { marginBottom: scaleSize(40) }, area: { marginRight: scaleSize(20) } });
