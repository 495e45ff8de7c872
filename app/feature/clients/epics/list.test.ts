import { Subject } from 'rxjs';
import { FOUND_CLIENTS, OWN_CLIENTS, type ClientRecord } from '../model';
import { appStateChanged } from '@/lifecycle/actions';
import { isBusy } from '@/base/busy/useIsBusy';
import { busyEpic } from '@/base/busy/whileBusy';
import { setConnection } from '@/platform/connectivity/index.scripted';
import { runEpics } from '@/testing/epics';
import { trainerAccount, type StateParts } from '@/testing/state';
import * as actions from '../actions';
import { updateFilterByType } from '../listActions';
import { activeClientsEpic } from './activeClients';
import { clientFilterEpic } from './filter';
import { clientListEpic } from './list';

const person = (id: number): ClientRecord => ({ id, firstName: `P${id}`, lastName: '' });
const people = (first: number, count: number) => Array.from({ length: count }, (_, i) => person(first + i));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  setConnection({ type: 'wifi' });
});

/** Requests wait until the test answers them. */
function start(state: StateParts = {}) {
  const asked: { body: Record<string, unknown>; answer: Subject<{ users: ClientRecord[]; total: number }> }[] = [];
  const ask = (body: object) => {
    const answer = new Subject<{ users: ClientRecord[]; total: number }>();
    asked.push({ body: { ...body }, answer });
    return answer;
  };
  const app = runEpics([busyEpic, activeClientsEpic, clientListEpic, clientFilterEpic], {
    state: { user: trainerAccount, ...state },
    services: { userService: { find$: ask, getClientsList$: ask as never } },
  });
  const answer = (index: number, users: ClientRecord[], total = users.length) => {
    asked[index]?.answer.next({ users, total });
    asked[index]?.answer.complete();
  };
  const list = () => ({
    ...app.getState().clientList,
    loads: [OWN_CLIENTS, FOUND_CLIENTS].filter((part) => isBusy(app.getState(), part)),
  });
  const type = (name: string) => app.dispatch(actions.searchClientByName(name));
  return { ...app, asked, answer, list, type, shown: () => list().searchList.map(({ id }) => id) };
}
const pause = () => jest.advanceTimersByTimeAsync(500);

test('typing searches once, half a second after the last key', async () => {
  const { type, asked, answer, list, shown } = start();
  ['m', 'ma', 'mar'].forEach(type);
  expect(asked).toEqual([]);
  await pause();
  expect(asked.map(({ body }) => body)).toEqual([
    { searchTerm: 'mar', view: 'activeClient', sort: 'name', start: 0, count: 30 },
  ]);
  expect(list()).toMatchObject({ loads: [FOUND_CLIENTS], onSearch: true, searchTerm: 'mar' });
  answer(0, [person(1)]);
  expect(list().loads).toEqual([]);
  type('   ');
  await pause();
  expect([asked.length, shown()]).toEqual([1, [1]]);
  type('');
  await pause();
  expect(list()).toMatchObject({ onSearch: false, searchTerm: '', searchList: [] });
});

test('only the answer to the last question counts, and the loading shows until it is there', async () => {
  const { dispatch, type, answer, list, shown } = start();
  type('ann');
  await pause();
  type('bo');
  await pause();
  answer(0, [person(1)]);
  expect([shown(), list().loads]).toEqual([[], [FOUND_CLIENTS]]);
  dispatch(actions.applyClientTypeToClientList('pendingClient'));
  answer(1, [person(2)]);
  expect([shown(), list().loads]).toEqual([[], [FOUND_CLIENTS]]);
  answer(2, [person(3)]);
  expect([shown(), list().loads]).toEqual([[3], []]);
  // Nothing need be asked for the own clients, and nothing more is awaited.
  dispatch(actions.applyClientTypeToClientList('deactivatedClient'));
  dispatch(actions.applyClientTypeToClientList('activeClient'));
  answer(3, [person(4)]);
  expect(list()).toMatchObject({ searchList: [], onSearch: false, loads: [] });
});

test('the next page comes once at a time, until all are there', () => {
  const { dispatch, asked, answer, shown } = start();
  const more = () => dispatch(actions.fetchMoreFilterToClientList());
  more();
  dispatch(updateFilterByType('tag', 'notSetup'));
  dispatch(actions.applyFilterToClientList());
  answer(0, people(1, 30), 31);
  more();
  more();
  expect(asked.slice(1).map(({ body }) => body)).toEqual([
    { filter: { systemTag: 'notSetup' }, view: 'activeClient', sort: 'name', start: 30, count: 30 },
  ]);
  answer(1, [person(31)], 31);
  expect(shown()).toHaveLength(31);
  more();
  expect(asked).toHaveLength(2);
});

test('a failure is told, and what was found before stays', async () => {
  const { type, asked, answer, list, actions: seen } = start();
  type('ann');
  await pause();
  answer(0, [person(1)]);
  type('bo');
  await pause();
  asked[1]?.answer.error(new Error());
  expect(list()).toMatchObject({ searchList: [{ id: 1 }], loads: [] });
  expect(seen).toContainEqual(
    expect.objectContaining({ payload: { title: 'Error', message: 'Unable to retrieve data', onPress: undefined } }),
  );
  setConnection({ type: 'none' });
  type('cy');
  await pause();
  expect([asked.length, list().searchTerm]).toEqual([2, 'bo']);
  setConnection({ type: 'wifi' });

  // An empty answer does not count for the next name.
  for (const name of ['dee', 'eve']) {
    type(name);
    await pause();
  }
  answer(2, []);
  answer(3, []);
  expect(list().filterTotalFromServer).toBe(0);
  type('flo');
  await pause();
  asked[4]?.answer.error(new Error());
  expect(list()).toMatchObject({ searchList: [], filterTotalFromServer: null, loads: [] });
});

test('pulled, the plain list is loaded anew', () => {
  const { dispatch, answer, list, getState } = start();
  dispatch(actions.refreshClientList());
  expect(list().loads).toEqual([OWN_CLIENTS]);
  answer(0, [person(2), person(1)]);
  expect(list().loads).toEqual([]);
  expect(getState().ownClients.list).toHaveLength(2);
});

test('after a change, the loading lasts until the filtered list is there', () => {
  const { dispatch, answer, list, shown } = start({ clientList: { appliedFilter: { view: 'pendingClient' } } });
  dispatch(actions.reloadClientList());
  answer(0, [person(1)]);
  expect(list().loads).toEqual([FOUND_CLIENTS]);
  answer(1, [person(2)]);
  expect([list().loads, shown()]).toEqual([[], [2]]);
});

test('what is filtered stays where it is until it is there anew', () => {
  const { dispatch, asked, answer, shown } = start();
  dispatch(actions.applyClientTypeToClientList('pendingClient'));
  answer(0, people(1, 30), 40);
  dispatch(actions.fetchMoreFilterToClientList());
  answer(1, people(31, 10), 40);
  dispatch(actions.reloadClientList());
  expect(shown()).toHaveLength(40);
  expect(asked.at(-1)?.body).toMatchObject({ view: 'pendingClient', start: 0, count: 40 });
});

test('a search typed right after a start outlives the refresh, which comes later', async () => {
  const { dispatch, type, answer, list, shown } = start({
    clientList: { appliedFilter: { view: 'activeClient', tag: 1 } },
  });
  const refresh = () => [actions.refreshClientFilter(), actions.refreshClientList()].forEach(dispatch);
  type('mar');
  await pause();
  refresh();
  // The own clients come first.
  answer(1, [person(1), person(2)]);
  expect(list()).toMatchObject({ searchTerm: 'mar', loads: [FOUND_CLIENTS], appliedFilter: { tag: null } });
  answer(0, [person(2)]);
  expect([shown(), list().loads]).toEqual([[2], []]);

  dispatch(appStateChanged('active'));
  refresh();
  expect(list()).toMatchObject({ searchTerm: '', onSearch: false });
});

test.each([
  [5, { view: 'activeClient', trainer: trainerAccount.userid }],
  [0, { view: 'activeClient', trainer: null }],
])('after a sign-in or a restart, a trainer of level %s sees the own clients', (level, expected) => {
  const { dispatch, list, asked } = start({
    userSettings: { [trainerAccount.userid]: { level } },
    // The app came back inside a client's account.
    session: { userid: 21 },
    clientList: { appliedFilter: { view: 'pendingClient', tag: 1 } },
  });
  dispatch(actions.refreshClientFilter());
  expect(list()).toMatchObject({ appliedFilter: { ...expected, tag: null }, loads: [] });
  expect(asked).toEqual([]);
});

test('a type of clients that is chosen before the refresh arrives stays', () => {
  const { dispatch, list } = start();
  dispatch(actions.applyClientTypeToClientList('pendingClient'));
  dispatch(actions.refreshClientFilter());
  expect(list()).toMatchObject({ appliedFilter: { view: 'pendingClient' }, onSearch: true });
  dispatch(appStateChanged('active'));
  dispatch(actions.refreshClientFilter());
  expect(list()).toMatchObject({ appliedFilter: { view: 'activeClient' }, onSearch: false });
});

test('whoever is choosing filters goes on after a restart', () => {
  const clientList: StateParts['clientList'] = { filter: { tag: 2 }, appliedFilter: { tag: 1 } };
  const nav: StateParts['nav'] = { routes: [{ key: 'ClientFilter', routeName: 'ClientFilter' }] };
  const { dispatch, list } = start({ clientList, nav });
  dispatch(actions.refreshClientFilter());
  expect(list()).toMatchObject(clientList);
});
