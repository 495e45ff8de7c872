import type { CustomTag } from '@/feature/userTags/model';
import { answersOf } from './answers';
import { listOf, number, or, record, text } from './forms';
import type { RequestService } from './requestService';

const tags = record<{ userTags: CustomTag[] }>({
  userTags: listOf(record<CustomTag>({ id: number, name: text, type: or<string>(text, '') })),
});

/** The business's labels for clients. */
export function createUserTagService(request: RequestService) {
  const { data$ } = answersOf(request);
  return {
    getList$: () => data$('userTag/getList', {}, tags),
  };
}
