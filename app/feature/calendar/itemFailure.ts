import { toEntryError, type EntryError } from '@/base/effects/entryErrors';
import type { Action } from '@/base/effects/epic';
import { refreshCalendar } from './actions';

/** Tells why an item did not load. One that is gone leaves its day, too: a tap there would find nothing again. */
export const toItemFailure = (cause: unknown, tell: (error: EntryError) => Action): Action[] => {
  const error = toEntryError(cause);
  return error === 'ENTRY_DELETED' ? [tell(error), refreshCalendar()] : [tell(error)];
};
