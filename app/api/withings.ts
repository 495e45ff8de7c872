import { answersOf } from './answers';
import { record } from './forms';
import type { RequestService } from './requestService';

/** The outside scales and watches. */
export function createWithingsService(request: RequestService) {
  const { data$ } = answersOf(request);
  return {
    sync$: () => data$('/withings/sync', {}, record<{ code?: number }>({}), 'all'),
    /** `lastSyncedAt` is UTC, and empty before the first time. */
    getStatus$: () => data$('/withings/getstatus', {}, record<{ lastSyncedAt?: string | null }>({})),
  };
}
