import type { Appointment } from '@/feature/appointments/model';
import type { AppointmentItem, CalendarDay, CalendarItem } from './model';

/**
 * By their start. Their places on the day were counted in UTC, where an evening or a morning may belong to another day:
 * the first one takes the first place.
 */
function inOrder(items: readonly AppointmentItem[]): AppointmentItem[] {
  const places = items.flatMap(({ sort }) => sort ?? []).sort((a, b) => a - b);
  return [...items]
    .sort((a, b) => a.detail.startDate.localeCompare(b.detail.startDate))
    .map((item, index) => (places[index] === undefined ? item : { ...item, sort: places[index] }));
}

/** Appointments in days; those of a day by their start. */
export function convertCalendarAppointments(items: readonly AppointmentItem[]): CalendarDay[] {
  const days = new Map<string, AppointmentItem[]>();
  for (const item of items) {
    const date = item.detail.startDate.slice(0, 10);
    days.set(date, [...(days.get(date) ?? []), item]);
  }
  return [...days].map(([date, ofDay]) => ({ date, items: inOrder(ofDay) }));
}

/** A trainer's own appointments, in local time, as days of the calendar. */
export const convertAppointments = (appointments: readonly Appointment[]): CalendarDay[] =>
  convertCalendarAppointments(
    appointments.map(({ id, startDate, endDate, userID, attendents = [], appointmentType }) => ({
      id,
      type: 'appointment',
      status: 'scheduled',
      title: appointmentType?.name ?? '',
      fromProgram: false,
      detail: {
        startDate,
        endDate,
        trainerID: userID,
        attendents,
        isGroupAppointment: appointmentType?.isGroupAppointment,
        allowMove: true,
      },
    })),
  );

/** On a day that both have, the items of the first list come first. */
export function combineCalendarItems(first: readonly CalendarDay[], second: readonly CalendarDay[]): CalendarDay[] {
  const days = new Map<string, CalendarItem[]>();
  for (const { date, items } of [...first, ...second]) days.set(date, [...(days.get(date) ?? []), ...items]);
  return [...days].map(([date, items]) => ({ date, items })).sort((a, b) => a.date.localeCompare(b.date));
}
