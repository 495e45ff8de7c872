import { createReducer } from '@reduxjs/toolkit';
import { combineReducers } from 'redux';
import { appointmentGone, appointmentsData, appointmentType, appt } from './actions';
import type { Appointment, AppointmentType } from './model';
import { storedCall, videoCallReducer, type VideoCallState } from './videoCall/reducer';

interface Appointments {
  /**
   * Those loaded so far, by id, in local time; null when the service had it no more. What the user deletes stays: the
   * calendar says what there is.
   */
  data: Record<number, Appointment | null>;
}
const appointmentsReducer = createReducer<Appointments>({ data: {} }, (builder) =>
  builder
    .addCase(appt, (state, { payload: { item } }) => {
      state.data[item.id] = item;
    })
    .addCase(appointmentGone, (state, { payload: { id } }) => {
      state.data[id] = null;
    })
    .addCase(appointmentsData, (state, { payload: { data } }) => {
      Object.assign(state.data, data);
    }),
);

interface AppointmentTypes {
  /** What can be booked, as the business has ordered it. */
  appointmentType: AppointmentType[];
}
const appointmentTypeReducer = createReducer<AppointmentTypes>({ appointmentType: [] }, (builder) =>
  builder.addCase(appointmentType, (state, { payload: { data } }) => {
    state.appointmentType = data;
  }),
);

export interface AppointmentsState {
  appointmentsReducer: Appointments;
  appointmentTypeReducer: AppointmentTypes;
  videoCallReducer: VideoCallState;
}
export const appointments = combineReducers({
  appointmentsReducer,
  appointmentTypeReducer,
  videoCallReducer,
});

/** What the form of an open appointment, or the lobby of its call, needs when it comes back after a restart. */
export function storedAppointments(
  { appointmentsReducer: { data }, appointmentTypeReducer: types, videoCallReducer: call }: AppointmentsState,
  open: ReadonlySet<string>,
): Partial<AppointmentsState> {
  const shown = Object.entries(data).filter(([id]) => open.has(id));
  return {
    appointmentsReducer: { data: Object.fromEntries(shown) },
    appointmentTypeReducer: types,
    videoCallReducer: storedCall(call),
  };
}
