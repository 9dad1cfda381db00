import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

/** Starts the app in the page, and the clock of the phone that the page plays. */
export function startApp(name: string, component: ComponentType): void {
  skipStepsOfFrames();
  pressByKeys();
  dropStrayTaps();
  AppRegistry.registerComponent(name, () => component);
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
  showTime();
}

/**
 * Pages in a frame add their own steps to the browser's history. When the app goes back it means its
 * own screens, so it passes over them.
 */
function skipStepsOfFrames() {
  const { history, navigation } = window;
  if (!navigation) return;
  const go = history.go.bind(history);
  history.go = (steps = 0) => {
    const screen = steps && navigation.entries()[(navigation.currentEntry?.index ?? NaN) + steps];
    if (screen) navigation.traverseTo(screen.key).finished?.catch(() => {});
    else go(steps);
  };
}

/** Keys that press what a browser presses by itself only if it is an element of its own. */
const PRESSING: Record<string, string | undefined> = {
  ' ': '[role=checkbox], [role=radio], [role=switch], [role=tab]',
  Enter: '[role=link]:not([href])',
};

function pressByKeys() {
  const press = (event: KeyboardEvent) => {
    const pressed = event.target as HTMLElement;
    const which = PRESSING[event.key];
    if (!which || !pressed.matches(which)) return;
    event.preventDefault();
    if (!event.repeat) pressed.click();
  };
  // On the way down: a `Pressable` lets no Enter further up.
  document.addEventListener('keydown', press, true);
}

/** So far a finger moves between two taps. */
const NEAR = 30;

/**
 * The second of two quick taps counts only on the same control with the same name: what else lies there has come by the
 * first one, and nobody has chosen it.
 */
function dropStrayTaps() {
  let first: { x: number; y: number; control: Element | null; name?: string | null } | undefined;
  const tap = (event: MouseEvent) => {
    const { clientX: x, clientY: y } = event;
    const control = (event.target as Element).closest('[tabindex], a, button, input, textarea');
    const name = control?.getAttribute('aria-label') ?? control?.textContent;
    const isSecond = event.detail > 1 && first && Math.hypot(x - first.x, y - first.y) < NEAR;
    if (!isSecond || (control === first?.control && name === first?.name)) {
      first = { x, y, control, name };
      return;
    }
    event.preventDefault();
    event.stopPropagation();
  };
  document.addEventListener('click', tap, true);
}

function showTime() {
  const clock = document.getElementById('clock');
  if (clock) clock.textContent = new Date().toTimeString().slice(0, 5);
  setTimeout(showTime, 60_000 - (Date.now() % 60_000));
}
