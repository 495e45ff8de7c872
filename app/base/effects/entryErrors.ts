import { catchError, defer, throwError, type Observable, type ObservableInput } from 'rxjs';
import { RESPONSE_CODES } from '@/api/answers';
import { getErrorResponseData } from './request';

/** Why the screen of one item has nothing to show. */
export type EntryError = 'CONNECTION_ERROR' | 'ENTRY_DELETED';

export const toEntryError = (error: unknown): EntryError =>
  getErrorResponseData(error)?.code === RESPONSE_CODES.notFound ? 'ENTRY_DELETED' : 'CONNECTION_ERROR';

/** What was entered for an item that somebody has deleted meanwhile is not lost with it: `enterAnew` makes another one of it. */
export const saveOrEnterAnew = <Answer>(
  save: () => ObservableInput<Answer>,
  enterAnew: () => ObservableInput<Answer>,
): Observable<Answer> =>
  defer(save).pipe(
    catchError((error: unknown) => (toEntryError(error) === 'ENTRY_DELETED' ? enterAnew() : throwError(() => error))),
  );
