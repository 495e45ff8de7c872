import type { MealPlan } from '@/feature/mealPlans/model';
import { answersOf } from './answers';
import { number, or, orEmpty, orNull, record, text } from './forms';
import type { RequestService } from './requestService';

const plan = record<MealPlan>({
  mealPlanID: or(number, 0),
  mealPlanName: or<string>(text, ''),
  caloricGoal: or(orNull(number), null),
});
const answer = orEmpty(record<{ mealPlan?: MealPlan | null }>({ mealPlan: or(plan, {}) }));
const address = record<{ mealPlanPDFUrl: string }>({ mealPlanPDFUrl: text });

export function createMealPlanService(request: RequestService) {
  const { data$, data } = answersOf(request);
  return {
    get: (userid: number) => data('/mealPlan/get', { userid }, answer),
    get$: (userid: number) => data$('/mealPlan/get', { userid }, answer),
    getPDFUrl$: (userID: number) => data$('/mealPlan/getPDFUrl', { userID }, address),
  };
}
