import type { AxisLabel } from '@/ui/components/charts/model';
import { isTablet } from '@/core/appState';
import { os } from '@/platform/os';
import { APIFormat, dayjs, type Dayjs } from '@/ui/format/day';

// The days that the graph shows at once: whole weeks, on an iPad a month. Windows follow on each other without a gap.

interface Window {
  startDate: string;
  endDate: string;
}

const WEEKS = 2;
const isByMonth = () => os === 'ios' && isTablet();
const mondayOf = (date: Dayjs) => date.subtract((date.day() + 6) % 7, 'day');

const toWindow = (start: Dayjs, end: Dayjs): Window => ({
  startDate: start.format(APIFormat),
  endDate: end.format(APIFormat),
});
const monthOf = (date: Dayjs) => toWindow(date.startOf('month'), date.endOf('month'));
const weeksFrom = (monday: Dayjs) => toWindow(monday, monday.add(WEEKS * 7 - 1, 'day'));

/** The weeks up to this one. */
export const getCurrentStartEnd = (): Window =>
  isByMonth() ? monthOf(dayjs()) : weeksFrom(mondayOf(dayjs()).subtract(WEEKS - 1, 'week'));
export const getNextStartEnd = (endDate: string): Window =>
  isByMonth()
    ? monthOf(dayjs(endDate).startOf('month').add(1, 'month'))
    : weeksFrom(mondayOf(dayjs(endDate)).add(1, 'week'));
export const getPastStartEnd = (startDate: string): Window =>
  isByMonth()
    ? monthOf(dayjs(startDate).startOf('month').subtract(1, 'month'))
    : weeksFrom(mondayOf(dayjs(startDate)).subtract(WEEKS, 'week'));

const toText = (date: string) => dayjs(date).format('DD MMM YYYY');
export const getStartEndText = (startDate: string, endDate: string): string =>
  startDate && endDate ? `${toText(startDate)} - ${toText(endDate)}` : '';

/** How many days stand below the graph. */
export const getLableCount = (startDate: string): number => (isByMonth() ? dayjs(startDate).daysInMonth() : WEEKS * 7);
/** Of each day its weekday's first letter. */
export const getXAxisLabelsByDays = (startDate: string): AxisLabel[] =>
  Array.from({ length: getLableCount(startDate) }, (_, day) => ({
    x: day,
    text: dayjs(startDate).add(day, 'day').format('ddd').charAt(0),
  }));
