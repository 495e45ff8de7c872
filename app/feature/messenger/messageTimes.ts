import { dayjs, DisplayDateFormat, relativeDay, type Now } from '@/ui/format/day';

const fromUtc = (time: string) => dayjs.utc(time).local();

/** "3:05 PM", of a UTC time. */
export const formatToMessageTime = (time: string) => fromUtc(time).format('h:mm A');

/** When something last happened in a thread, in the short words of a row. The time is UTC. */
export function formatDateTime(value: string | null, now: Now): string {
  if (!value) return 'Not yet';
  const time = fromUtc(value);
  const day = relativeDay(time, now);
  if (day === 'Today') {
    const hours = now.diff(time, 'hour');
    if (hours > 0) return hours > 1 ? `${hours} hours ago` : '1 hour ago';
    const minutes = now.diff(time, 'minute');
    // The phone's clock may be behind.
    return minutes > 0 ? `${minutes} min ago` : 'Just now';
  }
  return day === 'Yesterday' ? day : time.format(DisplayDateFormat);
}
