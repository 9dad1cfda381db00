/*
 * Plays one sound for a component and keeps its state for drawing. `play` silences whatever else
 * sounds, opens the sound if none is open and starts it; the sound's events then bring length and
 * position into the state. When the component goes, the sound is closed and its place is kept in
 * `left`, which all users of this hook share, so the next one with the same url begins there.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useIsFocused } from '@react-navigation/native';

import { onAppState } from '@/platform/appLife';
import { openSound, type Sound } from '@/platform/sound';
import { forgetWithPerson, samePerson } from '@/services/person';
import { tell } from './tell';
import { giveTurn, takeTurn } from './turn';

const nothing = { isPlaying: false, isLoading: false, position: 0, duration: 0 };

/** How far sounds are that were left before their end. A list takes its rows away and brings them back. */
const left = new Map<string, Pick<typeof nothing, 'position' | 'duration'>>();
forgetWithPerson(() => left.clear());

/** One sound, loaded by the first press. It rests while another screen lies over its own. */
export function useSound(url: string, onEnd?: () => void) {
  const isInFront = useIsFocused();
  const [state, setState] = useState({ ...nothing, ...left.get(url) });
  // `useState` calls `samePerson` once, at the start, and keeps the function it returns for
  // `leave` to ask.
  const [isSamePerson] = useState(samePerson);
  const sound = useRef<Sound>(undefined);
  const change = (next: Partial<typeof nothing>) => setState(now => ({ ...now, ...next }));

  // Emptying the ref makes the next `play` open a new sound.
  const close = () => {
    giveTurn(sound);
    sound.current?.close();
    sound.current = undefined;
  };
  const pause = () => {
    giveTurn(sound);
    sound.current?.pause();
    change({ isPlaying: false });
  };
  // The events belong to the render that opened the sound, so they reach the newest `onEnd`
  // through this ref.
  const ended = useRef(onEnd);
  const open = () =>
    openSound(url, {
      onLoad: duration => {
        // `state` is that of the render whose `play` opened the sound: the place from before, such
        // as 42.
        if (state.position > 0) sound.current?.seek(state.position);
        change({ duration });
      },
      onProgress: position => change({ position, isLoading: false }),
      onEnd: () => {
        // The turn is given back before `onEnd` runs, as that may start the next clip at once.
        pause();
        // The phones' players stay at the end.
        sound.current?.seek(0);
        change({ position: 0 });
        ended.current?.();
      },
      onError: () => {
        close();
        // Length and position go too, so another try starts from the beginning.
        setState(nothing);
        tell('播放失败');
      },
    });
  const play = () => {
    takeTurn(sound, pause);
    if (!sound.current) change({ isLoading: true });
    // A paused sound is still open and just goes on; only a new one shows as loading.
    sound.current ??= open();
    sound.current.play();
    change({ isPlaying: true });
  };

  const rest = useEffectEvent(pause);
  const leave = useEffectEvent(() => {
    const { position, duration } = state;
    // A sound that has ended or never begun stands at 0, and an older place is dropped.
    if (position > 0 && isSamePerson()) left.set(url, { position, duration });
    else left.delete(url);
    close();
  });
  useEffect(() => {
    ended.current = onEnd;
  });
  useEffect(() => {
    if (!isInFront) rest();
  }, [isInFront]);
  // Listens only while the sound plays; what `onAppState` returns ends the listening.
  useEffect(() => (state.isPlaying ? onAppState(app => app === 'background' && rest()) : undefined), [state.isPlaying]);
  useEffect(() => () => leave(), []);

  return {
    ...state,
    play,
    pause,
    toggle: state.isPlaying ? pause : play,
    // The position is set at once, without waiting for `onProgress`. With no sound open, it is
    // where `onLoad` will go.
    seek: (position: number) => {
      sound.current?.seek(position);
      change({ position });
    },
  };
}
