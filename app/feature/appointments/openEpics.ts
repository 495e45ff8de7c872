import { concat, defer, exhaustMap, mergeMap, of } from 'rxjs';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { startWithEndWith } from '@/base/effects/request';
import { findItem } from '@/feature/calendar/selectors';
import { navigateTo } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic, RootState } from '@/root/types';
import { opening } from '@/ui/texts/appointments';
import { dialogs } from '@/ui/texts/dialogs';
import {
  appointmentType,
  fetechAppointment,
  openAppointment,
  openCalendarAppointment,
  toggleLoadingAppointmentType,
} from './actions';
import { appointmentTypes, findAppointment } from './selectors';

/** Without an id a new one. One that is not held yet is loaded; a client's may have changed since it was. */
function open(state: RootState, id: number | null, date: string): Action[] {
  const isCurrent = !id || (findAppointment(state, id) && !User.isClientSession(state));
  return [
    ...(isCurrent ? [] : [fetechAppointment(id)]),
    navigateTo('Appointment', { ...(id && { id }), date, transition: { type: 'slideVertical' } }),
  ];
}

/** Nothing can be booked without a type. */
const openEpic: AppEpic = (action$, store, { appointmentsService }) =>
  action$.pipe(
    ofAction(openAppointment),
    exhaustMap(({ payload: { id, date } }) => {
      const state = store.getState();
      if (appointmentTypes(state).length > 0) return open(state, id, date);
      // They may not have come yet.
      const isStillThere = watchTop(store);
      return appointmentsService.getAppointmentTypeList$().pipe(
        mergeMap(({ appointmentTypes: types }) =>
          concat(
            of(appointmentType(types)),
            defer(() => {
              if (!isStillThere()) return [];
              return types.length > 0
                ? open(store.getState(), id, date)
                : [showInfo(opening.noTypesTitle, opening.noTypesMessage)];
            }),
          ),
        ),
        orFail(() => [showInfo('', dialogs.errorNoConnection)]),
        startWithEndWith(toggleLoadingAppointmentType(true), toggleLoadingAppointmentType(false)),
      );
    }),
  );

/** A trainer sees the details of others only with a manager's rights. */
const openCalendarEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(openCalendarAppointment),
    mergeMap(({ payload: { id, date } }) => {
      const state = store.getState();
      const isOwn = findItem(state, date, id, 'appointment')?.detail.trainerID === User.signedInId(state);
      const mayOpen = !User.isTrainer(state) || User.own.hasPrivilegeManager(state) || isOwn;
      return mayOpen ? open(state, Number(id), date) : [showInfo(opening.deniedTitle, opening.deniedMessage)];
    }),
  );

export const openEpics = combineEpics(openEpic, openCalendarEpic);
