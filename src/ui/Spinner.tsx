import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';

import { colors } from '@/base/colors';

/** Turns while something is on its way. */
export const Spinner = (props: ActivityIndicatorProps) => (
  <ActivityIndicator size="small" color={colors.amber} accessibilityLabel="加载中" {...props} />
);
