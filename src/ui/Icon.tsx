import type { ComponentProps } from 'react';
import Ionicons from '@expo/vector-icons/Ionicons';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';

export type IconName = ComponentProps<typeof Ionicons>['name'];

type Props = { name: IconName; size?: number; color?: string };

/** One of the app's icons; lines for what is offered, filled for what is on. `size` is a design length. */
export const Icon = ({ name, size = 40, color = colors.ink }: Props) => (
  <Ionicons name={name} size={scaleSize(size)} color={color} />
);
