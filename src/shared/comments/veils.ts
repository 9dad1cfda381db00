import { StyleSheet } from 'react-native';

/** What lies between a playing video and the sheets above it: nothing, or next to nothing. */
export const veils = StyleSheet.create({
  sheet: { backgroundColor: 'transparent' },
  box: { backgroundColor: 'rgba(0,0,0,0.15)' },
});
