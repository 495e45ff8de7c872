import { createAction } from '@reduxjs/toolkit';
import { of, Subject, throwError, type Observable } from 'rxjs';
import { userDocument } from '@/base/account/actions';
import { showBusy } from '@/base/busy/actions';
import { busyEpic } from '@/base/busy/whileBusy';
import { clearData } from '@/core/actions';
import { runEpics } from '@/testing/epics';
import { clientAccount, trainerAccount } from '@/testing/state';
import { loadPages } from './loadPages';
import { pagesOf } from './usePages';

const want = createAction<{ phrase: string; start: number; isChanged?: boolean; pause?: number }>('WANT');
const leave = createAction('LEAVE');
const told = createAction<unknown>('TOLD');

function start() {
  const ask = jest.fn((phrase: string, from: number): Observable<string> => of(`${phrase}${from}`));
  const epic = loadPages({
    on: [want],
    stopOn: [leave],
    wish: ({ payload: { phrase, ...place } }) => (phrase === 'nothing' ? null : { query: { phrase }, ...place }),
    ask: ({ query, start: from }) => ask(query.phrase, from),
    name: ({ query }) => query.phrase,
    arrived: (page) => [told(page)],
    failed: ({ query }) => [told(`no ${query.phrase}`)],
  });
  const { dispatch, actions, getState } = runEpics([busyEpic, epic], { state: { user: clientAccount } });
  const heard = () =>
    actions.flatMap((action) => {
      if (showBusy.match(action)) return `${action.payload.isBusy ? 'begun' : 'ended'} ${action.payload.what}`;
      return told.match(action) ? action.payload : [];
    });
  return { ask, dispatch, heard, pages: () => pagesOf(getState(), 'a') };
}

const first = want({ phrase: 'a', start: 0 });
const next = want({ phrase: 'a', start: 20 });

test.each([
  ['the same page again', first, first, ['begun a', 'late', 'ended a']],
  ['the next page before the first is there', first, next, ['begun a', 'late', 'ended a']],
  ['nothing to load', first, want({ phrase: 'nothing', start: 0 }), ['begun a', 'late', 'ended a']],
  ['the list anew', next, first, ['begun a, next page', 'ended a, next page', 'begun a', 'a0', 'ended a']],
  [
    'a change at the service',
    first,
    want({ phrase: 'a', start: 0, isChanged: true }),
    ['begun a', 'ended a', 'begun a', 'a0', 'ended a'],
  ],
  ['another list', first, want({ phrase: 'b', start: 0 }), ['begun a', 'ended a', 'begun b', 'b0', 'ended b']],
  ['the list is left', first, leave(), ['begun a', 'ended a']],
  ['signed out', first, clearData(), ['begun a', 'ended a']],
  ['another account', first, userDocument({ userid: trainerAccount.userid }), ['begun a', 'ended a']],
])('while a page is on its way: %s', (_, asked, meanwhile, expected) => {
  const { ask, dispatch, heard } = start();
  const late$ = new Subject<string>();
  ask.mockReturnValueOnce(late$);
  dispatch(asked);
  dispatch(meanwhile);
  late$.next('late');
  late$.complete();
  expect(heard()).toEqual(expected);
});

test('a failed page can be asked for again; one that fails for another account is not told', () => {
  const { ask, dispatch, heard, pages } = start();
  ask.mockReturnValueOnce(throwError(() => new Error('offline')));
  dispatch(first);
  expect([heard(), pages()]).toEqual([['begun a', 'no a', 'ended a'], { loading: null, failed: 'first' }]);
  // Who types on is not told of it.
  dispatch(want({ phrase: 'a', start: 0, pause: 100 }));
  expect(pages()).toEqual({ loading: null, failed: null });
  dispatch(leave());
  dispatch(first);
  expect([heard().slice(3), pages()]).toEqual([['begun a', 'a0', 'ended a'], { loading: null, failed: null }]);

  const late$ = new Subject<string>();
  ask.mockReturnValueOnce(late$);
  dispatch(next);
  expect(pages().loading).toBe('next');
  dispatch(userDocument({ userid: trainerAccount.userid }));
  late$.error(new Error('offline'));
  expect([heard().slice(6), pages()]).toEqual([
    ['begun a, next page', 'ended a, next page'],
    { loading: null, failed: null },
  ]);
});
