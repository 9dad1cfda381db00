/*
 * Chooses the first screen from storage, then mounts the navigation container with one stack for
 * the whole app. The stack holds the home tabs, NoNet and the entries of the route table that have
 * a `screen`. Until the stored flag is read, only a blank page shows. After that, changes of the
 * navigation state feed `storeNav` and the page tracking, and back presses are offered to the
 * stack.
 */
import { useEffect, useState, type ComponentProps } from 'react';
import { DefaultTheme, NavigationContainer } from '@react-navigation/native';

import { colors } from '@/base/colors';
import { onNavigatorBack } from '@/platform/backButton';
import { screenAddresses } from '@/platform/screenAddresses';
import { Stack } from '@/platform/stackNavigator';
import { getItem, setItem } from '@/platform/storage';
import NoNet from '@/screens/start/NoNet';
import { HomeTabs } from './HomeTabs';
import { goBack, navigationRef } from '@/services/navigation';
import { trackPage } from '@/services/push';
import { routes } from './routes';
import { freshScreens } from './sameScreen';
import { appStores, isPrivacyAgreed } from '@/services/stores';
import { StackScreen } from './StackScreen';
import { BlankPage, loadScreensAhead, screenOf } from './WhileLoading';

import type { Route } from '@/services/routeTypes';

/**
 * Left out of what `storeNav` gets: a stack of Home, Load and ws arrives there as ws alone.
 */
const FIRST_SCREENS = ['Home', 'Load'];

const screens = Object.entries<Route>(routes).flatMap(([name, { screen, slide }]) =>
  screen
    ? [
        {
          name,
          component: screenOf(screen),
          options: { headerShown: false, animation: slide && ('slide_from_right' as const) },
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
        // Before the container is ready there is nothing to go back in. False leaves the press to
        // the root's handler, which on Android asks for a second press to exit.
        const back = navigationRef.isReady() && navigationRef.canGoBack();
        if (back) goBack();
        return back;
      }),
    // The root's own handler is asked last, so this one registers when that one has.
    [initialRouteName],
  );
  useEffect(loadScreensAhead, []);
  // The navigator reads `initialRouteName` only when it mounts, so it must not mount before the
  // name is known.
  if (!initialRouteName) return <BlankPage />;
  return (
    <NavigationContainer
      ref={navigationRef}
      theme={theme}
      navigationInChildEnabled
      linking={screenAddresses}
      documentTitle={{ formatter: (_, route) => titleOf(route?.params) }}
      onReady={reportPage}
      onStateChange={state => {
        appStores.storeNav.setNavigation((state?.routes ?? []).filter(({ name }) => !FIRST_SCREENS.includes(name)));
        // The container doesn't call `onStateChange` for its first state, which is why `onReady`
        // reports too.
        reportPage();
      }}
      onUnhandledAction={() => {}}
    >
      <Stack.Navigator initialRouteName={initialRouteName} UNSTABLE_router={freshScreens} screenLayout={layout}>
        <Stack.Screen name="Home" component={HomeTabs} options={{ headerShown: false }} />
        <Stack.Screen name="NoNet" component={NoNet} options={{ headerShown: false }} />
        {screens.map(screen => (
          <Stack.Screen key={screen.name} {...screen} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  );
}

// The navigator calls this itself, so hooks have to wait for the component in it.
const layout = (props: ComponentProps<typeof StackScreen>) => <StackScreen {...props} />;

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
  // Any value but 'false' opens the guide, also the null of a failed read. The start comes before
  // the write, so the first screen doesn't wait for storage.
  start(isFirst === 'false' ? 'Home' : 'Welcom');
  // A phone without room for it shows the guide once more.
  if (isFirst === null) await setItem('isFirst', 'false').catch(() => {});
  await isPrivacyAgreed();
}

function reportPage() {
  // This is the deepest focused route, so an open tab is tracked under its own name and not as
  // Home.
  const route = navigationRef.getCurrentRoute();
  if (route) trackPage(route.name);
}

const titleOf = (params: object | undefined) =>
  params && 'name' in params && typeof params.name === 'string' ? params.name : '青禾岚舟';

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: colors.white } };
