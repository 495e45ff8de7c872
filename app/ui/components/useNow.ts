import { useSyncExternalStore } from 'react';
import { watchClock } from '@/core/clock';
import { dayjs, type Now } from '../format/day';

/**
 * What is worked out from the clock, such as `useNow((now) => formatDateTime(date, now))`: it is worked out again as time
 * goes on, and drawn again once it reads differently. It must be a text, a number or a yes or no.
 */
export const useNow = <Value extends string | number | boolean | null | undefined>(read: (now: Now) => Value): Value =>
  useSyncExternalStore(watchClock, () => read(dayjs() as Now));
