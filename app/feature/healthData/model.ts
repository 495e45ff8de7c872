import { APIDateTimeFormat, APIFormat, dayjs, type DateValue } from '@/ui/format/day';

/** The kinds of health data. */
export const TYPE = {
  step: 'step',
  restingHeartRate: 'restingHeartRate',
  sleep: 'sleep',
  bloodPressure: 'bloodPressure',
  calorieOut: 'calorieOut',
  leanBodyMass: 'leanBodyMass',
} as const;
export type HealthDataType = keyof typeof TYPE;

/** What the service keeps of a kind and a day. */
export interface HealthRecord {
  id: number;
  date: string;
  /** By the name of the figure, such as `steps`. */
  data: Partial<Record<string, number>>;
}

/** The value of a day, "YYYY-MM-DD". */
export interface DayValue {
  date: string;
  value: number;
  id: number | string;
}

const dayOf = (date: DateValue) => dayjs(date).format(APIFormat);

/** As `useIsBusy` knows the graph of a client's health data. */
export const busyHealthGraph = (userID: number, type: string) => `health ${type} ${userID}`;

/** Steps of one day are added up. A watch may count half a one. */
export function sumDataByDate(records: readonly HealthRecord[]): DayValue[] {
  const days = new Map<string, DayValue>();
  for (const { id, date, data } of records) {
    const day = dayOf(date);
    const value = (days.get(day)?.value ?? 0) + (Object.values(data)[0] ?? 0);
    days.set(day, { date: day, value, id });
  }
  return [...days.values()].map((day) => ({ ...day, value: Math.round(day.value) }));
}

// Sleep is counted in days that end at 6 pm.

const EVENING = '18:00:00';

/** The end of the sleep day that this date names. */
export const setDateTimeTo6pm = (date: DateValue) => `${dayOf(date)} ${EVENING}`;
/** The sleep day of a local time. Six o'clock sharp still belongs to its own date. */
function getDateFrom6pmTo6pm(time: DateValue): string {
  const moment = dayjs(time);
  return dayOf(moment.format('HH:mm:ss') > EVENING ? moment.add(1, 'day') : moment);
}

export interface SleepInterval {
  /** UTC. */
  startTime: string;
  endTime: string;
  /** Only "asleep" counts. */
  type: string;
}
/** Local times, and the seconds between them. */
export interface SleepSegment {
  startTime: string;
  endTime: string;
  value: number;
}
export interface SleepDay extends DayValue {
  data: SleepSegment[];
}

const toLocal = (time: string) => dayjs.utc(time).local().format(APIDateTimeFormat);
const toUtc = (time: DateValue) => dayjs(time).utc().format(APIDateTimeFormat);
/** Of times in UTC, which no change of summer time repeats. */
const segment = (start: string, end: string): SleepSegment => ({
  startTime: toLocal(start),
  endTime: toLocal(end),
  value: dayjs.utc(end).diff(dayjs.utc(start), 'second'),
});

/** When somebody slept. What was typed in may lie over what a watch has recorded: nobody sleeps twice at a time. */
function unite(intervals: readonly SleepInterval[]): [start: string, end: string][] {
  const united: [string, string][] = [];
  const asleep = intervals
    .filter(({ type }) => type === 'asleep')
    .map(({ startTime, endTime }): [string, string] => [toUtc(dayjs.utc(startTime)), toUtc(dayjs.utc(endTime))])
    .sort(([a], [b]) => a.localeCompare(b));
  for (const [start, end] of asleep) {
    const last = united.at(-1);
    if (!last || start > last[1]) united.push([start, end]);
    else if (end > last[1]) last[1] = end;
  }
  return united;
}

/** How long somebody slept on each sleep day, the earliest first. Sleep across 6 pm is cut there. */
export function sumSleepDataByDate(intervals: readonly SleepInterval[]): SleepDay[] {
  const days = new Map<string, SleepSegment[]>();
  const add = (date: string, part: SleepSegment) => days.set(date, [...(days.get(date) ?? []), part]);
  for (const [start, end] of unite(intervals)) {
    const date = getDateFrom6pmTo6pm(toLocal(end));
    const dayBefore = dayOf(dayjs(date).subtract(1, 'day'));
    const border = toUtc(setDateTimeTo6pm(dayBefore));
    if (start < border) add(dayBefore, segment(start, border));
    add(date, segment(start < border ? border : start, end));
  }
  return [...days]
    .map(([date, data]) => ({ date, id: date, value: data.reduce((sum, { value }) => sum + value, 0), data }))
    .sort((a, b) => a.date.localeCompare(b.date));
}
