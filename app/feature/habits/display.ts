import { HEADER_HEIGHT } from '@/navigation/bar/measures';
import { readWindow } from '@/platform/device';
import { DAY } from '@/ui/format/day';
import {
  getHabitByType,
  getNutritionSettings,
  getPortionUnit,
  HABIT_TYPES,
  NUTRITION_PORTION_TYPE,
  type FoodGroup,
  type PortionKind,
  type PortionSettings,
} from './library';
import type { DayName, Habit } from './model';

// Days

export const dayPickerList: readonly { id: DayName; title: string; initial: string }[] = [
  { id: DAY.MONDAY, title: 'Monday', initial: 'M' },
  { id: DAY.TUESDAY, title: 'Tuesday', initial: 'T' },
  { id: DAY.WEDNESDAY, title: 'Wednesday', initial: 'W' },
  { id: DAY.THURSDAY, title: 'Thursday', initial: 'T' },
  { id: DAY.FRIDAY, title: 'Friday', initial: 'F' },
  { id: DAY.SATURDAY, title: 'Saturday', initial: 'S' },
  { id: DAY.SUNDAY, title: 'Sunday', initial: 'S' },
];

/** The chosen days after a tap on one of them. The last one stays. */
export function toggleDay(chosen: DayName[], day: DayName): DayName[] {
  if (!chosen.includes(day)) return [...chosen, day];
  return chosen.length === 1 ? chosen : chosen.filter((other) => other !== day);
}

const WEEKEND: readonly string[] = [DAY.SATURDAY, DAY.SUNDAY];

/** The days on which a plan repeats, as short as they can be told. */
export function displayDays(days: readonly string[] = []): string {
  const chosen = dayPickerList.filter(({ id }) => days.includes(id));
  if (days.length === 1) return chosen[0]?.title ?? '';
  if (days.length === 7) return 'Everyday';
  if (days.length === 5 && chosen.length === 5 && !chosen.some(({ id }) => WEEKEND.includes(id))) return 'Weekdays';
  if (days.length === 2 && chosen.length === 2 && chosen.every(({ id }) => WEEKEND.includes(id))) return 'Weekends';
  return chosen.map(({ initial }) => initial).join(', ');
}

// Portions

export function displayNumberOfMeals(count = 0): string {
  if (count === 0) return 'With each meal';
  return count === 1 ? 'At least 1 meal' : `At least ${count} meals`;
}
export const numberOfMealsList = Array.from({ length: 7 }, (_, value) => ({
  value,
  label: displayNumberOfMeals(value),
}));

/** In two lines. */
export function displayHabitPortionTitle({ name, habitsDetail }: Pick<Habit, 'name' | 'habitsDetail'>): string {
  const numberOfMeals = habitsDetail.nutritionPortion?.numberOfMeals ?? 0;
  const title = `${name}${numberOfMeals === 0 ? '' : ' with'}\n${displayNumberOfMeals(numberOfMeals)}`;
  const text = title.toLowerCase().trim();
  return text.charAt(0).toUpperCase() + text.slice(1);
}

export const displayNutritionValue = (kind: PortionKind, count: number) => `${count} ${getPortionUnit(kind, count)}`;
export const portionListByType = (kind: PortionKind) =>
  [1, 2, 3, 4].map((value) => ({ value, label: displayNutritionValue(kind, value) }));

export interface PortionEntry {
  id: PortionKind;
  title: string;
  examples: readonly FoodGroup[];
}
const examplesOf = (type: string) => getHabitByType(type).examples ?? [];
const PORTIONS: readonly (PortionEntry & { flag: keyof PortionSettings })[] = [
  {
    id: NUTRITION_PORTION_TYPE.CARBS,
    title: 'Carbs',
    examples: examplesOf(HABIT_TYPES.eatComplexCarbs),
    flag: 'showCarbs',
  },
  {
    id: NUTRITION_PORTION_TYPE.FAT,
    title: 'Good Fats',
    examples: examplesOf(HABIT_TYPES.eatGoodFats),
    flag: 'showFats',
  },
  {
    id: NUTRITION_PORTION_TYPE.PROTEIN,
    title: 'Protein',
    examples: examplesOf(HABIT_TYPES.eatProtein),
    flag: 'showProtein',
  },
  {
    id: NUTRITION_PORTION_TYPE.VEGGIES,
    title: 'Veggies',
    examples: examplesOf(HABIT_TYPES.eatVeggies),
    flag: 'showVeggies',
  },
];

type Count = number | null | undefined;
/** What a habit of the type counts, and how much of it. */
export function getPortionTypeByHabitType(type: string, carbs?: Count, protein?: Count, fat?: Count, veggies?: Count) {
  const settings = getNutritionSettings(type);
  const values = { carbs, protein, fat, veggies };
  return PORTIONS.filter(({ flag }) => settings[flag]).map(({ id, title, examples }) => ({
    id,
    title,
    examples,
    value: values[id],
  }));
}

const HANDS = { fat: 'thumb', veggies: 'fist', carbs: 'cup', protein: 'palm' } as const;
export const getHandImageByPortionType = (kind: PortionKind) => HANDS[kind];

// Pages

const ROW_HEIGHT = 88;

/** Two screens full of plans. */
export const getNumberOfItemsPerPage = (height = readWindow().height - HEADER_HEIGHT) =>
  Math.ceil((height / ROW_HEIGHT) * 2);
