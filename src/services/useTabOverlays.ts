import { useEffect, useEffectEvent } from 'react';
import { useNavigation, type NavigationProp } from '@react-navigation/native';

import type { TabParams } from './routeTypes';

/** Hides the tab bar while something lies over a tab's screen. Whoever comes back to the tab finds that closed. */
export function useTabOverlays(isOpen: boolean, closeAll: () => void): void {
  const navigation = useNavigation<NavigationProp<Record<string, TabParams>>>();
  const handleInit = useEffectEvent(closeAll);
  useEffect(() => {
    if (!isOpen) return;
    navigation.setParams({ tabBarVisible: false, handleInit: () => handleInit() });
    return () => navigation.setParams({ tabBarVisible: true, handleInit: undefined });
  }, [navigation, isOpen]);
}
