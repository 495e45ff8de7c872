import { answersOf } from './answers';
import { record } from './forms';
import type { RequestService } from './requestService';

/** The outside meal tracker. */
export function createMfpService(request: RequestService) {
  const { data$ } = answersOf(request);
  return {
    /** Code "0", a text: it ran. */
    sync$: () => data$('/mfp/sync', {}, record<{ code?: string }>({}), 'all'),
    getStatus$: () => data$<object>('/mfp/getStatus'),
    /** Code 0, a number: done. The tracker refuses with 999. */
    enableDiaryShare$: ({ diaryShare }: { diaryShare: unknown }) =>
      data$('/mfp/enableDiaryShare', { diaryShare }, record<{ code?: number }>({})),
  };
}
