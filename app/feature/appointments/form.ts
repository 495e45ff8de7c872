import type { ClientRecord } from '@/feature/clients/model';
import { APIDateTimeFormat, dayjs, type DateValue, type Dayjs } from '@/ui/format/day';
import { appt as texts } from '@/ui/texts/appointments';
import type { Appointment, AppointmentType, Attendent } from './model';
import { clientsLimit, durationOf, limitOf, NO_TYPE, type AppointmentOptions, type OptionKey } from './options';
import { lengthOf, onDay } from './times';

export type AppointmentClient = Pick<ClientRecord, 'id' | 'firstName' | 'lastName' | 'profileIconUrl'>;

/** What the editor changes. */
export interface AppointmentForm {
  options: AppointmentOptions;
  clients: readonly AppointmentClient[];
  notes: string;
  isVideoCall: boolean;
}

const FIRST_HOUR = 5;
const NOT_REPEATED = { repeat: 0, every: 0, repeatOn: [], repeatFor: 0, forNext: 0 };
const format = (time: Dayjs) => time.format(APIDateTimeFormat);

export const toClient = ({ id, profileIconUrl, ...names }: Attendent): AppointmentClient => ({
  id,
  firstName: names.firstName ?? names.firstname ?? '',
  lastName: names.lastName ?? names.lastname ?? '',
  profileIconUrl,
});

/** What can be booked, and the type that an appointment has already, be it still offered or not. */
export function getOfferedTypes(
  types: readonly AppointmentType[],
  isVideoCallEnabled: boolean,
  appointment?: Appointment,
): AppointmentType[] {
  const { appointmentTypeID: ownID, ...own } = appointment?.appointmentType ?? { name: '' };
  const offered = types.filter(
    ({ appointmentTypeID, isActive, actionInfo }) =>
      appointmentTypeID === ownID || (isActive && (isVideoCallEnabled || !actionInfo?.isVideoCall)),
  );
  const isMissing = ownID !== undefined && !offered.some(({ appointmentTypeID }) => appointmentTypeID === ownID);
  return isMissing ? [...offered, { ...own, appointmentTypeID: ownID }] : offered;
}

/** A new appointment, early on this day. */
export function createForm(date: DateValue, [type]: readonly AppointmentType[]): AppointmentForm {
  return {
    options: {
      appointmentTypeID: type?.appointmentTypeID ?? NO_TYPE,
      startTime: format(dayjs(date).startOf('day').hour(FIRST_HOUR)),
      duration: durationOf(type),
      ...NOT_REPEATED,
    },
    clients: [],
    notes: '',
    isVideoCall: type?.actionInfo?.isVideoCall ?? false,
  };
}

/** It keeps its own length, be it offered or not. */
export const toForm = (appointment: Appointment): AppointmentForm => ({
  options: {
    appointmentTypeID: appointment.appointmentType?.appointmentTypeID ?? NO_TYPE,
    startTime: appointment.startDate,
    duration: lengthOf(appointment),
    ...NOT_REPEATED,
  },
  clients: (appointment.attendents ?? []).map(toClient),
  notes: appointment.notes ?? '',
  isVideoCall: appointment.actionInfo?.isVideoCall ?? false,
});

/** Another type brings its own length, another repetition none of the old one's details. */
export function withOption<Key extends OptionKey>(
  form: AppointmentForm,
  key: Key,
  value: AppointmentOptions[Key],
  types: readonly AppointmentType[],
): AppointmentForm {
  const options = { ...form.options, ...(key === 'repeat' && NOT_REPEATED), [key]: value };
  if (key !== 'appointmentTypeID') return { ...form, options };
  const type = types.find(({ appointmentTypeID }) => appointmentTypeID === value);
  return {
    ...form,
    options: { ...options, duration: durationOf(type) },
    isVideoCall: type?.actionInfo?.isVideoCall ?? false,
  };
}

/** To another day, "YYYY-MM-DD", at the same time, or to another time, "HH:mm", on the same day. */
export const onOtherDay = ({ startTime }: AppointmentOptions, day: DateValue) => format(onDay(day, startTime));
export const atOtherTime = ({ startTime }: AppointmentOptions, time: string) =>
  format(onDay(startTime, `${startTime.slice(0, 10)} ${time}`));

const idsOf = (clients: readonly { id: number }[]) => clients.map(({ id }) => id).join();
export const areThereChangesInClients = (before: readonly { id: number }[], after: readonly { id: number }[]) =>
  idsOf(before) !== idsOf(after);
export const isSameForm = (a: AppointmentForm, b: AppointmentForm) =>
  JSON.stringify(a.options) === JSON.stringify(b.options) &&
  !areThereChangesInClients(a.clients, b.clients) &&
  a.notes === b.notes;

/** What a person has made of `start`, made of another form: what they left as it was is that one's. */
export function redo(start: AppointmentForm, form: AppointmentForm, other: AppointmentForm): AppointmentForm {
  const changed = <Values extends object>(values: Values, before: Values): Partial<Values> =>
    Object.fromEntries(
      Object.entries(values).filter(([name, value]) => value !== before[name as keyof Values]),
    ) as Partial<Values>;
  const isIn = (clients: readonly AppointmentClient[]) => (client: AppointmentClient) =>
    clients.some(({ id }) => id === client.id);
  const left = start.clients.filter((client) => !isIn(form.clients)(client));
  const joined = form.clients.filter((client) => !isIn([...start.clients, ...other.clients])(client));
  return {
    ...other,
    ...changed(form, start),
    options: { ...other.options, ...changed(form.options, start.options) },
    clients: [...other.clients.filter((client) => !isIn(left)(client)), ...joined],
  };
}

/** Why these clients cannot take part; undefined when they can. */
export function findClientProblem(clients: readonly object[], type?: AppointmentType) {
  if (clients.length === 0) return { title: texts.errorNoClientPickedTitle, message: texts.errorNoClientPickedMessage };
  if (clients.length <= limitOf(type)) return undefined;
  return type?.isGroupAppointment
    ? { title: texts.errorMaxGroupTitle, message: texts.errorMaxGroupMessage }
    : { title: texts.errorMaxIndividualTitle, message: texts.errorMaxIndividualMessage };
}

/** The clients of a group appointment in pages of so many tiles. Null: the tile that adds one, while there is room. */
export function toTilePages(
  { appointmentType, attendents = [] }: Appointment,
  tileSize: number,
): (Attendent | null)[][] {
  if (!appointmentType?.isGroupAppointment || attendents.length === 0) return [];
  const tiles = attendents.length < clientsLimit ? [...attendents, null] : attendents;
  return Array.from({ length: Math.ceil(tiles.length / tileSize) }, (_, page) =>
    tiles.slice(page * tileSize, (page + 1) * tileSize),
  );
}
