import type { Call, Operations } from '../call';
import { addDays } from '../data/clock';
import { APPOINTMENT_TYPES, type Appointment } from '../data/office';
import { day, flag, number, page, record, records, Refusal, text } from '../fields';
import { findAccount } from './user';

export function appointmentRow(
  { data }: Pick<Call, 'data'>,
  { appointmentTypeID, isVideoCall, ...appointment }: Appointment,
) {
  return {
    ...appointment,
    actionInfo: { isVideoCall },
    appointmentType: APPOINTMENT_TYPES.find((type) => type.appointmentTypeID === appointmentTypeID),
    attendents: appointment.attendents.map((id) => {
      const { firstName, lastName, profileIconUrl } = findAccount(data, id).profile;
      // Two spellings are read, by different screens.
      return { id, userID: id, firstName, lastName, firstname: firstName, lastname: lastName, profileIconUrl };
    }),
  };
}

export const byStart = (first: Appointment, second: Appointment) => first.startDate.localeCompare(second.startDate);

const isTime = (value: string) => /^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/.test(value) && !Number.isNaN(Date.parse(value));

/** What a request says about an appointment; what it leaves out stays. */
function readAppointment({ data, body }: Call, old?: Appointment) {
  const attendents = records(body, 'attendents', null)?.map((entry) => findAccount(data, number(entry, 'userID')).id);
  const read = {
    appointmentTypeID: number(body, 'appointmentTypeID', old?.appointmentTypeID),
    startDate: text(body, 'startDate', old?.startDate),
    endDate: text(body, 'endDate', old?.endDate),
    attendents: attendents ?? old?.attendents ?? [],
    notes: text(body, 'notes', null),
    isVideoCall: flag(record(body, 'actionInfo', null) ?? {}, 'isVideoCall', old?.isVideoCall ?? false),
  };
  if (!isTime(read.startDate) || !isTime(read.endDate) || read.endDate <= read.startDate)
    throw new Refusal(400, 'The appointment must end after it starts (YYYY-MM-DD HH:mm:ss)');
  return read;
}

/** Nobody can be at two places: codes 2100 for the trainer, 2103 for a client. */
function refuseOverlap({ data }: Call, wanted: Omit<Appointment, 'id'>, ownID = 0) {
  const others = data.office.appointments.rows.filter(
    ({ id, startDate, endDate }) => id !== ownID && startDate < wanted.endDate && endDate > wanted.startDate,
  );
  if (others.some(({ userID }) => userID === wanted.userID))
    throw new Refusal(409, 'The time slot overlaps with another appointment for the trainer.', 2100);
  if (others.some(({ attendents }) => attendents.some((id) => wanted.attendents.includes(id))))
    throw new Refusal(409, 'The date overlaps with another appointment for the client.', 2103);
}

export const appointmentOperations: Operations = {
  'appointment/getList': (call) => {
    const { data, body } = call;
    const userID = number(body, 'userID');
    // Days are those of whoever asks, times UTC: a day more on either side holds them in every zone.
    const [first, last] = [addDays(day(body, 'startDate'), -1), addDays(day(body, 'endDate'), 1)];
    const found = data.office.appointments.rows.filter(
      ({ userID: trainerID, attendents, startDate }) =>
        (trainerID === userID || attendents.includes(userID)) &&
        startDate.slice(0, 10) >= first &&
        startDate.slice(0, 10) <= last,
    );
    return { appointments: found.sort(byStart).map((appointment) => appointmentRow(call, appointment)) };
  },
  'appointment/get': (call) => {
    const appointment = call.data.office.appointments.find(number(call.body, 'id'));
    return appointment ? appointmentRow(call, appointment) : { code: 999, message: 'The appointment is gone' };
  },
  'appointment/add': (call) => {
    const wanted = {
      ...readAppointment(call),
      userID: number(call.body, 'userID', call.user.id),
      isRecurring: flag(call.body, 'isRecurring', false),
      recurrenceRoot: number(call.body, 'recurrenceRoot', null),
    };
    refuseOverlap(call, wanted);
    const { id } = call.data.office.appointments.add(wanted);
    return { code: 0, id };
  },
  'appointment/set': (call) => {
    const appointment = call.data.office.appointments.get(number(call.body, 'id'));
    const wanted = { ...appointment, ...readAppointment(call, appointment) };
    refuseOverlap(call, wanted, appointment.id);
    Object.assign(appointment, wanted);
    return { code: 0 };
  },
  'appointment/delete': ({ data, body }) => {
    const { appointments } = data.office;
    const { id, recurrenceRoot, startDate } = appointments.get(number(body, 'id'));
    const root = recurrenceRoot ?? id;
    const action = text(body, 'deleteAction', 'single');
    const gone = appointments.rows.filter((row) => {
      const isOfSeries = row.id === root || row.recurrenceRoot === root;
      return row.id === id || (isOfSeries && (action === 'all' || (action === 'future' && row.startDate >= startDate)));
    });
    for (const row of gone) appointments.remove(row.id);
    return { code: 0 };
  },
  'appointment/getAppointmentTypeList': ({ body, user }) => ({
    appointmentTypes: user.businessID === 1 ? page(APPOINTMENT_TYPES, body) : [],
  }),
  'appointment/getVideoCallToken': ({ data, body, user }) => {
    const { id, userID, attendents, isVideoCall } = data.office.appointments.get(number(body, 'appointmentID'));
    if (!isVideoCall) throw new Refusal(409, 'This appointment is not held as a video call.', 2102);
    if (userID !== user.id && !attendents.includes(user.id))
      throw new Refusal(409, 'Only the trainer and the clients of this appointment can join.', 2102);
    const room = `appointment-${id}`;
    return { token: data.rooms.issue({ room, userID: user.id }), room };
  },
};
