import type { Observable, ObservableInput } from 'rxjs';
import type { DailyWorkout } from '@/api/workoutRecord';
import { saveOrEnterAnew } from '@/base/effects/entryErrors';

type Sent = Partial<Omit<DailyWorkout, 'exercises'>> & { exercises?: DailyWorkout['exercises'] | null };

/** Saves a workout of a day with all that it holds: as a new one when it was deleted meanwhile. */
export const saveOfDay = <Answer>(
  workout: Sent,
  save: (workout: Sent) => ObservableInput<Answer>,
): Observable<Answer> =>
  saveOrEnterAnew(
    () => save(workout),
    () =>
      save({
        ...workout,
        id: 0,
        exercises: workout.exercises?.map((exercise) => ({ ...exercise, dailyExerciseID: 0 })) ?? null,
      }),
  );
