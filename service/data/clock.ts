import dayjs, { type Dayjs } from 'dayjs';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);

const DAY = 'YYYY-MM-DD';

/** The service's time, which runs on from the given one. Days are those of this machine's time zone. */
export function createClock(start = new Date()) {
  const ahead = start.getTime() - Date.now();
  const now = () => dayjs(Date.now() + ahead);
  return {
    now,
    /** "2024-05-31", so many days from today. */
    day: (fromToday = 0) => now().add(fromToday, 'day').format(DAY),
    /** "2024-05-31T17:05:00" in UTC: how messages and comments write their times. */
    time: (minutesAgo = 0) => now().subtract(minutesAgo, 'minute').utc().format('YYYY-MM-DDTHH:mm:ss'),
    /** "2024-05-31 17:05:00" in UTC: how everything else does. */
    stamp: (minutesAgo = 0) => toStamp(now().subtract(minutesAgo, 'minute')),
  };
}
export type Clock = ReturnType<typeof createClock>;

export const toStamp = (time: Dayjs) => time.utc().format('YYYY-MM-DD HH:mm:ss');
/** The same of a local time, "2024-05-31 17:05:00". */
export const toStampFrom = (localTime: string) => toStamp(dayjs(localTime));
export const addDays = (date: string, days: number) => dayjs(date).add(days, 'day').format(DAY);
/** In how many weeks of training somebody got better: nobody does for years, so it began 20 weeks ago at most. */
export const weeksOfProgress = (week: number, weeks: number) => Math.max(0, week - Math.max(0, weeks - 20));
/** Whole days from the first date to the second. */
export const daysBetween = (first: string, second: string) => dayjs(second).diff(dayjs(first), 'day');
