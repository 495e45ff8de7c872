import type { Accomplishment } from '@/feature/dashboard/achievements';
import { answersOf } from './answers';
import { listOf, number, record, text, type Form } from './forms';
import type { RequestService } from './requestService';

const accomplishment = record<{ accomplishmentID: number; itemDate: string; type: string }>({
  accomplishmentID: number,
  itemDate: text,
  type: text,
}) as Form<Accomplishment>;
const accomplishments = record<{ accomplishments: Accomplishment[] }>({ accomplishments: listOf(accomplishment) });

/** What a client has reached. */
export function createAccomplishmentsService(request: RequestService) {
  const { data$ } = answersOf(request);
  return {
    getAccomplishmentsList$: (userID: number, start?: number, count?: number) =>
      data$('/accomplishment/getList', { userID, start, count }, accomplishments),
  };
}
