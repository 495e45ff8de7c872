import { EMPTY, exhaustMap, filter, forkJoin, map, merge, mergeMap } from 'rxjs';
import * as User from '@/base/account/selectors';
import { whileBusy } from '@/base/busy/whileBusy';
import { combineEpics, ofAction, switchMapBy, type Action } from '@/base/effects/epic';
import { forShownUser } from '@/base/effects/forShownUser';
import { orFail } from '@/base/effects/orFail';
import { toEntryError } from '@/base/effects/entryErrors';
import { units } from '@/base/settings/units';
import { refreshCalendar } from '@/feature/calendar/actions';
import { getDateRange } from '@/feature/calendar/window';
import { updateGoals } from '@/feature/goals/actions';
import { downloadInitData } from '@/feature/loginSequence/actions';
import { updateNotes } from '@/feature/notes/actions';
import { userProfileAction } from '@/feature/profile/actions';
import type { AppEpic } from '@/root/types';
import * as actions from './actions';
import { loadingAppointment } from './model';
import { toLocalTimes } from './times';

/** A client's own. Those of a trainer come with the calendar. */
const loadFirst: AppEpic = (action$, store, { appointmentsService }) =>
  action$.pipe(
    ofAction(downloadInitData),
    filter(() => User.isClientSession(store.getState())),
    mergeMap(() =>
      forShownUser(store, (userID) => {
        const { startDate, endDate } = getDateRange();
        return appointmentsService.getCalendarData$(userID, startDate, endDate).pipe(
          map(({ appointments }) =>
            actions.appointmentsData(Object.fromEntries(appointments.map((one) => [one.id, toLocalTimes(one)]))),
          ),
          orFail(),
        );
      }),
    ),
  );

const loadTypes: AppEpic = (action$, store, { appointmentsService }) =>
  merge(
    action$.pipe(ofAction(downloadInitData)),
    action$.pipe(
      ofAction(refreshCalendar),
      filter(() => !User.isClientSession(store.getState())),
    ),
  ).pipe(
    exhaustMap(() =>
      appointmentsService.getAppointmentTypeList$().pipe(
        map(({ appointmentTypes }) => actions.appointmentType(appointmentTypes)),
        orFail(),
      ),
    ),
  );

const loadOne: AppEpic = (action$, _store, { appointmentsService }) =>
  action$.pipe(
    ofAction(actions.fetechAppointment),
    switchMapBy(
      ({ payload }) => payload.id,
      ({ payload: { id } }) =>
        whileBusy(
          loadingAppointment(id),
          appointmentsService.getAppointment$(id).pipe(
            map((item): Action => actions.appt(toLocalTimes(item))),
            orFail((error) =>
              toEntryError(error) === 'ENTRY_DELETED' ? [actions.appointmentGone(id), refreshCalendar()] : EMPTY,
            ),
          ),
        ),
    ),
  );

const loadClientInfo: AppEpic = (action$, store, { goalService, trainerNoteService, userService }) =>
  action$.pipe(
    ofAction(actions.getClientInfo),
    mergeMap(({ payload: { id } }) =>
      forkJoin([
        goalService.get$(id),
        trainerNoteService.getList$(id),
        userService.getProfile$(id, units(store.getState()).unitBodystats),
      ]).pipe(
        mergeMap(([goals, { trainerNotes, total }, profiles]) => {
          const [profile] = profiles.data.usrProfile;
          return [
            updateGoals(id, goals.data.goals),
            updateNotes(id, trainerNotes, total),
            ...(profile ? [userProfileAction(id, profile)] : []),
          ];
        }),
        orFail(),
      ),
    ),
  );

export const loadEpics = combineEpics(loadFirst, loadTypes, loadOne, loadClientInfo);
