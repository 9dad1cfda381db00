import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';

import { replaceLegacyDomain } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { textOf } from '@/base/text';
import { Avatar } from '@/shared/people/Avatar';
import { Slider } from '@/shared/player/Slider';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';

import type { ShortVideo } from './records';

type Props = {
  video: ShortVideo;
  /** How far it has played, and how long it is. */
  seconds: number;
  duration: number;
  onSeek: (seconds: number) => void;
  /** Opens the course from which it comes. Without it the course isn't shown. */
  onTrial?: () => void;
  /** Below everything else. */
  children?: ReactNode;
};

/** Around a video that does not fill its place. */
export const GROUND = '#EEF8EC';

/** Words are read on it, and the video fades into it. */
const MIST = ['rgba(238,248,236,0)', 'rgba(238,248,236,0.94)', GROUND] as const;

/** At the foot of a short video: what it is called, how far it has played, and where it comes from. */
export const VideoPanel = ({ video, seconds, duration, onSeek, onTrial, children }: Props) => (
  <View style={styles.panel}>
    {/* On Android a gradient that holds the rest would take the presses that are meant for the video. */}
    <LinearGradient colors={MIST} locations={[0, 0.22, 1]} style={StyleSheet.absoluteFill} pointerEvents="none" />
    <Text look="heading" lines={2} style={styles.title}>
      {video.name}
    </Text>
    <Text look="note">{video.add_time}</Text>
    <View style={styles.time}>
      <Slider label="播放进度" value={seconds} max={duration} onChoose={onSeek} onLight />
    </View>
    {onTrial && (
      <View style={styles.course}>
        <Avatar head={replaceLegacyDomain(textOf(video.head))} size={84} />
        <View style={styles.names}>
          <Text look="small" bold lines={1}>
            {video.course_name}
          </Text>
          <Text look="note" lines={2}>
            {video.chapter_name}
          </Text>
        </View>
        <SmallButton title="预约试学" onPress={onTrial} />
      </View>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    height: scaleSize(444),
    justifyContent: 'flex-end',
    paddingHorizontal: scaleSize(32),
    paddingBottom: scaleSize(32),
    pointerEvents: 'box-none',
  },
  // Beside what can be done with it.
  title: { marginRight: scaleSize(100) },
  time: { flexDirection: 'row' },
  course: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(16) },
  names: { flex: 1 },
});
