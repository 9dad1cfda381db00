import { useEffect } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';

import { goBack } from '@/services/navigation';
import { leaveNoNet } from '@/services/request';
import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';

import type { ScreenProps } from '@/services/routeTypes';

// Opened when the academy can't be reached
export default function NoNet({ navigation }: ScreenProps<'NoNet'>) {
  useEffect(() => navigation.addListener('beforeRemove', leaveNoNet), [navigation]);
  return (
    <View style={styles.screen}>
      <Image source={require('@/assets/images/no-net.png')} style={styles.picture} />
      <Text style={styles.text}>哎呀，网络好像出了点问题</Text>
      <Pressable style={styles.button} accessibilityRole="button" onPress={goBack}>
        <Text style={styles.label}>点击重试</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: scaleSize(200),
    backgroundColor: '#fff',
  },
  picture: { width: scaleSize(440), height: scaleSize(360) },
  text: { marginTop: scaleSize(32), fontSize: CONST.global.fourSize, color: CONST.global.basicLightColor },
  button: {
    marginTop: scaleSize(48),
    paddingVertical: scaleSize(20),
    paddingHorizontal: scaleSize(80),
    borderRadius: scaleSize(44),
    backgroundColor: CONST.global.standardColor,
  },
  label: { fontSize: CONST.global.fourSize, fontWeight: 'bold', color: CONST.global.basicDarkColor },
});
