import type { NutritionTargets } from '@/feature/nutrition/model';
import { answersOf } from './answers';
import { anyRecord, orNull } from './forms';
import type { RequestService } from './requestService';

const targets = orNull<NutritionTargets>(anyRecord);

export function createGoalService(request: RequestService) {
  const { answer$ } = answersOf(request);
  return {
    get$: (userID: number, achieved = false, start = 0, count = 20) =>
      answer$<{ goals: { id: number; type: string }[]; total: number }>('goal/getList', {
        userID,
        unitWeight: request.units().unitWeight,
        achieved,
        start,
        count,
      }),
    getNutrition$: (userID: number) => answer$('/goal/getNutrition', { userID }, targets),
    delete$: (id: number) => answer$('/goal/delete', { id }),
    add$: (userID: number, type: string, goal: object) => answer$('/goal/add', { userID, type, ...goal }),
    set$: (id: number, goal: object) => answer$('/goal/set', { id, ...goal }),
    setProgress$: (id: number, progress: number) => answer$('/goal/setProgress', { id, progress }),
  };
}
