export type Size = { width: number; height: number };

/** How a picture lies in its window: enlarged, and moved from the middle. */
export type Zoom = { scale: number; x: number; y: number };

/** A place in the window, from its middle. */
export type Point = { x: number; y: number };

export const FITTED: Zoom = { scale: 1, x: 0, y: 0 };
const LARGEST = 4;

const between = (value: number, limit: number) => Math.min(Math.max(value, -limit), limit);

/** How far an enlarged picture can be moved until its edge reaches the window's. */
function reach(scale: number, picture: Size, window: Size): Point {
  const fit = Math.min(window.width / picture.width, window.height / picture.height);
  const beyond = (length: number, room: number) => Math.max(0, (length * fit * scale - room) / 2);
  return { x: beyond(picture.width, window.width), y: beyond(picture.height, window.height) };
}

/** Keeps a picture in its window, without empty room that it could fill. */
export function settle({ scale, x, y }: Zoom, picture: Size, window: Size): Zoom {
  const size = Math.min(Math.max(scale, 1), LARGEST);
  const limit = reach(size, picture, window);
  return { scale: size, x: between(x, limit.x), y: between(y, limit.y) };
}

/** Enlarges by a factor. What lay under `from` lies under `to` afterwards. */
export function enlarge(zoom: Zoom, factor: number, from: Point, to: Point = from): Zoom {
  const scale = Math.min(Math.max(zoom.scale * factor, 1), LARGEST);
  const real = scale / zoom.scale;
  return { scale, x: to.x - (from.x - zoom.x) * real, y: to.y - (from.y - zoom.y) * real };
}

/** The picture to show after a drag sideways: a far one or a quick one turns the page. */
export function turnedTo(index: number, count: number, drag: number, width: number, time: number): number {
  const turns = Math.abs(drag) > width / 3 || (Math.abs(drag) > 24 && time < 250);
  const next = turns ? index - Math.sign(drag) : index;
  return Math.min(Math.max(next, 0), count - 1);
}
