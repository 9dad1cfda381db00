import type { ViewStyle } from 'react-native';

/** The style of a window onto something larger, which the app itself moves. */
export const windowStyle: ViewStyle = { overflow: 'hidden' };

/** The style of a page in a list that snaps from one to the next. */
export const pageStyle: ViewStyle = {};
