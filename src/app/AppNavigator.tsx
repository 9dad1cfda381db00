import { lazy, useEffect, useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { DefaultTheme, NavigationContainer } from '@react-navigation/native';

import { onNavigatorBack } from '@/platform/backButton';
import { useBottomBarHeight, useScreenSize } from '@/platform/screen';
import { screenAddresses } from '@/platform/screenAddresses';
import { Stack } from '@/platform/stackNavigator';
import { StatusBar } from '@/platform/statusBar';
import { getItem, setItem } from '@/platform/storage';
import { CONST } from '@/base/CONST';
import { messageOf } from '@/base/text';
import { Header } from './Header';
import { HomeTabs } from './HomeTabs';
import { goBack, navigationRef } from '@/services/navigation';
import { trackPage } from '@/services/push';
import { routes } from './routes';
import { appStores, isPrivacyAgreed } from '@/services/stores';
import { BlankPage, WhileLoading } from './WhileLoading';

import type { Route } from '@/services/routeTypes';

const FIRST_SCREENS = ['Home', 'Load'];

// Screens load when they are opened, so starting takes no longer when there are more of them.
const screens = Object.entries<Route>(routes).flatMap(([name, { screen, header, slide }]) =>
  screen
    ? [
        {
          name,
          component: lazy(screen),
          options: {
            // The stack's own header would show the route's name.
            title: '',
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
          appStores.storeNav.setNavigation((state?.routes ?? []).filter(({ name }) => !FIRST_SCREENS.includes(name)));
          reportPage();
        }}
        onUnhandledAction={() => {}}
      >
        <Stack.Navigator initialRouteName={initialRouteName} screenLayout={layout}>
          <Stack.Screen name="Home" component={HomeTabs} options={{ headerShown: false }} />
          {screens.map(screen => (
            <Stack.Screen key={screen.name} {...screen} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </>
  );
}

/**
 * Android's own buttons lie over the app, so every screen ends above them; a video on a turned phone
 * fills it. On iOS a screen reaches the bottom edge.
 */
function StackScreen({ children }: { children: ReactElement }) {
  const covered = useBottomBarHeight();
  const { width, height } = useScreenSize();
  return (
    <View style={[styles.screen, { paddingBottom: CONST.isANDROID && height > width ? covered : 0 }]}>
      <WhileLoading>{children}</WhileLoading>
    </View>
  );
}

// The navigator calls this itself, so hooks have to wait for the component in it.
const layout = ({ children }: { children: ReactElement }) => <StackScreen>{children}</StackScreen>;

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
      CONST.WToast(messageOf(error));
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

const styles = StyleSheet.create({ screen: { flex: 1 } });
