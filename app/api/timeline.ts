import type { TimelineActivity } from '@/feature/timeline/model';
import { answersOf } from './answers';
import { listOf, number, or, record, text } from './forms';
import type { RequestService } from './requestService';

const activity = record<TimelineActivity>({
  id: number,
  type: text,
  date: text,
  user: or<TimelineActivity['user']>(
    record<NonNullable<TimelineActivity['user']>>({
      id: number,
      firstName: or<string>(text, ''),
      lastName: or<string>(text, ''),
    }),
    null,
  ),
  data: or(record<TimelineActivity['data']>({}), {}),
});
const activities = record<{ items: TimelineActivity[] }>({ items: listOf(activity) });

/** What a trainer's clients have done. */
export function createTimelineService(request: RequestService) {
  const { data$ } = answersOf(request);
  return {
    /** Newest first. */
    getList$: (query: object) => data$('timeline/getList', query, activities),
  };
}
