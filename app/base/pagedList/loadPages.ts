import {
  concat,
  defer,
  EMPTY,
  finalize,
  groupBy,
  ignoreElements,
  map,
  merge,
  mergeMap,
  of,
  switchMap,
  takeWhile,
  timer,
  type Observable,
  type ObservableInput,
} from 'rxjs';
import * as User from '@/base/account/selectors';
import { whileBusy } from '@/base/busy/whileBusy';
import { showInfo } from '@/base/alerts/actions';
import { ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { isConnected } from '@/base/effects/request';
import { clearData } from '@/core/actions';
import { isDeepEqual } from '@/core/isDeepEqual';
import type { AppEpic, RootState, ServiceRegistry } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import { pageEnded } from './actions';

/** What is wanted of a list. A feature may lay more beside it, for what it tells of the load. */
export interface Wish {
  /** What the service is asked by: a phrase, a filter, an order. Another one is another list. */
  query: unknown;
  /** So many rows stand before the wanted page. 0 asks for the list anew. */
  start: number;
  /** Something has changed at the service: a page that is on its way is too old. */
  isChanged?: boolean;
  /** Milliseconds to type on before the service is asked. */
  pause?: number;
  /** Offline the user is told so, and the load has failed. */
  checksConnection?: boolean;
}

/** As `PagedRows` tells the pages apart. */
export type PageName = 'first' | 'next';
/** As `useIsBusy` knows a page. The first one is known by the list's own name. */
export const busyPage = (list: string, page: PageName) => (page === 'first' ? list : `${list}, ${page} page`);

type Creator = ((...args: never[]) => Action) & { type: string };

interface PagedList<Asking extends Creator, Wanted extends Wish, Page> {
  /** The actions that ask for a page … */
  on: readonly Asking[];
  /** … and what they want, by the state as it is then. Null: there is nothing to load. */
  wish: (action: ReturnType<Asking>, state: RootState, isLoading: boolean) => Wanted | null;
  /** The list is left: what is on its way counts no more. */
  stopOn?: readonly Creator[];
  /** Lists of which each loads for itself, such as those of several clients. */
  listOf?: (action: ReturnType<Asking>) => unknown;
  /** By what name `usePages` knows the list. Null: nobody is told how this load gets on. */
  name: (wish: Wanted) => string | null;
  /** Whose list it is: the open account's, unless it says otherwise. */
  userID?: (state: RootState) => number;
  ask: (wish: Wanted, services: ServiceRegistry, state: RootState) => ObservableInput<Page>;
  arrived: (page: Page, wish: Wanted, state: RootState) => Action[];
  /** Said beside the failure that `usePages` tells of. */
  failed?: (wish: Wanted, error: unknown) => Action[];
  /** Said before each load. */
  begun?: (wish: Wanted) => Action[];
}

/**
 * The effect of a list that is loaded page by page into a slice of any shape. One page loads at a time: who asks for it
 * again gets the one on its way. Another list, or the same one anew, ends what is under way.
 */
export const loadPages =
  <Asking extends Creator, Wanted extends Wish, Page>({
    on,
    wish: toWish,
    stopOn = [],
    listOf = () => null,
    name,
    userID = User.openAccountId,
    ask,
    arrived,
    failed = () => [],
    begun = () => [],
  }: PagedList<Asking, Wanted, Page>): AppEpic =>
  (action$, store, services) => {
    const loadList = (asked$: Observable<ReturnType<Asking>>) => {
      const now = () => userID(store.getState());
      let underWay: { wish: Wanted; user: number } | null = null;

      const replaces = (wish: Wanted) =>
        !underWay ||
        wish.isChanged === true ||
        now() !== underWay.user ||
        !isDeepEqual(wish.query, underWay.wish.query) ||
        // The list has begun anew meanwhile.
        wish.start < underWay.wish.start;

      const load = (wish: Wanted) => {
        const user = now();
        underWay = { wish, user };
        const isTheirs = () => now() === user;
        const list = name(wish);
        const page: PageName = wish.start > 0 ? 'next' : 'first';
        const end = (failure: PageName | null) => (list === null ? [] : [pageEnded(list, failure)]);
        const fail = (error: unknown) => [...end(page), ...failed(wish, error)];
        const page$ = defer(() => ask(wish, services, store.getState())).pipe(
          takeWhile(isTheirs),
          mergeMap((answer) => [...arrived(answer, wish, store.getState()), ...end(null)]),
          orFail((error) => (isTheirs() ? fail(error) : [])),
        );
        const checked$ = isConnected().pipe(
          mergeMap((isOnline) =>
            isOnline ? page$ : [showInfo('', dialogs.errorNoConnection), ...fail(new Error('offline'))],
          ),
        );
        const work$ = wish.checksConnection ? checked$ : page$;
        return concat(
          // What failed before says nothing of what is typed now.
          wish.pause ? merge(of(...end(null)), timer(wish.pause).pipe(ignoreElements())) : EMPTY,
          defer(() => begun(wish)),
          list === null ? work$ : whileBusy(busyPage(list, page), work$),
        ).pipe(
          finalize(() => {
            underWay = null;
          }),
        );
      };

      const wishes$ = asked$.pipe(
        mergeMap((action) => {
          const wish = toWish(action, store.getState(), underWay !== null);
          return wish && replaces(wish) ? [wish] : [];
        }),
      );
      const stops$ = action$.pipe(
        ofAction(clearData, ...stopOn),
        map(() => null),
      );
      return merge(wishes$, stops$).pipe(switchMap((wish) => (wish ? load(wish) : EMPTY)));
    };
    return (action$.pipe(ofAction(...on)) as Observable<ReturnType<Asking>>).pipe(groupBy(listOf), mergeMap(loadList));
  };
