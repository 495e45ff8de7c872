import type { Account } from './accounts';
import { weeksOfProgress, type Clock } from './clock';
import { CARDIO } from './exercises';
import { createTable } from './table';
import type { Person } from './workouts';

/** One cardio session; distance in km, speed in km per hour, time in seconds. */
export interface CardioEntry {
  id: number;
  userID: number;
  exerciseID: number;
  date: string;
  status: 'scheduled' | 'tracked' | 'checkedIn';
  targetDetail: object | null;
  time: number | null;
  distance: number | null;
  speed: number | null;
  level: number | null;
  calories: number | null;
  fromProgram: boolean;
  createdBy: Person;
}

export const createCardio = (newID: () => number) => createTable<CardioEntry>('cardio session', newID);

export const NO_RESULTS = { time: null, distance: null, speed: null, level: null, calories: null };

/** Runs on Saturdays, a ride or a row in between, the next ones planned. */
export function seedCardio(
  cardio: ReturnType<typeof createCardio>,
  clock: Clock,
  client: Account,
  createdBy: Person,
  weeks: number,
) {
  for (let day = -weeks * 7; day <= 13; day++) {
    const weekDay = clock.now().add(day, 'day').day();
    const isLong = weekDay === 6;
    if (!isLong && weekDay !== 4) continue;
    const week = Math.floor((day + weeks * 7) / 7);
    const exerciseID = isLong ? CARDIO.running : week % 2 === 0 ? CARDIO.cycling : CARDIO.rowing;
    const gain = weeksOfProgress(week, weeks);
    const distance = isLong ? 6 + gain * 0.5 : exerciseID === CARDIO.cycling ? 14 + gain * 0.3 : 4 + gain * 0.1;
    const pace = isLong ? 378 - gain * 3 : exerciseID === CARDIO.cycling ? 165 : 270;
    const isDone = day < 0;
    cardio.add({
      userID: client.id,
      exerciseID,
      date: clock.day(day),
      status: isDone ? 'tracked' : 'scheduled',
      targetDetail: isLong
        ? { type: 1, distance: Math.round(distance), distanceUnit: 'km' }
        : { type: 30, time: 2400, zone: 3 },
      fromProgram: false,
      createdBy,
      ...NO_RESULTS,
      ...(isDone && {
        distance,
        time: Math.round(distance * pace),
        calories: Math.round(distance * (isLong ? 66 : 28)),
      }),
    });
  }
}
