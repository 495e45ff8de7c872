import { buildPlan, changeDates, getInitialForm, type PlanDates } from './planForm';

const week: PlanDates = { startDate: '2021-02-01', endDate: '2021-02-07', duration: 1, durationType: 'week' };

test.each<[string, Parameters<typeof changeDates>[1], PlanDates, Partial<PlanDates>]>([
  [
    'months begin with one',
    { durationType: 'month' },
    { ...week, duration: 9 },
    { duration: 1, endDate: '2021-02-28' },
  ],
  [
    'who looks at the kinds and keeps theirs keeps the length, too',
    { durationType: 'week' },
    { ...week, duration: 6, endDate: '2021-03-14' },
    {},
  ],
  [
    'a short month ends early',
    { startDate: '2021-01-31' },
    { ...week, durationType: 'month' },
    { endDate: '2021-02-27' },
  ],
  ['the end follows the start', { startDate: '2021-03-01' }, { ...week, duration: 4 }, { endDate: '2021-03-28' }],
  ['the end follows the length', { duration: 6 }, week, { endDate: '2021-03-14' }],
  [
    'a picked end stays',
    { durationType: 'specificDate' },
    { ...week, duration: 4 },
    { duration: 1, endDate: '2021-02-07' },
  ],
  [
    'also when the start moves',
    { startDate: '2021-03-01' },
    { ...week, durationType: 'specificDate' },
    { endDate: '2021-02-07' },
  ],
])('%s', (_name, change, dates, result) => {
  expect(changeDates(dates, change)).toEqual({ ...dates, ...change, ...result });
});

const sixWeeks = {
  id: 5,
  name: 'Strength Block',
  startDate: '2021-01-04',
  endDate: '2021-02-14',
  duration: 6,
  durationType: 'week' as const,
  planType: 1,
};

test('a copy has the length of its phase, but neither its name nor its days', () => {
  expect(getInitialForm({}, '2021-02-01', false)).toEqual({ ...week, name: '', instruction: '' });
  const copy = getInitialForm(sixWeeks, '2021-03-01', true);
  expect(copy).toMatchObject({ name: '', startDate: '2021-03-01', duration: 6, endDate: '2021-04-11' });
  expect(buildPlan(sixWeeks, copy, false)).toMatchObject({ id: 5, planType: 1, startDate: '2021-03-01' });
});

test('an ongoing phase has no days', () => {
  const form = getInitialForm({ id: 5, durationType: 'notSpecified' }, '2021-02-01', false);
  expect(buildPlan({ id: 5 }, form, true)).toEqual({
    id: 5,
    name: '',
    instruction: '',
    startDate: null,
    endDate: null,
    duration: null,
    durationType: 'notSpecified',
  });
});
