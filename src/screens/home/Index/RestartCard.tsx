import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { DialogCard } from '@/ui/Dialog';
import { MainButton } from '@/ui/MainButton';
import { Text } from '@/ui/Text';

/** A new script waits for the app to start anew. It covers its own tab only: where that fails, the others are still there. */
export const RestartCard = ({ onRestart }: { onRestart: () => void }) => (
  <View style={styles.veil} role="dialog">
    <DialogCard style={styles.card}>
      <Text look="title" center>
        更新包已就绪
      </Text>
      <Text look="small" center>
        资源已下载完成，应用需要重新启动更新配置
      </Text>
      <MainButton title="立即重启" onPress={onRestart} />
    </DialogCard>
  </View>
);

const styles = StyleSheet.create({
  veil: {
    position: 'absolute',
    inset: 0,
    zIndex: 40,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.veil,
  },
  card: { gap: scaleSize(28) },
});
