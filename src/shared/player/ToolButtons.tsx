/*
 * Draws the buttons for picture and sound that the players' tool panels share. It has no state: a
 * label names the setting as it is now, a press calls the matching function of `on`, and the new
 * label comes with the next `tools`. `Tool` is exported so that a player can add buttons of the
 * same look through `before` and `children`.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { Icon, type IconName } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { MIRRORS, SCALES } from './playerText';

import type { ToolControls, Tools } from './usePlayerTools';

type Props = {
  tools: Tools;
  on: ToolControls;
  /** A player's own, before these and between those for the picture and for the sound. */
  before?: ReactNode;
  children?: ReactNode;
};

/** The box of tools of a video, four in a row on a dark ground. */
export const ToolButtons = ({ tools, on, before, children }: Props) => (
  <View style={styles.tools}>
    {before}
    <Tool icon="camera-outline" label="截图" onPress={on.snapshot} />
    <Tool icon="scan-outline" label={labelOf(SCALES, tools.scaleMode)} onPress={on.cycleScaleMode} />
    <Tool icon="refresh-outline" label={`${tools.rotation}°`} onPress={on.rotateVideo} />
    <Tool icon="swap-horizontal" label={labelOf(MIRRORS, tools.mirrorMode)} onPress={on.cycleMirrorMode} />
    {children}
    <Tool
      icon="headset-outline"
      label={tools.playInBackground ? '后台音频开' : '后台音频关'}
      on={tools.playInBackground}
      onPress={on.toggleBackgroundAudio}
    />
  </View>
);

/**
 * Every mode that `tools` can hold needs an entry in its table: for one without, `find` gives
 * undefined and reading the label throws while drawing.
 */
const labelOf = (entries: readonly { mode: string; label: string }[], current: string) =>
  entries.find(({ mode }) => mode === current)!.label;

/**
 * Here `on` means lit, in the brand colour; in the props above it is the set of functions to call.
 */
type ToolProps = { icon: IconName; label: string; on?: boolean; onPress: () => void };

export const Tool = ({ icon, label, on = false, onPress }: ToolProps) => (
  <Pressable style={styles.tool} onPress={onPress} accessibilityRole="button">
    <Icon name={icon} size={42} color={on ? colors.brand : colors.white} />
    <Text look="tiny" color="white">
      {label}
    </Text>
  </Pressable>
);

/**
 * A quarter of the width each, and wrapping: the five buttons here and one in `before` make a row
 * of four and a row of two.
 */
const styles = StyleSheet.create({
  tools: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: 4 },
  tool: { width: '25%', alignItems: 'center', paddingVertical: 4 },
});
