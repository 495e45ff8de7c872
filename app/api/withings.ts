import { answersOf } from './answers';
import { record } from './forms';
import type { RequestService } from './requestService';

/** The outside scales and watches. */
export function createWithingsService(request: RequestService) {
  const { data$ } = answersOf(request);
  return {
    sync$: () => data$('/withings/sync', {}, record<{ code?: number }>({}), 'all'),
    getStatus$: () => data$<object>('/withings/getstatus'),
  };
}
