import { of, Subject, throwError } from 'rxjs';
import { connectivityChange } from '@/live/connectivity/actions';
import { navigateTo } from '@/navigation/actions';
import { runEpics } from '@/testing/epics';
import { trainerAccount } from '@/testing/state';
import * as actions from './actions';
import { timelineEpic } from './epics';
import { toLinkAction } from './links';
import type { TimelineActivity } from './model';

const items = (...ids: number[]): TimelineActivity[] =>
  ids.map((id) => ({
    id,
    type: 'clientSetup',
    date: `2026-12-${String(id).padStart(2, '0')} 10:00:00`,
    user: { id: 5, firstName: 'Ann', lastName: 'Lee' },
    data: {},
  }));

function start() {
  const getList$ = jest.fn((_query: object) => of({ items: items(9, 8) }));
  const state = { user: { ...trainerAccount, token: { access_token: 'a', refresh_token: 'b', token_type: 'c' } } };
  const app = runEpics([timelineEpic], { state, services: { timelineService: { getList$ } } });
  const ids = () => app.getState().timeline.timelineData?.map(({ id }) => id);
  return { ...app, getList$, ids, asked: () => getList$.mock.lastCall?.[0] };
}

test('older activities join below, newer ones above, and one that is sent again moves up', () => {
  const { dispatch, getList$, ids, asked } = start();
  dispatch(actions.getTimelineList('older', 0));
  expect(asked()).toMatchObject({ start: 0, count: 15, startDate: null, filter: { view: 'trainer', trainerID: 1 } });
  getList$.mockReturnValueOnce(of({ items: items(8, 7) }));
  dispatch(actions.getTimelineList('older'));
  expect(asked()).toMatchObject({ start: 2, direction: 'older' });
  getList$.mockReturnValueOnce(of({ items: items(12, 7) }));
  dispatch(actions.getTimelineList('newer', 0));
  expect(asked()).toMatchObject({ start: 0, startDate: '2026-12-09 10:00:00', direction: 'newer' });
  expect(ids()).toEqual([12, 7, 9, 8]);
});

test('after many news the list goes on from their end, without a gap', () => {
  const { dispatch, getList$, ids, asked } = start();
  dispatch(actions.getTimelineList('older', 0));
  const news = Array.from({ length: 15 }, (_, index) => 28 - index);
  getList$.mockReturnValueOnce(of({ items: items(...news) }));
  dispatch(actions.getTimelineList('newer', 0));
  expect(ids()).toEqual(news);
  dispatch(actions.getTimelineList('older'));
  expect([asked(), ids()]).toMatchObject([{ start: 15 }, [...news, 9, 8]]);
});

test('a list that did not come comes with the connection', () => {
  const { dispatch, getList$, ids } = start();
  getList$.mockReturnValueOnce(throwError(() => new Error('offline')));
  dispatch(actions.getTimelineList('older', 0));
  dispatch(connectivityChange(false));
  expect(ids()).toBeUndefined();
  dispatch(connectivityChange(true));
  dispatch(connectivityChange(true));
  expect([ids(), getList$.mock.calls.length]).toEqual([[9, 8], 2]);
});

test.each([
  ['workout', 'clientID'],
  ['cardio', 'clientID'],
  ['habit', 'clientID'],
  ['bodyStats', 'userID'],
  ['commentPhoto', 'userID'],
  ['nutrition', 'userID'],
] as const)('a link to %s opens what it names for the client whose it is', (type, client) => {
  expect(toLinkAction({ type, id: 7, value: '' }, 5)).toMatchObject({ payload: { id: 7, [client]: 5 } });
});

test('another choice loads all anew and drops the answer to the former one', () => {
  const { dispatch, getList$, ids, getState, asked } = start();
  const late$ = new Subject<{ items: TimelineActivity[] }>();
  getList$.mockReturnValueOnce(late$);
  dispatch(actions.getTimelineList('older', 0));
  dispatch(actions.setTimelineFilter({ view: 'all' }));
  late$.next({ items: items(1) });
  expect(asked()).toMatchObject({ filter: { view: 'all', trainerID: null } });
  expect([ids(), getState().timeline.inProgress]).toEqual([[9, 8], false]);
});

test('news reload all, but only add to what is loaded while the notifications are read', () => {
  const { dispatch, types, asked, store } = start();
  dispatch(actions.refreshOverviewData());
  expect(asked()).toMatchObject({ direction: 'older', start: 0 });
  expect(types()).toContain('GET_USER_SETTIINGS');
  store.dispatch(navigateTo('NotificationCenter'));
  dispatch(actions.refreshOverviewData());
  expect(asked()).toMatchObject({ direction: 'newer' });
  expect(types()).toContain('REFRESH_NOTIFICATION_CENTER');
});
