import type { Today } from '@/ui/format/day';
import { perpareProfileForAPI } from './changes';
import { describeForm, findChanges } from './editForm';
import {
  capitalizeFirstLetter,
  formatActivityLevel,
  formatCalendarVisibility,
  formatDisplaySex,
  formatSetupDate,
  formatUserUnits,
  getAge,
  getHeight,
  getLocationName,
  getMessageStatusType,
} from './fields';
import type { ProfileChanges, UserProfile } from './model';
import { formatDisplayCalendarVisibility, getDefaultValue, getPickerListByType, pickerList } from './pickers';
import { formatTimezone } from './timezones';

test.each([
  [getHeight(70, 'inches'), '5 ft 10 in'],
  [getHeight('71.6', 'inches'), '5 ft 12 in'],
  [getHeight(null, 'inches'), ' ft  in'],
  [getHeight(183, 'cm'), '183 cm'],
  [formatTimezone('60'), '(GMT+07:00) Krasnoyarsk'],
  [formatTimezone(0), ''],
  [formatTimezone(6), ''],
  [formatCalendarVisibility(7), 'Sees scheduled workouts for next 1 week'],
  [formatCalendarVisibility('21'), 'Sees scheduled workouts for next 3 weeks'],
  [formatCalendarVisibility(), 'Sees all scheduled items'],
  [formatDisplayCalendarVisibility(14), 'Two weeks'],
  [formatDisplayCalendarVisibility('14'), 'Sees all scheduled items'],
  [formatDisplaySex('female'), 'Female'],
  [formatDisplaySex('toString'), 'Not specified'],
  [formatActivityLevel('veryActive'), 'Very Active'],
  [formatActivityLevel(''), 'Not specified'],
  [capitalizeFirstLetter('KG'), 'Kg'],
  [formatUserUnits({ weight: 'kg', distance: 'km' }), 'Weight (Kg); Distance (Km); Body Stats ()'],
  [formatUserUnits({}), ''],
  [formatSetupDate('2026-03-11 01:00:00', '2026-03-10' as Today), 'Today'],
  [getMessageStatusType(false, true), 'noMsg'],
  [getLocationName(null, 'Ann Berg'), 'Loading... Ann Berg'],
])('a field reads "%s"', (text, expected) => expect(text).toBe(expected));

test('the age counts from birthday to birthday', () => {
  const age = (birthDate: string) => getAge(birthDate, '2026-03-10' as Today);
  expect([age('1996-03-11'), age('1996-03-10'), age('')]).toEqual([29, 30, NaN]);
});

test('pickers offer what the service knows', () => {
  const first = (country: string) => getPickerListByType('province', country)[1]?.label;
  expect([first('Canada'), first('United States of America')]).toEqual(['Alberta', 'Alabama']);
  expect(pickerList.unitBodystats).toEqual([
    { label: 'Cm', value: 'cm' },
    { label: 'Inches', value: 'inches' },
  ]);
  expect([pickerList.country.length, pickerList.timezone.length]).toEqual([196, 75]);
  expect([getDefaultValue('timezone'), getDefaultValue('sex', ''), getDefaultValue('activeLevel')]).toEqual([
    null,
    '',
    'Not specified',
  ]);
  expect([getDefaultValue('fmsType'), getDefaultValue('unitWeight')]).toEqual(['full', 'kg']);
});

const loaded: UserProfile = {
  id: 21,
  height: 168,
  country: 'Canada',
  province: '',
  sex: 'Not specified',
  settings: { units: { weight: 'kg' }, fmsType: 'full', trainingPlanVisibleDay: 7 },
};
test.each<[string, ProfileChanges, ProfileChanges]>([
  ['nothing', {}, {}],
  ['a country taken back', { country: 'Not specified' }, { country: '' }],
  ['a province left open', { province: 'Not specified' }, {}],
  ['a height typed again', { height: '168' }, { height: '168' }],
  ['a unit', { unitWeight: 'lbs' }, { unitWeight: 'lbs' }],
  ['the same unit', { unitWeight: 'kg' }, {}],
  [
    'a setting',
    { settings: { ...loaded.settings, trainingPlanVisibleDay: 0 } },
    { settings: { trainingPlanVisibleDay: 0 } },
  ],
])('a save sends only what was changed: %s', (_, typed, sent) =>
  expect(perpareProfileForAPI(loaded, { ...loaded, ...typed })).toEqual({ id: 21, ...sent }),
);

test('a save sends what was typed, not what the form showed', () => {
  const read = (profile: UserProfile) =>
    Object.fromEntries(Object.entries(describeForm(profile)).map(([name, [value]]) => [name, String(value ?? '')]));
  const atOpening = read({ ...loaded, height: 70.87, city: 'Oslo' });
  expect(findChanges(loaded, atOpening, atOpening)).toBeNull();
  const meanwhile = { ...loaded, city: 'Bergen' };
  expect(
    findChanges(meanwhile, atOpening, { ...atOpening, phone: '555', timezone: '3', trainingPlanVisibleDay: '0' }),
  ).toEqual({
    id: 21,
    phone: '555',
    timezone: 3,
    settings: { trainingPlanVisibleDay: 0 },
  });
});
