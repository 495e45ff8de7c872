import { enumerateDaysBetweenDates } from '@/ui/format/dateHelper';
import type { DayValue, HealthRecord, SleepDay } from './model';
import type { Period } from './periods';

/** What is known of a day. */
export type HealthDay = HealthRecord | SleepDay;
/** By date, "YYYY-MM-DD". Null: the service has nothing of the day. No key: it was not asked yet. */
export type DayMap = Partial<Record<string, HealthDay | null>>;

const generateDates = ({ startDate, endDate }: Period): DayMap =>
  Object.fromEntries(enumerateDaysBetweenDates(startDate, endDate).map((date) => [date, null]));

/** Of two records of a day the later one counts. */
export const mapDataByDate = (records: readonly HealthDay[], period: Period): DayMap => ({
  ...generateDates(period),
  ...Object.fromEntries(records.map((record) => [record.date, record])),
});

export const isMissingData = (days: DayMap, period: Period) =>
  Object.keys(generateDates(period)).some((date) => !(date in days));

/** A watch may count half a step, or half a beat. Only a mass has decimals. */
function figureOf(day: HealthDay, name?: string): number {
  if ('value' in day) return day.value;
  const figure = (name === undefined ? Object.values(day.data)[0] : day.data[name]) ?? 0;
  return 'leanBodyMass' in day.data ? figure : Math.round(figure);
}

/** The days of the period that have a value: by default that of their first figure. */
export const getGraphDataByDates = (days: DayMap, { startDate, endDate }: Period, figure?: string): DayValue[] =>
  enumerateDaysBetweenDates(startDate, endDate).flatMap((date) => {
    const day = days[date];
    return day ? [{ date, id: day.id, value: figureOf(day, figure) }] : [];
  });
