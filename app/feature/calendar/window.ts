import { APIFormat, dayjs, type DateValue, type Dayjs } from '@/ui/format/day';
import { daysBetween } from '@/ui/format/dateHelper';

// The days that the calendar holds: whole weeks, from a Monday to a Sunday.

export interface CalendarWindow {
  startDate: string;
  endDate: string;
}

const mondayOf = (date: Dayjs) => date.subtract((date.day() + 6) % 7, 'day').format(APIFormat);
const sundayOf = (date: Dayjs) => date.add((7 - date.day()) % 7, 'day').format(APIFormat);

/** Last week, this one and the next two. */
export const getDateRange = (): CalendarWindow => ({
  startDate: mondayOf(dayjs().subtract(1, 'week')),
  endDate: sundayOf(dayjs().add(2, 'week')),
});
export const getEarlierDate = (date: DateValue) => mondayOf(dayjs(date).subtract(1, 'week'));
export const getLaterDate = (date: DateValue) => sundayOf(dayjs(date).add(1, 'week'));
export const isRangeWithinYear = (start: DateValue, end: DateValue) => daysBetween(start, end) < 365;
