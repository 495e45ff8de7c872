import dayjs from 'dayjs';
import { answersOf } from './answers';
import { listOf, number, record, text, withId } from './forms';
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

const appointment = record<AppointmentRecord>({ id: number, startDate: text, endDate: text });
const appointments = record<{ appointments: AppointmentRecord[] }>({ appointments: listOf(appointment) });

/** In the zone of the time that is given. */
const toText = (time: dayjs.ConfigType) => dayjs(time).format('YYYY-MM-DD HH:mm:ss');

export function createAppointmentsService(request: RequestService) {
  const { data$, data } = answersOf(request);
  return {
    getCalendarData$: (userID: number, start: dayjs.ConfigType, end: dayjs.ConfigType) =>
      data$('/appointment/getList', { userID, startDate: toText(start), endDate: toText(end) }, appointments),
    addAppointment$: (added: object) => data$('/appointment/add', added, withId),
    updateAppointment$: (changed: object) => data$('/appointment/set', changed),
    removeAppointment$: (id: number, deleteAction = 'single') => data$('/appointment/delete', { id, deleteAction }),
    getAppointment$: (id: number) => data$('/appointment/get', { id }, appointment),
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
