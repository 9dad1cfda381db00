import type { ReactElement } from 'react';
import { NavigationContainer } from '@react-navigation/native';
import { render } from '@testing-library/react-native';

import { Stack } from '@/platform/stackNavigator';

/** Shows a part of the app that has no screen of its own yet, on a screen made for it. */
export const renderOnScreen = (element: ReactElement) =>
  render(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Host">{() => element}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
