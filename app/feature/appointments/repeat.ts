import { APIFormat, dayjs, type Dayjs } from '@/ui/format/day';

export const WEEK_DAYS = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'] as const;
/** From Monday, 0, to Sunday, 6. */
export const weekdayOf = (date: Dayjs) => (date.day() + 6) % 7;

/** Weekdays are numbers from Monday, 0, to Sunday, 6. */
export type RepeatRule =
  | { frequency: 'weekly'; weeks: number; every: number; weekDays: readonly number[] }
  | { frequency: 'monthlyOnDate'; months: number; day: number }
  | { frequency: 'monthlyOnWeekday'; months: number; which: 'first' | 'last'; weekDay: number };
type Rule<Frequency extends RepeatRule['frequency']> = Extract<RepeatRule, { frequency: Frequency }>;

/** The first week always counts. */
function* weeklyDates(start: Dayjs, { weeks, every, weekDays }: Rule<'weekly'>) {
  const step = Math.max(every, 1);
  for (let week = 0; week === 0 || week < weeks; week += step) {
    for (let day = 0; day < 7; day++) {
      const date = start.add(week * 7 + day, 'day');
      if (weekDays.includes(weekdayOf(date))) yield date;
    }
  }
}

type MonthlyRule = Rule<'monthlyOnDate' | 'monthlyOnWeekday'>;
/** From the first of a month. Null: the month is too short. */
function dateInMonth(month: Dayjs, rule: MonthlyRule): Dayjs | null {
  if (rule.frequency === 'monthlyOnDate') return rule.day > month.daysInMonth() ? null : month.date(rule.day);
  if (rule.which === 'first') return month.add((rule.weekDay - weekdayOf(month) + 7) % 7, 'day');
  const end = month.date(month.daysInMonth());
  return end.subtract((weekdayOf(end) - rule.weekDay + 7) % 7, 'day');
}
function* monthlyDates(start: Dayjs, rule: MonthlyRule) {
  const end = start.add(rule.months, 'month');
  for (let count = 0; count <= rule.months; count++) {
    const date = dateInMonth(start.date(1).add(count, 'month'), rule);
    if (date && !date.isBefore(start) && date.isBefore(end)) yield date;
  }
}

/** The days, "YYYY-MM-DD", on which something repeats from this one on. */
export function getRepeatedDates(startDate: string, rule: RepeatRule): string[] {
  const start = dayjs(startDate).startOf('day');
  const dates = rule.frequency === 'weekly' ? weeklyDates(start, rule) : monthlyDates(start, rule);
  return Array.from(dates, (date) => date.format(APIFormat));
}
