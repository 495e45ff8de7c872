import type { HabitDailyItem } from './model';
import * as months from './months';

const day = (date: string) => ({ date }) as HabitDailyItem;
const days = (...statuses: HabitDailyItem['status'][]) => statuses.map((status) => ({ status }) as HabitDailyItem);

test('the months of a range, over the turn of the year', () => {
  expect(months.generateMonthsFromStartEnd('2023-11-30', '2024-01-01')).toEqual([
    '2023-11-01',
    '2023-12-01',
    '2024-01-01',
  ]);
  expect(months.generateMonthsFromStartEnd('2024-02-01', '2024-01-31')).toEqual([]);
  expect(months.getPreviousStartDate('2024-03-31')).toBe('2024-02-01');
  expect(months.getStartAndEndDate('2024-02-10')).toEqual({ startDate: '2024-02-01', endDate: '2024-02-29' });
});

test('each day goes to its month, and a month without days is known to be empty', () => {
  const habitsDailyItems = [day('2024-01-31'), day('2024-03-01')];
  expect(months.splitItemsIntoKeys({ startDate: '2024-01-01', endDate: '2024-03-31', habitsDailyItems })).toEqual({
    '2024-01-01': [day('2024-01-31')],
    '2024-02-01': [],
    '2024-03-01': [day('2024-03-01')],
  });
});

test('days to come are left out', () => {
  const held = { '2024-03-01': [day('2024-03-04'), day('2024-03-05'), day('2024-03-06')] };
  const shown = (month: string) => months.getHabitCalendarByDate(held, month, '2024-03-05');
  expect(shown('2024-03-01')).toEqual([day('2024-03-04'), day('2024-03-05')]);
  expect(shown('2024-04-01')).toBeUndefined();
});

test.each([
  [days('tracked', 'scheduled', 'tracked', 'tracked'), 75],
  [days('tracked', ...Array.from({ length: 7 }, () => 'scheduled' as const)), 13],
  [[], null],
  [undefined, null],
])('a month is so far done, in percent (%#)', (month, percentage) =>
  expect(months.getCompletion(month)).toBe(percentage),
);
