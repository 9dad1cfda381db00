/*
 * Plays one fixed clip, muted, on a black screen. The player reports a change of full screen
 * through `onToggleFullScreen`, and the `full` state set there decides the clip's height, whether
 * the status bar is hidden and whether the back button is drawn.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { goBack } from '@/services/navigation';
import { settings } from '@/base/settings';
import { useScreenSize } from '@/platform/screen';
import { StatusBar } from '@/platform/statusBar';
import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Icon } from '@/ui/Icon';
import { VodPlayer } from '@/shared/player/VodPlayer';

const CLIP = `${settings.imageHost}Uploads/files/video/sample.mp4`;

// A sample clip, which only the academy opens. In full screen width and height change places.
export default function Divideo() {
  // Outside full screen the clip keeps 16:9, so a width of 360 gives a height of 360 * 9 / 16 =
  // 202.5. In full screen it takes the whole height.
  const { width, height } = useScreenSize();
  const [full, setFull] = useState(false);
  return (
    <View style={styles.screen}>
      <StatusBar light hidden={full} />
      <VodPlayer
        video={{ uri: CLIP }}
        muted
        playInBackground={false}
        hideControlsOnStart
        isFullScreen={full}
        onToggleFullScreen={setFull}
        style={{ width, height: full ? height : (width * 9) / 16 }}
      />
      {!full && (
        <Pressable style={styles.back} onPress={goBack} accessibilityRole="button" accessibilityLabel="返回">
          <Icon name="chevron-back" color={colors.white} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * The back button lies over the screen, so its top adds the height of the status bar.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', backgroundColor: colors.black },
  back: {
    position: 'absolute',
    top: CONST.statusheight + scaleSize(16),
    left: margin,
    width: scaleSize(72),
    height: scaleSize(72),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
