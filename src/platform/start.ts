import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

import { TapGuard } from './strayTaps';

/** Registers the app's first component; the phone starts it by that name. */
export function startApp(name: string, component: ComponentType): void {
  AppRegistry.setWrapperComponentProvider(() => TapGuard);
  AppRegistry.registerComponent(name, () => component);
}
