import type { Account } from './accounts';
import type { Clock } from './clock';
import { createTable } from './table';

export interface Food {
  name: string;
  brand: string;
  amount: number;
  unit: string;
  calories: number;
}

export interface NutritionDay {
  id: number;
  userID: number;
  date: string;
  source: 'mFP' | 'fitbit' | '';
  calories: number;
  carbsGrams: number;
  proteinGrams: number;
  fatGrams: number;
  fiberGrams: number;
  sugarGrams: number;
  /** Milligrams, whatever the name says. */
  sodiumGrams: number;
  meals: { name: string; foods: Food[] }[];
}

export const NOTHING_EATEN = {
  source: '' as const,
  calories: 0,
  carbsGrams: 0,
  proteinGrams: 0,
  fatGrams: 0,
  fiberGrams: 0,
  sugarGrams: 0,
  sodiumGrams: 0,
  meals: [],
};

export const createNutrition = (newID: () => number) => createTable<NutritionDay>('day of meals', newID);

const MEALS: [string, [string, string, number, string, number][]][] = [
  [
    'breakfast',
    [
      ['Porridge with berries', 'Home', 1, 'bowl', 340],
      ['Greek yoghurt', 'Dairy Farm', 150, 'g', 145],
    ],
  ],
  ['morningSnack', [['Apple', '', 1, 'piece', 80]]],
  [
    'lunch',
    [
      ['Lentil and feta salad', '', 1, 'plate', 480],
      ['Wholegrain bread', 'Corner Bakery', 2, 'slices', 190],
    ],
  ],
  ['afternoonSnack', [['Almonds', '', 25, 'g', 150]]],
  [
    'dinner',
    [
      ['Salmon with potatoes', '', 1, 'plate', 560],
      ['Green beans', '', 150, 'g', 50],
    ],
  ],
];

export function seedNutrition(days: ReturnType<typeof createNutrition>, clock: Clock, client: Account, count: number) {
  for (let day = -count; day < 0; day++) {
    // Nobody writes down every day.
    if (day % 9 === -4) continue;
    const factor = 1 + Math.sin(day * 1.3) * 0.16;
    const meals = MEALS.map(([name, foods]) => ({
      name,
      foods: foods.map(([food, brand, amount, unit, calories]) => ({
        name: food,
        brand,
        amount,
        unit,
        calories: Math.round(calories * factor),
      })),
    }));
    const calories = meals.flatMap(({ foods }) => foods).reduce((sum, food) => sum + food.calories, 0);
    days.add({
      userID: client.id,
      date: clock.day(day),
      source: 'mFP',
      calories,
      carbsGrams: Math.round((calories * 0.45) / 4),
      proteinGrams: Math.round((calories * 0.25) / 4),
      fatGrams: Math.round((calories * 0.3) / 9),
      fiberGrams: 28,
      sugarGrams: 41,
      sodiumGrams: 1780,
      // Some diaries tell only the sums.
      meals: day % 7 === -3 ? [] : meals,
    });
  }
}
