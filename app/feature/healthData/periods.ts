import { isTablet } from '@/core/appState';
import { APIFormat, dayjs, type DateValue, type Dayjs } from '@/ui/format/day';

/** The shown days, "YYYY-MM-DD", both included. */
export interface Period {
  startDate: string;
  endDate: string;
}

/** How many months a graph of health data may show; half a month is two weeks. */
export const FILTER_OPTIONS: readonly number[] = isTablet() ? [1, 2, 6, 12, 24] : [0.5, 1, 3, 6, 12];
export const defaultFilterOption = (): number => FILTER_OPTIONS[0] ?? 1;

const WEEKS_PER_MONTH = 4;

const period = (start: Dayjs, end: Dayjs): Period => ({
  startDate: start.format(APIFormat),
  endDate: end.format(APIFormat),
});
const weeksOf = (months: number) => months * WEEKS_PER_MONTH;
const wholeMonths = (first: Dayjs, count: number) =>
  period(
    first.startOf('month'),
    first
      .startOf('month')
      .add(count - 1, 'month')
      .endOf('month'),
  );

/** The period that ends with this day, or with the last one of its month. */
export function getStartEndDateByNumberOfMonth(date: DateValue, months: number): Period {
  const day = dayjs(date);
  return months < 1
    ? period(day.subtract(weeksOf(months), 'week'), day)
    : wholeMonths(day.startOf('month').subtract(months - 1, 'month'), months);
}

/** The one before. Periods of weeks share the day between them. */
export function getPastStartEndDate(startDate: DateValue, months: number): Period {
  const start = dayjs(startDate);
  return months < 1
    ? period(start.subtract(weeksOf(months), 'week'), start)
    : wholeMonths(start.startOf('month').subtract(months, 'month'), months);
}

export function getNextStartEndDate(endDate: DateValue, months: number): Period {
  const end = dayjs(endDate);
  return months < 1
    ? period(end, end.add(weeksOf(months), 'week'))
    : wholeMonths(end.startOf('month').add(1, 'month'), months);
}
