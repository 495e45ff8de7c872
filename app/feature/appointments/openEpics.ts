import { exhaustMap, mergeMap } from 'rxjs';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { orTell } from '@/base/effects/orTell';
import { whileCalendarLoads } from '@/feature/calendar/addToDates';
import { managesAppointment } from '@/feature/calendar/permissions';
import { findItem } from '@/feature/calendar/selectors';
import { navigateTo } from '@/navigation/actions';
import { steer } from '@/navigation/steer';
import type { AppEpic } from '@/root/types';
import { opening } from '@/ui/texts/appointments';
import { appointmentType, openAppointment, openCalendarAppointment } from './actions';
import { appointmentTypes } from './selectors';

/** Without an id a new one. */
const open = (id: number | null, date: string) =>
  navigateTo('Appointment', { ...(id && { id }), date, transition: { type: 'slideVertical' } });

/** Nothing can be booked without a type. */
const openEpic: AppEpic = (action$, store, { appointmentsService }) =>
  action$.pipe(
    ofAction(openAppointment),
    exhaustMap(({ payload: { id, date } }) => {
      if (appointmentTypes(store.getState()).length > 0) return [open(id, date)];
      // They may not have come yet.
      const open$ = appointmentsService.getAppointmentTypeList$().pipe(
        mergeMap(({ appointmentTypes: types }) => [
          appointmentType(types),
          types.length > 0 ? open(id, date) : showInfo(opening.noTypesTitle, opening.noTypesMessage),
        ]),
        orTell,
      );
      return whileCalendarLoads(User.openAccountId(store.getState()), steer(store, open$));
    }),
  );

const openCalendarEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(openCalendarAppointment),
    mergeMap(({ payload: { id, date } }) => {
      const state = store.getState();
      const mayOpen = !User.isTrainer(state) || managesAppointment(state, findItem(state, date, id, 'appointment'));
      return [mayOpen ? open(id, date) : showInfo(opening.deniedTitle, opening.deniedMessage)];
    }),
  );

export const openEpics = combineEpics(openEpic, openCalendarEpic);
