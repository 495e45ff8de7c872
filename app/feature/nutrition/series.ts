import type { Marker } from '@/ui/components/charts/model';
import { dayjs, DisplayDateFormat } from '@/ui/format/day';
import { daysBetween } from '@/ui/format/dateHelper';
import { colors } from '@/ui/theme/colors';
import { getLowerValueDeviation, getUpperValueDeviation, type DailyNutrition, type NutritionTargets } from './model';

/** Only a day that met its goal stands out. */
export const colorCode = {
  goalColor: colors.orange2,
  otherColor: colors.blue1,
  goalLineColor: colors.orange3,
  protein: colors.green3,
  fat: colors.pink1,
  carb: colors.blueGraphCarb,
} as const;

export interface NutritionBar {
  /** Days from the first one of the window on. */
  x: number;
  y: number;
  marker: Marker;
  color: string;
}
export interface MacroBar {
  x: number;
  /** Whole percents of protein, fat and carbs. */
  y: [protein: number, fat: number, carbs: number];
  marker?: Marker;
}

type Eaten = 'calories' | 'carbsGrams' | 'fatGrams' | 'proteinGrams';
const SERIES = {
  calories: { value: 'calories', target: 'caloricGoal', units: '' },
  carbs: { value: 'carbsGrams', target: 'carbsGrams', units: 'g' },
  fats: { value: 'fatGrams', target: 'fatGrams', units: 'g' },
  proteins: { value: 'proteinGrams', target: 'proteinGrams', units: 'g' },
} as const satisfies Record<string, { value: Eaten; target: keyof NutritionTargets; units: string }>;
export type SeriesName = keyof typeof SERIES;

export type NutritionSeries = Record<SeriesName, NutritionBar[]> & { macros: MacroBar[] };

/** For days that don't say by how many percent their goal may be missed. */
const DEFAULT_DEVIATION = 10;

function isOnGoal(value: number, { goal }: DailyNutrition, target: keyof NutritionTargets): boolean {
  const aim = goal?.[target];
  if (!aim) return false;
  const { nutritionDeviation: deviation = DEFAULT_DEVIATION } = goal;
  return value >= getLowerValueDeviation(aim, deviation ?? 0) && value <= getUpperValueDeviation(aim, deviation ?? 0);
}

const toMarker = (date: string, name: string, units: string, value: string): Marker => ({
  id: `${date}_${name}`,
  date: dayjs(date).format(DisplayDateFormat),
  units,
  value,
});

const toPercent = (share: number | null | undefined) => Math.round(100 * (share ?? 0));

function toMacros(day: DailyNutrition, x: number): MacroBar {
  const [protein, fat] = [toPercent(day.proteinPercent), toPercent(day.fatPercent)];
  // What rounding took or gave, so that a day always fills its bar.
  const carbs = toPercent(day.carbsPercent) === 0 ? 0 : 100 - protein - fat;
  const text = `Proteins ${protein}%\nFats ${fat}%\nCarbs ${carbs}%`;
  return {
    x,
    y: [protein, fat, carbs],
    ...((protein || fat || carbs) && { marker: toMarker(day.date, 'proteins', '', text) }),
  };
}

/** What the graphs draw of these days. One on which a value is missing has no bar there. */
export function constructData(days: readonly DailyNutrition[], startDate: string): NutritionSeries {
  const xOf = ({ date }: DailyNutrition) => daysBetween(startDate, date);
  const toBars = (name: SeriesName): NutritionBar[] => {
    const { value, target, units } = SERIES[name];
    return days.flatMap((day) => {
      const y = day[value];
      if (y === null || y === undefined) return [];
      const color = isOnGoal(y, day, target) ? colorCode.goalColor : colorCode.otherColor;
      return [{ x: xOf(day), y, color, marker: toMarker(day.date, name, units, String(y)) }];
    });
  };
  return {
    calories: toBars('calories'),
    carbs: toBars('carbs'),
    fats: toBars('fats'),
    proteins: toBars('proteins'),
    macros: days.map((day) => toMacros(day, xOf(day))),
  };
}
