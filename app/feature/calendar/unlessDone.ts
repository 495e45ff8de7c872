import { mergeMap, of, type Observable } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import type { Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import type { RootState, ServiceRegistry } from '@/root/types';
import { calendarUndo, refreshCalendar } from './actions';
import type { ItemOnDay } from './model';

/** Changes a row at the service. One that is still to do here may have been done since: then it stays, and shows so. */
export function unlessDone(
  state: RootState,
  { calendarService }: Pick<ServiceRegistry, 'calendarService'>,
  { id, type, date, userID }: ItemOnDay,
  change: Action[],
  failure: string,
): Observable<Action> {
  const isMeant = (row: { id: number; type: string }) => row.id === id && row.type === type;
  const shown = state.calendar.data.find((day) => day.date === date)?.items.find(isMeant);
  if (shown?.status !== 'scheduled') return of(...change);
  return calendarService.getDay$(userID, date).pipe(
    mergeMap((day) => {
      const now = day?.items?.find(isMeant);
      return now !== undefined && now.status !== 'scheduled' ? [calendarUndo(), refreshCalendar()] : change;
    }),
    orFail(() => [calendarUndo(), showInfo(failure)]),
  );
}
