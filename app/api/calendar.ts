import { map } from 'rxjs';
import { answersOf } from './answers';
import type { RequestService } from './requestService';

export interface CalendarDay {
  /** "YYYY-MM-DD". */
  date: string;
  items: object[];
}

/** What is planned and done on each day. */
export function createCalendarService(request: RequestService) {
  const { data$ } = answersOf(request);
  const getCalendarData$ = (userid: number, startDate: string, endDate: string) =>
    data$<{ calendar?: CalendarDay[] }>('/calendar/getList', { userid, startDate, endDate, ...request.units() });
  return {
    getCalendarData$,
    /** Null: the service has nothing for this day. */
    getDay$: (userid: number, date: string) =>
      getCalendarData$(userid, date, date).pipe(map(({ calendar }) => calendar?.[0] ?? null)),
  };
}
