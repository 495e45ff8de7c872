import type { LocationRecord, OpeningHours } from '@/feature/location/model';
import { answersOf } from './answers';
import { listOf, or, record, text } from './forms';
import type { RequestService } from './requestService';

const location = record<LocationRecord>({
  hours: or(listOf(record<OpeningHours>({ weekDay: text })), []),
});

/** The business's places. */
export function createLocationService(request: RequestService) {
  const { data$ } = answersOf(request);
  return {
    get$: (id?: number | null) => data$('/location/get', { id }, location),
  };
}
