import { map } from 'rxjs';
import type { AppointmentItem, CalendarItem, ItemOf } from '@/feature/calendar/model';
import { answersOf } from './answers';
import { cardioTarget } from './dailyCardio';
import { flag, listOf, number, optional, or, record, text, type Form } from './forms';
import type { RequestService } from './requestService';

/** To a client, appointments come as a kind of their own, in UTC. */
type SentAppointment = Omit<AppointmentItem, 'type'> & { type: 'appointmentV2' };
type SentItem = CalendarItem | SentAppointment;
export interface SentDay {
  date: string;
  items?: SentItem[];
}

type Detail<Kind extends string> = NonNullable<ItemOf<Kind>['detail']>;

const workout = optional(record<Detail<'workoutRegular'>>({ rpe: optional(number) }));
const appointment = record<Detail<'appointment'>>({
  startDate: text,
  endDate: text,
  trainerID: optional(number),
  trainerName: optional(text),
  isGroupAppointment: optional(flag),
  allowMove: optional(flag),
  attendents: optional(
    listOf(record<{ firstname?: string; lastname?: string }>({ firstname: optional(text), lastname: optional(text) })),
  ),
});
const cardio = record<Detail<'cardio'>>({
  exerciseID: optional(number),
  targetDetail: cardioTarget,
  distance: optional(number),
  time: optional(number),
});

/** What only items of a kind have. A session without its figures still stands; an appointment needs its times. */
const details: { [Kind in SentItem['type']]?: Form<SentItem['detail']> } = {
  workoutRegular: workout,
  workoutCircuit: workout,
  workoutInterval: workout,
  workoutVideo: workout,
  cardio: optional(cardio),
  fms: optional(record<Detail<'fms'>>({ score: optional(number) })),
  habit: optional(record<Detail<'habit'>>({ type: optional(text) })),
  appointment,
  appointmentV2: appointment,
};

const common = record<SentItem>({ id: number, type: text, status: text, title: or<string>(text, '') });
const item: Form<SentItem> = (value) => {
  const read = common(value);
  const detail = details[read.type];
  return detail ? (record<{ detail: SentItem['detail'] }>({ detail })(read) as SentItem) : read;
};
const days = record<{ calendar?: SentDay[] }>({
  calendar: listOf(record<SentDay>({ date: text, items: or(listOf(item), []) })),
});

/** What is planned and done on each day. */
export function createCalendarService(request: RequestService) {
  const { data$ } = answersOf(request);
  const getCalendarData$ = (userid: number, startDate: string, endDate: string) =>
    data$('/calendar/getList', { userid, startDate, endDate, ...request.units() }, days);
  return {
    getCalendarData$,
    /** Null: the service has nothing for this day. */
    getDay$: (userid: number, date: string) =>
      getCalendarData$(userid, date, date).pipe(map(({ calendar }) => calendar?.[0] ?? null)),
  };
}
