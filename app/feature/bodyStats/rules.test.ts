import { buildForm } from '@/ui/components/form/form';
import { calculateBF3Site, calculateBF7Site, SEVEN_SITES, skinfoldsOf, THREE_SITES } from './caliper';
import { describeMeasures, type MeasureField } from './form';
import { bodyMeasuresDefault, sexOf, toWorkingMeasures } from './model';
import { placeOnScale } from './ui/bodyStatsInfo/BmiScale';

test.each([
  ['male', 30, 100, calculateBF7Site, SEVEN_SITES, '14.63'],
  ['female', 30, 100, calculateBF7Site, SEVEN_SITES, '20.63'],
  ['male', 40, 60, calculateBF3Site, THREE_SITES, '19.09'],
  ['female', 40, 60, calculateBF3Site, THREE_SITES, '24.76'],
  ['male', 20, 7, calculateBF7Site, SEVEN_SITES, '-1.31'],
] as const)('skinfolds of a %s of %i that add up to %i mm', (sex, age, sum, calculate, mode, result) => {
  const names = skinfoldsOf(mode, sex);
  const folds = Object.fromEntries(names.map((name) => [name, String(sum / names.length)]));
  // Of another way of measuring: it must not count.
  expect(calculate(sex, age, { ...(mode === THREE_SITES && { caliperAxilla: '50' }), ...folds })).toBe(result);
});

test.each<[MeasureField, string, string[], string[]]>([
  ['bodyWeight', 'kg', ['', '450'], ['0', '450.1', '.']],
  ['bodyWeight', 'lbs', ['999'], ['999.5']],
  ['bodyFatPercent', 'kg', ['0', '100'], ['100.01']],
  ['waist', 'kg', ['', '999.99'], ['1000', '.']],
  ['caliperBF', 'kg', ['19.09'], ['-1.31']],
])('what %s takes (%s)', (name, unit, right, wrong) => {
  const control = buildForm(describeMeasures(bodyMeasuresDefault, () => unit)).controls[name];
  const passes = (value: string) => {
    control.setState(value);
    return control.isValid;
  };
  expect([right.filter((value) => !passes(value)), wrong.filter(passes)]).toEqual([[], []]);
});

test('measures become texts, and those that are missing empty ones', () => {
  const measures = toWorkingMeasures({ bodyWeight: 72.456, neck: null, caliperMode: '7', bodyMassIndex: 24 });
  expect(measures).toMatchObject({ bodyWeight: '72.46', neck: '', waist: '', caliperMode: '7', bodyMassIndex: '24' });
});

test('an index stands on the scale, or at the end that it is beyond', () => {
  expect([12, 15, 27.5, 40, 45].map(placeOnScale)).toEqual([0, 0, 0.5, 1, 1]);
});

test('a profile that leaves the sex open gives none to reckon with', () => {
  const sexes = ['male', 'female', 'Not specified', '', null].map((sex) => sexOf({ sex }));
  expect(sexes).toEqual(['male', 'female', null, null, null]);
});
