type Point = { x: number; y: number };
type Label = Point & { name: string; anchor: 'start' | 'middle' | 'end' };
export type RadarEntry = { name: string; percent: number };

const RINGS = [1, 2, 3, 4, 5];
const LABEL_GAP = 20;
export const LABEL_SIZE = 12;

/** Where everything stands in a chart with one axis for each entry; the first points up, the others follow clockwise. */
export function radarOf(data: RadarEntry[], size: number) {
  const centre = size / 2;
  const radius = 0.36 * size;
  const angles = data.map((_, k) => -Math.PI / 2 + (2 * Math.PI * k) / data.length);
  const at = (angle: number, distance: number): Point => ({
    x: centre + distance * Math.cos(angle),
    y: centre + distance * Math.sin(angle),
  });
  return {
    centre,
    rings: RINGS.map(ring => angles.map(angle => at(angle, (radius * ring) / RINGS.length))),
    ends: angles.map(angle => at(angle, radius)),
    values: data.map(({ percent }, k) => at(angles[k], (radius * Math.min(100, Math.max(0, percent))) / 100)),
    labels: data.map(({ name }, k) =>
      inside({ name, ...labelPlace(angles[k], at(angles[k], radius + LABEL_GAP)) }, size),
    ),
  };
}

/** Beside a nearly level axis a name starts or ends there, and reaches back over its end for want of room. */
function labelPlace(angle: number, { x, y }: Point): Omit<Label, 'name'> {
  if (Math.abs(Math.sin(angle)) >= 0.35) return { x, y: y + 4, anchor: 'middle' };
  return Math.cos(angle) > 0
    ? { x: x - LABEL_GAP, y: y - 8, anchor: 'start' }
    : { x: x + LABEL_GAP, y: y - 8, anchor: 'end' };
}

/** The academy gives a dimension a long name now and then, which moves inwards until all of it is seen. */
function inside(label: Label, size: number): Label {
  const width = label.name.length * LABEL_SIZE;
  const before = { start: 0, middle: width / 2, end: width }[label.anchor];
  return { ...label, x: Math.max(before, Math.min(label.x, size - width + before)) };
}
