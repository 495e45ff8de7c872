import { answersOf } from './answers';
import type { RequestService } from './requestService';

/** What a trainer's clients have done. */
export function createTimelineService(request: RequestService) {
  const { data$ } = answersOf(request);
  return {
    getList$: (query: object) => data$<{ items: object[] }>('timeline/getList', query),
  };
}
