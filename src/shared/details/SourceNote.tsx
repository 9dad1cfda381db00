import { StyleSheet } from 'react-native';

import { CONST } from '@/base/CONST';
import { navigate } from '@/services/navigation';
import { Text } from '@/ui/Text';

import type { ColorName } from '@/base/colors';

const openSources = () =>
  navigate('ws', { url: `${CONST.global.wapurl}/static/datamem.html`, name: '青禾岚舟数据来源与内容说明' });

/** Says that nothing here replaces a doctor, and leads to where it all comes from. */
export const SourceNote = ({ color }: { color?: ColorName }) => (
  <Text look="tiny" color={color} center>
    注:内容仅供参考，不作为医疗诊断依据{' '}
    <Text look="tiny" color={color} style={styles.link} accessibilityRole="link" onPress={openSources}>
      数据来源说明
    </Text>
  </Text>
);

const styles = StyleSheet.create({ link: { textDecorationLine: 'underline' } });
