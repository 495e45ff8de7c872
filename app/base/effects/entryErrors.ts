import { catchError, of, throwError, type OperatorFunction } from 'rxjs';
import { RESPONSE_CODES } from '@/api/answers';
import { getErrorResponseData } from './request';

/** Why the screen of one item has nothing to show. */
export type EntryError = 'CONNECTION_ERROR' | 'ENTRY_DELETED';

export const toEntryError = (error: unknown): EntryError =>
  getErrorResponseData(error)?.code === RESPONSE_CODES.notFound ? 'ENTRY_DELETED' : 'CONNECTION_ERROR';

/**
 * For what deletes: an item that is gone already is deleted, as when the answer to an earlier try was lost. It gives null
 * then.
 */
export const orGone = <Answer>(): OperatorFunction<Answer, Answer | null> =>
  catchError((error: unknown) => (toEntryError(error) === 'ENTRY_DELETED' ? of(null) : throwError(() => error)));
