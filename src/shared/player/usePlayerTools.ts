import type { RefObject } from 'react';

import { following, MIRRORS, SCALES } from './playerText';

import type { PlayerCommands, Track } from '@/platform/aliPlayer';
import type { PlayerState } from './useVodPlayer';

type Menu = 'rates' | 'qualities' | 'tools';

export type Tools = {
  menu?: Menu;
  rate: number;
  scaleMode: (typeof SCALES)[number]['mode'];
  rotation: number;
  mirrorMode: (typeof MIRRORS)[number]['mode'];
  playInBackground: boolean;
};

type Player = {
  commands: RefObject<PlayerCommands | null>;
  now: RefObject<PlayerState>;
  change: (next: Partial<PlayerState>) => void;
  /** Shows the controls until they are told to go. */
  holdControls: (next: Partial<PlayerState>) => void;
  scheduleHideControls: () => void;
};

/** How a video is shown: its speed and quality, and what lies in the box of tools. */
export function usePlayerTools({ commands, now, change, holdControls, scheduleHideControls }: Player) {
  return {
    toggleMenu: (menu: Menu) => {
      const open = now.current.menu === menu ? undefined : menu;
      holdControls({ menu: open });
      if (!open) scheduleHideControls();
    },
    selectRate: (rate: number) => {
      change({ rate, menu: undefined });
      commands.current?.setSpeed(rate);
      scheduleHideControls();
    },
    selectQuality: (track: Track) => {
      commands.current?.selectTrack(track.index);
      change({ menu: undefined });
      scheduleHideControls();
    },
    snapshot: () => commands.current?.snapshot(),
    cycleScaleMode: () => {
      const { mode } = following(SCALES, now.current.scaleMode);
      commands.current?.setScaleMode(mode);
      change({ scaleMode: mode });
    },
    rotateVideo: () => {
      const rotation = (now.current.rotation + 90) % 360;
      commands.current?.setRotateMode(rotation);
      change({ rotation });
    },
    cycleMirrorMode: () => {
      const { mode } = following(MIRRORS, now.current.mirrorMode);
      commands.current?.setMirrorMode(mode);
      change({ mirrorMode: mode });
    },
    toggleBackgroundAudio: () => {
      const on = !now.current.playInBackground;
      commands.current?.setPlayInBackground(on);
      change({ playInBackground: on });
    },
    toggleQualityDetails: () => holdControls({ showQualityDetails: !now.current.showQualityDetails }),
  };
}
