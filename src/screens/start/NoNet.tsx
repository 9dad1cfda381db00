import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { goBack } from '@/services/navigation';
import { leaveNoNet } from '@/services/request';
import { colors } from '@/base/colors';
import { LoadFailed } from '@/ui/LoadFailed';

import type { ScreenProps } from '@/services/routeTypes';

// Opened when the academy can't be reached
export default function NoNet({ navigation }: ScreenProps<'NoNet'>) {
  useEffect(() => navigation.addListener('beforeRemove', leaveNoNet), [navigation]);
  return (
    <View style={styles.screen}>
      <LoadFailed onRetry={goBack} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.white } });
