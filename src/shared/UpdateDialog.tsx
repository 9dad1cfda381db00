import { ImageBackground, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import { phone } from '@/platform/os';
import { CONST } from '@/base/CONST';
import { Icon } from '@/ui/Icon';
import { MainButton } from '@/ui/MainButton';
import { scaleSize } from '@/base/scale';

type Props = {
  version: string;
  description: string;
  /** A fraction while the new version is on its way. */
  progress?: number;
  onUpdate: () => void;
  /** Absent where the update is not optional. */
  onClose?: () => void;
};

/** Offers a new version, over everything else of its screen. */
export const UpdateDialog = ({ version, description, progress, onUpdate, onClose }: Props) => (
  <View style={styles.veil} accessibilityViewIsModal>
    <View>
      <ImageBackground source={require('@/assets/images/upgrade.png')} style={styles.banner}>
        <Text style={styles.title}>发现新版本</Text>
        <Text style={styles.version}>V{version}</Text>
      </ImageBackground>
      <View style={styles.body}>
        <Text style={styles.heading}>更新内容</Text>
        <ScrollView style={styles.text}>
          <Text style={styles.description}>{description}</Text>
        </ScrollView>
        {progress === undefined ? (
          <MainButton title="立即更新" onPress={onUpdate} style={styles.button} />
        ) : (
          <Progress value={progress} />
        )}
      </View>
    </View>
    {onClose && (
      <Pressable style={styles.close} onPress={onClose} accessibilityRole="button" accessibilityLabel="关闭">
        <Icon name="close-circle-outline" size={64} color="#fff" />
      </Pressable>
    )}
  </View>
);

const Progress = ({ value }: { value: number }) => (
  <View style={styles.progress}>
    {phone.os === 'android' && (
      <View style={styles.track} accessibilityRole="progressbar">
        <View style={[styles.bar, { width: `${value * 100}%` }]} />
      </View>
    )}
    <Text style={styles.percent}>下载中…已完成{Math.round(value * 100)}%</Text>
  </View>
);

const styles = StyleSheet.create({
  veil: {
    position: 'absolute',
    inset: 0,
    zIndex: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  banner: { width: scaleSize(530), height: scaleSize(242), paddingTop: scaleSize(56), paddingLeft: scaleSize(44) },
  title: { fontSize: scaleSize(40), fontWeight: 'bold', color: '#fff' },
  version: {
    alignSelf: 'flex-start',
    marginTop: scaleSize(16),
    paddingHorizontal: scaleSize(16),
    borderRadius: scaleSize(20),
    overflow: 'hidden',
    backgroundColor: '#fff',
    color: '#F59300',
    fontSize: scaleSize(22),
    lineHeight: scaleSize(40),
  },
  body: {
    width: scaleSize(530),
    height: scaleSize(488),
    marginTop: -scaleSize(20),
    padding: scaleSize(36),
    borderRadius: scaleSize(28),
    backgroundColor: '#fff',
  },
  heading: { fontSize: scaleSize(32), fontWeight: 'bold', color: CONST.global.basicDarkColor },
  text: { flex: 1, marginVertical: scaleSize(20) },
  description: { fontSize: scaleSize(28), lineHeight: scaleSize(46), color: CONST.global.basicLightColor },
  button: { height: scaleSize(76) },
  progress: { height: scaleSize(76), justifyContent: 'center' },
  track: { height: scaleSize(12), borderRadius: scaleSize(6), overflow: 'hidden', backgroundColor: '#F3EEDF' },
  bar: { height: '100%', backgroundColor: '#FFC931' },
  percent: {
    marginTop: scaleSize(14),
    fontSize: scaleSize(24),
    color: CONST.global.basicLightColor,
    textAlign: 'center',
  },
  close: { marginTop: scaleSize(48) },
});
