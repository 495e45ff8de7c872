import * as day from './day';

const date = '2026-12-09';

test.each([
  [
    'nothing eaten yet',
    { calories: 0, goal: { caloricGoal: 2000 } },
    { eaten: '0', goal: '2000', remaining: '2000', isWithinDeviation: false },
  ],
  [
    'a little too much, within what is allowed',
    { calories: 215.5, goal: { caloricGoal: 200, nutritionDeviation: 10 } },
    { eaten: '216', goal: '200', remaining: '-15', isWithinDeviation: true },
  ],
  [
    'bounds that are not rounded',
    { calories: 202, goal: { caloricGoal: 183, nutritionDeviation: 10 } },
    { eaten: '202', goal: '183', remaining: '-19', isWithinDeviation: false },
  ],
  ['no goal', { calories: 1500 }, { eaten: '1500', goal: '-', remaining: '0', isWithinDeviation: false }],
])('calories with %s', (_what, record, calories) => {
  expect(day.convertDataForRendering({ date, ...record }).calories).toEqual(calories);
});

test('without a target for protein nothing remains of it; fiber never has one', () => {
  const { protein, fiber } = day.convertDataForRendering({ date, proteinGrams: 80, fiberGrams: 12.4, goal: {} });
  expect([protein.goal, protein.remaining]).toEqual(['-', '-']);
  expect(fiber).toMatchObject({ eaten: '12g', goal: '', remaining: '' });
});

test('meals stand in the order of the day, unknown ones last', () => {
  const food = (calories: number) => ({ name: 'Soup', brand: '', unit: '', calories });
  const meals = [
    { name: 'dinner', foods: [food(100.1), food(200.2)] },
    { name: 'snack', foods: [] },
    { name: 'breakfast', foods: [food(100)] },
  ];
  const sections = day.convertMealsDetailForRendering(meals);
  expect(sections.map(({ title, totalCalories }) => [title, totalCalories])).toEqual([
    ['Breakfast', 100],
    ['Dinner', 300.3],
    ['Snack', 0],
  ]);
  expect(day.convertMealsDetailForRendering()).toEqual([]);
});

test.each([
  ['Acme', 2, 'slice', 'Acme, 2 slice'],
  ['', 0.5, 'cup', '0.5 cup'],
  ['Acme', null, 'g', 'Acme, g'],
  ['Acme', null, '', 'Acme'],
])('a food of "%s", %s "%s" is described as "%s"', (brand, amount, unit, description) => {
  expect(day.getDescription({ brand, amount, unit })).toBe(description);
});

test.each([
  ['trackWithFitbit', 'fitbit'],
  // What the client chose counts, even if it is nothing.
  ['noTracking', ''],
  [undefined, 'mFP'],
])('with the preference %s a day without food names "%s"', (preference, source) => {
  const goal = { caloricGoal: 2000, trackingType: 'trackWithMFP' };
  expect(day.prepNullNutritionData(goal, date, preference)).toMatchObject({ source, goal: { caloricGoal: 2000 } });
});
