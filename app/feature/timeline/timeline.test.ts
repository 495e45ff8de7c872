import { of, Subject, throwError } from 'rxjs';
import { busyEpic } from '@/base/busy/whileBusy';
import { pagesOf } from '@/base/pagedList/usePages';
import { unitsChanged } from '@/core/actions';
import { toUserUnits } from '@/core/units';
import { connectivityChange } from '@/live/connectivity/actions';
import { navigateTo } from '@/navigation/actions';
import { runEpics } from '@/testing/epics';
import { trainerAccount } from '@/testing/state';
import * as actions from './actions';
import { timelineEpic } from './epics';
import { toLinkAction } from './links';
import { ACTIVITIES, type TimelineActivity } from './model';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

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
  const app = runEpics([busyEpic, timelineEpic], { state, services: { timelineService: { getList$ } } });
  const ids = () => app.getState().timeline.timelineData?.map(({ id }) => id);
  const pages = () => pagesOf(app.getState(), ACTIVITIES);
  return { ...app, getList$, ids, pages, asked: () => getList$.mock.lastCall?.[0] };
}

test('older activities join below, newer ones above, and one that is sent again moves up', () => {
  const { dispatch, getList$, ids, asked } = start();
  dispatch(actions.getNewerActivities());
  expect(asked()).toMatchObject({ start: 0, count: 15, startDate: null, filter: { view: 'trainer', trainerID: 1 } });
  getList$.mockReturnValueOnce(of({ items: items(8, 7) }));
  dispatch(actions.getTimelineList('next'));
  expect(asked()).toMatchObject({ start: 2, direction: 'older' });
  jest.advanceTimersByTime(1000);
  getList$.mockReturnValueOnce(of({ items: items(12, 7) }));
  dispatch(actions.getNewerActivities());
  expect(asked()).toMatchObject({ start: 0, startDate: '2026-12-09 10:00:00', direction: 'newer' });
  expect(ids()).toEqual([12, 7, 9, 8]);
});

test('after many news the list goes on from their end, without a gap', () => {
  const { dispatch, getList$, ids, asked } = start();
  dispatch(actions.getTimelineList('first'));
  const news = Array.from({ length: 15 }, (_, index) => 28 - index);
  getList$.mockReturnValueOnce(of({ items: items(...news) }));
  dispatch(actions.getNewerActivities());
  expect(ids()).toEqual(news);
  dispatch(actions.getTimelineList('next'));
  expect([asked(), ids()]).toMatchObject([{ start: 15 }, [...news, 9, 8]]);
});

test('rows stay when what is newer does not come, and it comes with the connection', () => {
  const { dispatch, getList$, ids, pages, getState } = start();
  const fail = () => getList$.mockReturnValueOnce(throwError(() => new Error('offline')));
  fail();
  dispatch(actions.getTimelineList('first'));
  expect(getState().timeline).toEqual({ timelineData: [], isComplete: false });
  expect(pages().failed).toBe('first');
  dispatch(connectivityChange(true));
  expect(ids()).toEqual([9, 8]);
  jest.advanceTimersByTime(1000);
  fail();
  dispatch(actions.refreshOverviewData());
  expect([ids(), pages().failed]).toEqual([[9, 8], 'first']);
  jest.advanceTimersByTime(1000);
  dispatch(connectivityChange(true));
  dispatch(connectivityChange(true));
  expect([pages().failed, getList$.mock.calls.length]).toEqual([null, 4]);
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
  const { dispatch, getList$, ids, pages, asked } = start();
  const late$ = new Subject<{ items: TimelineActivity[] }>();
  getList$.mockReturnValueOnce(late$);
  dispatch(actions.getTimelineList('first'));
  dispatch(actions.setTimelineFilter({ view: 'all' }));
  late$.next({ items: items(1) });
  expect(asked()).toMatchObject({ filter: { view: 'all', trainerID: null } });
  expect([ids(), pages().loading]).toEqual([[9, 8], null]);
});

test('in other units all is loaded anew, since the figures come with it', () => {
  const { dispatch, getList$, ids, asked } = start();
  const late$ = new Subject<{ items: TimelineActivity[] }>();
  getList$.mockReturnValueOnce(late$);
  dispatch(actions.getTimelineList('first'));
  dispatch(unitsChanged({ old: toUserUnits({}), now: toUserUnits({ unitWeight: 'lbs' }) }));
  dispatch(actions.refreshOverviewData());
  late$.next({ items: items(7) });
  expect([asked(), getList$.mock.calls.length, ids()]).toMatchObject([{ start: 0, direction: 'older' }, 2, [9, 8]]);
});

test('a notice takes what is gone out of the first page, and leaves the rows below it', () => {
  const { dispatch, getList$, ids } = start();
  const days = Array.from({ length: 20 }, (_, index) => 28 - index);
  getList$.mockReturnValueOnce(of({ items: items(...days) }));
  dispatch(actions.getTimelineList('first'));
  const left = days.filter((day) => day !== 27);
  // Somebody has only now told of that day.
  const late = items(99).map((item) => ({ ...item, date: '2026-12-14 09:00:00' }));
  getList$.mockReturnValueOnce(of({ items: [...items(...left.slice(0, 14)), ...late] }));
  dispatch(actions.refreshOverviewData());
  expect(ids()).toEqual([...left.slice(0, 14), 99, ...left.slice(14)]);
});

test('fifty notices at once ask twice for the first page, and for the settings', () => {
  const { dispatch, getList$, asked, types, store } = start();
  dispatch(actions.getTimelineList('first'));
  for (let count = 0; count < 50; count++) dispatch(actions.refreshOverviewData());
  jest.advanceTimersByTime(5000);
  expect([getList$.mock.calls.length, asked()]).toMatchObject([3, { direction: 'older', start: 0 }]);
  expect(types().filter((type) => type === 'GET_USER_SETTIINGS')).toHaveLength(2);

  store.dispatch(navigateTo('NotificationCenter'));
  dispatch(actions.refreshOverviewData());
  expect(types()).toContain('REFRESH_NOTIFICATION_CENTER');
});
