import { answersOf } from './answers';
import { flag, or, record } from './forms';
import type { RequestService } from './requestService';

export interface MfpStatus {
  connected: boolean;
  diaryShare: boolean;
  /** UTC */
  lastSyncedAt?: string | null;
}
const status = record<MfpStatus>({ connected: or(flag, false), diaryShare: or(flag, false) });

/** The outside meal tracker. */
export function createMfpService(request: RequestService) {
  const { data$ } = answersOf(request);
  return {
    /** Code "0", a text: it ran. */
    sync$: () => data$('/mfp/sync', {}, record<{ code?: string }>({}), 'all'),
    getStatus$: () => data$('/mfp/getStatus', {}, status),
    /** Code 0, a number: done. The tracker refuses with 999. */
    enableDiaryShare$: ({ diaryShare }: { diaryShare: unknown }) =>
      data$('/mfp/enableDiaryShare', { diaryShare }, record<{ code?: number }>({})),
  };
}
