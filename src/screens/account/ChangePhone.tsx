/*
 * Holds the typed number and code, and leaves the requests, the countdown and the bound number to
 * usePhoneChange. The button stays disabled until both fields pass their checks.
 */
import { useState } from 'react';

import { isPhone } from '@/base/text';
import { Card } from '@/ui/Card';
import { Form } from '@/ui/Form';
import { Screen } from '@/ui/Screen';
import { BoundPhone } from './parts/BoundPhone';
import { CodeField, FieldsCard, PhoneField } from './parts/PhoneFields';
import { isCode, withoutBlanks } from './parts/smsCode';
import { usePhoneChange } from './parts/usePhoneChange';

// Replaces the phone number of the account
export default function ChangePhone() {
  const [typed, setTyped] = useState('');
  // Kept as text and stripped of all but digits on input: '01 23' is stored as '0123'.
  const [code, setCode] = useState('');
  const { bound, time, ask, changing, changePhone } = usePhoneChange();
  // The field shows the number as typed, while the checks, the request for a code and the change
  // itself use this one: '139 0013 9000' becomes '13900139000'. Passing on `typed` in one of these
  // places would let them disagree.
  const phone = withoutBlanks(typed);
  return (
    <Screen title="更换手机号" cards>
      <Form
        action="更换手机号"
        busy={changing}
        disabled={!isPhone(phone) || !isCode(code)}
        onSubmit={() => changePhone(phone, code)}
      >
        <Card>
          <BoundPhone phone={bound} />
        </Card>
        <FieldsCard>
          <PhoneField label="手机号" placeholder="请输入新手机号" value={typed} onChangeText={setTyped} />
          <CodeField
            label="验证码"
            value={code}
            onChangeText={text => setCode(text.replace(/\D/g, ''))}
            time={time}
            ready={isPhone(phone)}
            onAsk={() => ask(phone)}
          />
        </FieldsCard>
      </Form>
    </Screen>
  );
}
