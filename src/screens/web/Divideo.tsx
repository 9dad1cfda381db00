import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { goBack } from '@/services/navigation';
import { settings } from '@/base/settings';
import { lockOrientation } from '@/platform/orientation';
import { useScreenSize } from '@/platform/screen';
import { StatusBar } from '@/platform/statusBar';
import { CONST } from '@/base/CONST';
import { Icon } from '@/ui/Icon';
import { VPlayer } from '@/shared/player/VPlayer';

const CLIP = `${settings.imageHost}Uploads/files/video/sample.mp4`;

// A sample clip, which only the academy opens. In full screen width and height change places.
export default function Divideo() {
  const { width, height } = useScreenSize();
  const [full, setFull] = useState(false);
  useEffect(() => {
    if (!full) return;
    lockOrientation('landscape');
    return () => void lockOrientation('portrait');
  }, [full]);
  return (
    <View style={styles.screen}>
      <StatusBar light hidden={full} />
      <VPlayer muted videoUrl={CLIP} videoWidth={width} videoHeight={full ? height : (width * 9) / 16} stripTime={3000}>
        <Pressable
          onPress={() => setFull(!full)}
          hitSlop={10}
          accessibilityRole="button"
          accessibilityLabel={full ? '退出全屏' : '全屏'}
        >
          <Icon name={full ? 'contract' : 'expand'} size={42} color="#fff" />
        </Pressable>
      </VPlayer>
      {!full && (
        <Pressable style={styles.back} onPress={goBack} accessibilityRole="button" accessibilityLabel="返回">
          <Icon name="chevron-back" color="#fff" />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', backgroundColor: '#000' },
  back: {
    position: 'absolute',
    top: CONST.statusheight + 8,
    left: 12,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
});
