import { toEntryError, type EntryError } from '@/base/effects/entryErrors';
import type { Action } from '@/base/effects/epic';
import { refreshCalendar } from './actions';

/**
 * Tells why an item did not load. One that is gone leaves its day, too: a tap there would find nothing again. After a
 * quiet load, what is shown stays where only the connection failed.
 */
export const toItemFailure = (cause: unknown, tell: (error: EntryError) => Action, isQuiet = false): Action[] => {
  const error = toEntryError(cause);
  if (error === 'ENTRY_DELETED') return [tell(error), refreshCalendar()];
  return isQuiet ? [] : [tell(error)];
};
