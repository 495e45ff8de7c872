import dayjs from 'dayjs';
import { catchError } from 'rxjs';
import type { Appointment, AppointmentType, Attendent } from '@/feature/appointments/model';
import type { VideoCallToken } from '@/feature/appointments/videoCall/model';
import { answersOf, codeOf, RESPONSE_CODES } from './answers';
import { listOf, number, optional, record, text, withId } from './forms';
import { RequestError } from './httpClient';
import type { RequestService } from './requestService';

const name = optional(text);
const attendent = record<Attendent>({
  id: number,
  userID: number,
  firstName: name,
  lastName: name,
  firstname: name,
  lastname: name,
});
const appointment = record<Appointment>({
  id: number,
  startDate: text,
  endDate: text,
  attendents: optional(listOf(attendent)),
});
const appointments = record<{ appointments: Appointment[] }>({ appointments: listOf(appointment) });
const types = record<{ appointmentTypes: AppointmentType[] }>({
  appointmentTypes: listOf(record<AppointmentType>({ appointmentTypeID: number, name: text })),
});
const callToken = record<VideoCallToken>({ token: text, room: text });

/** In the zone of the time that is given. */
const toText = (time: dayjs.ConfigType) => dayjs(time).format('YYYY-MM-DD HH:mm:ss');

/** For an appointment that it has no more the service only says that it refuses. */
function asGone(error: unknown): never {
  const response = error instanceof RequestError ? error.response : undefined;
  if (!response || codeOf(response.data) !== RESPONSE_CODES.refused) throw error;
  throw new RequestError('The appointment is gone', response.config, {
    ...response,
    data: { code: RESPONSE_CODES.notFound },
  });
}

/** Times are UTC. Codes of a refusal: 2100 and 2103 when the trainer or a client would be at two places. */
export function createAppointmentsService(request: RequestService) {
  const { data$, data } = answersOf(request);
  return {
    getCalendarData$: (userID: number, start: dayjs.ConfigType, end: dayjs.ConfigType) =>
      data$('/appointment/getList', { userID, startDate: toText(start), endDate: toText(end) }, appointments),
    addAppointment: (added: object) => data('/appointment/add', added, withId),
    updateAppointment$: (changed: object) => data$('/appointment/set', changed),
    removeAppointment$: (id: number, deleteAction = 'single') => data$('/appointment/delete', { id, deleteAction }),
    getAppointment$: (id: number) => data$('/appointment/get', { id }, appointment).pipe(catchError(asGone)),
    /** Refused with code 2102 and a message for the user. */
    getVideoCallToken$: (appointmentID: number) =>
      data$('/appointment/getVideoCallToken', { appointmentID }, callToken),
    getAppointmentTypeList$: () => data$('/appointment/getAppointmentTypeList', { start: 0, count: null }, types),
  };
}
