import { answersOf } from './answers';
import type { RequestService } from './requestService';

/** The outside scales and watches. */
export function createWithingsService(request: RequestService) {
  const { data$ } = answersOf(request);
  return {
    sync$: () => data$<object>('/withings/sync'),
    getStatus$: () => data$<object>('/withings/getstatus'),
  };
}
