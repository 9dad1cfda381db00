/*
 * Shows the verse above two buttons. One copies it and reports the outcome through `CONST.WToast`;
 * the other calls `onChange`. No verse is kept here, so a new one appears only when the parent
 * passes it in.
 */
import { StyleSheet, View } from 'react-native';

import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { copyText } from '@/platform/clipboard';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';

/**
 * The message waits for the answer of `copyText`: success is told only after a truthy one.
 */
async function copyToClipboard(verse: string) {
  CONST.WToast((await copyText(verse)) ? '复制成功！' : '复制失败，请重试');
}

/** Some words for friends, to go with the poster. */
export const DailyVerse = ({ verse = '', onChange }: { verse?: string; onChange: () => void }) => (
  <View style={styles.verse}>
    <Text look="heading" bold={false}>
      {verse}
    </Text>
    <View style={styles.buttons}>
      <SmallButton title="点击复制文案" icon="copy-outline" onPress={() => copyToClipboard(verse)} />
      <SmallButton title="点击更换文案" icon="refresh-outline" onPress={onChange} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  verse: { gap: scaleSize(20) },
  buttons: { flexDirection: 'row', gap: scaleSize(20) },
});
