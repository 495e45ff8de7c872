import { toUserUnits } from '@/core/units';
import { getBpm } from './model';
import {
  areStatsAvaialable,
  buildStatItems,
  cardioDistanceStat,
  cardioStats,
  convertDataForRequest,
  convertDistance,
  convertStats,
  convertTimeForRequest,
  prepareDataForRequest,
} from './stats';
import { getIntervalTargetTitle, getTargetDetailData } from './targets';

const km = { unitDistance: 'km' };
const miles = { unitDistance: 'mi' };
const [running, rowing] = [137, 135];

test('rowers read and type metres, which are stored in the user’s unit', () => {
  expect(cardioStats({ exerciseID: rowing, distance: 2.5 }, km).distance).toBe(2500);
  expect(cardioDistanceStat(1, miles, rowing)).toBe('1610');
  expect([convertDistance('2000', km, rowing), convertDistance('1610', miles, rowing)]).toEqual(['2', '1']);
  expect(convertDataForRequest({ data: { distance: '1610', level: '3' }, units: miles, exerciseID: rowing })).toEqual({
    distance: 1,
    level: '3',
  });
  expect(convertDataForRequest({ data: { distance: null }, units: km, exerciseID: rowing })).toEqual({
    distance: null,
  });
  expect([cardioDistanceStat(5.5, km, running), convertDistance('5.', km, running)]).toEqual(['5.5', '5.']);
});

test('a rower loses no metre when the units change', () => {
  const change = { old: toUserUnits({}), now: toUserUnits({ unitDistance: 'miles' }) };
  const { distance } = convertStats({ distance: '0.25' }, change, rowing);
  expect(cardioDistanceStat(distance, change.now, rowing)).toBe('250');
  expect(convertStats({ distance: 5, speed: '12' }, change, running)).toEqual({ distance: 3.11, speed: '7.45' });
});

test('an entry tells its figures in order, each in its own words', () => {
  const run = { exerciseID: running, time: 3725, distance: 10, speed: 14, level: 2, calories: 650 };
  expect(buildStatItems(run, km).map(({ title, value, rawValue }) => [title, value, rawValue])).toEqual([
    ['Time', '1h 2m 5s', undefined],
    ['Distance', '10 km', '10'],
    ['Avg Speed', '9.66 km/h', '9.66'],
    ['Avg Pace', '6.21 min/km', '6m 13s'],
    ['Max Speed', '14 km/h', '14'],
    ['Incline', '2', '2'],
    ['Calories', '650', '650'],
  ]);
  const row = buildStatItems({ exerciseID: rowing, time: 480, distance: 2, speed: 18 }, km);
  expect(row.map(({ value, rawValue, specialUnit }) => (specialUnit ? rawValue + specialUnit : value))).toEqual([
    '8 minutes',
    '2000 m',
    '15 km/h',
    '2 minutes/500 m',
    '18 km/h',
  ]);
  expect(buildStatItems({ exerciseID: running }, km)).toEqual([]);
});

test.each([
  [{ type: 20, distance: 5, distanceUnit: 'km', zone: 3 }, running, 'Run for 5 km', 'Zone 3 (126 - 144 bpm)'],
  [{ type: 1, distance: 2, distanceUnit: 'km' }, rowing, 'Row for 2000 m', undefined],
  [{ type: 1, distance: 3 }, 900, 'Exercise for 3 mi', undefined],
  [{ type: 30, time: 3725, zone: 9 }, 243, 'Cycle for 1h 2m 5s', undefined],
  [{ type: 10, text: 'Hills' }, running, 'Hills', undefined],
  [{ type: 0 }, running, '', undefined],
] as const)('the target %j of exercise %d reads "%s"', (stats, exerciseID, title, zone) => {
  expect(getTargetDetailData({ stats, unitDistance: 'mi', exerciseID, userAge: 40 })).toEqual({
    title,
    ...(zone && { zone }),
  });
});

test('a target can do without its verb, and an interval has only a heart rate or a text', () => {
  const stats = { type: 20, distance: 5, distanceUnit: 'km', zone: 2 } as const;
  expect(getTargetDetailData({ stats, unitDistance: 'km', shortTitle: true }).title).toBe('5 km');
  expect(getIntervalTargetTitle({ type: 30, zone: 1 }, null)).toBe('Zone 1 (50-60 max HR)');
  expect(getIntervalTargetTitle(stats)).toBe('');
  expect([getBpm(30, 5), getBpm(45, null)]).toEqual(['Zone 5 (171 - 190 bpm)', null]);
});

test('what was typed becomes what is sent', () => {
  expect([convertTimeForRequest('1.5', '', 'x'), convertTimeForRequest('', '', '')]).toEqual(['5400', '0']);
  expect(prepareDataForRequest({ level: '0', speed: '', calories: 5 })).toEqual({
    level: '0',
    speed: null,
    calories: null,
  });
  expect([areStatsAvaialable({ time: 0, calories: 0 }), areStatsAvaialable({ level: 1 })]).toEqual([false, true]);
});
