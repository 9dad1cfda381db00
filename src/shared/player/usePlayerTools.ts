import type { RefObject } from 'react';

import { useLatest } from '@/services/useLatest';
import { following, MIRRORS, SCALES } from './playerText';

import type { PlayerCommands } from '@/platform/aliPlayer';

export type Tools = {
  rate: number;
  scaleMode: (typeof SCALES)[number]['mode'];
  rotation: number;
  mirrorMode: (typeof MIRRORS)[number]['mode'];
  playInBackground: boolean;
};

/** How a video is shown and heard: its speed, and what lies in the box of tools. `ToolButtons` draws that. */
export function usePlayerTools(commands: RefObject<PlayerCommands | null>, playInBackground: boolean) {
  const [tools, setTools, now] = useLatest<Tools>({
    rate: 1,
    scaleMode: 'fit',
    rotation: 0,
    mirrorMode: 'none',
    playInBackground,
  });
  const change = (next: Partial<Tools>) => setTools({ ...now(), ...next });
  const on = {
    selectRate: (rate: number) => {
      commands.current?.setSpeed(rate);
      change({ rate });
    },
    snapshot: () => commands.current?.snapshot(),
    cycleScaleMode: () => {
      const { mode } = following(SCALES, now().scaleMode);
      commands.current?.setScaleMode(mode);
      change({ scaleMode: mode });
    },
    rotateVideo: () => {
      const rotation = (now().rotation + 90) % 360;
      commands.current?.setRotateMode(rotation);
      change({ rotation });
    },
    cycleMirrorMode: () => {
      const { mode } = following(MIRRORS, now().mirrorMode);
      commands.current?.setMirrorMode(mode);
      change({ mirrorMode: mode });
    },
    toggleBackgroundAudio: () => {
      const playsOn = !now().playInBackground;
      commands.current?.setPlayInBackground(playsOn);
      change({ playInBackground: playsOn });
    },
  };
  return { tools, on };
}

export type ToolControls = ReturnType<typeof usePlayerTools>['on'];
