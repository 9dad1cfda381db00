import { called } from './standIns';

type Lockable = ScreenOrientation & { lock?: (way: string) => Promise<void> };

/** On a desk the phone is laid on its side; in a hand the browser turns with it where it can. */
export async function lockOrientation(way: 'landscape' | 'portrait'): Promise<void> {
  called('Orientation', 'lock', [way]);
  document.body.classList.toggle('landscape', way === 'landscape');
  window.dispatchEvent(new Event('resize'));
  try {
    if (way === 'portrait') {
      if (document.fullscreenElement) await document.exitFullscreen();
    } else if (window.matchMedia('(max-width: 599px)').matches) {
      await document.documentElement.requestFullscreen();
      await (screen.orientation as Lockable).lock?.(way);
    }
  } catch {
    // The picture is shown as large as the upright screen allows.
  }
}
