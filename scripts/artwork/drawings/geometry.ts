export type Point = readonly [x: number, y: number];

/** Points as a text: "0 1, 2.5 3". */
export const points = (text: string): Point[] =>
  text.split(',').map((point) => {
    const [x = 0, y = 0] = point.trim().split(' ').map(Number);
    return [x, y];
  });

export const mix = ([ax, ay]: Point, [bx, by]: Point, part: number): Point => [
  ax + (bx - ax) * part,
  ay + (by - ay) * part,
];
export const length = ([ax, ay]: Point, [bx, by]: Point): number => Math.hypot(bx - ax, by - ay);

/** The point that lies this far away; 0 degrees is to the right, 90 up, in a world whose y grows upwards. */
export function reach([x, y]: Point, distance: number, degrees: number): Point {
  const angle = (degrees * Math.PI) / 180;
  return [x + distance * Math.cos(angle), y + distance * Math.sin(angle)];
}

export const angleOf = ([ax, ay]: Point, [bx, by]: Point): number => (Math.atan2(by - ay, bx - ax) * 180) / Math.PI;

/** Points given in a part's own axes, turned and put in their place. */
export const place = (shape: readonly Point[], origin: Point, degrees: number): Point[] =>
  shape.map(([x, y]) => reach(reach(origin, x, degrees), y, degrees + 90));

const text = ([x, y]: Point): string => `${+x.toFixed(2)} ${+y.toFixed(2)}`;

/**
 * A curve along these points: it runs smoothly past each of them, a little on the inside. An open one begins and ends
 * exactly in its first and last.
 */
export function curve(way: readonly Point[], closed = true): string {
  const last = way.length - 1;
  const at = (index: number): Point => {
    if (closed) return way[(index + way.length) % way.length] ?? [0, 0];
    const [end, inner] = index < 0 ? [0, 1] : [last, last - 1];
    return way[index] ?? mix(way[inner] ?? [0, 0], way[end] ?? [0, 0], 2);
  };
  const knot = (index: number): Point => mix(mix(at(index - 1), at(index + 1), 0.5), at(index), 2 / 3);
  const steps = Array.from({ length: closed ? way.length : last }, (_, index) => {
    const [from, to] = [at(index), at(index + 1)];
    return `C${text(mix(from, to, 1 / 3))} ${text(mix(from, to, 2 / 3))} ${text(knot(index + 1))}`;
  });
  return `M${text(knot(0))}${steps.join('')}${closed ? 'Z' : ''}`;
}

export const line = (...way: Point[]): string => `M${way.map(text).join('L')}`;

/** Half widths of a limb at a part of its length, on the left and on the right of its direction. */
export type Width = readonly [part: number, left: number, right: number];

/** Widths as a text: "0 4 4, 1 3 3". */
export const widths = (text: string): Width[] =>
  text.split(',').map((width) => {
    const [part = 0, left = 0, right = 0] = width.trim().split(' ').map(Number);
    return [part, left, right];
  });

/** A shape around the curve from a to b; `bow` bends it to the left. */
export function sleeve(a: Point, b: Point, shape: readonly Width[], bow = 0): string {
  const span = length(a, b);
  const degrees = angleOf(a, b);
  const side = (sign: 1 | -1) =>
    shape.map(([part, left, right]): Point => [part * span, bow * 4 * part * (1 - part) + (sign > 0 ? left : -right)]);
  return curve(place([...side(1), ...side(-1).reverse()], a, degrees));
}

/** Where the joint between two bones lies that reach from a to b. `turn` 1 puts it on the left of the way. */
export function joint(a: Point, b: Point, first: number, second: number, turn: 1 | -1): Point {
  const span = Math.min(length(a, b), first + second - 0.01);
  const cosine = (first ** 2 + span ** 2 - second ** 2) / (2 * first * span);
  const angle = (Math.acos(Math.min(1, Math.max(-1, cosine))) * 180) / Math.PI;
  return reach(a, first, angleOf(a, b) + turn * angle);
}
