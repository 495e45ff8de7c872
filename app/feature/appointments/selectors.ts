import * as User from '@/base/account/selectors';
import type { RootState } from '@/root/types';

/** Null when it was deleted elsewhere, undefined while it is not loaded. */
export const findAppointment = ({ appointments }: Pick<RootState, 'appointments'>, id?: number | null) =>
  id ? appointments.appointmentsReducer.data[id] : undefined;
export const appointmentTypes = ({ appointments }: Pick<RootState, 'appointments'>) =>
  appointments.appointmentTypeReducer.appointmentType;
/** The call under way, or the last one. */
export const videoCall = ({ appointments }: Pick<RootState, 'appointments'>) => appointments.videoCallReducer;

/** Whether the signed-in user's business holds appointments as video calls. */
export function getIsVideoCallEnabled(state: RootState): boolean {
  const { addons } = User.own.groupSettings(state);
  return Boolean(addons?.appointment && addons.videoCall?.enabled);
}
