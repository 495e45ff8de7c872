import { catchError, defer, throwError, type Observable, type ObservableInput } from 'rxjs';
import { setParams } from '@/navigation/actions';
import type { RouteName } from '@/navigation/model';
import type { RootState } from '@/root/types';
import type { Action } from './epic';
import { getErrorResponseData, isGone } from './request';

/** Why the screen of one item has nothing to show. */
export type EntryError = 'CONNECTION_ERROR' | 'ENTRY_DELETED';

export const toEntryError = (error: unknown): EntryError =>
  isGone(getErrorResponseData(error)) ? 'ENTRY_DELETED' : 'CONNECTION_ERROR';

/** What was entered for an item that somebody has deleted meanwhile is not lost with it: `enterAnew` makes another one of it. */
export const saveOrEnterAnew = <Answer>(
  save: () => ObservableInput<Answer>,
  enterAnew: () => ObservableInput<Answer>,
): Observable<Answer> =>
  defer(save).pipe(
    catchError((error: unknown) => (toEntryError(error) === 'ENTRY_DELETED' ? enterAnew() : throwError(() => error))),
  );

/** An item can go on under a new id, when it was entered anew, say. So do its screens that are still open. */
export const followItem = (
  { nav }: Pick<RootState, 'nav'>,
  screens: readonly RouteName[],
  oldId: number,
  id: number,
): Action[] =>
  nav.routes.flatMap(({ key, routeName, params }) => {
    const name = ['id', 'workoutId'].find((one) => params?.[one] === oldId);
    return name && id !== oldId && screens.includes(routeName) ? [setParams(key, { [name]: id })] : [];
  });
