import { answersOf } from './answers';
import type { RequestService } from './requestService';

export function createMealPlanService(request: RequestService) {
  const { data$, data } = answersOf(request);
  return {
    get: (userid: number) => data<{ mealPlan: object | null }>('/mealPlan/get', { userid }),
    get$: (userid: number) => data$<{ mealPlan: object | null }>('/mealPlan/get', { userid }),
    getPDFUrl$: (userID: number) => data$<{ mealPlanPDFUrl: string }>('/mealPlan/getPDFUrl', { userID }),
  };
}
