/*
 * Plays one fixed clip, muted, in the middle of a black screen with two round buttons laid over
 * it. The clip's address is put together once, when the module loads, from the configured image
 * host. The local flag `tall` picks the height given to the player as well as the icon and label
 * of the lower button.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';

import { goBack } from '@/app/navigation';
import { settings } from '@/net/settings';
import { useScreenSize } from '@/platform/screen';
import { StatusBar } from '@/platform/statusBar';
import { CONST } from '@/ui/CONST';
import { Icon } from '@/ui/Icon';
import { VPlayer } from '@/ui/player/VPlayer';

const CLIP = `${settings.imageHost}Uploads/files/video/sample.mp4`;

// A sample clip, which only the academy opens. Its button swaps width and height.
export default function Divideo() {
  const { width, height } = useScreenSize();
  const [tall, setTall] = useState(false);
  // The width stays that of the screen and only the height changes. On a screen 360 wide and 800
  // high the clip starts at 360 * 9 / 16 = 202.5 high and goes to 800 when `tall` is set.
  return (
    <View style={styles.screen}>
      <StatusBar light />
      <VPlayer muted videoUrl={CLIP} videoWidth={width} videoHeight={tall ? height : (width * 9) / 16} />
      <Pressable
        style={[styles.button, styles.back, { top: CONST.statusheight + 8 }]}
        onPress={goBack}
        accessibilityRole="button"
        accessibilityLabel="返回"
      >
        <Icon name="chevron-left" color="#fff" />
      </Pressable>
      <Pressable
        style={[styles.button, styles.turn]}
        onPress={() => setTall(!tall)}
        accessibilityRole="button"
        accessibilityLabel={tall ? '退出全屏' : '全屏'}
      >
        <MaterialIcons name={tall ? 'fullscreen-exit' : 'fullscreen'} size={26} color="#fff" />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', backgroundColor: '#000' },
  button: {
    position: 'absolute',
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
  back: { left: 12 },
  turn: { right: 16, bottom: 72 },
});
