import { answersOf } from './answers';
import { record } from './forms';
import type { RequestService } from './requestService';

/** The outside activity trackers. */
export function createFitbitService(request: RequestService) {
  const { data$ } = answersOf(request);
  return {
    /** It has a code when it runs. */
    sync$: () => data$('/fitbit/sync', {}, record<{ code?: number }>({}), 'all'),
    /** `lastSyncedAt` is UTC, and empty before the first time. */
    getStatus$: () => data$('/fitbit/getstatus', {}, record<{ lastSyncedAt?: string | null }>({})),
  };
}
