import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { Icon, type IconName } from '@/ui/Icon';
import { clock, MIRRORS, qualityLines, RATES, SCALES, trackLabel } from './playerText';
import { Slider } from './Slider';

import type { PlayerControls, PlayerState } from './useVodPlayer';

type Props = {
  state: PlayerState;
  controls: PlayerControls;
  /** Only a video of the cloud's has qualities to choose from. */
  hasQualities: boolean;
  disableSeek?: boolean;
  disableFullscreen?: boolean;
};

const ACCENT = '#FFCA2D';

/** The bar at the bottom of a video, with its menus. */
export function Controls({ state, controls, hasQualities, disableSeek, disableFullscreen }: Props) {
  const { menu, videoTracks, selectedTrackIndex, duration, currentTime } = state;
  if (!state.showControls) return null;
  const track = videoTracks.find(each => each.index === selectedTrackIndex) ?? videoTracks[0];
  const end = Math.max(duration, 1);
  return (
    <View style={styles.layer} pointerEvents="box-none">
      {menu === 'tools' && <Tools state={state} controls={controls} />}
      {menu === 'rates' && (
        <Choices
          options={RATES.map(rate => ({ key: rate, label: `${rate}x`, chosen: rate === state.rate }))}
          onChoose={i => controls.selectRate(RATES[i])}
          right={76}
        />
      )}
      {menu === 'qualities' && (
        <Choices
          options={videoTracks.map(each => ({ key: each.index, label: trackLabel(each), chosen: each === track }))}
          onChoose={i => controls.selectQuality(videoTracks[i])}
          right={140}
        />
      )}
      <View style={styles.bar}>
        <Button label={state.isPlaying ? '暂停' : '播放'} onPress={controls.togglePlay}>
          <Icon name={state.isPlaying ? 'pause' : 'play'} size={46} color="#fff" />
        </Button>
        <Text style={styles.time}>{clock(currentTime)}</Text>
        <Slider
          label="播放进度"
          value={Math.min(currentTime, end)}
          max={end}
          disabled={disableSeek}
          onChoose={controls.seek}
        />
        <Text style={styles.time}>{clock(duration)}</Text>
        {hasQualities && videoTracks.length > 1 && (
          <Button label="清晰度" onPress={() => controls.toggleMenu('qualities')}>
            <Text style={styles.word}>{trackLabel(track)}</Text>
          </Button>
        )}
        <Button label="播放速度" onPress={() => controls.toggleMenu('rates')}>
          <Text style={styles.word}>{state.rate}x</Text>
        </Button>
        <Button label="播放工具" onPress={() => controls.toggleMenu('tools')}>
          <Icon name="options" size={42} color="#fff" />
        </Button>
        {!disableFullscreen && (
          <Button label={state.isFullScreen ? '退出全屏' : '全屏'} onPress={controls.toggleFullScreen}>
            <Icon name={state.isFullScreen ? 'contract' : 'expand'} size={42} color="#fff" />
          </Button>
        )}
      </View>
    </View>
  );
}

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
  onChoose: (place: number) => void;
  right: number;
};

const Choices = ({ options, onChoose, right }: ChoicesProps) => (
  <View style={[styles.menu, { right }]}>
    {options.map(({ key, label, chosen }, i) => (
      <Pressable
        key={key}
        style={styles.choice}
        onPress={() => onChoose(i)}
        accessibilityRole="radio"
        aria-checked={chosen}
      >
        <Text style={[styles.word, chosen && styles.chosen]}>{label}</Text>
      </Pressable>
    ))}
  </View>
);

function Tools({ state, controls }: Pick<Props, 'state' | 'controls'>) {
  const scale = SCALES.find(({ mode }) => mode === state.scaleMode)!;
  const mirror = MIRRORS.find(({ mode }) => mode === state.mirrorMode)!;
  const { showQualityDetails, playInBackground } = state;
  return (
    <View style={styles.tools}>
      <View style={styles.toolRow}>
        <Tool icon="camera-outline" label="截图" onPress={controls.snapshot} />
        <Tool icon="scan-outline" label={scale.label} onPress={controls.cycleScaleMode} />
        <Tool icon="refresh-outline" label={`${state.rotation}°`} onPress={controls.rotateVideo} />
        <Tool icon="swap-horizontal" label={mirror.label} onPress={controls.cycleMirrorMode} />
      </View>
      <View style={styles.toolRow}>
        <Tool
          icon="pulse"
          label={showQualityDetails ? '关闭质量' : '播放质量'}
          on={showQualityDetails}
          onPress={controls.toggleQualityDetails}
        />
        <Tool
          icon="headset-outline"
          label={playInBackground ? '后台音频开' : '后台音频关'}
          on={playInBackground}
          onPress={controls.toggleBackgroundAudio}
        />
      </View>
    </View>
  );
}

type ToolProps = { icon: IconName; label: string; on?: boolean; onPress: () => void };

const Tool = ({ icon, label, on = false, onPress }: ToolProps) => (
  <Pressable style={styles.tool} onPress={onPress} accessibilityRole="button">
    <Icon name={icon} size={42} color={on ? ACCENT : '#fff'} />
    <Text style={styles.toolLabel}>{label}</Text>
  </Pressable>
);

/** How well the video arrives, in the corner of the picture. */
export const QualityPanel = ({ state }: { state: PlayerState }) => (
  <View style={styles.quality} pointerEvents="none">
    <Text style={styles.qualityTitle}>播放质量</Text>
    {qualityLines(state.qualityStats).map(line => (
      <Text key={line} style={styles.qualityLine}>
        {line}
      </Text>
    ))}
    {state.retryAttempt > 0 && (
      <Text style={[styles.qualityLine, { color: ACCENT }]}>错误重试 {state.retryAttempt}/2</Text>
    )}
  </View>
);

const BAR = 44;

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, justifyContent: 'flex-end' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: BAR,
    paddingHorizontal: 6,
    backgroundColor: 'rgba(0,0,0,0.55)',
  },
  button: { minWidth: 34, height: BAR, alignItems: 'center', justifyContent: 'center' },
  time: { marginHorizontal: 8, fontSize: 12, color: '#fff', fontVariant: ['tabular-nums'] },
  word: { fontSize: 13, color: '#fff' },
  chosen: { fontWeight: 'bold', color: ACCENT },
  menu: {
    position: 'absolute',
    bottom: BAR + 4,
    // Above the bar of the smallest phone there is room for little more.
    maxHeight: '72%',
    paddingVertical: 2,
    borderRadius: 8,
    backgroundColor: 'rgba(20,20,20,0.94)',
  },
  choice: {
    minWidth: 64,
    height: 28,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 14,
  },
  tools: { paddingVertical: 4, backgroundColor: 'rgba(20,20,20,0.94)' },
  toolRow: { flexDirection: 'row' },
  tool: { width: '25%', alignItems: 'center', paddingVertical: 4 },
  toolLabel: { marginTop: 2, fontSize: 11, color: '#fff' },
  quality: {
    position: 'absolute',
    top: 8,
    right: 8,
    padding: 8,
    borderRadius: 6,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  qualityTitle: { marginBottom: 2, fontSize: 12, fontWeight: 'bold', color: '#fff' },
  qualityLine: { fontSize: 11, lineHeight: 16, color: '#fff' },
});
