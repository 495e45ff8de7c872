import type { CardioEntry, CardioFields, CardioTargetDetail } from '@/feature/cardio/model';
import type { BrokenRecord } from '@/feature/summary/model';
import { answersOf, RESPONSE_CODES } from './answers';
import { anyRecord, number, optional, record, text, withId, type Form } from './forms';
import type { RequestService } from './requestService';

interface SavedCardio {
  /** Of the entry. */
  id: number;
  brokenRecord?: BrokenRecord | null;
  /** So many sessions are done now, where that is worth a celebration. */
  milestoneCardio?: number | null;
}
const saved = record<SavedCardio>({ id: number });

/** One without a type is none. */
export const cardioTarget = optional(record<CardioTargetDetail>({ type: number as Form<never> }));
const entry = record<CardioEntry>({
  id: number,
  userID: number,
  exerciseID: number,
  name: text,
  date: text,
  status: text,
  targetDetail: cardioTarget,
});
/** Null when there is none any more. */
const found: Form<CardioEntry | null> = (value) =>
  (anyRecord(value) as { code?: number }).code === RESPONSE_CODES.notFound ? null : entry(value);

/** Cardio sessions of a day. */
export function createCardioService(request: RequestService) {
  const { data } = answersOf(request);
  return {
    add: (userID: number, exerciseID: number, date: string, targetDetail?: object | null) =>
      data('dailyCardio/add', { userID, exerciseID, date, targetDetail, ...request.units() }, withId),
    get: (userID: number, id: number) =>
      data('dailyCardio/get', { userID, id, ...request.units() }, found, [RESPONSE_CODES.notFound]),
    delete: (userID: number, id: number) => data('dailyCardio/delete', { userID, id }),
    set: (userID: number, changed: { id: number } & CardioFields) =>
      data('/dailyCardio/set', { userID, ...changed, ...request.units() }, saved),
  };
}
