import * as display from './display';
import * as habitHelpers from './habitHelpers';
import { getHabitByType, HABIT_TYPES, isPortionGuide, LIST } from './library';
import type { HabitSchedule } from './model';

describe('the library', () => {
  test('has each type once, in its category', () => {
    const types = LIST.flatMap(({ items }) => items.map(({ type }) => type));
    expect(types).toEqual(Object.values(HABIT_TYPES));
    expect(LIST.map(({ items }) => items.length)).toEqual([1, 5, 5, 5, 2, 2]);
  });

  test('is asked by the value of a type, not by its name', () => {
    expect(getHabitByType('eatGoodFat').title).toBe('Eat good fats');
    expect(getHabitByType('eatGoodFats').title).toBe('');
  });

  test('knows what counts portions', () => {
    const kinds = ['eatProtein', 'followPortionGuide', 'celebrateAWin', 'customHabit', 'unknown'];
    expect(kinds.map(isPortionGuide)).toEqual([true, true, false, false, false]);
  });
});

describe('a plan to send', () => {
  beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 2, 5, 12) }));
  afterEach(() => jest.useRealTimers());

  test('gets what the editor left open', () => {
    expect(habitHelpers.format({ userID: 5, type: 'eatProtein' })).toEqual({
      userID: 5,
      type: 'eatProtein',
      name: 'Eat protein',
      startDate: '2024-03-05',
      durationType: 'week',
      duration: 3,
      repeatDetail: { dayOfWeeks: ['monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday', 'sunday'] },
      habitsDetail: {
        nutritionPortion: {
          numberOfMeals: 0,
          showHandPortionGuide: true,
          carbs: null,
          protein: 2,
          fat: null,
          veggies: null,
        },
      },
    });
  });

  const given = { nutritionPortion: { protein: null, showHandPortionGuide: false } };
  const portionsOf = (plan: { type: string; habitsDetail?: typeof given }) =>
    habitHelpers.format({ userID: 5, ...plan }).habitsDetail.nutritionPortion;

  test('keeps its portions, and has none where nothing is counted', () => {
    expect(portionsOf({ type: 'eatProtein', habitsDetail: given })).toMatchObject({
      protein: null,
      showHandPortionGuide: false,
    });
    expect(portionsOf({ type: 'followPortionGuide' })).toMatchObject({ carbs: 2, protein: 2, fat: 2, veggies: 2 });
    expect(portionsOf({ type: 'celebrateAWin', habitsDetail: given })).toBeNull();
  });

  test.each([
    ['customHabit', ' Drink water ', 'Drink water'],
    ['customHabit', undefined, ''],
    ['celebrateAWin', undefined, 'Celebrate the wins'],
  ])('of type %s named %j is called "%s"', (type, name, sent) => {
    expect(habitHelpers.format({ userID: 5, type, name }).name).toBe(sent);
  });
});

test('the last chosen day stays, and one that comes back stands last', () => {
  expect(display.toggleDay(['monday'], 'monday')).toEqual(['monday']);
  expect(display.toggleDay(display.toggleDay(['monday', 'tuesday'], 'monday'), 'monday')).toEqual([
    'tuesday',
    'monday',
  ]);
});

describe('what is shown', () => {
  test.each([
    ['monday', 'Monday'],
    ['friday thursday wednesday tuesday monday', 'Weekdays'],
    ['sunday saturday', 'Weekends'],
    ['sunday monday thursday', 'M, T, S'],
    ['tuesday thursday', 'T, T'],
    ['tuesday sunday saturday friday thursday wednesday monday', 'Everyday'],
    ['', ''],
  ])('of the days "%s" is "%s"', (days, text) => {
    expect(display.displayDays(days.split(' ').filter(Boolean))).toBe(text);
  });

  test.each([
    [0, 'Eat protein\nwith each meal'],
    [2, 'Eat protein with\nat least 2 meals'],
  ])('of a plan for %i meals', (numberOfMeals, title) => {
    const habitsDetail = { nutritionPortion: { numberOfMeals } } as HabitSchedule['habitsDetail'];
    expect(display.displayHabitPortionTitle({ name: 'Eat Protein', habitsDetail })).toBe(title);
  });

  test.each([
    [
      'followPortionGuide',
      [
        ['carbs', 1],
        ['fat', 3],
        ['protein', 2],
        ['veggies', 4],
      ],
    ],
    ['eatGoodFat', [['fat', 3]]],
    ['celebrateAWin', []],
  ])('are the portions that %s counts', (type, portions) => {
    const shown = display.getPortionTypeByHabitType(type, 1, 2, 3, 4);
    expect(shown.map(({ id, value }) => [id, value])).toEqual(portions);
  });

  test('are two screens full of plans', () => expect(display.getNumberOfItemsPerPage(700)).toBe(16));
});
