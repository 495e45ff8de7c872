import type { Call, Operations } from '../call';
import { addDays } from '../data/clock';
import { POSES } from '../data/photos';
import { totalScore } from '../data/health';
import { day, number } from '../fields';
import { toUnitFor } from '../units';
import { appointmentRow, byStart } from './appointment';

interface CalendarItem {
  id: number;
  date: string;
  type: string;
  status: string;
  title: string;
  detail?: object;
  [field: string]: unknown;
}

/** Everything that stands on a client's days, gathered from the records that own it. */
function itemsOf(call: Call, userID: number): CalendarItem[] {
  const { data, units } = call;
  const { training, cardio, health, photos, nutrition, goals, exercises, office, community } = data;
  const own = <T extends { userID: number }>(rows: T[]) => rows.filter((row) => row.userID === userID);
  const { countComments } = community;
  const distance = (value: number | null, exerciseID: number) =>
    value === null ? null : toUnitFor(exerciseID)(value, units.unitDistance);

  const photoDays = new Map(
    own(photos.photos.rows)
      .sort((a, b) => POSES.indexOf(b.pose) - POSES.indexOf(a.pose))
      .map(({ date, id }) => [date, id]),
  );
  return [
    ...own(training.dailyWorkouts.rows).map(({ id, date, type, status, name, fromProgram, createdBy, rpe }) => ({
      id,
      date,
      type,
      status,
      title: name,
      fromProgram,
      createdBy,
      numberOfComments: countComments(id),
      detail: { rpe },
    })),
    ...own(cardio.rows).map(({ id, date, status, exerciseID, fromProgram, createdBy, ...result }) => ({
      id,
      date,
      type: 'cardio',
      status,
      title: exercises.find(exerciseID)?.name ?? '',
      fromProgram,
      createdBy,
      numberOfComments: countComments(id),
      detail: {
        exerciseID,
        targetDetail: result.targetDetail,
        time: result.time,
        distance: distance(result.distance, exerciseID),
      },
    })),
    ...own(health.bodyStats.rows).map(({ id, date, status }) => ({
      id,
      date,
      type: 'bodyStat',
      status,
      title: 'Body Stats',
      numberOfComments: countComments(id),
    })),
    ...own(health.assessments.rows).map((assessment) => ({
      id: assessment.id,
      date: assessment.date,
      type: 'fms',
      status: assessment.status,
      title: 'FMS',
      detail: { score: totalScore(assessment) },
    })),
    ...[...photoDays].map(([date, id]) => ({ id, date, type: 'photo', status: 'tracked', title: 'Progress Photos' })),
    ...own(photos.reminders.rows).map(({ id, date, type }) => ({
      id,
      date,
      type,
      status: 'scheduled',
      title: 'Take Progress Photos',
    })),
    ...own(nutrition.rows).map(({ id, date, calories }) => ({
      id,
      date,
      type: 'nutrition',
      status: 'tracked',
      title: 'Daily Nutrition',
      subtitle: `${calories} cal`,
      numberOfComments: countComments(id),
    })),
    ...own(goals.habits.rows).flatMap((habit) =>
      goals.daysOf(habit.id).map(({ id, date, status }) => ({
        id,
        date,
        type: 'habit',
        status,
        title: habit.name,
        detail: { type: habit.type },
      })),
    ),
    ...office.appointments.rows
      .filter(({ attendents }) => attendents.includes(userID))
      .sort(byStart)
      .map((appointment) => {
        const { id, startDate, endDate, appointmentType, attendents } = appointmentRow(call, appointment);
        const trainer = data.account(appointment.userID)?.profile;
        return {
          id,
          date: startDate.slice(0, 10),
          type: 'appointmentV2',
          status: 'scheduled',
          title: appointmentType?.name ?? '',
          detail: {
            startDate,
            endDate,
            trainerID: appointment.userID,
            attendents,
            allowMove: false,
            isGroupAppointment: appointmentType?.isGroupAppointment,
            trainerName: `${trainer?.firstName} ${trainer?.lastName}`,
          },
        };
      }),
  ];
}

export const calendarOperations: Operations = {
  'calendar/getList': (call) => {
    const { body } = call;
    const [startDate, endDate] = [day(body, 'startDate'), day(body, 'endDate')];
    // The date of an appointment is that of its time in UTC. Where the client lives, the day may be the one beside it.
    const [dayBefore, dayAfter] = [addDays(startDate, -1), addDays(endDate, 1)];
    const toNearest = (date: string) => (date === dayBefore ? startDate : date === dayAfter ? endDate : date);
    const days = new Map<string, object[]>();
    for (const { date: ownDate, ...item } of itemsOf(call, number(body, 'userid'))) {
      const date = item.type === 'appointmentV2' ? toNearest(ownDate) : ownDate;
      if (date < startDate || date > endDate) continue;
      const items = days.get(date) ?? [];
      items.push({ sort: items.length + 1, fromProgram: false, numberOfComments: 0, ...item });
      days.set(date, items);
    }
    return {
      calendar: [...days].map(([date, items]) => ({ date, items })).sort((a, b) => a.date.localeCompare(b.date)),
    };
  },
};
