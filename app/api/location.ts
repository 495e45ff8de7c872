import type { LocationRecord, OpeningHours } from '@/feature/location/model';
import { answersOf } from './answers';
import { listOf, number, or, record, text } from './forms';
import type { RequestService } from './requestService';

const location = record<LocationRecord>({
  name: or<string>(text, ''),
  type: or<string>(text, 'physical'),
  address1: or<string>(text, ''),
  phoneNumber: or<string>(text, ''),
  lat: or(number, 0),
  lng: or(number, 0),
  hours: or(listOf(record<OpeningHours>({ weekDay: text })), []),
});

/** The business's places. */
export function createLocationService(request: RequestService) {
  const { data$ } = answersOf(request);
  return {
    get$: (id?: number | null) => data$('/location/get', { id }, location),
  };
}
