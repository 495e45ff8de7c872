import { getUpperValueDeviation } from '@/feature/nutrition/model';
import type { AxisLabel } from '@/ui/components/charts/model';
import { colors } from '@/ui/theme/colors';
import { dayjs } from '@/ui/format/day';
import { daysBetween } from '@/ui/format/dateHelper';

interface Valued {
  y: number;
}

const extremes = (points: readonly Valued[]): [lowest: number, highest: number] => {
  const values = points.map(({ y }) => y);
  return [Math.min(...values), Math.max(...values)];
};

/** By the largest range that still takes the step. */
const STEPS: readonly (readonly [range: number, step: number])[] = [
  [0, 1],
  [1, 0.1],
  [10, 1],
  [20, 2],
  [100, 10],
  [1000, 50],
  [5000, 200],
  [10000, 1000],
];

export function calculateYAxisInterval(points: readonly Valued[]): number {
  if (points.length === 0) return 1;
  const [lowest, highest] = extremes(points);
  const range = Math.ceil(highest) - Math.floor(lowest);
  return STEPS.find(([most]) => range <= most)?.[1] ?? Math.floor(range / 4);
}

/** For bars, which leave room for a goal and its tolerance in percent. */
export function calculateYAxisMinMax(points: readonly Valued[], goal = 0, deviation = 0): { min: number; max: number } {
  if (points.length === 0) return { min: 0, max: 0 };
  const step = calculateYAxisInterval(points);
  const [lowest, highest] = extremes(points);
  const [low, high] = [Math.floor(lowest), Math.ceil(highest)];
  const below = Math.floor(low / step) * step;
  const min = Math.max(below === low && below !== 0 ? below - step : below, 0);
  if (high < getUpperValueDeviation(goal, deviation) || high < 2 * goal) return { min, max: 2 * goal };
  if (!goal) return { min, max: 2 * high };
  const above = Math.ceil(high / step) * step;
  return { min, max: above + (above === high ? step : Math.ceil(step / 2)) };
}

/** For lines: a step of room on both sides of the values and the goal. */
export function getYAxisMaxMin(points: readonly Valued[], goal?: number): { min: number; max: number } {
  if (points.length === 0) return { min: 0, max: 0 };
  const all = goal ? [...points, { y: goal }] : points;
  const step = calculateYAxisInterval(all);
  const [lowest, highest] = extremes(all);
  return { min: lowest - step <= 0 ? -1 : lowest - step, max: highest + step };
}

const WIDE_SCREEN = 750;
/** The dots of long periods would run into each other. */
export const getDotsColor = (width: number, months: number, color: string): string =>
  months > (width > WIDE_SCREEN ? 6 : 3) ? colors.transparent : color;

/** Some days or months below a graph, each where it begins. The first day of the period is 1. */
export function generateXAxisLabel(startDate: string, endDate: string): AxisLabel[] {
  const [start, end] = [dayjs(startDate), dayjs(endDate)];
  const days = daysBetween(start, end) + 1;
  const months = end.diff(start, 'month') + 1;
  const isByDay = start.isSame(end, 'month') || days <= 31;
  const length = isByDay ? days : months;
  const count = Math.round(isByDay ? days / (days <= 15 ? 5 : 7) : months / (months < 12 ? 1 : months < 24 ? 3 : 6));
  const step = Math.round(length / Math.max(count, 1));
  const first = isByDay ? start : start.startOf('month');
  return Array.from({ length: Math.floor(length / step) + 1 }, (_, index) => {
    const date = first.add(index * step, isByDay ? 'day' : 'month');
    return { x: Math.max(daysBetween(start, date) + 1, 1), text: date.format(isByDay ? 'D MMM' : 'MMM YY') };
  }).filter(({ x }) => x <= days);
}
