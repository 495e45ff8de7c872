import type { DailyNutrition, NutritionFood, NutritionMeal } from '@/feature/nutrition/model';
import { answersOf } from './answers';
import { listOf, number, optional, or, orNull, record, text } from './forms';
import type { RequestService } from './requestService';

const food = record<NutritionFood>({
  name: text,
  brand: or<string>(text, ''),
  unit: or<string>(text, ''),
  calories: or(number, 0),
});
const meal = record<NutritionMeal>({ name: text, foods: or(listOf(food), []) });
const day = record<DailyNutrition>({ date: text, meals: optional(listOf(meal)) });
const days = record<{ nutrition?: DailyNutrition[] }>({ nutrition: listOf(day) });
/** Of a day without food there may be nothing. */
const oneDay = record<{ nutrition: DailyNutrition | null }>({ nutrition: or(orNull(day), null) });

/** What was eaten on a day. */
export function createDailyNutritionService(request: RequestService) {
  const { answer$, data$, data } = answersOf(request);
  return {
    get: (userid: number, date: string) => data('/dailyNutrition/get', { userid, date }, oneDay),
    getById$: (id: number) => data$('/dailyNutrition/get', { id }, oneDay),
    get$: (userID: number, date: string) => data$('/dailyNutrition/get', { userID, date }, oneDay),
    getList$: (userID: number, startDate: string, endDate: string) =>
      answer$('/dailyNutrition/getList', { userID, startDate, endDate }, days),
  };
}
