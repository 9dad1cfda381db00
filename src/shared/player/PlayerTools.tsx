/*
 * Draws the sheet in which a viewer sets picture, sound and speed. It keeps no settings itself:
 * `tools` says what to show, a press calls a function of `on`, and the change comes back with the
 * next render. A choice does not close the sheet, so several can be made in a row; closing is left
 * to `onClose`.
 */
import { Animated, Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { useBottomBarHeight } from '@/platform/screen';
import { Overlay, useEntrance } from '@/ui/Overlay';
import { Text } from '@/ui/Text';
import { RATES } from './playerText';
import { Tool, ToolButtons } from './ToolButtons';

import type { ToolControls, Tools } from './usePlayerTools';

/**
 * `onFullScreen` stands apart from `on` because it concerns the page around the video and not a
 * setting of it.
 */
type Props = { tools: Tools; on: ToolControls; onFullScreen: () => void; onClose: () => void };

/** How a video is shown and heard, in a sheet over its page. A press beside the buttons closes it. */
export const PlayerTools = (props: Props) => (
  <Overlay onClose={props.onClose} name="播放器调节" glides>
    <Open {...props} />
  </Overlay>
);

/**
 * The whole veil is one pressable that closes, and the panel lies inside it. The buttons take
 * their own presses, being further in, but the panel's bare ground closes too.
 * `accessible={false}` keeps a screen reader from joining everything into one element, and the tab
 * index keeps the veil out of the keyboard's way.
 */
function Open({ tools, on, onFullScreen, onClose }: Props) {
  const opacity = useEntrance(160);
  // Added to the panel's padding, so that the row of speeds stays clear of the system's bar.
  const bottomBar = useBottomBarHeight();
  return (
    <Animated.View style={[styles.veil, { opacity }]}>
      <Pressable style={styles.all} onPress={onClose} accessible={false} tabIndex={-1}>
        <View style={[styles.panel, { paddingBottom: bottomBar + scaleSize(32) }]}>
          <Text look="heading" color="white" center style={styles.title}>
            播放器调节
          </Text>
          <ToolButtons tools={tools} on={on} before={<Tool icon="expand" label="全屏" onPress={onFullScreen} />} />
          <View style={styles.rates}>
            {RATES.map(rate => (
              <Rate key={rate} rate={rate} isChosen={rate === tools.rate} onPress={() => on.selectRate(rate)} />
            ))}
          </View>
        </View>
      </Pressable>
    </Animated.View>
  );
}

/**
 * One speed of the row, marked when it equals `tools.rate` exactly. A rate that is not in `RATES`
 * leaves the row without a mark.
 */
const Rate = ({ rate, isChosen, onPress }: { rate: number; isChosen: boolean; onPress: () => void }) => (
  <Pressable
    style={[styles.rate, isChosen && styles.chosen]}
    onPress={onPress}
    accessibilityRole="radio"
    aria-checked={isChosen}
  >
    <Text look="small" color={isChosen ? 'ink' : 'white'} bold={isChosen}>{`${rate}x`}</Text>
  </Pressable>
);

/**
 * The panel sits on the lower edge, so only its upper corners are round. `flex: 1` gives the
 * speeds equal shares of the row.
 */
const styles = StyleSheet.create({
  veil: { flex: 1, backgroundColor: colors.veil },
  all: { flex: 1, justifyContent: 'flex-end', cursor: 'auto' } as object,
  panel: {
    paddingTop: scaleSize(32),
    paddingHorizontal: scaleSize(24),
    borderTopLeftRadius: corner.large,
    borderTopRightRadius: corner.large,
    backgroundColor: '#262626',
  },
  title: { marginBottom: scaleSize(16) },
  rates: { flexDirection: 'row', gap: scaleSize(16), marginTop: scaleSize(16) },
  rate: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: scaleSize(14),
    borderRadius: corner.round,
    backgroundColor: '#3D3D3D',
  },
  chosen: { backgroundColor: colors.brand },
});
