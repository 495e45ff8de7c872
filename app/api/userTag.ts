import { answersOf } from './answers';
import type { RequestService } from './requestService';

/** The business's labels for clients. */
export function createUserTagService(request: RequestService) {
  const { data$ } = answersOf(request);
  return {
    getList$: () => data$<{ userTags: { id: number; name: string; type: string }[] }>('userTag/getList'),
  };
}
