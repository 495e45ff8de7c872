import { defer, EMPTY, merge, mergeMap, of, type Observable } from 'rxjs';
import type { SentDay } from '@/api/calendar';
import { whileBusy } from '@/base/busy/whileBusy';
import { forShownUser } from '@/base/effects/forShownUser';
import { orFail } from '@/base/effects/orFail';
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
import { busyCalendar, type AppointmentItem, type CalendarDay, type CalendarItem } from './model';
import { windowOf } from './selectors';
import { getEarlierDate, getLaterDate, isRangeWithinYear, type CalendarWindow } from './window';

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
  const load = (findWindow: (state: RootState) => CalendarWindow, end?: 'earlier' | 'later') =>
    defer(() => {
      const state = store.getState();
      const window = findWindow(state);
      if (!isRangeWithinYear(window.startDate, window.endDate)) return EMPTY;
      return whileBusy(
        busyCalendar(User.openAccountId(state), end),
        forShownUser(store, () => request$(state, services, window)).pipe(orFail()),
      );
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
      ofAction(settingsSetupComplete, actions.refreshCalendar),
      // What changed while a load was under way may be missing from its answer: also the user's units, after a sign-in.
      pacedBy(
        () => User.openAccountId(store.getState()),
        () => load(windowOf),
      ),
    ),
    action$.pipe(
      ofAction(actions.refreshUpCalendar),
      oneAtATime(() => load(earlier, 'earlier')),
    ),
    action$.pipe(
      ofAction(actions.refreshDownCalendar),
      oneAtATime(() => load(later, 'later')),
    ),
  );
};

const refreshTapEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.refreshCalendarTap),
    checkConnectionBefore(() => of(actions.refreshCalendar())),
  );

export const calendarEpics = combineEpics(loadEpic, refreshTapEpic, itemEpics);
