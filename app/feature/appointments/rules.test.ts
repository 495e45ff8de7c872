import type { AppointmentType } from './model';
import { durationOf, getOptionRows, prepareSavingData, type AppointmentOptions } from './options';
import { getRepeatedDates, type RepeatRule } from './repeat';
import { formatDateToLocal, formatDateToUTC, getAppointmentTypeText, toUtcTimes } from './times';

const [MONDAY, WEDNESDAY, THURSDAY] = [0, 2, 3];
const weekly = (weeks: number, every: number, ...weekDays: number[]): RepeatRule => ({
  frequency: 'weekly',
  weeks,
  every,
  weekDays,
});
const onDate = (months: number, day: number): RepeatRule => ({ frequency: 'monthlyOnDate', months, day });
const onWeekday = (months: number, which: 'first' | 'last', weekDay: number): RepeatRule => ({
  frequency: 'monthlyOnWeekday',
  months,
  which,
  weekDay,
});

// 2024-01-03 is a Wednesday.
test.each<[string, string, RepeatRule, string[]]>([
  [
    'the start counts, and so does the last week',
    '2024-01-03',
    weekly(2, 1, WEDNESDAY, MONDAY),
    ['01-03', '01-08', '01-10', '01-15'],
  ],
  ['the start only on a chosen day', '2024-01-03', weekly(1, 1, MONDAY), ['01-08']],
  ['every second week', '2024-01-03', weekly(3, 2, WEDNESDAY), ['01-03', '01-17']],
  ['a pause longer than the time', '2024-01-03', weekly(3, 4, WEDNESDAY), ['01-03']],
  ['at least the first week', '2024-01-03', weekly(0, 1, WEDNESDAY), ['01-03']],
  ['no pause is one week', '2024-01-03', weekly(2, 0, WEDNESDAY), ['01-03', '01-10']],
  ['no day', '2024-01-03', weekly(4, 1), []],
  ['months that are too short are left out', '2024-01-15', onDate(3, 31), ['01-31', '03-31']],
  ['a day before the start is not', '2024-01-20', onDate(2, 10), ['02-10', '03-10']],
  ['the last day of the time counts', '2024-01-01', onWeekday(2, 'last', THURSDAY), ['01-25', '02-29']],
  ['the first of a weekday', '2024-01-01', onWeekday(2, 'first', MONDAY), ['01-01', '02-05']],
])('repeats: %s', (_what, start, rule, dates) => {
  expect(getRepeatedDates(start, rule)).toEqual(dates.map((date) => `2024-${date}`));
});

const options: AppointmentOptions = {
  appointmentTypeID: 61,
  startTime: '2024-01-03 09:30:00',
  duration: 90,
  repeat: 0,
  every: 0,
  repeatOn: [],
  repeatFor: 0,
  forNext: 0,
};

test('what is saved takes place at its time of day on each date', () => {
  const save = (more: Partial<AppointmentOptions> = {}) =>
    prepareSavingData({ ...options, ...more }, [{ id: 21 }], null, { isVideoCall: true });
  const at = (date: string) => ({ startDate: `2024-${date} 09:30:00`, endDate: `2024-${date} 11:00:00` });
  const data = { appointmentTypeID: 61, notes: null, attendents: [{ userID: 21 }], actionInfo: { isVideoCall: true } };
  expect(save()).toEqual({ data, dates: [at('01-03')] });
  expect(save({ repeat: 1, every: 1, repeatOn: [2, 2], repeatFor: 2 })).toEqual({
    data: { ...data, isRecurring: true },
    dates: [at('01-03'), at('01-17')],
  });
  // On the 31st for two months; the last Monday.
  expect(save({ repeat: 2, every: 30 }).dates).toEqual([at('01-31')]);
  expect(save({ repeat: 3, every: 7 }).dates).toEqual([at('01-29'), at('02-26')]);
});

test('a series keeps its time of day when the clocks change', () => {
  const spring = { ...options, startTime: '2024-03-04 18:00:00', repeat: 1, repeatOn: [0], repeatFor: 1 };
  const { dates } = prepareSavingData(spring, [], null, {});
  expect(dates.map(toUtcTimes)).toEqual([
    { startDate: '2024-03-04 23:00:00', endDate: '2024-03-05 00:30:00' },
    { startDate: '2024-03-11 22:00:00', endDate: '2024-03-11 23:30:00' },
  ]);
});

test('the options of a repetition appear with it, and the last type is offered first', () => {
  const types = ['A', 'B', 'C'].map((name, index): AppointmentType => ({ appointmentTypeID: index, name }));
  const titles = (repeat: number, isNew = true) =>
    getOptionRows({ ...options, repeat }, types, isNew).map(({ title }) => title);
  const always = ['Type', 'Start time', 'Duration'];
  expect(titles(0, false)).toEqual(always);
  expect(titles(0)).toEqual([...always, 'Repeat']);
  expect(titles(1)).toEqual([...always, 'Repeat', 'Every', 'Repeat on', 'Repeat for']);
  expect(titles(3)).toEqual([...always, 'Repeat', 'Every', 'For the next']);
  expect(getOptionRows(options, types, true)[0]?.data.map(({ title }) => title)).toEqual(['C', 'B', 'A']);
});

test('a type has a length that can be booked', () => {
  expect([{ duration: 45 }, { duration: 50 }, {}, undefined].map(durationOf)).toEqual([45, 30, 30, 30]);
});

test('times are converted and shown', () => {
  const local = formatDateToLocal('2024-03-10 14:00:00');
  expect(formatDateToUTC(local)).toBe('2024-03-10 14:00:00');
  expect(formatDateToLocal('soon')).toBe('soon');
  const times = { startDate: '2024-03-10 09:00:00', endDate: '2024-03-10 09:30:00' };
  expect([getAppointmentTypeText(times), getAppointmentTypeText(times, true)]).toEqual([
    '9 AM - 9:30 AM',
    '9 - 9:30 AM',
  ]);
});
