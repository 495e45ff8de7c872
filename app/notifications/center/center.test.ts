import { of, Subject, throwError } from 'rxjs';
import type { ApiResponse } from '@/api/requestService';
import type { NotificationItem } from '@/api/userNotification';
import { showInfo } from '@/base/alerts/actions';
import { busyEpic } from '@/base/busy/whileBusy';
import { pagesOf } from '@/base/pagedList/usePages';
import { runEpics } from '@/testing/epics';
import { refusal } from '@/testing/refusal';
import { clientAccount, trainerAccount, type StateParts } from '@/testing/state';
import * as actions from './actions';
import { notificationCenterEpic } from './epic';
import { getTarget, NOTIFICATIONS, type Target } from './model';
import { storedNotifications } from './reducer';
import { shownItems, shownTotal } from './selectors';

const item = (id: number, status: NotificationItem['status'] = 'unread'): NotificationItem => ({
  id,
  date: '2026-03-01 10:00:00',
  title: '',
  message: `Message ${id}`,
  status,
  data: { type: 'message' },
});

type Page = ApiResponse<{ notifications: NotificationItem[]; total: number }>;

/** The service has 45 items. */
function start(account = clientAccount, state: StateParts = {}) {
  const getList$ = jest.fn((_userID: number, _view?: string, from = 0, count = 0) => {
    const notifications = Array.from({ length: Math.min(count, 45 - from) }, (_, i) => item(from + i + 1));
    return of({ data: { notifications, total: 45 } } as Page);
  });
  const NotificationCenterService = {
    getList$,
    setRead$: jest.fn(() => of({} as ApiResponse<object>)),
    setStatus$: jest.fn((..._args: unknown[]) => of({} as ApiResponse<object>)),
  };
  const app = runEpics([busyEpic, notificationCenterEpic], {
    state: { user: account, userSettings: { [account.userid]: { hasNewNotification: true } }, ...state },
    services: { NotificationCenterService },
  });
  const shown = () => shownItems(app.getState()).map(({ id }) => id);
  return { ...app, ...NotificationCenterService, shown };
}

test('the bell opens a fresh list and takes its mark away; the list grows to its end and no further', () => {
  const { dispatch, types, getList$, shown, getState } = start();
  dispatch(actions.openNotificationCenter());
  expect(types()).toEqual(expect.arrayContaining(['QDNavigation@NAVIGATE_TO_ROUTE', 'SET_USER_SETTINGS']));
  for (let i = 0; i < 3; i++) dispatch(actions.extendNotificationCenter());
  expect(getList$.mock.calls).toEqual([0, 20, 40].map((from) => [21, 'unread', from, 20]));
  expect(shown()).toHaveLength(45);
  // What comes while somebody reads far down leaves them there.
  dispatch(actions.refreshNotificationCenter());
  expect(getList$).toHaveBeenLastCalledWith(21, 'unread', 0, 45);
  const center = getState().notificationCenterReducer;
  expect(storedNotifications(center).unreadNotifications).toHaveLength(20);
});

test('a late page does not get into the other view', () => {
  const { dispatch, getList$, shown } = start();
  dispatch(actions.refreshNotificationCenter());
  const late$ = new Subject<never>();
  getList$.mockReturnValueOnce(late$);
  dispatch(actions.extendNotificationCenter());
  dispatch(actions.SetNotificationFilter('all'));
  late$.next({ data: { notifications: [item(99)], total: 1 } } as never);
  expect(shown()).toHaveLength(20);
  dispatch(actions.extendNotificationCenter());
  expect(getList$.mock.calls.at(-1)).toEqual([21, 'all', 20, 20]);
});

test('a page repeats nothing that is listed, and a late one does not fill an emptied list', () => {
  const { dispatch, getList$, shown, getState } = start();
  const answer = (...ids: number[]) => ({ data: { notifications: ids.map((id) => item(id)), total: 9 } }) as Page;
  getList$.mockReturnValueOnce(of(answer(1, 2, 3))).mockReturnValueOnce(of(answer(3, 4)));
  dispatch(actions.refreshNotificationCenter());
  dispatch(actions.extendNotificationCenter());
  expect(shown()).toEqual([1, 2, 3, 4]);

  const late$ = new Subject<Page>();
  getList$.mockReturnValueOnce(late$);
  dispatch(actions.extendNotificationCenter());
  dispatch(actions.setRead());
  late$.next(answer(5));
  expect(shown()).toEqual([]);
  expect(pagesOf(getState(), NOTIFICATIONS).loading).toBeNull();
});

test('a failed load is shown until one succeeds', () => {
  const { dispatch, getList$, getState } = start();
  getList$.mockReturnValueOnce(throwError(() => new Error('offline')));
  dispatch(actions.refreshNotificationCenter());
  expect(pagesOf(getState(), NOTIFICATIONS)).toEqual({ failed: 'first', loading: null });
  dispatch(actions.refreshNotificationCenter());
  expect(pagesOf(getState(), NOTIFICATIONS).failed).toBeNull();

  getList$.mockReturnValueOnce(throwError(() => new Error('offline')));
  dispatch(actions.refreshNotificationCenter());
  dispatch(actions.setRead());
  expect(pagesOf(getState(), NOTIFICATIONS).failed).toBeNull();
});

test('a mark changes at once; when it is refused, that is told and the list is as before', () => {
  const { dispatch, setStatus$, shown, getState, actions: all } = start();
  dispatch(actions.refreshNotificationCenter());
  dispatch(actions.toggleNotificationItemStatus(2));
  expect(shown().slice(0, 2)).toEqual([1, 3]);
  expect(shownTotal(getState())).toBe(44);
  dispatch(actions.SetNotificationFilter('all'));
  dispatch(actions.toggleNotificationItemStatus(2));
  dispatch(actions.toggleNotificationItemStatus(2));
  expect(shownItems(getState())[1]?.status).toBe('unread');
  expect(setStatus$.mock.calls).toEqual([
    [2, 'read'],
    [2, 'read'],
    [2, 'unread'],
  ]);
  dispatch(actions.SetNotificationFilter('unread'));
  setStatus$.mockReturnValueOnce(throwError(() => refusal({ message: 'Not now' })));
  dispatch(actions.toggleNotificationItemStatus(2));
  expect(all).toContainEqual(showInfo('Error', 'Not now'));
  expect(shown().slice(0, 3)).toEqual([1, 2, 3]);
});

test('a list that loads while an item is marked is asked for anew, and does not bring the item back', () => {
  const { dispatch, getList$, shown } = start();
  const answer = (...ids: number[]) =>
    ({ data: { notifications: ids.map((id) => item(id)), total: ids.length } }) as Page;
  const late$ = new Subject<Page>();
  getList$
    .mockReturnValueOnce(of(answer(1, 2, 3)))
    .mockReturnValueOnce(late$)
    .mockReturnValueOnce(of(answer(1, 3, 4)));
  dispatch(actions.refreshNotificationCenter());
  dispatch(actions.refreshNotificationCenter());
  dispatch(actions.toggleNotificationItemStatus(2));
  late$.next(answer(1, 2, 3));
  expect(shown()).toEqual([1, 3, 4]);
});

test('all can be marked as read; a refusal is told in the words of the server', () => {
  const { dispatch, setRead$, shown, getList$, actions: all } = start();
  dispatch(actions.refreshNotificationCenter());
  const refused = refusal({ message: 'Not now' });
  setRead$.mockReturnValueOnce(throwError(() => refused)).mockReturnValueOnce(throwError(() => new Error('offline')));
  dispatch(actions.setRead());
  expect(all.at(-1)).toMatchObject({ type: 'SHOW_INFO', payload: { title: 'Error', message: 'Not now' } });
  dispatch(actions.setRead());
  expect(all.at(-1)).toMatchObject({ payload: { message: 'Unable to set all notification to readed' } });
  expect(shown()).toHaveLength(20);
  dispatch(actions.setRead());
  expect(shown()).toEqual([]);
  dispatch(actions.SetNotificationFilter('all'));
  dispatch(actions.setRead());
  expect(getList$).toHaveBeenCalledTimes(3);
});

test.each<[NotificationItem['data'], client: Target, trainer?: Target]>([
  [{ type: 'videoLive', action: 'refreshVideo.profileVideo' }, 'openProfileVideo'],
  [{ type: 'videoLive' }, 'none'],
  [{ type: 'personalBest', workoutType: 'cardio' }, 'openCardio'],
  [{ type: 'firstWorkout', workoutType: 'regular' }, 'openDailyWorkout'],
  [{ type: 'paymentEvent' }, 'none', 'openProfile'],
  [{ type: 'newClient' }, 'openProfile'],
  [{ type: 'trainerUpdate', action: 'trainerUpdate.mealPlan' }, 'openTrainingPlan', 'none'],
  [{ type: 'trainerUpdate', action: 'trainerUpdate.middleware' }, 'openCalendar', 'none'],
  [{ type: 'newComment', attachType: 'dailyWorkout', workoutType: 'cardio' }, 'openCardioComment'],
  [{ type: 'newComment', attachType: 'dailyWorkout' }, 'openDailyWorkoutComment'],
  [{ type: 'comment.new', attachType: 'progressPhoto' }, 'openProgressPhotoComment'],
  [{ type: 'comment.new' }, 'none'],
  [{ type: 'msg.addUser' }, 'openGroup'],
  [{ type: 'hitTextGoal', goalType: 'textGoal' }, 'openGoal'],
  [{ type: 'hitTextGoal' }, 'openGoal'],
  [{ type: 'hitTextGoal', goalType: 'nutrition' }, 'none'],
  [{ type: 'paymentFailed' }, 'none'],
  [{ type: 'constructor' }, 'none'],
  [{}, 'none'],
])('%p leads a client to %s, a trainer to %s', (data, client, trainer = client) => {
  expect([getTarget(data, false), getTarget(data, true)]).toEqual([client, trainer]);
});

test('what a press opens, in order', () => {
  const open = (data: NotificationItem['data'], account = clientAccount, state: StateParts = {}) => {
    const { dispatch, actions: all } = start(account, state);
    dispatch(actions.switchIntoThread({ ...item(1), data }));
    return all.slice(1);
  };
  expect(open({ type: 'newComment', attachType: 'dailyWorkout', attachTo: 5, attachToUser: 30 })).toEqual([
    { type: 'OPEN_DAILY_WORKOUT', payload: { id: 5, clientID: 30, qdUsageInfo: { from: 'notifCenter' } } },
    {
      type: 'COMMENT_OPEN',
      payload: { attachTo: 5, attachToUser: 21, commentType: 'dailyWorkout', status: 'tracked' },
    },
  ]);
  // The photo may be much older than the comment.
  expect(open({ type: 'newComment', attachType: 'progressPhoto', attachTo: 5, attachToUser: 30 })[0]).toEqual({
    type: 'OPEN_PHOTO',
    payload: { id: 5, date: '', type: 'photo', userID: 21 },
  });
  // The only thread has no tab.
  expect(open({ type: 'message' }).map(({ type }) => type)).toEqual(['OPEN_PM_THREAD']);
  const messengerThreads = [{ threadID: 1 }, { threadID: 2 }] as never;
  expect(open({ type: 'message' }, clientAccount, { messenger: { messengerThreads } }).map(({ type }) => type)).toEqual(
    ['OPEN_TAB', 'QDNavigation@NAVIGATE_BACK'],
  );
  expect(open({ type: 'trainerUpdate' }, trainerAccount)).toEqual([
    expect.objectContaining({ type: 'SHOW_INFO', payload: expect.objectContaining({ title: '' }) }),
  ]);
});
