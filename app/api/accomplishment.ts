import type { Accomplishment } from '@/feature/dashboard/achievements';
import { answersOf } from './answers';
import type { RequestService } from './requestService';

/** What a client has reached. */
export function createAccomplishmentsService(request: RequestService) {
  const { data$ } = answersOf(request);
  return {
    getAccomplishmentsList$: (userID: number, start?: number, count?: number) =>
      data$<{ accomplishments: Accomplishment[] }>('/accomplishment/getList', {
        userID,
        start,
        count,
      }),
  };
}
