/*
 * Shows a video inside a page and, when asked, lays a sheet of tools or a second, full-screen
 * player over it. `useInlinePlayer` holds the playing state and hands out the refs and events for
 * both players; only whether the sheet is open is kept here. Both players get the same source and
 * the same `tools`, so a setting made in one holds in the other.
 */
import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { PlayerView } from '@/platform/aliPlayer';
import { Image, type ImageProps } from '@/ui/Image';
import { FullScreen } from './FullScreen';
import { PlayerTools } from './PlayerTools';
import { useInlinePlayer, type InlinePlayerProps } from './useInlinePlayer';
import { VodPlayer } from './VodPlayer';

export type { NaturalSize } from './useInlinePlayer';

/**
 * What a host reaches through `ref`. Opening the tools is done here; the rest goes to the hook.
 */
export type InlinePlayer = {
  openTools(): void;
  enterFullScreen(): void;
  /** It waits there for a press. */
  pauseFullScreen(): void;
  /** Starts one that should be playing anyway. */
  play(): void;
  seek(seconds: number): void;
};

type Props = InlinePlayerProps & {
  ref?: Ref<InlinePlayer>;
  /** Lies over the video until its first picture is there. */
  poster?: string;
  /**
   * 'contain' if left out.
   */
  posterResizeMode?: ImageProps['contentFit'];
  playerBackgroundColor?: string;
  style?: StyleProp<ViewStyle>;
};

/** A video without controls: its host has them, and says when it plays. It brings a box of tools, and full screen. */
export function InlineVideoPlayer({ ref, poster, playerBackgroundColor = '#EEF8EC', style, ...props }: Props) {
  // What is taken out above stays here; every other prop goes to the hook. `inline` is what
  // remains of its answer: the flags and the actions.
  const { commands, events, tools, toolControls, fullPlayer, fullEvents, ...inline } = useInlinePlayer(props);
  const [showsTools, setShowsTools] = useState(false);
  // Used by the sheet's button and by the host's handle. The sheet is closed first, or it would
  // still be open along with full screen.
  const enterFullScreen = () => {
    setShowsTools(false);
    inline.enterFullScreen();
  };
  // Without a list of dependencies the handle is made anew on each render, so its methods call the
  // newest actions of the hook.
  useImperativeHandle(ref, () => ({
    openTools: () => setShowsTools(true),
    enterFullScreen,
    pauseFullScreen: inline.pauseFullScreen,
    play: inline.play,
    seek: inline.seek,
  }));
  // `autoPlay` is off, as starting is left to the hook's commands. The poster lets touches
  // through. The full-screen player is mounted only while it is shown, and its button acts only on
  // leaving, since it is full from the start.
  return (
    <View style={[styles.box, { backgroundColor: playerBackgroundColor }, style]}>
      <PlayerView
        ref={commands}
        sourceUrl={props.source?.uri ?? ''}
        autoPlay={false}
        playInBackground={tools.playInBackground}
        playerBackgroundColor={playerBackgroundColor}
        {...events}
      />
      {poster && !inline.hasFrame ? (
        <View style={StyleSheet.absoluteFill} pointerEvents="none">
          <Image source={poster} style={styles.poster} contentFit={props.posterResizeMode ?? 'contain'} />
        </View>
      ) : null}
      {showsTools && (
        <PlayerTools
          tools={tools}
          on={toolControls}
          onFullScreen={enterFullScreen}
          onClose={() => setShowsTools(false)}
        />
      )}
      {inline.isFullScreen && (
        <FullScreen onLeave={inline.leaveFullScreen}>
          <VodPlayer
            ref={fullPlayer}
            video={props.source}
            autoplay
            repeat={props.repeat}
            isFullScreen
            tools={tools}
            thumbnail={poster}
            {...fullEvents}
            onToggleFullScreen={isFull => !isFull && inline.leaveFullScreen()}
            style={StyleSheet.absoluteFill}
          />
        </FullScreen>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ box: { overflow: 'hidden' }, poster: { flex: 1 } });
