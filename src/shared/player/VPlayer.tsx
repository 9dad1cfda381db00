/*
 * Plays one video with a cover, a play button and a strip of time. `PlainVideo` is told to play or
 * pause through a prop and to jump through its handle, and reports length, position, end and
 * errors back into the state here. Playing and the strip are independent: the strip goes by its
 * own timer, whether the video runs or not. After an end the next press on play goes back to the
 * start first.
 */
import { useEffect, useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Image } from 'expo-image';

import { PlainVideo, type PlainVideoHandle } from '@/platform/plainVideo';
import { isOne } from '@/base/text';
import { Icon } from '@/ui/Icon';
import { clock } from './playerText';
import { Slider } from './Slider';
import { tell } from './tell';

export type VPlayerHandle = {
  /** Notes that the host shows it in full screen; its look does not depend on that. */
  handleSetFull(full: boolean): void;
};

type Props = {
  onRef?: Ref<VPlayerHandle>;
  videoUrl: string;
  videoCover?: string;
  /** The host decides on the size. */
  videoWidth: number;
  videoHeight: number;
  /** 1 rounds the corners. */
  borderRadius?: number;
  muted?: boolean;
  /** Milliseconds for which the strip of time stays after a tap. */
  stripTime?: number;
  /** What else the strip holds, at its end. */
  children?: ReactNode;
};

/** A small player for questions and answers: a cover, one button, and a strip of time that a tap shows. */
export function VPlayer({ videoUrl, videoCover, videoWidth, videoHeight, stripTime = 5000, ...props }: Props) {
  const video = useRef<PlainVideoHandle>(null);
  // Goes with the first play and is not set again, so the cover does not come back at the end.
  const [showVideoCover, setShowVideoCover] = useState(true);
  const [showVideoControl, setShowVideoControl] = useState(false);
  const [isPlaying, setIsPlaying] = useState(false);
  // In seconds, like the length, which is 0 until the video is loaded.
  const [currentTime, setCurrentTime] = useState(0);
  const [duration, setDuration] = useState(0);
  // Set at the end and used up by the next press on play. It is a ref because nothing drawn
  // depends on it.
  const playFromBeginning = useRef(false);
  const isFullScreen = useRef(false);
  const hiding = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Stops the timer when the player goes, so that it does not set state afterwards.
  useEffect(() => () => clearTimeout(hiding.current), []);
  useImperativeHandle(
    props.onRef,
    () => ({
      handleSetFull: full => {
        isFullScreen.current = full;
      },
    }),
    [],
  );

  // After an end `isPlaying` is false and the flag is set: this press plays, seeks to 0 and clears
  // the flag, and the one after it only pauses. Without the clearing, each later press would jump
  // back to 0.
  const onPressPlayButton = () => {
    setIsPlaying(!isPlaying);
    setShowVideoCover(false);
    if (!playFromBeginning.current) return;
    video.current?.seek(0);
    playFromBeginning.current = false;
  };

  // The old timer is cleared first, so only one runs. With 5000 ms, a call at 0 s and another at 3
  // s hide the strip at 8 s, not at 5 s.
  const hideLater = () => {
    clearTimeout(hiding.current);
    hiding.current = setTimeout(() => setShowVideoControl(false), stripTime);
  };
  // Shows as well as hides, whatever its name says. The timer also starts on hiding, where it
  // finds the strip already gone; the next tap replaces it.
  const hideControl = () => {
    setShowVideoControl(!showVideoControl);
    hideLater();
  };

  const onSliderValueChanged = (seconds: number) => {
    video.current?.seek(seconds);
    setCurrentTime(seconds);
    setIsPlaying(true);
    setShowVideoCover(false);
    playFromBeginning.current = false;
    // It must not go from under the finger.
    hideLater();
  };

  const onError = () => {
    // One that nobody wants to see yet is tried again when it is played.
    if (!isPlaying) return;
    // With this the button offers to play again, and the next press turns `playing` on anew, which
    // is the retry. Errors that follow before that press stay quiet.
    setIsPlaying(false);
    tell('播放失败');
  };

  // A flag and not a length: the radius itself is in the styles.
  const rounded = isOne(props.borderRadius) && styles.rounded;
  // Later children lie on top: the video, the cover, the layer with the buttons, then the strip.
  // Within that layer the play button comes after the full-size tap area, or the tap area would
  // take its presses. Positions reported while paused are dropped, so a late one cannot undo the 0
  // set at the end.
  return (
    <View style={[styles.box, rounded, { width: videoWidth, height: videoHeight }]}>
      <PlainVideo
        ref={video}
        uri={videoUrl}
        playing={isPlaying}
        muted={props.muted}
        onLoad={setDuration}
        onProgress={position => isPlaying && setCurrentTime(position)}
        onEnd={() => {
          // Only the time shown goes back here. The video itself is moved by the next press on
          // play, through the flag.
          setCurrentTime(0);
          setIsPlaying(false);
          playFromBeginning.current = true;
        }}
        onError={onError}
      />
      {showVideoCover && videoCover ? <Image source={videoCover} style={styles.fill} contentFit="cover" /> : null}
      <View style={[styles.fill, styles.centre, !isPlaying && styles.dimmed]}>
        <Pressable
          style={styles.fill}
          onPress={hideControl}
          accessibilityRole="button"
          accessibilityLabel={showVideoControl ? '隐藏进度' : '显示进度'}
        />
        <Pressable
          style={styles.button}
          onPress={onPressPlayButton}
          accessibilityRole="button"
          accessibilityLabel={isPlaying ? '暂停' : '播放'}
        >
          <Icon name={isPlaying ? 'pause' : 'play'} size={50} color="#fff" />
        </Pressable>
      </View>
      {showVideoControl && (
        <View style={styles.strip}>
          <Text style={styles.time}>
            {clock(currentTime)}/{clock(duration)}
          </Text>
          <Slider label="播放进度" value={currentTime} max={duration} onMove={onSliderValueChanged} />
          {props.children}
        </View>
      )}
    </View>
  );
}

/**
 * Digits of equal width keep the time from changing its size, and so the slider beside it, with
 * every second.
 */
const styles = StyleSheet.create({
  box: { overflow: 'hidden', backgroundColor: '#000' },
  rounded: { borderRadius: 8 },
  fill: { position: 'absolute', inset: 0 },
  centre: { alignItems: 'center', justifyContent: 'center' },
  dimmed: { backgroundColor: 'rgba(0,0,0,0.2)' },
  button: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    height: 44,
    paddingHorizontal: 14,
    backgroundColor: 'rgba(0,0,0,0.55)',
  },
  time: { fontSize: 12, color: '#fff', fontVariant: ['tabular-nums'] },
});
