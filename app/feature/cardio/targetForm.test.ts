import { CardioTypes, getBpm, type CardioTargetType } from './model';
import { toTarget, toValues, type TargetValues } from './targetForm';

const km = { unitDistance: 'km' };
const miles = { unitDistance: 'miles' };
const rower = { exerciseID: CardioTypes.rowing };

test.each<[CardioTargetType, Partial<TargetValues>, Parameters<typeof toTarget>[2], object | null]>([
  [1, { distance: '12.5' }, km, { type: 1, distance: '12.5', distanceUnit: 'km' }],
  [1, { distance: '' }, km, null],
  [1, { distance: '.' }, km, null],
  [1, { distance: '2000' }, { ...km, ...rower }, { type: 1, distance: 2, distanceUnit: 'km' }],
  [20, { distance: '1610' }, { ...miles, ...rower }, { type: 20, distance: 1, distanceUnit: 'miles', zone: 1 }],
  [2, { hours: '1', minutes: '90' }, km, { type: 2, time: 9000 }],
  [2, { distance: '5' }, km, null],
  [30, { seconds: '30', zone: 4 }, km, { type: 30, time: 30, zone: 4 }],
  [30, { zone: 3 }, { ...km, isInterval: true }, { type: 30, zone: 3 }],
  [10, { text: 'Easy' }, km, { type: 10, text: 'Easy' }],
  [10, { distance: '5' }, km, null],
])('a target of type %i with %j', (type, values, exercise, target) => {
  expect(toTarget(type, { ...toValues(), ...values }, exercise)).toEqual(target);
});

test('a time opens in three boxes, the empty ones for nothing', () => {
  expect(toValues({ time: 3725 })).toMatchObject({ hours: '1', minutes: '2', seconds: '5' });
  expect(toValues({ time: 90000 })).toMatchObject({ hours: '25', minutes: '', seconds: '' });
});

test.each([
  [30, 2, 'Zone 2 (114 - 133 bpm)'],
  [null, 1, 'Zone 1 (50-60 max HR)'],
  [45, null, null],
])('at the age of %s zone %s reads %s', (age, zone, text) => {
  expect(getBpm(age, zone)).toBe(text);
});
