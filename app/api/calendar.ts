import { map } from 'rxjs';
import type { CalendarDay, CalendarItem } from '@/feature/calendar/model';
import { answersOf } from './answers';
import { listOf, number, or, record, text } from './forms';
import type { RequestService } from './requestService';

const item = record<CalendarItem>({ id: number, type: text, status: text, title: or<string>(text, '') });
const days = record<{ calendar?: CalendarDay[] }>({
  calendar: listOf(record<CalendarDay>({ date: text, items: listOf(item) })),
});

/** What is planned and done on each day. */
export function createCalendarService(request: RequestService) {
  const { data$ } = answersOf(request);
  const getCalendarData$ = (userid: number, startDate: string, endDate: string) =>
    data$('/calendar/getList', { userid, startDate, endDate, ...request.units() }, days);
  return {
    getCalendarData$,
    /** Null: the service has nothing for this day. */
    getDay$: (userid: number, date: string) =>
      getCalendarData$(userid, date, date).pipe(map(({ calendar }) => calendar?.[0] ?? null)),
  };
}
