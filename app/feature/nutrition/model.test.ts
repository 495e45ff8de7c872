import { buildDailyNutritionGoal, isMealIsSet } from './model';

test.each([
  [2000, 10, 1800, 'match', 1],
  [2000, 10, 2200, 'match', 1],
  [2000, 10, 1799, 'below', 0.8995],
  [2000, 10, 2300, 'over', 0.15],
  [2000, 10, 4100, 'over', 1],
  [2400, 0, 2399, 'below', 2399 / 2400],
  [0, 0, 50, 'over', 50],
  [0, 0, 0, 'match', 0],
])('of %i calories, more or less %i %%, %i are "%s"', (caloricGoal, nutritionDeviation, calories, type, progress) => {
  const { calories: macro, protein } = buildDailyNutritionGoal(
    { caloricGoal },
    { calories, goal: { nutritionDeviation } },
  );
  expect(macro).toEqual({ goal: caloricGoal, progress, type });
  expect(protein).toBeNull();
});

test('a day is met when every target is; without any it never is', () => {
  const goal = { caloricGoal: 2000, proteinGrams: 150 };
  expect(buildDailyNutritionGoal(goal, { calories: 2000, proteinGrams: 150 }).hitDailyGoal).toBe(true);
  expect(buildDailyNutritionGoal(goal, { calories: 2000 }).hitDailyGoal).toBe(false);
  const nothing = buildDailyNutritionGoal({ caloricGoal: null });
  expect([nothing.hitDailyGoal, isMealIsSet(nothing)]).toEqual([false, false]);
  expect(isMealIsSet(buildDailyNutritionGoal(goal, { calories: 1 }))).toBe(true);
});
