import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

/** Starts the app in the page, and the clock of the phone that the page plays. */
export function startApp(name: string, component: ComponentType): void {
  AppRegistry.registerComponent(name, () => component);
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
  showTime();
}

function showTime() {
  const clock = document.getElementById('clock');
  if (clock) clock.textContent = new Date().toTimeString().slice(0, 5);
  setTimeout(showTime, 60_000 - (Date.now() % 60_000));
}
