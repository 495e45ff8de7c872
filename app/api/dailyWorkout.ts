import { answersOf, RESPONSE_CODES } from './answers';
import { FormError, listOf, number, or, record, text, withId, type Form } from './forms';
import type { RequestService } from './requestService';
import { dailyWorkout, type DailyWorkout, type SavedWorkouts } from './workoutRecord';

/** With code 404 the workout is gone, and no list comes. */
interface DailyWorkouts {
  code?: number;
  dailyWorkouts: DailyWorkout[];
}
const workouts = record<DailyWorkouts>({ dailyWorkouts: listOf(dailyWorkout) });
const note = record<{ note: string }>({ note: or<string>(text, '') });
/** A workout that was there keeps its id where the answer names none. */
const saved = record<SavedWorkouts>({ dailyWorkoutIDs: listOf(number) });
const added: Form<SavedWorkouts> = (value) => {
  const answer = saved(value);
  if (answer.dailyWorkoutIDs.length === 0) throw new FormError('no id');
  return answer;
};

const SET = '/dailyWorkout/set';

/** Workouts of a day. Creating, saving and moving them are one operation. */
export function createDailyWorkoutService(request: RequestService) {
  const { answer$, data } = answersOf(request);
  return {
    get: (userId: number, ids: number[]) =>
      data('/dailyWorkout/get', { userId, ids }, workouts, [RESPONSE_CODES.notFound]),
    get$: (userId: number, ids: number[]) =>
      answer$('/dailyWorkout/get', { userId, ids }, workouts, [RESPONSE_CODES.notFound]),
    getNote$: (id: number) => answer$('/dailyWorkout/getNote', { id }, note),
    saveNote$: (id: number, note: string) => answer$('/dailyWorkout/saveNote', { id, note }),
    set: (changed: { dailyWorkouts: object[] }) => data(SET, changed, saved),
    /** With the user's units. An empty list of exercises is sent as null. */
    save: (changed: { dailyWorkouts: object[] }) => data(SET, { ...changed, ...request.units() }, saved),
    set$: (changed: { dailyWorkouts: object[] }) => answer$(SET, { ...changed, ...request.units() }, saved),
    add: (workoutID: number, date: string, userID: number, messageID?: number | null) =>
      data(SET, { dailyWorkouts: [{ id: 0, workoutID, date, userID, messageID }] }, added),
    moveToDate$: (id: number, userID: number, date: string) => answer$(SET, { dailyWorkouts: [{ id, userID, date }] }),
    delete$: (ids: number[], userID: number) => answer$('/dailyWorkout/delete', { ids, userID }),
    setStatus$: (id: number, userID: number, status: string) =>
      answer$('/dailyWorkout/setStatus', { id, userID, status }, withId),
  };
}
