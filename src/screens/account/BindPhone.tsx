import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { ActionBar } from '@/ui/ActionBar';
import { Card, cardPage } from '@/ui/Card';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { BoundPhone } from './parts/BoundPhone';

/** A number of nobody's. */
export const SAMPLE_PHONE = '138 0000 0000';

// A still page, which only the academy opens
const BindPhone = () => (
  <StillPage>
    <Card>
      <BoundPhone phone={SAMPLE_PHONE} />
    </Card>
  </StillPage>
);

export default BindPhone;

/** What is at its foot says what the page is about; it does nothing. */
export const StillPage = ({ children }: { children: ReactNode }) => (
  <Screen title="更换手机号" cards>
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={cardPage}>
      {children}
    </ScrollView>
    <ActionBar>
      <Text look="heading" center style={styles.still}>
        更换手机号
      </Text>
    </ActionBar>
  </Screen>
);

const styles = StyleSheet.create({
  still: {
    flex: 1,
    paddingVertical: scaleSize(22),
    borderRadius: corner.round,
    overflow: 'hidden',
    backgroundColor: colors.brand,
  },
});
