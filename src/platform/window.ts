import type { ViewStyle } from 'react-native';

/** The style of a window onto something larger, which the app itself moves. */
export const windowStyle: ViewStyle = { overflow: 'hidden' };
