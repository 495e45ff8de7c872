import type { DailyNutrition } from '@/feature/nutrition/model';
import { answersOf } from './answers';
import { listOf, number, record, text } from './forms';
import type { RequestService } from './requestService';

const days = record<{ nutrition?: DailyNutrition[] }>({
  nutrition: listOf(record<DailyNutrition>({ id: number, date: text })),
});

interface NutritionDay {
  nutrition: { id: number; numberOfComments?: number } | null;
}

/** What was eaten on a day. */
export function createDailyNutritionService(request: RequestService) {
  const { answer$, data$, data } = answersOf(request);
  return {
    get: (userid: number, date: string) => data<NutritionDay>('/dailyNutrition/get', { userid, date }),
    getById$: (id: number) => data$<NutritionDay>('/dailyNutrition/get', { id }),
    get$: (userID: number, date: string) => data$<NutritionDay>('/dailyNutrition/get', { userID, date }),
    getList$: (userID: number, startDate: string, endDate: string) =>
      answer$('/dailyNutrition/getList', { userID, startDate, endDate }, days),
  };
}
