import type { Observable } from 'rxjs';
import type { Action } from '@/base/effects/epic';
import { startWithEndWith } from '@/base/effects/request';
import { showWorkoutProgress } from './actions';

/** Shows that something is under way with a workout of a day or of the plan. The work ends its own failures. */
export const whileWorkoutLoads = (id: number, work$: Observable<Action>): Observable<Action> =>
  startWithEndWith(showWorkoutProgress(true, id), showWorkoutProgress(false, id))(work$);
