import { StatusBar as SystemBar } from 'react-native';
import { useIsFocused } from '@react-navigation/native';

type Props = { hidden?: boolean; light?: boolean; busy?: boolean };

/**
 * The system's status bar while this screen is in front. It is drawn over the app: screens start
 * below it by their own inset.
 */
export function StatusBar({ hidden = false, light = false, busy = false }: Props) {
  // A bar that asks for nothing leaves it to the others, and keeps its place among them.
  return useIsFocused() ? (
    <SystemBar
      translucent
      backgroundColor="transparent"
      hidden={hidden}
      showHideTransition="slide"
      barStyle={light ? 'light-content' : 'dark-content'}
      networkActivityIndicatorVisible={busy}
    />
  ) : (
    <SystemBar />
  );
}
