import { of, Subject, throwError, type Observable } from 'rxjs';
import { isBusy } from '@/base/busy/useIsBusy';
import { busyEpic } from '@/base/busy/whileBusy';
import type { ClientRecord } from '@/feature/clients/model';
import { runEpics } from '@/testing/epics';
import { refusal } from '@/testing/refusal';
import { trainerAccount } from '@/testing/state';
import * as actions from './actions';
import { clientPickerEpic } from './clientPickerEpic';
import { FINDING_PEOPLE } from './selectors';

interface Page {
  users: ClientRecord[];
  total: number;
}
const person = (id: number): ClientRecord => ({ id, firstName: 'Ann', lastName: `${id}` });
const page = (total: number, ...ids: number[]): Page => ({ users: ids.map(person), total });

beforeEach(() => void jest.useFakeTimers());

function start() {
  const get$ = jest.fn((..._asked: unknown[]): Observable<Page> => of(page(3, 1, 2)));
  const { dispatch, getState } = runEpics([busyEpic, clientPickerEpic], {
    state: { user: trainerAccount },
    services: { clientPickerService: { get$ } },
  });
  const find = (search: string) => {
    dispatch(actions.updateNewMessageUsers({ search }));
    jest.advanceTimersByTime(500);
  };
  const found = () => {
    const { clients } = getState().clientPicker;
    return [clients.map(({ id }) => id), isBusy(getState(), FINDING_PEOPLE)];
  };
  return { get$, dispatch, find, found };
}

test('asks once the user has paused, and goes on to the end of the list', () => {
  const { get$, dispatch, find, found } = start();
  for (const search of ['a', 'an']) dispatch(actions.updateNewMessageUsers({ search }));
  find('ann');
  expect(get$.mock.calls).toEqual([['ann', 'recipient', undefined, 0, undefined]]);
  get$.mockReturnValueOnce(of(page(3, 3)));
  dispatch(actions.searchMoreClients());
  dispatch(actions.searchMoreClients());
  expect(get$.mock.calls.slice(1)).toEqual([['ann', 'recipient', undefined, 2, undefined]]);
  expect(found()).toEqual([[1, 2, 3], false]);
  dispatch(actions.clearClients());
  expect([found(), get$.mock.calls.length]).toEqual([[[], false], 2]);
});

test('a search for one of the own clients has its own order, and no further pages', () => {
  const { get$, dispatch, found } = start();
  dispatch(actions.searchClients('ann', 'activeClient', 'name', 0, 10));
  jest.advanceTimersByTime(200);
  dispatch(actions.searchMoreClients());
  expect(get$.mock.calls).toEqual([['ann', 'activeClient', 'name', 0, 10]]);
  expect(found()).toEqual([[1, 2], false]);
});

test.each([
  ['a next page comes after a new search', () => actions.updateNewMessageUsers({ search: 'bo' }), [1, 2]],
  ['a picker was closed', actions.clearClients, []],
])('nothing late joins the list: %s', (_, meanwhile, expected) => {
  const { get$, dispatch, find, found } = start();
  find('ann');
  const late$ = new Subject<Page>();
  get$.mockReturnValueOnce(late$);
  dispatch(actions.searchMoreClients());
  dispatch(meanwhile());
  late$.next(page(3, 9));
  expect(found()).toEqual([expected, false]);
});

test('after a refusal the list stays, and the search can be repeated', () => {
  const { get$, find, found } = start();
  find('ann');
  get$.mockReturnValueOnce(throwError(() => refusal({ code: 999 })));
  find('anna');
  expect(found()).toEqual([[1, 2], false]);
  get$.mockReturnValueOnce(of(page(1, 5)));
  find('anna');
  expect(found()).toEqual([[5], false]);
});
