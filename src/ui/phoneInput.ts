import type { TextInputProps } from 'react-native';

import { withoutCallingCode } from '@/base/text';

/** What makes an `Input` one for a mobile number, which a phone may fill in itself. */
export const phoneInput = (onChange?: (number: string) => void): TextInputProps => ({
  keyboardType: 'phone-pad',
  autoComplete: 'tel-national',
  // iPhones know no national number.
  textContentType: 'telephoneNumber',
  onChangeText: text => onChange?.(withoutCallingCode(text)),
});
