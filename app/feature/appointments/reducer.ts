import { createReducer } from '@reduxjs/toolkit';
import { combineReducers } from 'redux';
import {
  appointmentGone,
  appointmentsData,
  appointmentType,
  appt,
  toggleIndicatorAction,
  toggleLoadingAppointmentType,
} from './actions';
import type { Appointment, AppointmentType } from './model';
import { videoCallReducer, type VideoCallState } from './videoCall/reducer';

interface Appointments {
  /**
   * Those loaded so far, by id, in local time; null when the service had it no more. What the user deletes stays: the
   * calendar says what there is.
   */
  data: Record<number, Appointment | null>;
  /** One is being loaded or moved. */
  isLoading: boolean;
}
const appointmentsReducer = createReducer<Appointments>({ data: {}, isLoading: false }, (builder) =>
  builder
    .addCase(appt, (state, { payload: { item } }) => {
      state.data[item.id] = item;
    })
    .addCase(appointmentGone, (state, { payload: { id } }) => {
      state.data[id] = null;
    })
    .addCase(appointmentsData, (state, { payload: { data } }) => {
      Object.assign(state.data, data);
    })
    .addCase(toggleIndicatorAction, (state, { payload: { isLoading } }) => {
      state.isLoading = isLoading;
    }),
);

interface AppointmentTypes {
  /** What can be booked, as the business has ordered it. */
  appointmentType: AppointmentType[];
  isLoadingAppointmentType: boolean;
}
const appointmentTypeReducer = createReducer<AppointmentTypes>(
  { appointmentType: [], isLoadingAppointmentType: false },
  (builder) =>
    builder
      .addCase(appointmentType, (state, { payload: { data } }) => {
        state.appointmentType = data;
      })
      .addCase(toggleLoadingAppointmentType, (state, { payload: { isLoading } }) => {
        state.isLoadingAppointmentType = isLoading;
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
