import type { ViewStyle } from 'react-native';

/** The style of a long column that keeps growing at its end. A phone needs none: what is there stays as it is. */
export const growingColumn: ViewStyle = {};
