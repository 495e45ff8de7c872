import { defer, EMPTY, merge, mergeMap, of, type Observable } from 'rxjs';
import type { SentDay } from '@/api/calendar';
import { whileBusy } from '@/base/effects/whileBusy';
import { calendarUpdated } from '@/core/actions';
import { combineEpics, exhaustMapBy, ofAction, type Action } from '@/base/effects/epic';
import { pacedBy } from '@/base/effects/pace';
import type { AppEpic, RootState, ServiceRegistry } from '@/root/types';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { appointmentsData } from '@/feature/appointments/actions';
import { toLocalTimes } from '@/feature/appointments/times';
import { settingsSetupComplete } from '@/feature/loginSequence/actions';
import * as User from '@/base/account/selectors';
import * as actions from './actions';
import { combineCalendarItems, convertAppointments, convertCalendarAppointments } from './appointmentDays';
import { itemEpics } from './itemEpics';
import type { AppointmentItem, CalendarDay, CalendarItem } from './model';
import { windowOf } from './selectors';
import { getDateRange, getEarlierDate, getLaterDate, isRangeWithinYear, type CalendarWindow } from './window';

type Indicator = 'isLoading' | 'isLoadingUp' | 'isLoadingDown';

/** A client's appointments come as items of their own kind, in UTC. */
function readDays(days: readonly SentDay[]): CalendarDay[] {
  const appointments: AppointmentItem[] = [];
  const others = days.map(({ date, items = [] }) => ({
    date,
    items: items.filter((item): item is CalendarItem => {
      if (item.type !== 'appointmentV2') return true;
      appointments.push({ ...item, type: 'appointment', detail: toLocalTimes(item.detail) });
      return false;
    }),
  }));
  return combineCalendarItems(convertCalendarAppointments(appointments), others);
}

function request$(
  state: RootState,
  services: ServiceRegistry,
  { startDate, endDate }: CalendarWindow,
): Observable<Action> {
  const { calendarService, appointmentsService } = services;
  const user = User.openAccountId(state);
  if (User.isClientSession(state)) {
    return calendarService
      .getCalendarData$(user, startDate, endDate)
      .pipe(
        mergeMap(({ calendar = [] }) => [
          actions.calendarData(readDays(calendar), startDate, endDate, true),
          calendarUpdated(),
        ]),
      );
  }
  return appointmentsService.getCalendarData$(user, startDate, endDate).pipe(
    mergeMap(({ appointments: sent }) => {
      const appointments = sent.map(toLocalTimes);
      return [
        appointmentsData(Object.fromEntries(appointments.map((one) => [one.id, { ...one, type: 'appointment' }]))),
        actions.calendarData(convertAppointments(appointments), startDate, endDate, true),
      ];
    }),
  );
}

const loadEpic: AppEpic = (action$, store, services) => {
  const load = (findWindow: (state: RootState) => CalendarWindow, indicator: Indicator = 'isLoading') =>
    defer(() => {
      const window = findWindow(store.getState());
      if (!isRangeWithinYear(window.startDate, window.endDate)) return EMPTY;
      const indicate = (isOn: boolean) => actions.toggleIndicator({ [indicator]: isOn });
      return whileBusy(store, [indicate(true), indicate(false)], () => request$(store.getState(), services, window));
    });
  const oneAtATime = (work: () => Observable<Action>) => exhaustMapBy(() => User.openAccountId(store.getState()), work);
  const earlier = (state: RootState) => {
    const { startDate, endDate } = windowOf(state);
    return { startDate: getEarlierDate(startDate), endDate };
  };
  const later = (state: RootState) => {
    const { startDate, endDate } = windowOf(state);
    return { startDate, endDate: getLaterDate(endDate) };
  };
  return merge(
    action$.pipe(
      ofAction(settingsSetupComplete),
      mergeMap(() => load(getDateRange)),
    ),
    action$.pipe(
      ofAction(actions.refreshCalendar),
      // What changed while a load was under way may be missing from its answer.
      pacedBy(
        () => User.openAccountId(store.getState()),
        () => load(windowOf),
      ),
    ),
    action$.pipe(
      ofAction(actions.refreshUpCalendar),
      oneAtATime(() => load(earlier, 'isLoadingUp')),
    ),
    action$.pipe(
      ofAction(actions.refreshDownCalendar),
      oneAtATime(() => load(later, 'isLoadingDown')),
    ),
  );
};

const refreshTapEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.refreshCalendarTap),
    checkConnectionBefore(() => of(actions.refreshCalendar())),
  );

export const calendarEpics = combineEpics(loadEpic, refreshTapEpic, itemEpics);
