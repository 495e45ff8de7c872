import { answersOf, type Result } from './answers';
import type { RequestService } from './requestService';

interface SavedCardio extends Result {
  id: number;
  brokenRecord?: unknown;
  milestoneCardio?: unknown;
}

/** Cardio sessions of a day. */
export function createCardioService(request: RequestService) {
  const { answer$, data } = answersOf(request);
  return {
    add: (userID: number, exerciseID: number, date: string, targetDetail?: object | null) =>
      data<{ id: number }>('dailyCardio/add', { userID, exerciseID, date, targetDetail, ...request.units() }),
    get: (userID: number, id: number) =>
      data<Result & { id: number }>('dailyCardio/get', { userID, id, ...request.units() }),
    delete: (userID: number, id: number) => data<Result>('dailyCardio/delete', { userID, id }),
    set: (userID: number, entry: object) =>
      data<SavedCardio>('/dailyCardio/set', { userID, ...entry, ...request.units() }),
    set$: (userID: number, entry: object) =>
      answer$<SavedCardio>('/dailyCardio/set', { userID, ...entry, ...request.units() }),
  };
}
