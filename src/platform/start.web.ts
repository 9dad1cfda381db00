import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

/** Starts the app in the page, and the clock of the phone that the page plays. */
export function startApp(name: string, component: ComponentType): void {
  skipStepsOfFrames();
  pressByKeys();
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

function showTime() {
  const clock = document.getElementById('clock');
  if (clock) clock.textContent = new Date().toTimeString().slice(0, 5);
  setTimeout(showTime, 60_000 - (Date.now() % 60_000));
}
