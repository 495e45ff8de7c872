import { answersOf } from './answers';
import type { RequestService } from './requestService';

/** The outside activity trackers. */
export function createFitbitService(request: RequestService) {
  const { data$ } = answersOf(request);
  return {
    sync$: () => data$<object>('/fitbit/sync'),
    getStatus$: () => data$<object>('/fitbit/getstatus'),
  };
}
