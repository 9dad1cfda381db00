import type { ComponentProps, ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { useBottomBarHeight, useScreenSize } from '@/platform/screen';
import { StatusBar } from '@/platform/statusBar';
import { CONST } from '@/base/CONST';
import { OverlayHost } from '@/ui/OverlayHost';
import { Header, titleOf } from './Header';
import { routeOf } from './routes';
import { SafeScreen } from './SafeScreen';
import { WhileLoading } from './WhileLoading';

type Props = ComponentProps<typeof Header> & {
  route: { name: string };
  navigation: { canGoBack(): boolean };
  children: ReactElement;
};

/**
 * What every screen of the stack has around it. Android's own buttons lie over the app, so every screen
 * ends above them; a video on a turned phone fills it. On iOS a screen reaches the bottom edge.
 */
export function StackScreen({ route, navigation, children }: Props) {
  const covered = useBottomBarHeight();
  const hasHeader = routeOf(route.name)?.header === 'shared';
  const hidesArrow = (hasHeader && !!titleOf(route)) || !navigation.canGoBack();
  const { width, height } = useScreenSize();
  return (
    <OverlayHost>
      <View style={[styles.screen, { paddingBottom: CONST.isANDROID && height > width ? covered : 0 }]}>
        <StatusBar />
        <SafeScreen>
          {hasHeader && <Header route={route} navigation={navigation} />}
          <WhileLoading hidesArrow={hidesArrow}>{children}</WhileLoading>
        </SafeScreen>
      </View>
    </OverlayHost>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
