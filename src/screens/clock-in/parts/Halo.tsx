import Svg, { Circle, Path } from 'react-native-svg';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';

const RAYS = Array.from({ length: 20 }, (_, index) => index * 18);

/** It reaches beyond what is around it. */
const WHOLE = { flexShrink: 0 };

/** Light around something that was won; `size` is a design length. It is seen on any colour. */
export const Halo = ({ size }: { size: number }) => (
  <Svg width={scaleSize(size)} height={scaleSize(size)} viewBox="0 0 100 100" style={WHOLE}>
    {RAYS.map(turn => (
      <Path
        key={turn}
        d="M50 50L46.500 0H53.500Z"
        fill={colors.white}
        opacity={0.28}
        transform={`rotate(${turn} 50 50)`}
      />
    ))}
    <Circle cx={50} cy={50} r={25} fill={colors.white} opacity={0.3} />
    <Circle cx={50} cy={50} r={19} fill={colors.white} opacity={0.5} />
  </Svg>
);
