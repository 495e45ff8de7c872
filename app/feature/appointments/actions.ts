import { createAction } from '@reduxjs/toolkit';
import type { Appointment } from './model';
import type { MoveRequest } from '@/feature/calendar/actions';

/** Adds appointments, in local time, to those that are held; by id. */
export const appointmentsData = createAction('APPOINTMENTS_DATA', (data: Record<number, Appointment>) => ({
  payload: { data },
}));
/** Opens an appointment of the calendar. */
export const openCalendarAppointment = createAction('OPEN_CALENDAR_APPOINTMENT', (id: number, date: string) => ({
  payload: { id, date },
}));
/** Deletes one appointment, that and the later ones of its series, or the whole series. */
export const removeAppointment = createAction(
  'APPOINTMENT_REMOVE',
  (id: number, date: string, deleteAction: 'single' | 'future' | 'all' = 'single') => ({
    payload: { id, date, deleteAction },
  }),
);
/** Moves one to another day; its time of day stays. */
export const moveAppointmentsItem = createAction<MoveRequest>('MOVE_APPOINTMENTS_ITEM');
