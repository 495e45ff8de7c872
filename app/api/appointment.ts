import dayjs from 'dayjs';
import { answersOf, type Result } from './answers';
import { listOf, number, record, text } from './forms';
import type { RequestService } from './requestService';

/** Its times are UTC. */
export interface AppointmentRecord {
  id: number;
  startDate: string;
  endDate: string;
  /** The trainer's. */
  userID?: number;
  attendents?: object[];
  appointmentType?: { name: string; isGroupAppointment?: boolean };
}
interface VideoCallToken {
  token: string;
  room: string;
}

const appointments = record<{ appointments: AppointmentRecord[] }>({
  appointments: listOf(record<AppointmentRecord>({ id: number, startDate: text, endDate: text })),
});

/** In the zone of the time that is given. */
const toText = (time: dayjs.ConfigType) => dayjs(time).format('YYYY-MM-DD HH:mm:ss');

export function createAppointmentsService(request: RequestService) {
  const { data$, data } = answersOf(request);
  return {
    getCalendarData$: (userID: number, start: dayjs.ConfigType, end: dayjs.ConfigType) =>
      data$('/appointment/getList', { userID, startDate: toText(start), endDate: toText(end) }, appointments),
    addAppointment$: (appointment: object) => data$<{ id: number }>('/appointment/add', appointment),
    updateAppointment$: (appointment: object) => data$<Result>('/appointment/set', appointment),
    removeAppointment$: (id: number, deleteAction = 'single') =>
      data$<Result>('/appointment/delete', { id, deleteAction }),
    /** Code 999 can come in place of the appointment. */
    getAppointment$: (id: number) => data$<AppointmentRecord & Result>('/appointment/get', { id }),
    getVideoCallToken: (appointmentID: number) =>
      data<VideoCallToken>('appointment/getVideoCallToken', { appointmentID }),
    /** Refused with code 2102 and a message for the user. */
    getVideoCallToken$: (appointmentID: number) =>
      data$<VideoCallToken>('/appointment/getVideoCallToken', { appointmentID }),
    getAppointmentTypeList$: (start?: number, count?: number | null) =>
      data$<{ appointmentTypes: { appointmentTypeID: number; name: string }[] }>(
        '/appointment/getAppointmentTypeList',
        { start, count },
      ),
  };
}
