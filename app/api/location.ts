import { answersOf } from './answers';
import type { RequestService } from './requestService';

/** The business's places. */
export function createLocationService(request: RequestService) {
  const { data$ } = answersOf(request);
  return {
    get$: (id: number) => data$<{ id: number; name: string }>('/location/get', { id }),
  };
}
