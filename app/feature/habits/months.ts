import { isTablet } from '@/core/appState';
import { os } from '@/platform/os';
import { APIFormat, dayjs, type DateValue } from '@/ui/format/day';
import type { HabitDailyItem } from './model';

/**
 * The months of the progress calendar: one on phones, two on an iPad. Its key is a month's first day; every date is
 * "YYYY-MM-DD".
 */

export type DaysByMonth = Record<string, HabitDailyItem[]>;

const monthCount = () => (os === 'ios' && isTablet() ? 2 : 1);

export const getStartDate = (date: DateValue) => dayjs(date).startOf('month').format(APIFormat);
export const getEndDate = (date: DateValue) => dayjs(date).endOf('month').format(APIFormat);
const move = (date: string, months: number) => getStartDate(dayjs(date).startOf('month').add(months, 'month'));

export const getStartAndEndDate = (date: string) => ({
  startDate: getStartDate(date),
  endDate: getEndDate(move(date, monthCount() - 1)),
});
export const getPreviousStartDate = (date: string) => move(date, -monthCount());
export const getNextStartDate = (date: string) => move(date, monthCount());

/** The keys from the month of one date to that of the other. */
export function generateMonthsFromStartEnd(start: string, end: string): string[] {
  const months: string[] = [];
  for (let month = getStartDate(start); month <= end; month = move(month, 1)) months.push(month);
  return months;
}

interface Answer {
  startDate: string;
  endDate: string;
  habitsDailyItems?: HabitDailyItem[] | undefined;
}

/** Every month of the range has a list: one without days is known to be empty. */
export function splitItemsIntoKeys({ startDate, endDate, habitsDailyItems = [] }: Answer): DaysByMonth {
  const months: DaysByMonth = {};
  for (const month of generateMonthsFromStartEnd(startDate, endDate)) months[month] = [];
  for (const item of habitsDailyItems) (months[getStartDate(item.date)] ??= []).push(item);
  return months;
}

/** The days of a month up to today; absent until they are loaded. */
export const getHabitCalendarByDate = (months: DaysByMonth, month: string, today: string) =>
  months[month]?.filter(({ date }) => date <= today);

export const convertToCalenderArray = (
  days: readonly HabitDailyItem[] | undefined,
): Record<string, HabitDailyItem> | undefined => days && Object.fromEntries(days.map((item) => [item.date, item]));

/** Of days that have begun so many were done, in percent. Null when there are none. */
export function getCompletion(days: readonly HabitDailyItem[] = []): number | null {
  const done = days.filter(({ status }) => status === 'tracked').length;
  return days.length === 0 ? null : Math.round((100 * done) / days.length);
}
