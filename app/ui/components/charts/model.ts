import { scaleLinear } from 'd3-scale';

export interface ChartPoint {
  x: number;
  y: number;
}

/** What a touched point tells. */
export interface Marker {
  id: number | string;
  date: string;
  units: string;
  value: string;
}
/** A value of a day. `x` counts the days of the shown period from 1 on. */
export interface GraphPoint extends ChartPoint {
  marker: Marker;
}

interface ValueAxis {
  min: number;
  max: number;
  /** No two lines lie closer together. */
  step?: number;
  /** Exactly so many lines, spread evenly from `min` to `max`. */
  count?: number;
  toText?: (value: number) => string;
}

/** A line across the chart, in front of the data. */
export interface Limit {
  value: number;
  color: string;
  label?: string;
  isDashed?: boolean;
}

/** Below the chart, under its x. */
export interface AxisLabel {
  x: number;
  text: string;
}

/** What stands around the data. */
export interface Frame {
  /** What the left and the right edge stand for. */
  x: readonly [from: number, to: number];
  y: ValueAxis;
  labels?: readonly AxisLabel[];
  limits?: readonly Limit[] | undefined;
}

/** The values at which an axis has its lines. */
export function ticksOf({ min, max, step = 0, count }: ValueAxis): number[] {
  if (count !== undefined) return Array.from({ length: count }, (_, i) => min + ((max - min) * i) / (count - 1));
  const [first = 0, second = first + 1] = scaleLinear([min, max], [0, 1]).ticks(6);
  const size = Math.max(step, second - first);
  const begin = Math.ceil(min / size);
  return Array.from({ length: Math.max(Math.floor(max / size) - begin + 1, 0) }, (_, i) => (begin + i) * size);
}

/** At most one decimal. */
export const shortFigure = (value: number) => String(Math.round(value * 10) / 10);

/** Farther from all points than this, in points of the screen, a touch means none. */
const REACH = 40;

/** The point that is meant by a touch: the nearest day, then the nearest value. */
export function findTouched<Point extends ChartPoint>(points: readonly Point[], touch: ChartPoint): Point | undefined {
  const distance = ({ x, y }: ChartPoint) => Math.abs(x - touch.x) * 1000 + Math.abs(y - touch.y);
  const [nearest] = [...points].sort((a, b) => distance(a) - distance(b));
  return nearest && Math.abs(nearest.x - touch.x) <= REACH ? nearest : undefined;
}
