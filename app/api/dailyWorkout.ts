import { answersOf } from './answers';
import type { RequestService } from './requestService';

interface DailyWorkouts {
  dailyWorkouts: { id: number }[];
}
/** "brokenRecords" and "milestoneWorkout" tell what the user reached with this workout. */
interface Saved {
  dailyWorkoutIDs: number[];
  brokenRecords?: unknown[];
  milestoneWorkout?: unknown;
}

const SET = '/dailyWorkout/set';

/** Workouts of a day. Creating, saving and moving them are one operation. */
export function createDailyWorkoutService(request: RequestService) {
  const { answer$, data } = answersOf(request);
  return {
    get: (userId: number, ids: number[]) => data<DailyWorkouts>('/dailyWorkout/get', { userId, ids }),
    get$: (userId: number, ids: number[]) => answer$<DailyWorkouts>('/dailyWorkout/get', { userId, ids }),
    getNote$: (id: number) => answer$<{ note: string }>('/dailyWorkout/getNote', { id }),
    saveNote$: (id: number, note: string) => answer$('/dailyWorkout/saveNote', { id, note }),
    set: (workouts: { dailyWorkouts: object[] }) => data<Saved>(SET, workouts),
    set$: (workouts: { dailyWorkouts: object[] }) => answer$<Saved>(SET, { ...workouts, ...request.units() }),
    add: (workoutID: number, date: string, userID: number, messageID?: number | null) =>
      data<Saved>(SET, { dailyWorkouts: [{ id: 0, workoutID, date, userID, messageID }] }),
    moveToDate$: (id: number, userID: number, date: string) =>
      answer$<Saved>(SET, { dailyWorkouts: [{ id, userID, date }] }),
    delete$: (ids: number[], userID: number) => answer$('/dailyWorkout/delete', { ids, userID }),
    setStatus$: (id: number, userID: number, status: string) =>
      answer$<{ id: number }>('/dailyWorkout/setStatus', { id, userID, status }),
  };
}
