/*
 * Shows a banner with the new version, its notes in a scrolling body, and below them either the
 * update button or the progress of the download. It holds no state: the host starts the download
 * in `onUpdate` and feeds `progress` back. Whether `onClose` is given decides about both the
 * dialog's own closing and the round button beneath, so a mandatory update is made by leaving it
 * out.
 */
import { ImageBackground, Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { phone } from '@/platform/os';
import { Dialog } from '@/ui/Dialog';
import { Icon } from '@/ui/Icon';
import { MainButton } from '@/ui/MainButton';
import { Text } from '@/ui/Text';

type Props = {
  /**
   * Without a leading V, since the banner writes one: `2.1.0` is shown as `V2.1.0`.
   */
  version: string;
  description: string;
  /** A fraction while the new version is on its way. */
  progress?: number;
  /**
   * Can be pressed only while `progress` is undefined. A progress of 0 already counts as running
   * and replaces the button, which keeps a second press from starting another download.
   */
  onUpdate: () => void;
  /** Absent where the update is not optional. */
  onClose?: () => void;
};

/** Offers a new version, over everything else of its screen. */
export const UpdateDialog = ({ version, description, progress, onUpdate, onClose }: Props) => (
  <Dialog onClose={onClose}>
    <View>
      <ImageBackground source={require('@/assets/images/upgrade.png')} style={styles.banner}>
        <Text look="figure" color="white">
          发现新版本
        </Text>
        <Text look="tiny" color="honey" style={styles.version}>
          V{version}
        </Text>
      </ImageBackground>
      <View style={styles.body}>
        <Text look="heading">更新内容</Text>
        <ScrollView style={styles.text}>
          <Text color="muted">{description}</Text>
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
        <Icon name="close-circle-outline" size={64} color={colors.white} />
      </Pressable>
    )}
  </Dialog>
);

/**
 * Expects 0 to 1 and does not clamp. 0.456 makes the bar 45.6% wide and the text 46%; from 0.995
 * on the text already reads 100%. Systems other than Android get the text alone.
 */
const Progress = ({ value }: { value: number }) => (
  <View style={styles.progress}>
    {phone.os === 'android' && (
      <View style={styles.track} accessibilityRole="progressbar" accessibilityLabel="下载进度">
        <View style={[styles.bar, { width: `${value * 100}%` }]} />
      </View>
    )}
    <Text look="note" center>
      下载中…已完成{Math.round(value * 100)}%
    </Text>
  </View>
);

/**
 * `button` and `progress` share one height, so the notes above keep their size when one replaces
 * the other. The negative margin of `body` pulls its rounded top over the foot of the banner.
 */
const styles = StyleSheet.create({
  banner: { width: scaleSize(530), height: scaleSize(242), paddingTop: scaleSize(48), paddingLeft: scaleSize(44) },
  version: {
    alignSelf: 'flex-start',
    marginTop: scaleSize(8),
    paddingHorizontal: scaleSize(16),
    borderRadius: corner.small,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  body: {
    width: scaleSize(530),
    height: scaleSize(488),
    marginTop: -scaleSize(32),
    padding: scaleSize(36),
    borderRadius: corner.large,
    backgroundColor: colors.white,
  },
  text: { flex: 1, marginVertical: scaleSize(20) },
  button: { height: scaleSize(76) },
  progress: { height: scaleSize(76), justifyContent: 'center', gap: scaleSize(10) },
  track: { height: scaleSize(12), borderRadius: corner.round, overflow: 'hidden', backgroundColor: colors.sand },
  bar: { height: '100%', backgroundColor: colors.brand },
  close: { marginTop: scaleSize(48) },
});
