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
  /** Rows of a page. */
  count: number;
}

/** The effect of a paged list: one load at a time, and a new first page ends any other. */
export const loadPages =
  <Row extends { id: unknown }, Query>(
    list: PagedListOf<Row, Query>,
    ask: (wanted: Wanted<Query>, services: ServiceRegistry, state: RootState) => ObservableInput<Page<Row>>,
  ): AppEpic =>
  (action$, store, services) => {
    const { begun, arrived, failed, stopped } = list.told;
    const count = list.pageLength;
    const now = () => list.read(store.getState());

    const load = (part: 'first' | 'next'): Observable<Action> =>
      defer(() => {
        const shown = now().rows.length;
        return concat(
          of(begun({ part, userID: User.openAccountId(store.getState()) })),
          forShownUser(store, (userID) => {
            const { query, start: received } = now();
            // A row that has come or gone moves the others: the page that holds the next one is asked for whole.
            const before = part === 'first' ? 0 : Math.floor(received / count);
            const start = before * count;
            const wanted = { userID, query, start, page: before + 1, count };
            return from(ask(wanted, services, store.getState())).pipe(map((page) => arrived({ part, start, page })));
          }).pipe(orFail(() => of(failed(part)))),
          defer(() => {
            // Another account has been opened meanwhile.
            if (now().loading) return of(stopped());
            // All its rows were listed already: the list does not grow, and so would not ask again.
            return part === 'next' && now().rows.length === shown && mayLoadNext(now()) ? load('next') : EMPTY;
          }),
        );
      });

    return action$.pipe(
      ofAction(list.load, list.refresh, list.next, list.remove),
      filter((action) => {
        if (list.next.match(action)) return mayLoadNext(now(), action.payload.isRetry);
        // The page on its way may still hold the removed row, or lack the one that took its place.
        return !list.remove.match(action) || now().loading !== null;
      }),
      switchMap((action) => {
        if (list.load.match(action) && action.payload.pause)
          return timer(action.payload.pause).pipe(switchMap(() => load('first')));
        if (list.remove.match(action)) return load(now().loading ?? 'first');
        return load(list.next.match(action) ? 'next' : 'first');
      }),
    );
  };
