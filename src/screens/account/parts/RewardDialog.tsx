import { Modal, StyleSheet, Text, View } from 'react-native';

import { CONST } from '@/base/CONST';
import { MainButton } from '@/ui/MainButton';
import { scaleSize } from '@/base/scale';

import type { SaveResult } from './profile';

/** Points for a profile that is complete now. */
export const RewardDialog = ({ reward, onClose }: { reward?: SaveResult; onClose: () => void }) =>
  reward ? (
    <Modal transparent animationType="fade" onRequestClose={onClose}>
      <View style={styles.veil}>
        <View style={styles.card}>
          <Text style={styles.title}>获取小禾穗</Text>
          <Text style={styles.points}>+100</Text>
          <Text style={styles.message}>{reward.message}</Text>
          <MainButton title="我知道了" onPress={onClose} />
        </View>
      </View>
    </Modal>
  ) : null;

const styles = StyleSheet.create({
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.5)' },
  card: { width: scaleSize(560), padding: scaleSize(44), borderRadius: scaleSize(28), backgroundColor: '#fff' },
  title: {
    fontSize: CONST.global.twoSize,
    fontWeight: 'bold',
    color: CONST.global.basicDarkColor,
    textAlign: 'center',
  },
  points: {
    marginTop: scaleSize(32),
    fontSize: scaleSize(80),
    fontWeight: 'bold',
    color: CONST.global.basicStandarColor,
    textAlign: 'center',
  },
  message: {
    marginTop: scaleSize(12),
    marginBottom: scaleSize(40),
    fontSize: CONST.global.fourSize,
    lineHeight: scaleSize(44),
    color: CONST.global.basicLightColor,
    textAlign: 'center',
  },
});
