import {
  concat,
  defer,
  EMPTY,
  filter,
  from,
  map,
  of,
  switchMap,
  timer,
  type Observable,
  type ObservableInput,
} from 'rxjs';
import * as User from '@/base/account/selectors';
import { ofAction, type Action } from '@/base/effects/epic';
import { forShownUser } from '@/base/effects/forShownUser';
import { orFail } from '@/base/effects/orFail';
import type { AppEpic, RootState, ServiceRegistry } from '@/root/types';
import { mayLoadNext, type Page, type PagedListOf } from './model';

interface Wanted<Query> {
  userID: number;
  query: Query | undefined;
  /** For services that count rows, from 0. */
  start: number;
  /** For services that count pages, from 1. */
  page: number;
}

/** The effect of a paged list: one load at a time, and a new first page ends any other. */
export const loadPages =
  <Row extends { id: unknown }, Query>(
    list: PagedListOf<Row, Query>,
    ask: (wanted: Wanted<Query>, services: ServiceRegistry, state: RootState) => ObservableInput<Page<Row>>,
  ): AppEpic =>
  (action$, store, services) => {
    const { begun, arrived, failed, stopped } = list.told;
    const now = () => list.read(store.getState());

    const load = (part: 'first' | 'next'): Observable<Action> =>
      defer(() => {
        const shown = now().rows.length;
        return concat(
          of(begun({ part, userID: User.openAccountId(store.getState()) })),
          forShownUser(store, (userID) => {
            const { query, start, pages } = now();
            const place = part === 'first' ? { start: 0, page: 1 } : { start, page: pages + 1 };
            return from(ask({ userID, query, ...place }, services, store.getState()));
          }).pipe(
            map((page) => arrived({ part, page })),
            orFail(() => of(failed(part))),
          ),
          defer(() => {
            // Another account has been opened meanwhile.
            if (now().loading) return of(stopped());
            // All its rows were listed already: the list does not grow, and so would not ask again.
            return part === 'next' && now().rows.length === shown && mayLoadNext(now()) ? load('next') : EMPTY;
          }),
        );
      });

    return action$.pipe(
      ofAction(list.load, list.refresh, list.next),
      filter((action) => !list.next.match(action) || mayLoadNext(now(), action.payload.isRetry)),
      switchMap((action) => {
        if (list.next.match(action)) return load('next');
        const pause = list.load.match(action) ? action.payload.pause : 0;
        return pause ? timer(pause).pipe(switchMap(() => load('first'))) : load('first');
      }),
    );
  };
