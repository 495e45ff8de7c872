import { createAction } from '@reduxjs/toolkit';
import type { MoveRequest } from '@/feature/calendar/actions';
import type { AppointmentForm } from './form';
import type { Appointment, AppointmentSaveData, AppointmentType, Times } from './model';

// What the user asks for.

/** Opens an appointment; without an id a new one on this day, "YYYY-MM-DD". */
export const openAppointment = createAction('OPEN_APPOINTMENT', (id: number | null, date: string) => ({
  payload: { id, date },
}));
/** The same for one of the calendar, which may not be held yet. */
export const openCalendarAppointment = createAction('OPEN_CALENDAR_APPOINTMENT', (id: number, date: string) => ({
  payload: { id, date },
}));
/** Loads one anew. */
export const fetechAppointment = createAction('FETECH_APPOINTMENT', (id: number) => ({ payload: { id } }));
/** Adds one, in local time. `text` is the name of its type. */
export const addAppointments = createAction(
  'APPOINTMENTS_ADD',
  (data: AppointmentSaveData, times: Times, text: string) => ({ payload: { data, times, text } }),
);
/** The same for a series on all of these dates. */
export const addRepeatAppointment = createAction(
  'ADD_REPEAT_APPOINTMENT',
  (data: AppointmentSaveData, dates: Times[], text: string) => ({ payload: { data, dates, text } }),
);
/** Saves what was changed of an appointment: from one form to the other. */
export const updateAppointment = createAction(
  'APPOINTMENT_UPDATE',
  (id: number, start: AppointmentForm, form: AppointmentForm) => ({ payload: { id, start, form } }),
);
export type DeleteAction = 'single' | 'future' | 'all';
/** Deletes one appointment, that and the later ones of its series, or the whole series. */
export const removeAppointment = createAction(
  'APPOINTMENT_REMOVE',
  (id: number, deleteAction: DeleteAction = 'single') => ({ payload: { id, deleteAction } }),
);
/** Moves one to another day; its time of day stays. */
export const moveAppointmentsItem = createAction<MoveRequest>('MOVE_APPOINTMENTS_ITEM');
/** Loads what the tile of a client shows. */
export const getClientInfo = createAction('GET_CLIENT_INFO', (id: number) => ({ payload: { id } }));

// What the effects store.

/** Takes the place of the one with its id. */
export const appt = createAction('APPOINTMENT', (item: Appointment) => ({ payload: { item } }));
/** The service has it no more. */
export const appointmentGone = createAction('APPOINTMENT_GONE', (id: number) => ({ payload: { id } }));
/** Adds appointments, in local time, to those that are held; by id. */
export const appointmentsData = createAction('APPOINTMENTS_DATA', (data: Record<number, Appointment>) => ({
  payload: { data },
}));
export const appointmentType = createAction('APPOINTMENT_TYPE', (data: AppointmentType[]) => ({ payload: { data } }));
