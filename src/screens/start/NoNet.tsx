/*
 * Shows a failure page whose retry starts the reading again and returns to the screen below.
 * `leaveNoNet` runs when the screen is about to be removed, `giveUpReading` when it unmounts.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '@react-navigation/native';

import { goBack } from '@/services/navigation';
import { giveUpReading, leaveNoNet, readAgain } from '@/services/noNet';
import { colors } from '@/base/colors';
import { LoadFailed } from '@/ui/LoadFailed';

// Opened when the academy can't be reached
export default function NoNet() {
  const navigation = useNavigation();
  useEffect(() => navigation.addListener('beforeRemove', leaveNoNet), [navigation]);
  useEffect(() => giveUpReading, []);
  const retry = () => {
    // Has to come before `goBack`, which removes this screen and so sets off `giveUpReading`.
    readAgain();
    goBack();
  };
  return (
    <View style={styles.screen}>
      <LoadFailed onRetry={retry} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.white } });
