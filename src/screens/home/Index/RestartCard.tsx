import { StyleSheet } from 'react-native';

import { scaleSize } from '@/base/scale';
import { Dialog, DialogCard } from '@/ui/Dialog';
import { MainButton } from '@/ui/MainButton';
import { Text } from '@/ui/Text';

/** A new script waits for the app to start anew. */
export const RestartCard = ({ onRestart }: { onRestart: () => void }) => (
  <Dialog>
    <DialogCard style={styles.card}>
      <Text look="title" center>
        更新包已就绪
      </Text>
      <Text look="small" center>
        资源已下载完成，应用需要重新启动更新配置
      </Text>
      <MainButton title="立即重启" onPress={onRestart} />
    </DialogCard>
  </Dialog>
);

const styles = StyleSheet.create({ card: { gap: scaleSize(28) } });
