import type { DailyNutrition } from './model';
import { colorCode, constructData } from './series';

const day = (more: Partial<DailyNutrition>): DailyNutrition => ({ id: 1, date: '2026-12-09', ...more });
const start = '2026-12-07';

test.each([
  [2150, { caloricGoal: 2000, nutritionDeviation: 10 }, true],
  [2250, { caloricGoal: 2000, nutritionDeviation: 10 }, false],
  // Ten percent where the day doesn't say.
  [2150, { caloricGoal: 2000 }, true],
  [2150, { caloricGoal: 2000, nutritionDeviation: null }, false],
  // The bounds are rounded outwards.
  [202, { caloricGoal: 183, nutritionDeviation: 10 }, true],
  [2000, { caloricGoal: null }, false],
])('%i calories for the goal %o: on goal %s', (calories, goal, isOnGoal) => {
  const [bar] = constructData([day({ calories, goal })], start).calories;
  expect(bar).toMatchObject({ x: 2, y: calories, color: isOnGoal ? colorCode.goalColor : colorCode.otherColor });
});

test('a missing value leaves out its bar alone', () => {
  const { calories, carbs } = constructData([day({ calories: null, carbsGrams: 0 }), day({ calories: 5 })], start);
  expect([calories.map(({ y }) => y), carbs.map(({ y }) => y)]).toEqual([[5], [0]]);
});

test.each([
  [
    [0.3, 0.25, 0.45],
    [30, 25, 45],
  ],
  // What rounding loses belongs to the carbs.
  [
    [0.333, 0.333, 0.333],
    [33, 33, 34],
  ],
  [
    [0.3, 0.2, 0],
    [30, 20, 0],
  ],
  [
    [0, 0, 0],
    [0, 0, 0],
  ],
])('the macros %j make a bar of %j', ([proteinPercent, fatPercent, carbsPercent], percents) => {
  const [bar] = constructData([day({ proteinPercent, fatPercent, carbsPercent } as DailyNutrition)], start).macros;
  expect(bar?.y).toEqual(percents);
  expect(bar?.marker === undefined).toBe(percents.every((percent) => percent === 0));
});
