import { phone } from '@/platform/os';
import { pixelRatio, screenSize } from '@/platform/screen';

const unit = screenSize().width / 750;

/** A length of the 750-wide design in screen units, rounded up. */
export function scaleSize(design: number): number {
  const length = design * unit;
  if (length >= 1) return Math.ceil(length);
  return phone.os === 'android' ? 1 : 0.5;
}

/** The same without rounding. */
export function scaleSizeExact(design: number): number {
  if (design === 1 && phone.os === 'ios' && pixelRatio() >= 3) return 1;
  return unit * design;
}
