import type { ComponentProps } from 'react';
import Feather from '@expo/vector-icons/Feather';

import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';

export type IconName = ComponentProps<typeof Feather>['name'];

type Props = { name: IconName; size?: number; color?: string };

/** One of the app's line icons. `size` is a design length. */
export const Icon = ({ name, size = 40, color = CONST.global.basicDarkColor }: Props) => (
  <Feather name={name} size={scaleSize(size)} color={color} />
);
