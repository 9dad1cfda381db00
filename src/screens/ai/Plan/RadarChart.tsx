/*
 * Draws a radar chart as SVG from geometry that radarOf works out; all that is done here is
 * joining points into strings. SVG paints in order, so rings and spokes lie beneath the filled
 * shape, and its dots and the names come on top.
 */
import { Fragment } from 'react';
import Svg, { Circle, Line, Polygon, Text as SvgText } from 'react-native-svg';

import { colors } from '@/base/colors';
import { LABEL_SIZE, radarOf, type RadarEntry } from './radar';

/**
 * The chart is square: size is both width and height, in the units of the coordinates.
 */
type Props = { data: RadarEntry[]; size: number };

/**
 * The points (1, 2) and (3, 4) become "1,2 3,4", the form that Polygon takes.
 */
const pointsOf = (points: { x: number; y: number }[]) => points.map(({ x, y }) => `${x},${y}`).join(' ');

/** How far every dimension has come, as one shape. */
export function RadarChart({ data, size }: Props) {
  const { centre, rings, ends, values, labels } = radarOf(data, size);
  return (
    <Svg width={size} height={size}>
      {rings.map((ring, i) => (
        <Polygon key={i} points={pointsOf(ring)} fill="none" stroke={colors.edge} strokeWidth={1} />
      ))}
      {ends.map(({ x, y }, i) => (
        <Line key={i} x1={centre} y1={centre} x2={x} y2={y} stroke={colors.edge} strokeWidth={1} />
      ))}
      <Polygon points={pointsOf(values)} fill={colors.amber} fillOpacity={0.25} stroke={colors.amber} strokeWidth={2} />
      {values.map(({ x, y }, i) => (
        <Fragment key={i}>
          <Circle cx={x} cy={y} r={4} fill={colors.honey} />
          <Circle cx={x} cy={y} r={8} fill={colors.amber} fillOpacity={0.3} />
        </Fragment>
      ))}
      {labels.map(({ name, x, y, anchor }, i) => (
        <SvgText key={i} x={x} y={y} fontSize={LABEL_SIZE} fill={colors.muted} textAnchor={anchor}>
          {name}
        </SvgText>
      ))}
    </Svg>
  );
}
