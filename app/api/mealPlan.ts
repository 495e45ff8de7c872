import type { MealPlan } from '@/feature/mealPlans/model';
import { answersOf } from './answers';
import { number, or, orNull, record, text } from './forms';
import type { RequestService } from './requestService';

const plan = record<MealPlan>({
  mealPlanID: or(number, 0),
  mealPlanName: or<string>(text, ''),
  caloricGoal: or(orNull(number), null),
});
const found = record<{ mealPlan?: MealPlan | null }>({ mealPlan: or(plan, {}) });
/** For a client without a plan the service may answer nothing. */
const answer: typeof found = (value) => found(value || {});
const address = record<{ mealPlanPDFUrl: string }>({ mealPlanPDFUrl: text });

export function createMealPlanService(request: RequestService) {
  const { data$, data } = answersOf(request);
  return {
    get: (userid: number) => data('/mealPlan/get', { userid }, answer),
    get$: (userid: number) => data$('/mealPlan/get', { userid }, answer),
    getPDFUrl$: (userID: number) => data$('/mealPlan/getPDFUrl', { userID }, address),
  };
}
