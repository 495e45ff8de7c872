import type { Goal } from '@/feature/goals/model';
import type { NutritionTargets } from '@/feature/nutrition/model';
import { answersOf } from './answers';
import { anyRecord, listOf, number, or, orEmpty, orNull, record, text } from './forms';
import type { RequestService } from './requestService';

const goals = orEmpty(
  record<{ goals: Goal[]; total: number }>({
    goals: listOf(record<Goal>({ id: number, type: text })),
    total: or(number, 0),
  }),
);
const targets = orNull<NutritionTargets>(anyRecord);

export function createGoalService(request: RequestService) {
  const { answer$ } = answersOf(request);
  return {
    get$: (userID: number, achieved = false, start = 0, count = 20) =>
      answer$('goal/getList', { userID, unitWeight: request.units().unitWeight, achieved, start, count }, goals),
    getNutrition$: (userID: number) => answer$('/goal/getNutrition', { userID }, targets),
    delete$: (id: number) => answer$('/goal/delete', { id }),
    add$: (userID: number, type: string, goal: object) => answer$('/goal/add', { userID, type, ...goal }),
    set$: (id: number, goal: object) => answer$('/goal/set', { id, ...goal }),
    setProgress$: (id: number, progress: number) => answer$('/goal/setProgress', { id, progress }),
  };
}
