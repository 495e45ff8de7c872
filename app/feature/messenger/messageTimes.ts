import { dayjs, DisplayDateFormat, relativeDay, type Dayjs } from '@/ui/format/day';

const fromUtc = (time: string) => dayjs.utc(time).local();

/** "3:05 PM", of a UTC time. */
export const formatToMessageTime = (time: string) => fromUtc(time).format('h:mm A');
export const isToday = (time: string) => relativeDay(fromUtc(time)) === 'Today';
export const isYesterday = (time: string) => relativeDay(fromUtc(time)) === 'Yesterday';

const read = (value: string | Dayjs, isUtc: boolean) => {
  if (typeof value !== 'string') return isUtc ? value.local() : value;
  return isUtc ? fromUtc(value) : dayjs(value.slice(0, 'YYYY-MM-DD'.length));
};

/** When something last happened in a thread, in the short words of a row. */
export function formatDateTime(
  value: string | Dayjs | null | undefined,
  isUtc = true,
  showDaysAgo = false,
  format: string = DisplayDateFormat,
): string {
  if (!value) return 'Not yet';
  const time = read(value, isUtc);
  const now = dayjs();
  const day = relativeDay(time, now);
  if (day === 'Today') {
    const hours = now.diff(time, 'hour');
    if (hours > 0) return hours > 1 ? `${hours} hours ago` : '1 hour ago';
    const minutes = now.diff(time, 'minute');
    // The phone's clock may be behind.
    return minutes > 0 ? `${minutes} min ago` : 'Just now';
  }
  if (day === 'Yesterday') return day;
  return showDaysAgo ? `${now.diff(time, 'day')} days ago` : time.format(format);
}
