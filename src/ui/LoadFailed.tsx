import { StyleSheet } from 'react-native';

import { CampNoData } from './CampNoData';
import { MainButton } from './MainButton';
import { scaleSize } from '@/base/scale';

type Props = { text?: string; onRetry?: () => void };

/** A whole screen for what could not be shown; mostly the connection broke. */
export const LoadFailed = ({ text = '哎呀，网络好像出了点问题', onRetry }: Props) => (
  <CampNoData
    // Without a connection the image host can't be reached either, so this one ships with the app.
    emptyimg={require('@/assets/images/no-net.png')}
    emptymsg={text}
    nodatastyle={styles.failed}
    btnView={<MainButton title="点击重试" onPress={onRetry} style={styles.retry} />}
  />
);

const styles = StyleSheet.create({
  failed: { flex: 1, justifyContent: 'center', paddingTop: scaleSize(60), paddingBottom: scaleSize(160) },
  retry: { marginTop: scaleSize(40), width: scaleSize(300) },
});
