import { APIDateTimeFormat, dayjs, type DateValue, type Dayjs } from '@/ui/format/day';
import type { Times } from './model';

// The service keeps appointments in UTC, the app shows and changes them in local time.

const convert = (toTime: (value: DateValue) => Dayjs) => (value: DateValue) => {
  const time = toTime(value);
  return time.isValid() ? time.format(APIDateTimeFormat) : String(value);
};
/** What is no time stays as it is. */
export const formatDateToLocal = convert((value) => dayjs.utc(value).local());
export const formatDateToUTC = convert((value) => dayjs(value).utc());

const withTimes =
  (change: (value: string) => string) =>
  <Timed extends Times>(timed: Timed): Timed => ({
    ...timed,
    startDate: change(timed.startDate),
    endDate: change(timed.endDate),
  });
export const toLocalTimes = withTimes(formatDateToLocal);
export const toUtcTimes = withTimes(formatDateToUTC);

export const lengthOf = ({ startDate, endDate }: Times) => dayjs(endDate).diff(startDate, 'minute');
/** From this local time on, so many minutes long. */
export function toTimes(start: Dayjs, minutes: number): Times {
  const first = start.second(0);
  return {
    startDate: first.format(APIDateTimeFormat),
    endDate: first.add(minutes, 'minute').format(APIDateTimeFormat),
  };
}
/** This day at the time of day of the other value. */
export function onDay(day: DateValue, time: DateValue): Dayjs {
  const clock = dayjs(time);
  return dayjs(day).startOf('day').hour(clock.hour()).minute(clock.minute());
}

const withMinutes = (time: Dayjs, hour: string) => (time.minute() === 0 ? hour : `${hour}:mm`);
/** "9 AM - 9:30 AM", or in short "9 - 9:30 AM". */
export function getAppointmentTypeText({ startDate, endDate }: Partial<Times>, compact = false): string {
  const [start, end] = [dayjs(startDate), dayjs(endDate)];
  return `${start.format(`${withMinutes(start, 'h')}${compact ? '' : ' A'}`)} - ${end.format(`${withMinutes(end, 'h')} A`)}`;
}
