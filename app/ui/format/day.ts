import dayjs, { type Dayjs } from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import utc from 'dayjs/plugin/utc';

dayjs.extend(customParseFormat);
dayjs.extend(utc);

/** A text, or a date of the date library. */
export type DateValue = string | Dayjs;

export const APIDateTimeFormat = 'YYYY-MM-DD HH:mm:ss';
export const APIFormat = 'YYYY-MM-DD';
export const DisplayDateFormat = 'D MMM YYYY';

export const DAY = {
  MONDAY: 'monday',
  TUESDAY: 'tuesday',
  WEDNESDAY: 'wednesday',
  THURSDAY: 'thursday',
  FRIDAY: 'friday',
  SATURDAY: 'saturday',
  SUNDAY: 'sunday',
} as const;

export const isDateOf = (value: Dayjs, other: Dayjs) => value.isSame(other, 'day');

export { dayjs, type Dayjs };
