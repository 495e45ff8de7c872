import { act, fireEvent, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { of, Subject, throwError, type Observable } from 'rxjs';
import { createActionRelay } from '@/base/effects/actionRelay';
import { startEpics, type Action } from '@/base/effects/epic';
import type { RootState, ServiceRegistry } from '@/root/types';
import { renderOnPhone } from '@/testing/render';
import { clientAccount, makeState, trainerAccount } from '@/testing/state';
import { Label } from '@/ui/components/Label';
import { loadPages } from './loadPages';
import { createPagedList, firstPage, type Page, type PagedState } from './model';
import { PagedList } from './PagedList';

interface Place {
  id: number;
  name: string;
}
const list = createPagedList<Place, string>(
  'PLACES',
  (state) => (state as unknown as { places: PagedState<Place, string> }).places,
  2,
);
const places = (...ids: number[]): Place[] => ids.map((id) => ({ id, name: `Place ${id}` }));

function start() {
  const ask = jest.fn((_wanted: object): Observable<Page<Place>> => of({ rows: places(1, 2), total: 5 }));
  const relay = createActionRelay();
  const reducer = (state: RootState | undefined, action: Action) => {
    const accounts: Record<string, object> = { SWITCH: trainerAccount, LEAVE: clientAccount };
    const user = accounts[action.type];
    const old = user ? makeState({ user }) : state!;
    return { ...old, places: list.reducer(state && list.read(state), action) } as unknown as RootState;
  };
  const store = createStore(reducer, makeState({ user: clientAccount }), applyMiddleware(relay.middleware));
  const report = (error: unknown) => {
    throw error;
  };
  const epics = [loadPages(list, ask)];
  startEpics({ epics, services: {} as ServiceRegistry, store, listen: relay.listen, report });
  const now = () => list.read(store.getState());
  return { ask, store, dispatch: store.dispatch, now, ids: () => now().rows.map(({ id }) => id) };
}

beforeEach(() => jest.useFakeTimers());

test('grows page by page, lists nobody twice, goes past a page of known rows, and ends', () => {
  const { ask, dispatch, ids, now } = start();
  dispatch(list.load());
  ask
    .mockReturnValueOnce(of({ rows: places(1, 2), total: 5 }))
    .mockReturnValueOnce(of({ rows: places(2, 3), total: 5 }));
  dispatch(list.next());
  expect(ids()).toEqual([1, 2, 3]);
  expect(now().isComplete).toBe(true);
  dispatch(list.next());
  expect(ask.mock.calls.map(([wanted]) => wanted)).toMatchObject([
    { start: 0, page: 1 },
    { start: 2, page: 2 },
    { start: 4, page: 3 },
  ]);
});

test('loads one page at a time; a new first page ends the next one', () => {
  const { ask, dispatch, ids } = start();
  dispatch(list.load());
  const late$ = new Subject<Page<Place>>();
  ask.mockReturnValueOnce(late$);
  dispatch(list.next());
  dispatch(list.next());
  expect(ask).toHaveBeenCalledTimes(2);
  dispatch(list.refresh());
  late$.next({ rows: places(9) });
  expect(ids()).toEqual([1, 2]);
});

test('a failed page is asked for again only on request', () => {
  const { ask, dispatch, now, ids } = start();
  dispatch(list.load());
  ask.mockReturnValueOnce(throwError(() => new Error('offline')));
  dispatch(list.next());
  dispatch(list.next());
  expect([ask.mock.calls.length, now().failed]).toEqual([2, 'next']);
  ask.mockReturnValueOnce(of({ rows: places(3), isLast: true }));
  dispatch(list.next(true));
  expect(ids()).toEqual([1, 2, 3]);
});

test('an answer for another account is dropped, and its own load is not blocked', () => {
  const { ask, dispatch, now, ids, store } = start();
  const late$ = new Subject<Page<Place>>();
  ask.mockReturnValueOnce(late$);
  dispatch(list.load());
  dispatch({ type: 'SWITCH' });
  late$.next({ rows: places(7) });
  expect([ids(), now().loading]).toEqual([[], null]);
  dispatch(list.load());
  dispatch({ type: 'LEAVE' });
  expect([ids(), list.show(store.getState()).rows]).toEqual([[1, 2], []]);
});

test('of phrases typed quickly only the last is asked for, and no scrolling cuts it off', () => {
  const { ask, dispatch } = start();
  dispatch(list.load());
  for (const phrase of ['g', 'gy', 'gym']) dispatch(list.search(phrase));
  dispatch(list.next());
  jest.runAllTimers();
  expect(ask.mock.calls.slice(1)).toEqual([
    [expect.objectContaining({ query: 'gym', start: 0 }), {}, expect.anything()],
  ]);
});

test('shows a failure, never as an empty list; a change draws one row again', () => {
  const { ask, dispatch, store } = start();
  const drawn: number[] = [];
  const Row = ({ item }: { item: Place }) => {
    drawn.push(item.id);
    return <Label>{item.name}</Label>;
  };
  ask.mockReturnValueOnce(throwError(() => new Error('offline')));
  dispatch(list.load());
  renderOnPhone(
    <Provider store={store}>
      <PagedList list={list} Row={Row} empty={<Label>No places</Label>} />
    </Provider>,
  );
  expect(screen.queryByText('No places')).toBeNull();
  fireEvent.press(screen.getByRole('button'));
  expect(screen.getByText('Place 2')).toBeTruthy();
  drawn.length = 0;
  act(() => void dispatch(list.change({ id: 2, name: 'Gym' })));
  expect(drawn).toEqual([2]);
  ask.mockReturnValueOnce(of({ rows: [] }));
  act(() => void dispatch(list.refresh()));
  expect(screen.getByText('No places')).toBeTruthy();
});

test('of a loaded list the first page is stored; one that was never loaded does not look as if it had been', () => {
  const never = list.reducer(undefined, { type: 'START' });
  const rows = places(...Array.from({ length: 45 }, (_, id) => id));
  expect(firstPage(never).isLoaded).toBe(false);
  expect(firstPage({ ...never, rows, isLoaded: true })).toMatchObject({
    isLoaded: true,
    start: 20,
    rows: rows.slice(0, 20),
  });
});

test('a removed row makes no other one disappear, whether a page is on its way or not', () => {
  const { ask, dispatch, ids } = start();
  let there = places(1, 2, 3, 4, 5, 6);
  const answer = ({ start: from }: { start?: number }) =>
    of({ rows: there.slice(from, from! + 2), total: there.length });
  ask.mockImplementation(answer);
  dispatch(list.load());
  there = places(2, 3, 4, 5, 6);
  dispatch(list.remove(1));
  dispatch(list.next());
  expect(ids()).toEqual([2, 3]);
  const late$ = new Subject<Page<Place>>();
  ask.mockReturnValueOnce(late$);
  dispatch(list.next());
  there = places(3, 4, 5, 6);
  dispatch(list.remove(2));
  late$.next({ rows: places(4, 5), total: 5 });
  dispatch(list.next());
  expect(ids()).toEqual([3, 4, 5, 6]);
});
