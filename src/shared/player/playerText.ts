/*
 * Turns the players' figures into short texts and holds the choices of speed, scale and mirroring.
 * The functions keep no state and fill in for missing figures, so they can be called before a
 * player has reported anything.
 */
import type { QualityStats, Track } from '@/platform/aliPlayer';

export const RATES = [0.5, 1, 1.25, 1.5, 2];

/**
 * `as const` keeps the modes as literal types, from which `Tools` takes its `scaleMode`; the
 * mirrors work alike.
 */
export const SCALES = [
  { mode: 'fit', label: '适应' },
  { mode: 'fill', label: '裁剪' },
  { mode: 'stretch', label: '拉伸' },
] as const;

export const MIRRORS = [
  { mode: 'none', label: '无镜像' },
  { mode: 'horizontal', label: '水平镜像' },
  { mode: 'vertical', label: '垂直镜像' },
] as const;

/** The entry after the current one, round and round. */
export function following<Entry extends { mode: string }>(entries: readonly Entry[], mode: string): Entry {
  // An unknown mode gives -1 and so leads to the first entry; the last of three gives 3 % 3 = 0,
  // the first again. The list must not be empty.
  const at = entries.findIndex(entry => entry.mode === mode);
  return entries[(at + 1) % entries.length];
}

/** Seconds as "62:05": the minutes go on past the hour. */
export function clock(seconds: unknown): string {
  // Unreadable input becomes 0, 59.9 is cut to 59, and -3 is raised to 0.
  const whole = Math.max(Math.trunc(Number(seconds) || 0), 0);
  return [Math.floor(whole / 60), whole % 60].map(part => String(part).padStart(2, '0')).join(':');
}

/**
 * Keys are in capitals, because `trackLabel` raises the definition before it looks here.
 */
const QUALITIES: Record<string, string> = {
  FD: '流畅',
  LD: '标清',
  SD: '高清',
  HD: '超清',
  '2K': '2K',
  '4K': '4K',
};

export function trackLabel({ definition, description, height }: Track): string {
  const name = (definition ?? '').toUpperCase();
  // The first that isn't empty wins, so a height of 0 counts as missing, and the raw definition
  // comes only after description and height.
  return QUALITIES[name] || description || (height ? `${height}P` : '') || name || '清晰度';
}

const MB = 1024 * 1024;

export const speedText = (bytes = 0): string =>
  bytes >= MB ? `${(bytes / MB).toFixed(1)} MB/s` : `${(bytes / 1024).toFixed(0)} KB/s`;

/** How well the video arrives, line by line. */
export const qualityLines = (stats: QualityStats): string[] => [
  `首帧 ${Math.round(stats.firstFrameCostMs ?? 0)}ms`,
  `缓冲 ${stats.loadingCount ?? 0}次 / ${((stats.loadingDurationMs ?? 0) / 1000).toFixed(1)}s`,
  `网速 ${speedText(stats.netSpeed)}`,
  `已播放 ${clock((stats.playedDuration ?? 0) / 1000)}`,
  `缓存到 ${clock((stats.buffered ?? 0) / 1000)}`,
  'HTTPDNS/缓存 已开启',
];
