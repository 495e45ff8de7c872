import { buildRootReducer } from '@/root/slices';
import { makeState } from '@/testing/state';
import { mayBecome } from './goalText';
import { leaveEditor } from './leaveEditor';
import { sumPercents, withCalories, withGrams, withPercent } from './macros';
import type { Goal } from './model';
import {
  formatNutritionGoalText,
  getGramsFromPercent,
  getNutritionGoalType,
  getPercentFromGrams,
  MACRO_PRESETS,
} from './nutritionGoal';
import { getTileData, type GoalTileData } from './tileData';
import { getGoalOptions } from './tileOptions';

const goal = (type: string, more: Partial<Goal> = {}) => ({ id: 1, type, ...more }) as Goal;
const tile = (given: Goal) => getTileData([given], 'lbs')[0] as GoalTileData;
const full = { caloricGoal: 2400, ...MACRO_PRESETS.fullMacros };

describe('the tile of a goal', () => {
  test.each<[Goal, string | undefined, string | undefined, (number | null | undefined)[] | undefined]>([
    [goal('weightGoal', { weightGoal: 180, progress: 40 }), 'Goal weight of 180lbs', '0lbs', [40]],
    [goal('textGoal', { text: 'Run', progress: 60 }), 'Run', '60%', [60]],
    [goal('nutritionGoal', { caloricGoal: 2000 }), 'Eat 2000 calories per day', undefined, undefined],
    [
      goal('nutritionGoal', { caloricGoal: 2000, carbsPercent: 40, fatPercent: 0, proteinPercent: 30 }),
      'Eat 2000 calories per day, with at least 0g of protein',
      undefined,
      [30],
    ],
    [goal('nutritionGoal', full), 'Eat 2400 calories per day, with the following macro split', undefined, [30, 40, 30]],
    [goal('habitGoal'), undefined, undefined, undefined],
  ])('%j: %s', (given, title, figure, parts) => {
    const { currentProgress, progressBar, ...rest } = tile(given);
    expect(rest.title).toBe(title);
    expect(currentProgress ? `${currentProgress.value}${currentProgress.unit}` : undefined).toBe(figure);
    expect(progressBar?.map(({ progress }) => progress)).toEqual(parts);
  });

  test.each([
    ['weightGoal', null, ['edit', 'addWeight', 'delete'], ['addWeight']],
    ['textGoal', null, ['edit', 'update', 'delete'], ['update']],
    ['nutritionGoal', null, ['edit', 'delete'], []],
    ['textGoal', '2026-01-02 10:00:00', ['delete'], []],
    ['habitGoal', null, ['delete'], []],
  ])('offers for a %s, achieved %s, %j to trainers, and %j to clients', (type, achieved, ofTrainer, ofClient) => {
    const shown = tile(goal(type, { achieved }));
    expect([getGoalOptions(shown, true), getGoalOptions(shown, false)]).toEqual([ofTrainer, ofClient]);
  });
});

describe('a nutrition goal', () => {
  test('is told in a short line by its kind', () => {
    const { protein, calorieOnly } = MACRO_PRESETS;
    const kinds = [MACRO_PRESETS.fullMacros, protein, { ...protein, proteinGrams: null }, calorieOnly];
    expect(kinds.map((macros) => formatNutritionGoalText({ caloricGoal: 2000, ...macros }))).toEqual([
      'Eat 2000 cals + full macros',
      'Eat 2000 cals + 180g protein',
      'Eat 2000 cals + 0g protein',
      'Eat 2000 calories',
    ]);
    expect(getNutritionGoalType()).toBe('calorieOnly');
  });

  test('turns shares into grams and back, with two decimals', () => {
    expect([getGramsFromPercent(2000, 30, 'fat'), getPercentFromGrams(2000, 70, 'fat')]).toEqual([66.67, 31.5]);
  });

  test('keeps its shares when the calories change, or all of it when a share does', () => {
    expect(withCalories(full, 'fullMacros', '2000')).toEqual({
      caloricGoal: '2000',
      carbsGrams: 200,
      proteinGrams: 150,
      fatGrams: 66.67,
    });
    const changed = withPercent(full, 'fullMacros', 'fat', 29);
    expect([changed.caloricGoal, changed.fatGrams, sumPercents(changed)]).toEqual([2400, 77.33, 99]);
  });

  test('follows its grams, down to nothing', () => {
    const protein = { caloricGoal: 2400, ...MACRO_PRESETS.protein };
    expect(withGrams(protein, 'protein', 'protein', 150)).toMatchObject({ caloricGoal: 600, proteinPercent: 100 });
    expect(withGrams(protein, 'protein', 'protein', 0)).toMatchObject({ caloricGoal: 0, proteinPercent: 0 });
    expect(withGrams({ ...full, proteinGrams: 150, fatGrams: 66.67 }, 'fullMacros', 'carbs', 225).caloricGoal).toBe(
      2100.03,
    );
  });
});

test.each([
  ['a'.repeat(28), 'a'.repeat(29), true],
  ['a'.repeat(29), 'a'.repeat(30), false],
  ['a'.repeat(26), `${'a'.repeat(26)}💪`, true],
  ['a'.repeat(27), `${'a'.repeat(27)}💪`, false],
  ['a'.repeat(60), 'a'.repeat(59), true],
])('the text %s may become %s: %s', (text, next, may) => expect(mayBecome(text, next)).toBe(may));

test.each([
  [['SessionMain', 'CustomGoal'], 'SessionMain'],
  [['TrainerMain', 'AllGoals', 'AddGoal', 'NutritionGoal'], 'AllGoals'],
  [['TrainerMain', 'SessionMain', 'AddGoal', 'FitnessGoal', 'CustomGoal'], 'SessionMain'],
  [['TrainerMain', 'AllGoals', 'AddGoal', 'FitnessGoal', 'CustomGoal'], 'AllGoals'],
  [['TrainerMain', 'Graphs', 'WeightGoal'], 'Graphs'],
] as const)('from %j a saved goal leads to %s', (names, shown) => {
  const state = makeState({
    nav: { routes: names.map((routeName) => ({ key: routeName, routeName })), index: names.length - 1 },
  });
  const { nav } = buildRootReducer()(state, leaveEditor(state));
  expect(nav.routes.at(-1)?.routeName).toBe(shown);
});
