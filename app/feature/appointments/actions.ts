import { createAction } from '@reduxjs/toolkit';
import type { AppointmentRecord } from '../../api/appointment';

/** Adds appointments, in local time, to those that are held; by id. */
export const appointmentsData = createAction('APPOINTMENTS_DATA', (data: Record<number, AppointmentRecord>) => ({
  payload: { data },
}));
