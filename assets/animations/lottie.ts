// Just enough of the Lottie format to draw our own animations, at 60 frames a second. What stands first lies on top.
// Android's player skips whatever stands before `ty` in a shape.

export type Point = [x: number, y: number];
type Value = number | number[];
type Easing = readonly [x1: number, y1: number, x2: number, y2: number];
/** The easing leads on to the next key. */
type Key = [frame: number, value: Value, easing?: Easing];
type Property = Value | { keys: Key[] };

const LINEAR: Easing = [0.25, 0.25, 0.75, 0.75];
export const SLOWING: Easing = [0.1, 0.8, 0.3, 1];
export const QUICKENING: Easing = [0.4, 0, 0.8, 0.7];
export const GENTLE: Easing = [0.4, 0, 0.4, 1];

export const moving = (...keys: Key[]): Property => ({ keys });

function property(given: Property) {
  if (typeof given === 'number' || Array.isArray(given)) return { a: 0, k: given };
  const k = given.keys.map(([t, value, [x1, y1, x2, y2] = LINEAR]) => ({
    t,
    s: [value].flat(),
    o: { x: x1, y: y1 },
    i: { x: x2, y: y2 },
  }));
  return { a: 1, k };
}

const rgb = (color: string) => [1, 3, 5].map((at) => parseInt(color.slice(at, at + 2), 16) / 255);

export const circle = (radius: number, centre: Point = [0, 0]) => ({
  ty: 'el',
  p: property(centre),
  s: property([2 * radius, 2 * radius]),
});

export const box = (size: Point, radius = 0, centre: Point = [0, 0]) => ({
  ty: 'rc',
  p: property(centre),
  s: property(size),
  r: property(radius),
});

export function outline(points: Point[], isClosed = true) {
  const straight = points.map(() => [0, 0]);
  return { ty: 'sh', ks: { a: 0, k: { c: isClosed, v: points, i: straight, o: straight } } };
}

/** As wide as twice the size. */
export const tick = (size: number) =>
  outline(
    [
      [-size, 0],
      [-0.28 * size, 0.72 * size],
      [size, -0.68 * size],
    ],
    false,
  );

export const star = (tips: number, outer: number, inner: number) =>
  outline(
    Array.from({ length: 2 * tips }, (_, i): Point => {
      const [radius, angle] = [i % 2 ? inner : outer, (i * Math.PI) / tips];
      return [radius * Math.sin(angle), -radius * Math.cos(angle)];
    }),
  );

const paint = (color: string, opacity = 100) => ({ c: property([...rgb(color), 1]), o: property(opacity) });

/** The opacity is in percent. */
export const fill = (color: string, opacity?: number) => ({ ty: 'fl', ...paint(color, opacity), r: 1 });

export const stroke = (color: string, width: Property) => ({
  ty: 'st',
  ...paint(color),
  w: property(width),
  lc: 2,
  lj: 2,
});

export const gradientFill = (from: Point, to: Point, stops: [at: number, color: string][]) => ({
  ty: 'gf',
  t: 1,
  s: property(from),
  e: property(to),
  g: { p: stops.length, k: property(stops.flatMap(([at, color]) => [at, ...rgb(color)])) },
  o: property(100),
  r: 1,
});

/** Shows only the first so many percent of the outlines before it. */
export const drawnTo = (percent: Property) => ({
  ty: 'tm',
  s: property(0),
  e: property(percent),
  o: property(0),
  m: 1,
});

interface Placement {
  at?: Property;
  /** In percent, across and down. */
  scale?: Property;
  /** In degrees. */
  turn?: Property;
  /** In percent. */
  opacity?: Property;
}

const placed = ({ at = [0, 0], scale = [100, 100], turn = 0, opacity = 100 }: Placement) => ({
  a: property([0, 0]),
  p: property(at),
  s: property(scale),
  r: property(turn),
  o: property(opacity),
});

/** Shapes and their paint, or further groups. */
export const group = (items: object[], placement: Placement = {}) => ({
  ty: 'gr',
  it: [...items, { ty: 'tr', ...placed(placement) }],
});

export function animation([width, height]: Point, frames: number, groups: object[]) {
  const time = { ip: 0, op: frames };
  const layer = { ty: 4, ind: 1, st: 0, sr: 1, ...time, ks: placed({}), shapes: groups };
  return { v: '5.7.0', fr: 60, ...time, w: width, h: height, assets: [], layers: [layer] };
}
