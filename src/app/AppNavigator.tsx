import { lazy, useEffect, useState } from 'react';
import { DefaultTheme, NavigationContainer } from '@react-navigation/native';

import { onNavigatorBack } from '@/platform/backButton';
import { screenAddresses } from '@/platform/screenAddresses';
import { Stack } from '@/platform/stackNavigator';
import { StatusBar } from '@/platform/statusBar';
import { getItem, setItem } from '@/platform/storage';
import { CONST } from '@/ui/CONST';
import { Header } from './Header';
import { HomeTabs } from './HomeTabs';
import { goBack, navigationRef } from './navigation';
import { trackPage } from './push';
import { routes } from './routes';
import { appStores, isPrivacyAgreed } from './stores';
import { BlankPage, WhileLoading } from './WhileLoading';

import type { Route } from './routeTypes';

const FIRST_SCREENS = ['Home', 'Load'];

// Screens load when they are opened, so starting takes no longer when there are more of them.
const screens = Object.entries<Route>(routes).flatMap(([name, { screen, header, slide }]) =>
  screen
    ? [
        {
          name,
          component: lazy(screen),
          options: {
            headerShown: header !== undefined,
            header: header === 'shared' ? Header : undefined,
            animation: slide && ('slide_from_right' as const),
          },
        },
      ]
    : [],
);

/** Every screen of the app under its route name. */
export function AppNavigator() {
  const initialRouteName = useFirstScreen();
  useEffect(
    () =>
      onNavigatorBack(() => {
        const back = navigationRef.isReady() && navigationRef.canGoBack();
        if (back) goBack();
        return back;
      }),
    // The root's own handler is asked last, so this one registers when that one has.
    [initialRouteName],
  );
  if (!initialRouteName) return <BlankPage />;
  return (
    <>
      <StatusBar />
      <NavigationContainer
        ref={navigationRef}
        theme={theme}
        navigationInChildEnabled
        linking={screenAddresses}
        documentTitle={{ formatter: (_, route) => titleOf(route?.params) }}
        onReady={reportPage}
        onStateChange={state => {
          appStores.storeNav.setNavigation(
            (state?.routes ?? []).filter(route => !FIRST_SCREENS.includes(route.name)) as never[],
          );
          reportPage();
        }}
        onUnhandledAction={() => {}}
      >
        <Stack.Navigator initialRouteName={initialRouteName} screenLayout={WhileLoading}>
          <Stack.Screen name="Home" component={HomeTabs} options={{ headerShown: false }} />
          {screens.map(screen => (
            <Stack.Screen key={screen.name} {...screen} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </>
  );
}

/** The guide on the first launch, from then on the home tabs. */
function useFirstScreen() {
  const [name, setName] = useState<'Home' | 'Welcom'>();
  useEffect(() => {
    openApp(setName).catch(() => {});
  }, []);
  return name;
}

async function openApp(start: (name: 'Home' | 'Welcom') => void) {
  const isFirst = await getItem('isFirst').catch(() => null);
  start(isFirst === 'false' ? 'Home' : 'Welcom');
  if (isFirst === null) {
    try {
      await setItem('isFirst', 'false');
    } catch (error) {
      CONST.WToast(error instanceof Error ? error.message : String(error));
      return;
    }
  }
  await isPrivacyAgreed();
}

function reportPage() {
  const route = navigationRef.getCurrentRoute();
  if (route) trackPage(route.name);
}

const titleOf = (params: object | undefined) =>
  params && 'name' in params && typeof params.name === 'string' ? params.name : '青禾岚舟';

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: '#ffffff' } };
