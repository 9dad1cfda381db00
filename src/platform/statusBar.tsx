import { StatusBar as SystemBar } from 'react-native';

type Props = { hidden?: boolean; light?: boolean; busy?: boolean };

/** The system's status bar, drawn over the app: screens start below it by their own inset. */
export const StatusBar = ({ hidden = false, light = false, busy = false }: Props) => (
  <SystemBar
    translucent
    backgroundColor="transparent"
    hidden={hidden}
    showHideTransition="slide"
    barStyle={light ? 'light-content' : 'dark-content'}
    networkActivityIndicatorVisible={busy}
  />
);
