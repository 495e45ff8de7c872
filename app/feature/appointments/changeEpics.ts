import { concat, map, mergeMap, of, throttleTime } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { sendChange } from '@/base/effects/change';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { startWithEndWith, type Refusal } from '@/base/effects/request';
import { saveAtService } from '@/base/saving/saveAtService';
import * as User from '@/base/account/selectors';
import { calendarUndo, refreshCalendar, removeCalendarItem } from '@/feature/calendar/actions';
import { changeItem } from '@/feature/calendar/changeItem';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { navigateBack } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic, ServiceRegistry } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { appt as texts } from '@/ui/texts/appointments';
import { dialogs } from '@/ui/texts/dialogs';
import * as actions from './actions';
import type { AppointmentSaveData, Times } from './model';
import { findAppointment } from './selectors';
import { lengthOf, onDay, toLocalTimes, toTimes, toUtcTimes } from './times';

/** Somebody would be at two places: the service says who. */
export const OVERLAP = { trainer: 2100, client: 2103 };
export const NOT_SAVED = `${dialogs.errorSave}. ${dialogs.errorNoConnection}`;

const tellRefusal = (title: string, refusal: Refusal): Action => {
  const { code = 0, message } = refusal ?? {};
  return showInfo(title, Object.values(OVERLAP).includes(code) ? message : '');
};

const whileSaving = startWithEndWith(actions.toggleIndicatorAction(true), actions.toggleIndicatorAction(false));

export const tellScheduled = (appointmentID: number, data: AppointmentSaveData, times: Times, text: string): Action =>
  qdUsageThrowEvent(EVENT_ACTION.APPT_SCHEDULE, {
    appointmentID,
    isRecurring: data.isRecurring,
    text,
    duration: lengthOf(times),
    videoCall: data.actionInfo.isVideoCall ?? false,
  });

/** So soon after the first, a second tap is no other appointment. */
export const SECOND_TAP = 1000;

const addEpic: AppEpic = (action$, store, { appointmentsService }) =>
  action$.pipe(
    ofAction(actions.addAppointments),
    throttleTime(SECOND_TAP),
    checkConnectionBefore(({ payload: { data, dates, text } }) => {
      const [times] = dates;
      if (!times) return of();
      const userID = User.openAccountId(store.getState());
      const isOpen = watchTop(store, 'Appointment');
      const close = () => [...(isOpen() ? [navigateBack()] : []), refreshCalendar()];
      return sendChange(
        () => appointmentsService.addAppointment$({ ...data, ...toUtcTimes(times), userID }),
        ({ id }) => {
          InfoBlock.showAddedBlock();
          return [tellScheduled(id, data, times, text), ...close()];
        },
        (refusal) => [...close(), tellRefusal(texts.errorUnableToSave, refusal)],
      ).pipe(whileSaving);
    }, NOT_SAVED),
  );

/** It was changed: the service's own record takes the place of the one that is held. */
const reload = (id: number, { appointmentsService }: Pick<ServiceRegistry, 'appointmentsService'>) =>
  concat(
    of(qdUsageThrowEvent(EVENT_ACTION.APPT_EDIT, { appointmentID: id })),
    appointmentsService.getAppointment$(id).pipe(
      map((item) => actions.appt(toLocalTimes(item))),
      orFail(),
    ),
    of(refreshCalendar()),
  );

const updateEpic: AppEpic = (action$, _store, services) =>
  action$.pipe(
    ofAction(actions.updateAppointment),
    mergeMap((action) =>
      saveAtService(
        action,
        () => services.appointmentsService.updateAppointment$(toUtcTimes(action.payload)),
        () => reload(action.payload.id, services),
        (refusal) => [refreshCalendar(), tellRefusal(texts.errorUnableToSave, refusal)],
        NOT_SAVED,
      ).pipe(whileSaving),
    ),
  );

/** The time of day and the length stay. */
const moveEpic: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.moveAppointmentsItem),
    checkConnectionBefore(({ payload: { id, newDate, showInfoBlock } }) => {
      const putBack = [calendarUndo(), refreshCalendar()];
      const held = findAppointment(store.getState(), Number(id));
      if (!held) return of(...putBack);
      const { appointmentType, notes, actionInfo, attendents } = held;
      const moved = {
        id: held.id,
        appointmentTypeID: appointmentType?.appointmentTypeID,
        notes,
        actionInfo,
        attendents,
        ...toUtcTimes(toTimes(onDay(newDate, held.startDate), lengthOf(held))),
      };
      return sendChange(
        () => services.appointmentsService.updateAppointment$(moved),
        () => {
          if (showInfoBlock) InfoBlock.showMovedBlock();
          return reload(held.id, services);
        },
        (refusal) => [...putBack, tellRefusal(dialogs.errorMove, refusal)],
      ).pipe(whileSaving);
    }, `${dialogs.errorMove}. ${dialogs.errorNoConnection}`),
  );

const removeEpic: AppEpic = (action$, store, { appointmentsService }) =>
  action$.pipe(
    ofAction(actions.removeAppointment),
    checkConnectionBefore(({ payload: { id, deleteAction } }) => {
      const remove$ = changeItem(
        () => appointmentsService.removeAppointment$(id, deleteAction),
        () => {
          InfoBlock.showDeletedBlock();
          return [qdUsageThrowEvent(EVENT_ACTION.APPT_DELETE, { appointmentID: id, deleteAction })];
        },
        (refusal) => [tellRefusal(texts.errorUnableToSave, refusal)],
      );
      const close = watchTop(store, 'Appointment')() ? [navigateBack()] : [];
      return concat(of(...close, removeCalendarItem(id, 'appointment')), remove$);
    }, NOT_SAVED),
  );

export const changeEpics = combineEpics(addEpic, updateEpic, moveEpic, removeEpic);
