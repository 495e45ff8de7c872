import { concat, map, mergeMap, of } from 'rxjs';
import { whileBusy } from '@/base/busy/whileBusy';
import { showInfo } from '@/base/alerts/actions';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { isGone, type Refusal } from '@/base/effects/request';
import { saveAtService } from '@/base/saving/saveAtService';
import * as User from '@/base/account/selectors';
import { refreshCalendar } from '@/feature/calendar/actions';
import { changeItem, deleteItem } from '@/feature/calendar/changeItem';
import { busyItem } from '@/feature/calendar/model';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import type { AppEpic, ServiceRegistry } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { dayjs } from '@/ui/format/day';
import { appt as texts } from '@/ui/texts/appointments';
import { dialogs } from '@/ui/texts/dialogs';
import * as actions from './actions';
import type { AppointmentSaveData, Times } from './model';
import { onOtherDay, redo, toForm, type AppointmentForm } from './form';
import { prepareSavingData } from './options';
import { lengthOf, toLocalTimes, toTimes, toUtcTimes } from './times';

/** Somebody would be at two places: the service says who. */
export const OVERLAP = { trainer: 2100, client: 2103 };
export const NOT_SAVED = `${dialogs.errorSave}. ${dialogs.errorNoConnection}`;

const tellRefusal = (title: string, refusal: Refusal): Action => {
  const { code = 0, message } = refusal ?? {};
  return showInfo(title, isGone(refusal) || Object.values(OVERLAP).includes(code) ? message : '');
};

export const tellScheduled = (appointmentID: number, data: AppointmentSaveData, times: Times, text: string): Action =>
  qdUsageThrowEvent(EVENT_ACTION.APPT_SCHEDULE, {
    appointmentID,
    isRecurring: data.isRecurring,
    text,
    duration: lengthOf(times),
    videoCall: data.actionInfo.isVideoCall ?? false,
  });

/** The calendar shows what stands in the way. */
const refuseSave = (refusal: Refusal): Action[] => [refreshCalendar(), tellRefusal(texts.errorUnableToSave, refusal)];

const addEpic: AppEpic = (action$, store, { appointmentsService }) =>
  action$.pipe(
    ofAction(actions.addAppointments),
    mergeMap((action) => {
      const { data, times, text } = action.payload;
      const userID = User.openAccountId(store.getState());
      return saveAtService(
        action,
        () => appointmentsService.addAppointment({ ...data, ...toUtcTimes(times), userID }),
        ({ id }) => {
          InfoBlock.showAddedBlock();
          return [tellScheduled(id, data, times, text), refreshCalendar()];
        },
        refuseSave,
        NOT_SAVED,
      );
    }),
  );

/** It was changed: the service's own record takes the place of the one that is held. */
const reload = (id: number, { appointmentsService }: Pick<ServiceRegistry, 'appointmentsService'>) =>
  concat(
    of(qdUsageThrowEvent(EVENT_ACTION.APPT_EDIT, { appointmentID: id })),
    appointmentsService.getAppointment$(id).pipe(
      map((item) => actions.appt(toLocalTimes(item))),
      orFail(),
    ),
  );

/**
 * All of an appointment is saved at once. So it is loaded first: the one that is held may be what the office, or another
 * trainer, has changed since.
 */
const change = (
  id: number,
  edit: (held: AppointmentForm) => AppointmentForm,
  { appointmentsService }: Pick<ServiceRegistry, 'appointmentsService'>,
) =>
  appointmentsService.getAppointment$(id).pipe(
    mergeMap((current) => {
      const { options, clients, notes, isVideoCall } = edit(toForm(toLocalTimes(current)));
      const { data } = prepareSavingData(options, clients, notes, { ...current.actionInfo, isVideoCall });
      const times = toTimes(dayjs(options.startTime), options.duration);
      return appointmentsService.updateAppointment$({ id, ...data, ...toUtcTimes(times) });
    }),
  );

const updateEpic: AppEpic = (action$, _store, services) =>
  action$.pipe(
    ofAction(actions.updateAppointment),
    mergeMap((action) => {
      const { id, start, form } = action.payload;
      return saveAtService(
        action,
        () => change(id, (held) => redo(start, form, held), services),
        () => concat(reload(id, services), of(refreshCalendar())),
        refuseSave,
        NOT_SAVED,
      );
    }),
  );

/** The time of day and the length stay. */
const moveEpic: AppEpic = (action$, _store, services) =>
  action$.pipe(
    ofAction(actions.moveAppointmentsItem),
    checkConnectionBefore(({ payload: { id, newDate, showInfoBlock } }) => {
      const move$ = changeItem(
        () =>
          change(
            id,
            (held) => ({ ...held, options: { ...held.options, startTime: onOtherDay(held.options, newDate) } }),
            services,
          ),
        () => {
          if (showInfoBlock) InfoBlock.showMovedBlock();
          return reload(id, services);
        },
        (refusal) => [tellRefusal(dialogs.errorMove, refusal)],
      );
      return whileBusy(busyItem('appointment', id), move$);
    }, `${dialogs.errorMove}. ${dialogs.errorNoConnection}`),
  );

const removeEpic: AppEpic = (action$, store, { appointmentsService }) =>
  action$.pipe(
    ofAction(actions.removeAppointment),
    checkConnectionBefore(
      ({ payload: { id, deleteAction } }) =>
        deleteItem(
          store,
          { id, type: 'appointment' },
          {
            send: () => appointmentsService.removeAppointment$(id, deleteAction),
            screens: ['Appointment'],
            deleted: () => {
              InfoBlock.showDeletedBlock();
              return [qdUsageThrowEvent(EVENT_ACTION.APPT_DELETE, { appointmentID: id, deleteAction })];
            },
            failure: (refusal) => [tellRefusal(texts.errorUnableToSave, refusal)],
          },
        ),
      NOT_SAVED,
    ),
  );

export const changeEpics = combineEpics(addEpic, updateEpic, moveEpic, removeEpic);
