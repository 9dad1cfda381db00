import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { createNavigatorFactory, StackRouter, useNavigationBuilder } from '@react-navigation/native';

import { useCover } from './focus';

// A phone's stack comes with gestures and native transitions that a browser can't use and would have to
// load before it shows anything. This one draws the open screens above each other and understands the
// option that the app sets and a browser can follow: `animation`.
function StackNavigator(props: any) {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, props) as any;
  const top = state.routes.length - 1;
  return (
    <NavigationContent>
      {state.routes.map((route: { key: string }, index: number) => {
        const { options, render } = descriptors[route.key];
        const slides = index > 0 && options.animation === 'slide_from_right';
        return (
          <Place
            key={route.key}
            isCovered={index < top}
            style={[styles.screen, options.contentStyle, slides && styles.slide, index < top && styles.below]}
          >
            <View style={styles.content}>{render()}</View>
          </Place>
        );
      })}
    </NavigationContent>
  );
}

// For screen readers the screen in front is the page's one landmark; covered ones aren't there for them.
const Place = ({ isCovered, ...view }: ComponentProps<typeof View> & { isCovered: boolean }) => (
  <View {...view} {...useCover(isCovered)} role="main" />
);

export const Stack = createNavigatorFactory(StackNavigator)() as any;

const styles = StyleSheet.create({
  screen: { position: 'absolute', inset: 0, backgroundColor: '#fff' },
  content: { flex: 1 },
  below: { display: 'none' },
  slide: {
    animationKeyframes: [{ from: { transform: 'translateX(30%)', opacity: 0 }, to: { transform: 'none', opacity: 1 } }],
    animationDuration: '180ms',
    animationTimingFunction: 'ease-out',
  } as object,
});
