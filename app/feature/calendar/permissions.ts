import * as User from '@/base/account/selectors';
import type { RootState } from '@/root/types';
import type { AppointmentItem } from './model';

/** Clients keep what their trainer has scheduled, unless the business allows otherwise. */
export const allowDeleteWorkout = (state: RootState, { createdBy }: { createdBy?: { id: number } | null }) =>
  User.isTrainer(state) || createdBy?.id === User.signedInId(state) || User.allowClientDeleteScheduled(state);

/** A trainer looks after their own appointments, a manager after everybody's. */
export const managesAppointment = (state: RootState, appointment?: AppointmentItem) =>
  User.isTrainer(state) &&
  (User.own.hasPrivilegeManager(state) || appointment?.detail.trainerID === User.signedInId(state));
