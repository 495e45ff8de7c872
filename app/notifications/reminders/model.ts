import dayjs from 'dayjs';
import { generateNotificationID } from '@/core/id';
import { kindOf } from '@/feature/calendar/kinds';
import type { CalendarDay, CalendarItem } from '@/feature/calendar/model';

/** The hours of the day at which users can be reminded; 0 is never. */
export const remindersTimeConfig = [
  { name: 'Off', reminderTime: 0 },
  ...[5, 6, 7, 8, 9, 10, 11].map((hour) => ({ name: `${hour}am`, reminderTime: hour })),
  { name: '12pm', reminderTime: 12 },
  ...[1, 2, 3, 4, 5, 6, 7, 8, 9, 10].map((hour) => ({ name: `${hour}pm`, reminderTime: hour + 12 })),
];

/** The chosen hour as the settings show it: empty for none, nothing for one that cannot be chosen. */
export const reminderTimeValue = ({ reminderTime }: { reminderTime?: number }): string | undefined =>
  reminderTime ? remindersTimeConfig.find((choice) => choice.reminderTime === reminderTime)?.name : '';

/** The reminder of one day. */
export interface ReminderItem {
  /** Also of its notification. */
  id: string;
  body: string;
  /** In milliseconds. The same hour is another moment once the phone is in another time zone. */
  at: number;
  /** So much of the body the app's own banner shows: the heading and the first thing. */
  limit: number;
}

const toLine = ({ type, title }: CalendarItem) => `\n* ${kindOf(type)?.toDo ?? `Complete ${title}`}`;

const isToDo = ({ status }: CalendarItem) => status === 'scheduled';

export function createReminderMessage({ items }: CalendarDay): Pick<ReminderItem, 'body' | 'limit'> {
  const lines = items.filter(isToDo).map(toLine);
  const heading = `Remember to do ${lines.length} ${lines.length === 1 ? 'thing' : 'things'} today:`;
  return { body: heading + lines.join(''), limit: heading.length + (lines[0]?.length ?? 0) };
}

/** One for each coming day with something to do, at this hour. A reminder for this minute would come too late. */
export function createReminders(days: CalendarDay[], hour = 0, now = Date.now()): ReminderItem[] {
  if (!hour) return [];
  return days
    .filter(({ items }) => items.some(isToDo))
    .map((day) => ({
      ...createReminderMessage(day),
      at: dayjs(day.date).hour(hour).startOf('hour').valueOf(),
      id: generateNotificationID(),
    }))
    .filter(({ at }) => at - now >= 60_000);
}
