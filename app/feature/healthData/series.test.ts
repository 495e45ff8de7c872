import type { SleepDay } from './model';
import { getGraphDataByDates, isMissingData, mapDataByDate } from './days';
import { getNextStartEndDate, getPastStartEndDate, getStartEndDateByNumberOfMonth } from './periods';
import {
  bloodPressureDateList,
  calculateDataForDateList,
  calculateDataForGraphs,
  mapDataListToSleepTimeGraph,
} from './series';

test.each([
  ['up to', getStartEndDateByNumberOfMonth, '2024-05-15', 0.5, '2024-05-01', '2024-05-15'],
  ['up to', getStartEndDateByNumberOfMonth, '2024-05-31', 3, '2024-03-01', '2024-05-31'],
  ['before', getPastStartEndDate, '2024-05-01', 0.5, '2024-04-17', '2024-05-01'],
  ['before', getPastStartEndDate, '2024-03-01', 1, '2024-02-01', '2024-02-29'],
  ['before', getPastStartEndDate, '2024-03-01', 3, '2023-12-01', '2024-02-29'],
  ['after', getNextStartEndDate, '2024-05-15', 0.5, '2024-05-15', '2024-05-29'],
  ['after', getNextStartEndDate, '2024-05-31', 3, '2024-06-01', '2024-08-31'],
])('the period %s %p %s of %d months', (_which, toPeriod, date, months, startDate, endDate) =>
  expect(toPeriod(date, months)).toEqual({ startDate, endDate }),
);

test('days without data are known, but not drawn as 0', () => {
  const period = { startDate: '2024-05-01', endDate: '2024-05-03' };
  const days = mapDataByDate([{ id: 7, date: '2024-05-02', data: { steps: 3999.5 } }], period);
  expect(isMissingData(days, period)).toBe(false);
  expect(isMissingData(days, { ...period, endDate: '2024-05-04' })).toBe(true);
  expect(getGraphDataByDates(days, period)).toEqual([{ date: '2024-05-02', id: 7, value: 4000 }]);
});

test('a single night becomes a line, in hours', () => {
  const night = { date: '2024-05-31', id: 1, value: 27000 };
  const points = calculateDataForGraphs([night], { type: 'sleep', startDate: '2024-05-01', units: 'hrs' });
  const marker = { id: 1, date: '31 May 2024', units: 'hrs', value: '7.5' };
  expect(points).toEqual([
    { x: 1, y: 7.5, marker },
    { x: 31, y: 7.5, marker },
  ]);
});

test('the same month of two years makes two sections, the latest first', () => {
  const list = calculateDataForDateList([
    { id: 1, date: '2023-05-02', value: 1 },
    { id: 2, date: '2024-05-02', value: 2 },
    { id: 3, date: '2024-05-03', value: 3 },
  ]);
  expect(list.map(({ title, data }) => [title, ...data.map(({ id }) => id)])).toEqual([
    ['May', 3, 2],
    ['May', 1],
  ]);
});

test.each([
  [120, 80, '120/80'],
  [120, 0, 120],
  [0, 80, 80],
  [0, 0, 0],
])('a blood pressure of %d and %d reads %s', (systolic, diastolic, text) => {
  const day = (value: number) => [{ id: 1, date: '2024-05-02', value }];
  expect(bloodPressureDateList(day(systolic), day(diastolic))[0]?.data[0]?.value).toBe(text);
});

test('bars of sleep count back from 6 pm', () => {
  const part = (startTime: string, endTime: string, hours: number) => ({ startTime, endTime, value: hours * 3600 });
  const data = [
    part('2024-05-01 22:00:00', '2024-05-02 01:00:00', 3),
    part('2024-05-02 02:00:00', '2024-05-02 06:00:00', 4),
  ];
  const hoursOf = (day: SleepDay, startDate = day.date) =>
    mapDataListToSleepTimeGraph([day], { startDate, endDate: day.date }).map((parts) =>
      parts.map((part) => part / 3600),
    );
  expect(hoursOf({ date: '2024-05-02', id: 1, value: 7 * 3600, data }, '2024-05-01')).toEqual([
    [0, 0],
    [12, 4, 1, 3],
  ]);
  // The clocks are set back: the bar stands where they stood.
  const longer = [part('2026-10-31 23:00:00', '2026-11-01 07:00:00', 9)];
  expect(hoursOf({ date: '2026-11-01', id: 2, value: 9 * 3600, data: longer })).toEqual([[11, 8]]);
});
