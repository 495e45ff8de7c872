import { dayjs } from '../../format/day';
import { buildMonth, markPeriods } from './months';

test.each([
  ['2026-02-01', 5, 7],
  ['2027-02-01', 4, 1],
  ['2026-08-01', 6, 6],
])('the month that begins on %s has %i weeks and begins on weekday %i', (first, weeks, weekday) => {
  const month = buildMonth(dayjs(first));
  expect(month.weeks).toHaveLength(weeks);
  expect(month.weeks[0]?.indexOf(first)).toBe(weekday - 1);
  expect(month.weeks.flat().filter(Boolean)).toHaveLength(dayjs(first).daysInMonth());
});

test('days in a row form one band, also over the change to summer time and in any order', () => {
  const days = ['2026-03-09', '2026-03-07', '2026-03-11', '2026-03-08'];
  const marks = markPeriods(days, {});
  const bands = days.sort().map((day) => [marks[day]?.startingDay, marks[day]?.endingDay]);
  expect(bands).toEqual([
    [true, false],
    [false, false],
    [false, true],
    [true, true],
  ]);
});
