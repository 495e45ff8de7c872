/*
 * Draws the daily bars of one value against its goal, as wide as the window. The goal feeds the
 * scale, the caption and the lines across the chart; a goal of null, undefined or 0 leaves out
 * caption and lines alike.
 */
import { useWindowDimensions } from 'react-native';
import { calculateYAxisMinMax } from '@/feature/graphs/axis';
import BarChart from '@/ui/components/charts/BarChart';
import type { Limit } from '@/ui/components/charts/model';
import { getLowerValueDeviation, getUpperValueDeviation } from '../../model';
import { colorCode, type NutritionBar } from '../../series';
import { GraphCard, MARKER, toFrame } from './GraphCard';

interface Props {
  title: string;
  bars: readonly NutritionBar[];
  goal: number | null | undefined;
  /** Percent. */
  deviation: number;
  startDate: string;
}

const color = colorCode.goalLineColor;
/**
 * The solid goal line comes last, after the two dashed ones that a deviation above 0 adds.
 */
const toLimits = (goal: number, deviation: number): Limit[] => [
  ...(deviation > 0
    ? [
        { value: getLowerValueDeviation(goal, deviation), color, isDashed: true },
        { value: getUpperValueDeviation(goal, deviation), color, isDashed: true },
      ]
    : []),
  { value: goal, color },
];

/** A bar for each day, and the goal across them. */
export function NutritionBarCard({ title, bars, goal, deviation, startDate }: Props) {
  const { width } = useWindowDimensions();
  // A missing goal counts as 0 here. Should `max` come out as 0, the scale ends at twice the goal
  // instead: 300 for a goal of 150, and 2 without a goal, which keeps the top above the minimum.
  const { max } = calculateYAxisMinMax(bars, goal ?? 0, deviation);
  return (
    <GraphCard title={title} text={goal ? `Current Goal: ${goal}` : ''}>
      <BarChart
        label={title}
        bars={bars}
        colorOf={(bar) => bars[bar]?.color ?? colorCode.otherColor}
        width={width}
        height={150}
        frame={{
          ...toFrame(startDate),
          // Without any bar there is still the goal.
          y: { min: 0, max: max || 2 * (goal || 1), count: 5 },
          limits: goal ? toLimits(goal, deviation) : [],
        }}
        marker={MARKER}
      />
    </GraphCard>
  );
}
