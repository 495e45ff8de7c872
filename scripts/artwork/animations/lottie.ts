/** Builds vector animations in the JSON format that the players read. Lengths are units of the canvas, y grows down. */

type Value = number | readonly number[];
/** A value at each of some frames; between them it runs gently, or evenly when `even` is set. */
interface Keys {
  keys: readonly (readonly [frame: number, value: Value])[];
  even: boolean;
}
type Animated = Value | Keys;

export const keys = (...list: Keys['keys']): Keys => ({ keys: list, even: false });
export const evenKeys = (...list: Keys['keys']): Keys => ({ keys: list, even: true });
/** Comes in a little too large and settles. */
export const popIn = (frame: number, full = 100): Keys =>
  keys([frame, 0], [frame + 14, full * 1.14], [frame + 22, full]);

const isKeys = (value: Animated): value is Keys => typeof value === 'object' && 'even' in value;
const round = (value: number): number => +value.toFixed(2);

function property(value: Animated, spread: (value: Value) => readonly number[] = (one) => [one].flat()): object {
  if (!isKeys(value)) {
    const still = spread(value).map(round);
    return { a: 0, k: still.length === 1 ? still[0] : still };
  }
  const [inwards, outwards] = value.even
    ? [
        { x: [0.833], y: [0.833] },
        { x: [0.167], y: [0.167] },
      ]
    : [
        { x: [0.3], y: [1] },
        { x: [0.4], y: [0] },
      ];
  return { a: 1, k: value.keys.map(([t, at]) => ({ t, s: spread(at).map(round), i: inwards, o: outwards })) };
}
const bothWays = (value: Value): readonly number[] => (typeof value === 'number' ? [value, value] : value);

export interface Transform {
  at?: Animated;
  scale?: Animated;
  /** Degrees, clockwise. */
  turn?: Animated;
  opacity?: Animated;
}

const transform = ({ at = [0, 0], scale = 100, turn = 0, opacity = 100 }: Transform): object => ({
  p: property(at),
  a: property([0, 0]),
  s: property(scale, bothWays),
  r: property(turn),
  o: property(opacity),
});

/** A path text can give several. */
export type Shape = object | readonly object[];

interface Bezier {
  c: boolean;
  v: number[][];
  i: number[][];
  o: number[][];
}

/** Shapes from the text of an SVG path; it may use M, L, H, V, C and Z. */
export function path(text: string): Shape {
  const runs: Bezier[] = [];
  let [x, y] = [0, 0];
  const lineTo = (toX: number, toY: number): void => {
    [x, y] = [toX, toY];
    const run = runs.at(-1);
    run?.v.push([round(x), round(y)]);
    run?.i.push([0, 0]);
    run?.o.push([0, 0]);
  };
  for (const [, command = '', rest = ''] of text.matchAll(/([a-z])([^a-z]*)/gi)) {
    const numbers = (rest.match(/-?(\d+\.?\d*|\.\d+)/g) ?? []).map(Number);
    const upper = command.toUpperCase();
    const own = command === upper ? 0 : 1;
    if (upper === 'Z') {
      const run = runs.at(-1);
      if (run) run.c = true;
      continue;
    }
    if (upper === 'M') runs.push({ c: false, v: [], i: [], o: [] });
    const size = { M: 2, L: 2, H: 1, V: 1, C: 6 }[upper];
    if (!size) throw new Error(`a path cannot use "${command}" here`);
    for (let start = 0; start < numbers.length; start += size) {
      const [a = 0, b = 0, c = 0, d = 0, e = 0, f = 0] = numbers.slice(start, start + size);
      const [fromX, fromY] = [x, y];
      if (upper === 'H') lineTo(a + own * x, y);
      else if (upper === 'V') lineTo(x, a + own * y);
      else if (upper !== 'C') lineTo(a + own * x, b + own * y);
      else {
        const run = runs.at(-1);
        run?.o.splice(-1, 1, [round(a - (1 - own) * fromX), round(b - (1 - own) * fromY)]);
        lineTo(e + own * x, f + own * y);
        run?.i.splice(-1, 1, [round(c + own * fromX - x), round(d + own * fromY - y)]);
      }
    }
  }
  return runs.map((run) => ({ ty: 'sh', ks: { a: 0, k: run } }));
}

export const ellipse = (x: number, y: number, width: number, height = width): Shape => ({
  ty: 'el',
  p: property([x, y]),
  s: property([width, height]),
});

export const box = (x: number, y: number, width: number, height: number, radius = 0): Shape => ({
  ty: 'rc',
  p: property([x + width / 2, y + height / 2]),
  s: property([width, height]),
  r: property(radius),
});

const rgb = (color: string): number[] => [1, 3, 5].map((at) => parseInt(color.slice(at, at + 2), 16) / 255);
const tone = (color: string): object => ({ a: 0, k: [...rgb(color).map((part) => +part.toFixed(3)), 1] });

export const fill = (color: string, opacity: Animated = 100): Shape => ({
  ty: 'fl',
  c: tone(color),
  o: property(opacity),
  r: 1,
});

export const stroke = (color: string, width: Animated, opacity: Animated = 100): Shape => ({
  ty: 'st',
  c: tone(color),
  o: property(opacity),
  w: property(width),
  lc: 2,
  lj: 2,
});

/** Shows only the part of a line between two shares of its length, in percent. */
export const drawn = (end: Animated, start: Animated = 0): Shape => ({
  ty: 'tm',
  s: property(start),
  e: property(end),
  o: property(0),
  m: 1,
});

/** What is listed first lies on top. */
export function group(items: readonly Shape[], place: Transform = {}): Shape {
  return { ty: 'gr', it: [...items.flat(), { ty: 'tr', ...transform(place) }] };
}

export interface Layer extends Transform {
  name: string;
  shapes: readonly Shape[];
  /** The layer is there from one frame up to another. */
  from?: number;
  to?: number;
  /** Cuts a round hole of this radius into its middle. */
  hole?: number;
}

function holeOf(radius: number): object {
  const handle = 0.5523 * radius;
  const [r, h] = [round(radius), round(handle)];
  const ring = {
    c: true,
    v: [
      [0, -r],
      [r, 0],
      [0, r],
      [-r, 0],
    ],
    i: [
      [-h, 0],
      [0, -h],
      [h, 0],
      [0, h],
    ],
    o: [
      [h, 0],
      [0, h],
      [-h, 0],
      [0, -h],
    ],
  };
  return {
    hasMask: true,
    masksProperties: [{ inv: false, mode: 's', o: property(100), x: property(0), pt: { a: 0, k: ring } }],
  };
}

interface Film {
  name: string;
  size: readonly [width: number, height: number];
  /** Frames from the first to the one after the last. */
  frames: readonly [from: number, to: number];
  rate?: number;
  /** What is listed first lies on top. */
  layers: readonly Layer[];
}

export function film({ name, size: [w, h], frames: [ip, op], rate = 60, layers }: Film): string {
  const flat = (value: Value): number[] => [...bothWays(value), 0];
  const document = {
    v: '5.7.4',
    fr: rate,
    ip,
    op,
    w,
    h,
    nm: name,
    ddd: 0,
    assets: [],
    layers: layers.map(({ name: nm, shapes, from = ip, to = op, hole, ...place }, index) => ({
      ddd: 0,
      ind: index + 1,
      ty: 4,
      nm,
      sr: 1,
      ks: {
        ...transform(place),
        p: property(place.at ?? [0, 0], flat),
        a: property([0, 0], flat),
        s: property(place.scale ?? 100, (value) => [...bothWays(value), 100]),
      },
      ao: 0,
      ...(hole && holeOf(hole)),
      shapes: shapes.flat(),
      ip: from,
      op: to,
      st: 0,
      bm: 0,
    })),
  };
  return JSON.stringify(document);
}
