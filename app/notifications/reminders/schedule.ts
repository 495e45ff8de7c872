import { isDeepEqual } from '@/core/isDeepEqual';
import type { CalendarDay } from '@/feature/calendar/model';
import { push } from '@/platform/push';
import { ACTION } from '../pushRecord';
import { createReminders, type ReminderItem } from './model';

const action = ACTION.LOCAL_OPEN_CALENDAR;

/** All reminders that wait, also those of an earlier installation's list. A running workout's timer stays. */
const cancelReminders = (): void => push.cancel((data) => data.action === action);

const withoutIds = (reminders: readonly ReminderItem[]) => reminders.map(({ id: _id, ...reminder }) => reminder);

/** Puts new reminders in the place of those that wait, unless they would say the same. */
function initReminder(days: CalendarDay[], hour?: number, waiting: ReminderItem[] = []): ReminderItem[] {
  const reminders = createReminders(days, hour);
  if (waiting.length > 0 && isDeepEqual(withoutIds(reminders), withoutIds(waiting))) return waiting;
  cancelReminders();
  for (const { id, body, at, limit } of reminders) {
    push.schedule({
      id,
      message: body,
      date: new Date(at),
      data: { local: true, id, title: 'Reminder', action, limit },
    });
  }
  return reminders;
}

export const Reminder = { initReminder, cancelReminders };
