import type { Observable } from 'rxjs';
import { whileBusy } from '@/base/busy/whileBusy';
import type { Action } from '@/base/effects/epic';
import { busyWorkout } from './selectors';

/** Shows that something is under way with a workout of a day or of the plan. */
export const whileWorkoutLoads = (id: number, work$: Observable<Action>): Observable<Action> =>
  whileBusy(busyWorkout(id), work$);
