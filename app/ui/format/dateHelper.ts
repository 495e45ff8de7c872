import {
  APIDateTimeFormat,
  APIFormat,
  dayjs,
  DisplayDateFormat,
  relativeDay,
  type DateValue,
  type Dayjs,
  type Now,
  type Today,
} from './day';

/** @public */
export { APIDateTimeFormat, APIFormat, DAY, DisplayDateFormat } from './day';

export const UiTimestampAmPm = 'DD MMM YYYY h:mm a';

export const DIFF_UNITS = {
  YEARS: 'years',
  MONTHS: 'months',
  WEEKS: 'weeks',
  DAYS: 'days',
  HOURS: 'hours',
  MINUTES: 'minutes',
  SECONDS: 'seconds',
} as const;
type DiffUnit = (typeof DIFF_UNITS)[keyof typeof DIFF_UNITS];

const HOUR = 3600;
const MINUTE = 60;
/** An older day is not worth naming where `formattedDate` shows it. */
const OLDEST_DAY = 90;

export const getCurrentDate = () => dayjs().format(APIFormat);
export const getTimeStamp = () => dayjs().format(APIDateTimeFormat);

export const formatDateText = (text: string, format: string = APIFormat) => (text ? dayjs(text).format(format) : '');

/** Of a text only as much counts as the format has; a date alone is its midnight. */
function read(value: DateValue, format: string, isUtc: boolean): Dayjs {
  if (typeof value !== 'string') return isUtc ? value.local() : value;
  const text = value.slice(0, format.length);
  return isUtc ? dayjs.utc(text).local() : dayjs(text);
}

const ago = (count: number, unit: string) => `${count} ${unit}${count > 1 ? 's' : ''} ago`;

/** How long ago, in the words of a message list. */
export function formatDateTime(
  value: DateValue | null | undefined,
  now: Now,
  isUtc = false,
  showDaysAgo = false,
  prefix = '',
): string {
  if (!value) return 'Not yet';
  const date = read(value, APIDateTimeFormat, isUtc);
  const day = relativeDay(date, now);
  if (day === 'Today') {
    const hours = now.diff(date, 'hour');
    if (hours > 0) return ago(hours, 'hour');
    const minutes = now.diff(date, 'minute');
    return minutes > 0 ? ago(minutes, 'minute') : 'Just now';
  }
  if (day) return day;
  if (showDaysAgo) return `${daysBetween(date, now)} days ago`;
  const text = date.format(DisplayDateFormat);
  return prefix ? `${prefix} ${text}` : text;
}

export function formattedDate(day: DateValue | null | undefined, today: Today, isUtc = false): string {
  const date = day ? read(day, APIFormat, isUtc) : null;
  if (!date?.isValid()) return '...';
  const name = relativeDay(date, today);
  if (name) return name;
  return dayjs(today).diff(date, 'day') > OLDEST_DAY ? '' : date.format(DisplayDateFormat);
}

export const formateBirthDate = (text?: string | null) =>
  text ? read(text, APIFormat, false).format(DisplayDateFormat) : '';
export const formateBirthDateAPI = (value?: DateValue | null) => (value ? dayjs(value).format(APIFormat) : '');

/** Seconds may come as a text. */
type Seconds = number | string | null | undefined;

const toNumber = (seconds: Seconds) => (seconds === null || seconds === '' ? NaN : Number(seconds));
/** NaN fails the comparison, too. */
const orFallback = (count: number, fallback: string) => (count >= 1 ? String(Math.floor(count)) : fallback);

export const getHours = (seconds: Seconds, fallback = '0') => orFallback(toNumber(seconds) / HOUR, fallback);
export const getMinutes = (seconds: Seconds, fallback = '0') => orFallback(toNumber(seconds) / MINUTE, fallback);
export const getMinutesRemain = (seconds: Seconds, fallback = '0') =>
  orFallback((toNumber(seconds) % HOUR) / MINUTE, fallback);
export function getSeconds(seconds: Seconds, fallback = '0'): string {
  const count = toNumber(seconds);
  if (!count) return fallback;
  if (count < MINUTE) return String(count);
  return String(Math.floor(count % MINUTE) || fallback);
}

/** "2 minutes" where one part says it all, else "1h 2m 3s". Whole days drop out, as in a time of day. */
export function formatTime(seconds: number): string {
  if (typeof seconds !== 'number' || !Number.isFinite(seconds)) return '';
  const parts = [
    { count: Math.floor(seconds / HOUR) % 24, word: 'hour' },
    { count: Math.floor((seconds % HOUR) / MINUTE), word: 'minute' },
    { count: Math.floor(seconds % MINUTE), word: 'second' },
  ].filter(({ count }) => count > 0);
  const [only, ...others] = parts;
  if (only && others.length === 0) return `${only.count} ${only.word}${only.count > 1 ? 's' : ''}`;
  return parts.map(({ count, word }) => `${count}${word.charAt(0)}`).join(' ');
}

/** "1h 2m 5s". A text that ends after the hours or minutes keeps its blank: callers put it before other texts. */
export function formatShortTime(seconds: Seconds): string {
  const [hours, minutes] = [getHours(seconds), getMinutesRemain(seconds)];
  const rest = Math.floor(Number(getSeconds(seconds)));
  return `${hours === '0' ? '' : `${hours}h `}${minutes === '0' ? '' : `${minutes}m `}${rest ? `${rest}s` : ''}`;
}

const dateOf = (value: DateValue) => dayjs.utc(dayjs(value).format(APIFormat));
/** From one date to another. In UTC, since a day on which the clocks are set at midnight begins at one o'clock. */
export const daysBetween = (start: DateValue, end: DateValue): number => dateOf(end).diff(dateOf(start), 'day');

/** Every date from the first to the last one. */
export function enumerateDaysBetweenDates(start?: DateValue | null, end?: DateValue | null): string[] {
  if (!start || !end) return [];
  const first = dayjs(start).startOf('day');
  return Array.from({ length: Math.max(daysBetween(start, end) + 1, 0) }, (_, i) =>
    first.add(i, 'day').format(APIFormat),
  );
}

export function checkDayIsBetween(day?: DateValue | null, start?: DateValue | null, end?: DateValue | null): boolean {
  if (!day || !start || !end) return false;
  const date = dayjs(day);
  return !date.isBefore(start, 'day') && !date.isAfter(end, 'day');
}

const isDiffUnit = (unit: string): unit is DiffUnit => (Object.values(DIFF_UNITS) as string[]).includes(unit);

/** Whole units since a UTC time; -1 where the time or the unit cannot be read. */
export function diffUtcToNow(text: string, unit: string, now: Now): number {
  const time = read(text, APIDateTimeFormat, true);
  return time.isValid() && isDiffUnit(unit) ? now.diff(time, unit) : -1;
}
