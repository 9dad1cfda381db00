import type { ReactElement } from 'react';
import { NavigationContainer } from '@react-navigation/native';
import { render } from '@testing-library/react-native';

import { Stack } from '@/platform/stackNavigator';
import { OverlayHost } from '@/ui/OverlayHost';

const layout = ({ children }: { children: ReactElement }) => <OverlayHost>{children}</OverlayHost>;

const onScreen = (element: ReactElement) => (
  <NavigationContainer>
    <Stack.Navigator screenOptions={{ headerShown: false }} screenLayout={layout}>
      <Stack.Screen name="Host">{() => element}</Stack.Screen>
    </Stack.Navigator>
  </NavigationContainer>
);

/** Shows a part of the app that has no screen of its own yet, on a screen made for it. */
export function renderOnScreen(element: ReactElement) {
  const view = render(onScreen(element));
  return { ...view, rerender: (next: ReactElement) => view.rerender(onScreen(next)) };
}
