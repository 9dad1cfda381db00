import { colors } from '@/base/colors';

/** The stages of the study path. */
export const STAGE_COLORS = { 理: '#38664C', 法: '#8B6A2E', 方: '#9A543E', 药: '#AD8A2C' } as const;

/** What is counted of somebody's learning. */
export const FIGURE_COLORS = {
  hours: '#9A6400',
  /** Days of study, and chapters. */
  study: colors.green,
  tests: '#B27500',
  practice: '#D28A00',
} as const;
