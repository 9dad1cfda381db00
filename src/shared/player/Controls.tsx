/*
 * Draws the bar at the lower edge of a video from the player state it is given, and reports each
 * press to a function in `controls`; its own state is only the measured width of the bar. `menu`
 * holds one name at a time, so tools, rates and qualities are not open together, and what a press
 * opens or closes is decided behind `controls`. The quality panel reads the same state but doesn't
 * look at `showControls`, so it doesn't vanish with the bar.
 */
import { useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { clock, qualityLines, RATES, trackLabel } from './playerText';
import { Slider } from './Slider';
import { Tool, ToolButtons } from './ToolButtons';

import type { PlayerControls, PlayerState } from './useVodPlayer';

type Props = {
  state: PlayerState;
  controls: PlayerControls;
  /** Only a video of the cloud's has qualities to choose from. */
  hasQualities: boolean;
  /**
   * The slider is still drawn and shows how far the video is; it is only handed `disabled`.
   */
  disableSeek?: boolean;
  /**
   * Removes the button in both directions, so in full screen the bar then offers no way back
   * either.
   */
  disableFullscreen?: boolean;
  /**
   * Leaves out the total only; the elapsed time stays.
   */
  hideDuration?: boolean;
};

/** A video in a row of a list keeps its room for the line of time; its tools are there in full screen. */
const NARROW = 320;

/** The bar at the bottom of a video, with its menus. */
export function Controls({ state, controls, hasQualities, ...props }: Props) {
  const { menu, videoTracks, selectedTrackIndex, duration, currentTime, showQualityDetails } = state;
  // Infinity counts as wide, so the tools button is there until the first layout reports the real
  // width.
  const [width, setWidth] = useState(Infinity);
  // The hook has to stay above this return, because React needs the same hooks on each render.
  // Returning null doesn't unmount the component, so the measured width outlasts a hidden bar.
  if (!state.showControls) return null;
  // A bar 300 wide loses its tools button and lays its menus in a row; one of exactly 320 still
  // counts as wide.
  const isNarrow = width < NARROW;
  // Matches the track's own `index`, not its place in the list. If none matches, the first track
  // is taken, and the quality menu marks that one as chosen. With no tracks this is undefined, but
  // the button that reads it needs more than one.
  const track = videoTracks.find(each => each.index === selectedTrackIndex) ?? videoTracks[0];
  // Keeps the slider's range from being empty while the duration is still 0: it then shows 0 of 1.
  // The value is capped as well, so a position of 61 in a video of 60 is drawn at 60.
  const end = Math.max(duration, 1);
  // The layer covers the whole picture, and `box-none` lets touches outside the bar and the menus
  // through to what lies behind it.
  return (
    <View style={styles.layer} pointerEvents="box-none">
      {menu === 'tools' && (
        <View style={styles.tools}>
          <ToolButtons tools={state} on={controls}>
            <Tool
              icon="pulse"
              label={showQualityDetails ? '关闭质量' : '播放质量'}
              on={showQualityDetails}
              onPress={controls.toggleQualityDetails}
            />
          </ToolButtons>
        </View>
      )}
      {menu === 'rates' && (
        <Choices
          options={RATES.map(rate => ({ key: rate, label: `${rate}x`, chosen: rate === state.rate }))}
          onChoose={i => controls.selectRate(RATES[i])}
          right={76}
          inRow={isNarrow}
        />
      )}
      {menu === 'qualities' && (
        <Choices
          options={videoTracks.map(each => ({ key: each.index, label: trackLabel(each), chosen: each === track }))}
          onChoose={i => controls.selectQuality(videoTracks[i])}
          right={140}
          inRow={isNarrow}
        />
      )}
      <View style={styles.bar} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        <Button label={state.isPlaying ? '暂停' : '播放'} onPress={controls.togglePlay}>
          <Icon name={state.isPlaying ? 'pause' : 'play'} size={46} color={colors.white} />
        </Button>
        <Time seconds={currentTime} />
        <Slider
          label="播放进度"
          value={Math.min(currentTime, end)}
          max={end}
          disabled={props.disableSeek}
          onChoose={controls.seek}
        />
        {!props.hideDuration && <Time seconds={duration} />}
        {hasQualities && videoTracks.length > 1 && (
          <Button label={`清晰度 ${trackLabel(track)}`} onPress={() => controls.toggleMenu('qualities')}>
            <Word text={trackLabel(track)} />
          </Button>
        )}
        <Button label={`播放速度 ${state.rate}x`} onPress={() => controls.toggleMenu('rates')}>
          <Word text={`${state.rate}x`} />
        </Button>
        {!isNarrow && (
          <Button label="播放工具" onPress={() => controls.toggleMenu('tools')}>
            <Icon name="options" size={42} color={colors.white} />
          </Button>
        )}
        {!props.disableFullscreen && (
          <Button label={state.isFullScreen ? '退出全屏' : '全屏'} onPress={controls.toggleFullScreen}>
            <Icon name={state.isFullScreen ? 'contract' : 'expand'} size={42} color={colors.white} />
          </Button>
        )}
      </View>
    </View>
  );
}

const Word = ({ text, on = false }: { text: string; on?: boolean }) => (
  <Text look="small" color={on ? 'brand' : 'white'} bold={on}>
    {text}
  </Text>
);

/**
 * Tabular figures are all equally wide, so the slider beside them doesn't jitter as the digits
 * change.
 */
const Time = ({ seconds }: { seconds: number }) => (
  <Text look="note" color="white" style={styles.time}>
    {clock(seconds)}
  </Text>
);

/**
 * The touch area grows upwards and downwards only, since sideways it would reach into the
 * neighbouring button.
 */
const Button = ({ label, onPress, children }: { label: string; onPress: () => void; children: ReactNode }) => (
  <Pressable
    style={styles.button}
    onPress={onPress}
    hitSlop={{ top: 10, bottom: 6 }}
    accessibilityRole="button"
    accessibilityLabel={label}
  >
    {children}
  </Pressable>
);

type ChoicesProps = {
  options: { key: number; label: string; chosen: boolean }[];
  /**
   * Gets the place in `options`, not the `key`. Callers look it up in the array they built the
   * options from, so both must have the same order.
   */
  onChoose: (place: number) => void;
  /**
   * Distance of a column from the right edge; a row ignores it and stands at 6.
   */
  right: number;
  /** A low video has no room for a column. */
  inRow: boolean;
};

/**
 * Later styles win: in a row, `auto` lifts the height limit of 72%, and a choice becomes 40 high
 * instead of 28 and may be as narrow as 44.
 */
const Choices = ({ options, onChoose, right, inRow }: ChoicesProps) => (
  <View style={[styles.menu, inRow ? styles.row : { right }]}>
    {options.map(({ key, label, chosen }, i) => (
      <Pressable
        key={key}
        style={[styles.choice, inRow && styles.inRow]}
        onPress={() => onChoose(i)}
        accessibilityRole="radio"
        aria-checked={chosen}
      >
        <Word text={label} on={chosen} />
      </Pressable>
    ))}
  </View>
);

/** How well the video arrives, in the corner of the picture. */
export const QualityPanel = ({ state }: { state: PlayerState }) => (
  <View style={styles.quality} pointerEvents="none">
    <Text look="note" color="white" bold>
      播放质量
    </Text>
    {qualityLines(state.qualityStats).map(line => (
      <Text key={line} look="tiny" color="white">
        {line}
      </Text>
    ))}
    {state.retryAttempt > 0 && (
      <Text look="tiny" color="brand">
        错误重试 {state.retryAttempt}/2
      </Text>
    )}
  </View>
);

/**
 * Shared by the bar, its buttons and the menus: a menu begins at 44 + 4 = 48 from the bottom, just
 * clear of the bar.
 */
const BAR = 44;

/**
 * `flexShrink` lets a column fit its limit. In a video 170 high a menu gets about 122, less 4 of
 * padding; six choices of 28 would need 168, so each shrinks to nearly 20.
 */
const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, justifyContent: 'flex-end' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: BAR,
    paddingHorizontal: 6,
    backgroundColor: colors.veil,
  },
  button: { minWidth: 34, height: BAR, alignItems: 'center', justifyContent: 'center' },
  time: { marginHorizontal: 8, fontVariant: ['tabular-nums'] },
  menu: {
    position: 'absolute',
    bottom: BAR + 4,
    // Above the bar of the smallest phone there is room for little more.
    maxHeight: '72%',
    paddingVertical: 2,
    borderRadius: 8,
    backgroundColor: colors.black,
  },
  choice: {
    minWidth: 64,
    height: 28,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 14,
  },
  row: { right: 6, maxHeight: 'auto', flexDirection: 'row' },
  inRow: { minWidth: 44, height: 40, paddingHorizontal: 4 },
  tools: { backgroundColor: colors.black },
  quality: {
    position: 'absolute',
    top: 8,
    right: 8,
    padding: 8,
    borderRadius: 6,
    backgroundColor: colors.veil,
  },
});
