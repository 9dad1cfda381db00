import { createElement, type ComponentType } from 'react';
import * as ReactNative from 'react-native';

/**
 * Keeps every text at the app's own size, whatever the system's font size says. React no longer
 * reads defaults off a component, so the components themselves are replaced, for libraries too.
 */
export function switchOffFontScaling(): void {
  for (const name of ['Text', 'TextInput'] as const) {
    const Original = ReactNative[name] as ComponentType<{ allowFontScaling?: boolean }>;
    const Unscaled = (props: object) => createElement(Original, { allowFontScaling: false, ...props });
    const replaced = Object.assign(Unscaled, Original, { displayName: name });
    Object.defineProperty(require('react-native'), name, { configurable: true, enumerable: true, get: () => replaced });
  }
}
