import { phone } from '@/platform/os';
import { pixelRatio, screenSize } from '@/platform/screen';

const { width } = screenSize();

/** A length of the 750-wide design in screen units, rounded up. */
export function scaleSize(design: number): number {
  // In this order: the other one makes 208 of 207 on some phones.
  const length = (design * width) / 750;
  if (length >= 1) return Math.ceil(length);
  return phone.os === 'android' ? 1 : 0.5;
}

/** The same without rounding. */
export function scaleSizeExact(design: number): number {
  if (design === 1 && phone.os === 'ios' && pixelRatio() >= 3) return 1;
  return (design * width) / 750;
}
