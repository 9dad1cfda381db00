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

const PLAIN: Omit<Tools, 'playInBackground'> = { rate: 1, scaleMode: 'fit', rotation: 0, mirrorMode: 'none' };

/** How a video is shown and heard: its speed, and what lies in the box of tools. `ToolButtons` draws that. */
export function usePlayerTools(
  commands: RefObject<PlayerCommands | null>,
  first: Partial<Tools> & Pick<Tools, 'playInBackground'>,
) {
  const [tools, setTools, now] = useLatest<Tools>({ ...PLAIN, ...first });
  /** Tells the player what is no longer as it was. */
  const follow = (last: Tools, next: Tools) => {
    const player = commands.current;
    if (next.rate !== last.rate) player?.setSpeed(next.rate);
    if (next.scaleMode !== last.scaleMode) player?.setScaleMode(next.scaleMode);
    if (next.rotation !== last.rotation) player?.setRotateMode(next.rotation);
    if (next.mirrorMode !== last.mirrorMode) player?.setMirrorMode(next.mirrorMode);
    if (next.playInBackground !== last.playInBackground) player?.setPlayInBackground(next.playInBackground);
  };
  const change = (next: Partial<Tools>) => {
    const all = { ...now(), ...next };
    follow(now(), all);
    setTools(all);
  };
  const on = {
    selectRate: (rate: number) => change({ rate }),
    snapshot: () => commands.current?.snapshot(),
    cycleScaleMode: () => change({ scaleMode: following(SCALES, now().scaleMode).mode }),
    rotateVideo: () => change({ rotation: (now().rotation + 90) % 360 }),
    cycleMirrorMode: () => change({ mirrorMode: following(MIRRORS, now().mirrorMode).mode }),
    toggleBackgroundAudio: () => change({ playInBackground: !now().playInBackground }),
  };
  return {
    tools,
    on,
    now,
    change,
    /** Tells a player that has just come. Whether it plays in the background is given to its view anyway. */
    dress: () => follow({ ...now(), ...PLAIN }, now()),
  };
}

export type ToolControls = ReturnType<typeof usePlayerTools>['on'];
