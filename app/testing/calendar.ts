import type { CalendarItem, CalendarItemKind } from '@/feature/calendar/model';

/** What stands on a day, number 5 of its kind. A test names only what it is about. */
export const calendarItem = (type: CalendarItemKind, part: object = {}) =>
  ({ id: 5, type, status: 'scheduled', title: '', ...part }) as CalendarItem;
