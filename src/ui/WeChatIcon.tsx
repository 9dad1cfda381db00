import Svg, { Circle, Path } from 'react-native-svg';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';

/** Two speech bubbles in green: WeChat. `size` is a design length. */
export const WeChatIcon = ({ size, color = '#2DC100' }: { size: number; color?: string }) => (
  <Svg width={scaleSize(size)} height={scaleSize(size)} viewBox="0 0 48 48">
    <Path
      fill={color}
      d="M18 7C9.2 7 2 12.900 2 20.200c0 4.200 2.400 7.900 6.100 10.300L6.600 35.200l5.500-2.800c1.900.5 3.900.8 5.900.8.600 0 1.200 0 1.800-.1a11.500 11.500 0 0 1-.5-3.300c0-6.900 6.600-12.300 14.500-12.300h.1C32.400 11.500 25.900 7 18 7Z"
    />
    <Path
      fill={color}
      d="M46 30.100c0-6-5.900-10.900-13.100-10.900s-13.100 4.900-13.100 10.900S25.700 41 32.900 41c1.600 0 3.200-.3 4.700-.7l4.300 2.300-1.200-3.900c3.200-2 5.300-5.100 5.300-8.600Z"
    />
    <Circle cx="12.600" cy="16.200" r="2" fill={colors.white} />
    <Circle cx="23.400" cy="16.200" r="2" fill={colors.white} />
    <Circle cx="28.600" cy="27" r="1.700" fill={colors.white} />
    <Circle cx="37.300" cy="27" r="1.700" fill={colors.white} />
  </Svg>
);
