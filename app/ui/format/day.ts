import dayjs, { type Dayjs } from 'dayjs';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);

/** A text, or a date of the date library. */
export type DateValue = string | Dayjs;

declare const present: unique symbol;
/** This very moment, as `useNow` gives it. Words made of any other one would stand still while time goes on. */
export type Now = Dayjs & { readonly [present]: true };
/** "YYYY-MM-DD", as `useToday` gives it. */
export type Today = string & { readonly [present]: true };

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

const isDateOf = (value: Dayjs, other: Dayjs) => value.isSame(other, 'day');

/** The days around today have names of their own. */
export function relativeDay(value: Dayjs, today: Today | Now): 'Today' | 'Yesterday' | 'Tomorrow' | null {
  const now = dayjs(today);
  if (isDateOf(value, now)) return 'Today';
  if (isDateOf(value, now.subtract(1, 'day'))) return 'Yesterday';
  return isDateOf(value, now.add(1, 'day')) ? 'Tomorrow' : null;
}

export { dayjs, type Dayjs };
