import { use, useEffect, useId, useLayoutEffect, useState, type ComponentProps, type ReactNode } from 'react';
import { Animated, Keyboard } from 'react-native';
import { useNavigation, useNavigationState, useRoute, type NavigationProvider } from '@react-navigation/native';

import { nativeDriver } from '@/platform/animation';
import { LayerAround, LayersAround } from './OverlayHost';

type Props = {
  children: ReactNode;
  /** By the back button or the back gesture. Without it they go on to the screen; one that does nothing keeps them. */
  onClose?: () => void;
  /** Its content uses `useEntrance`, which also shows it out. */
  glides?: boolean;
  /** What it is called, for who can't see it. */
  name?: string;
};

/**
 * Draws its children over the whole screen, header and tab bar included, for as long as it is there.
 * `Sheet` and `Dialog` are made of it.
 */
export function Overlay({ children, onClose, glides, name }: Props) {
  const layers = use(LayersAround);
  const around = use(LayerAround);
  const id = useId();
  const route = useRoute();
  const navigation = useNavigation() as ComponentProps<typeof NavigationProvider>['navigation'];
  const shown = useIsOnCurrentTab() && around.shown && !around.gone;
  useLayoutEffect(() => {
    // The keyboard belongs to a field that is covered now.
    Keyboard.dismiss();
    return () => {
      Keyboard.dismiss();
      layers?.remove(id);
    };
  }, [layers, id]);
  useLayoutEffect(() => {
    layers?.put({ id, content: children, onClose, glides, name, shown, route, navigation });
  });
  return null;
}

/** A covered screen keeps its layers where they are; a tab takes them along when another one is shown. */
function useIsOnCurrentTab(): boolean {
  const { key } = useRoute();
  return useNavigationState(({ type, routes, index }) => type !== 'tab' || routes[index].key === key);
}

/** Tells at any moment whether something lies over the screen around, or another screen does. */
export function useIsCovered(): () => boolean {
  const layers = use(LayersAround);
  const navigation = useNavigation();
  return () => !navigation.isFocused() || layers?.top() !== undefined;
}

/** Goes from 0 to 1 when the layer around opens, and back when it closes. */
export function useEntrance(duration: number): Animated.Value {
  const [way] = useState(() => new Animated.Value(0));
  const { gone } = use(LayerAround);
  useEffect(() => {
    const toValue = gone ? 0 : 1;
    Animated.timing(way, { toValue, duration, useNativeDriver: nativeDriver }).start(() => gone?.());
  }, [way, duration, gone]);
  return way;
}

/** Whether the layer around is in front, and not one that lies above it. */
export const useIsTopLayer = (): boolean => use(LayerAround).isTop;
