import type { GraphPoint } from '@/ui/components/charts/model';
import { dayjs, DisplayDateFormat } from '@/ui/format/day';
import { daysBetween, enumerateDaysBetweenDates } from '@/ui/format/dateHelper';
import { toFigure } from '@/ui/format/numbers';
import { setDateTimeTo6pm, TYPE, type DayValue, type SleepDay } from './model';
import type { Period } from './periods';

interface Point {
  date: string;
  id: number | string;
  y: number;
  /** As it is told. */
  value: string;
}

/** Its x counts the days from the first one of the period. */
export const toGraphPoint = ({ date, id, y, value }: Point, startDate: string, units = ''): GraphPoint => ({
  x: daysBetween(startDate, date) + 1,
  y,
  marker: { id, date: dayjs(date).format(DisplayDateFormat), units, value },
});

const SECONDS_PER_HOUR = 3600;
const toHours = (seconds: number) => Math.round((seconds / SECONDS_PER_HOUR) * 100) / 100;

/** Sleep is kept in seconds; drawn and told in hours. */
export function calculateDataForGraphs(
  days: readonly DayValue[],
  { type, startDate, units }: { type: string; startDate: string; units?: string | undefined },
): GraphPoint[] {
  const points = days.map(({ date, id, value }) => {
    const y = type === TYPE.sleep ? toHours(value) : value;
    return toGraphPoint({ date, id, value: toFigure(y), y }, startDate, units);
  });
  const [only] = points;
  // A single value becomes a line of its own.
  return only && points.length === 1 ? [{ ...only, x: 1 }, only] : points;
}

/** A row of the list below a graph. */
export interface DateListEntry {
  id: number | string;
  /** "YYYY-MM-DD" */
  date: string;
  dateFormated: string;
  value: number | string;
  units: string;
}
export interface DateListSection {
  /** The month's short name. */
  title: string;
  data: DateListEntry[];
}

/** The values by month, the latest first. They come in the order of their dates. */
export function calculateDataForDateList(
  values: readonly Pick<DateListEntry, 'id' | 'date' | 'value'>[],
  units = '',
): DateListSection[] {
  const months = new Map<string, DateListSection>();
  for (const { id, date, value } of [...values].reverse()) {
    const day = dayjs(date);
    const month = day.format('YYYY-MM');
    const section = months.get(month) ?? { title: day.format('MMM'), data: [] };
    section.data.push({ id, date, value, units, dateFormated: day.format(DisplayDateFormat) });
    months.set(month, section);
  }
  return [...months.values()];
}

/** "120/80", or the one that was measured. */
const toPressure = (systolic: number, diastolic: number) =>
  systolic && diastolic ? `${systolic}/${diastolic}` : systolic || diastolic;

/** Both lists hold the same days. */
export const bloodPressureDateList = (systolic: readonly DayValue[], diastolic: readonly DayValue[], units?: string) =>
  calculateDataForDateList(
    systolic.map((day, index) => ({ ...day, value: toPressure(day.value, diastolic[index]?.value ?? 0) })),
    units,
  );

/** Between two local times, as a clock on the wall goes: also on the nights in which it is set. */
const secondsBetween = (start: string, end: string) => dayjs.utc(end).diff(dayjs.utc(start), 'second');

/**
 * A bar for each date of the period. Its parts are seconds back from 6 pm of that date: awake, asleep, awake, and so on.
 */
export function mapDataListToSleepTimeGraph(days: readonly SleepDay[], { startDate, endDate }: Period): number[][] {
  const nights = new Map(days.map(({ date, data }) => [date, data]));
  return enumerateDaysBetweenDates(startDate, endDate).map((date) => {
    const latestFirst = [...(nights.get(date) ?? [])].sort((a, b) => b.startTime.localeCompare(a.startTime));
    let end = setDateTimeTo6pm(date);
    const parts = latestFirst.flatMap(({ startTime, endTime }) => {
      const gap = secondsBetween(endTime, end);
      end = startTime;
      return [gap, secondsBetween(startTime, endTime)];
    });
    return parts.length > 0 ? parts : [0, 0];
  });
}
