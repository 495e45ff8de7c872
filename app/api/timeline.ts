import type { ActivityData, TimelineActivity } from '@/feature/timeline/model';
import { answersOf } from './answers';
import { listOf, number, optional, or, record, text } from './forms';
import type { RequestService } from './requestService';

const names = { firstName: or<string>(text, ''), lastName: or<string>(text, '') };
const activity = record<TimelineActivity>({
  id: number,
  type: text,
  date: text,
  user: or<TimelineActivity['user']>(record<NonNullable<TimelineActivity['user']>>({ id: number, ...names }), null),
  data: or(
    record<ActivityData>({
      dailyWorkout: optional(
        // Cardio may come without a name, and is told without one.
        record<NonNullable<ActivityData['dailyWorkout']>>({ id: number, name: or<string>(text, 'a workout') }),
      ),
      trainer: optional(record<NonNullable<ActivityData['trainer']>>(names)),
    }),
    {},
  ),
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
