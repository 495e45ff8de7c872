import { answersOf } from './answers';
import type { RequestService } from './requestService';

/** The outside meal tracker. */
export function createMfpService(request: RequestService) {
  const { data$ } = answersOf(request);
  return {
    /** Code "0", a text: it ran. */
    sync$: () => data$<{ code?: string }>('/mfp/sync'),
    getStatus$: () => data$<object>('/mfp/getStatus'),
    /** Code 0, a number: done. 999: the tracker refused. */
    enableDiaryShare$: ({ diaryShare }: { diaryShare: unknown }) =>
      data$<{ code?: number }>('/mfp/enableDiaryShare', { diaryShare }),
  };
}
