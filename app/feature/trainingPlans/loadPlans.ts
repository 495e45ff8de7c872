import { forkJoin, mergeMap, type Observable } from 'rxjs';
import * as User from '@/base/account/selectors';
import type { Action } from '@/base/effects/epic';
import { fetchMealPlanDataSuccess } from '@/feature/mealPlans/actions';
import { getUserProgramFlag } from '@/feature/programs/actions';
import type { RootState, ServiceRegistry } from '@/root/types';
import { fetchTrainingPlanDataSuccess } from './actions';

/** Loads a user's meal plan and phases, both or neither. */
export function getMealAndTrainingPlan(
  { mealPlanService, trainingPlanService }: Pick<ServiceRegistry, 'mealPlanService' | 'trainingPlanService'>,
  state: RootState,
  userId: number,
): Observable<Action> {
  return forkJoin([mealPlanService.get(userId), trainingPlanService.getAll(userId)]).pipe(
    mergeMap(([mealPlan, phases]) => [
      fetchMealPlanDataSuccess(mealPlan, userId),
      fetchTrainingPlanDataSuccess(phases, userId, User.isTrainer(state)),
      getUserProgramFlag(),
    ]),
  );
}
