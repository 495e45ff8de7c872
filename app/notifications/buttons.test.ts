import { of, throwError } from 'rxjs';
import { appRehydrateFinished } from '@/core/actions';
import type { Action } from '@/base/effects/epic';
import { replyEpic } from '@/feature/messenger/epics/reply';
import { createRehydrateGate } from '@/lifecycle/rehydrateEpics';
import { replaceTo } from '@/navigation/actions';
import { mainScreenNav } from '@/navigation/tabs/actions';
import { pressAlertButton, showAlert } from '@/platform/alert/index.scripted';
import { tray } from '@/platform/push/index.scripted';
import type { NotificationPress } from '@/platform/push/types';
import { runEpics } from '@/testing/epics';
import { clientAccount } from '@/testing/state';
import { pushActionHandler } from './buttons';

jest.useFakeTimers();
beforeEach(() => tray.reset());

/** The app starts: the splash shows, the stored state is not there yet. */
function start() {
  const reply = jest.fn((..._args: unknown[]) => of({ messageID: 71 }));
  const app = runEpics([createRehydrateGate(), replyEpic], {
    state: { user: clientAccount },
    services: { messengerService: { reply } },
  });
  pushActionHandler.registerListener(app.store);
  return { ...app, reply };
}
function showMainScreen(dispatch: (action: Action) => void): void {
  dispatch(replaceTo('Main'));
  dispatch(mainScreenNav({ index: 0, routes: [{ key: 'Dash', routeName: 'Dash' }] }, 'client'));
}
const press = (button: string | null, detail: object, userText = ''): NotificationPress => ({
  notificationId: 'n1',
  button,
  userText,
  notification: { foreground: false, userInteraction: true, message: { title: '', body: '' }, data: { detail } },
});
const message = { type: 'msg.new', data: { threadID: 7, messageType: 'text', appearRoom: '/room', productInfo: null } };

test.each([
  ['like', '', '👍'],
  ['reply', 'On my way', 'On my way'],
])('"%s" answers in the thread as soon as the stored state is there', (button, typed, sent) => {
  const { reply, dispatch } = start();
  tray.press(press(button, message, typed));
  expect(reply).not.toHaveBeenCalled();
  dispatch(appRehydrateFinished());
  expect(reply.mock.calls).toEqual([[7, sent, 'text', '/room', null]]);
  expect([...tray.completed]).toEqual([['n1', true]]);
});

test('an open question is answered before the thread opens', () => {
  const { dispatch, types } = start();
  dispatch(appRehydrateFinished());
  showAlert('Discard entered data?');
  tray.press(press('view', message));
  expect(types()).not.toContain('OPEN_THREAD_BY_ACTION');
  pressAlertButton('OK');
  expect(types()).toContain('OPEN_THREAD_BY_ACTION');
});

test('a reply that fails says so, and that notice leads to the thread', () => {
  const { reply, dispatch, actions } = start();
  reply.mockReturnValue(throwError(() => new Error('offline')));
  dispatch(appRehydrateFinished());
  tray.press(press('like', { ...message, data: { threadID: 7, userGroupID: 4 } }));
  expect([...tray.completed]).toEqual([['n1', false]]);
  const [notice] = tray.waiting;
  expect(notice).toMatchObject({ title: 'Failed to reply', data: { threadID: 7, userGroupID: 4 } });

  showMainScreen(dispatch);
  const pressed = press(null, {});
  showAlert('Discard entered data?');
  tray.press({ ...pressed, notification: { ...pressed.notification, data: notice?.data ?? {} } });
  expect(actions.at(-1)?.type).not.toBe('OPEN_NEW_GROUP_BY_ID');
  pressAlertButton('OK');
  expect(actions.at(-1)).toEqual({ type: 'OPEN_NEW_GROUP_BY_ID', payload: { id: 4 } });
});

test.each([
  ['view', { threadID: 7, userGroupID: 4 }, 'OPEN_NEW_GROUP_BY_ID'],
  ['view', { threadID: 7 }, 'OPEN_THREAD_BY_ACTION'],
  [null, { threadID: 7 }, 'OPEN_THREAD_BY_ACTION'],
  ['reply', { threadID: 7 }, undefined],
])('"%s" of %p leads to %s', (button, data, expected) => {
  const { dispatch, types } = start();
  dispatch(appRehydrateFinished());
  tray.press(press(button, { type: 'msg.reaction', data }));
  expect(types()[2]).toBe(expected);
  expect([...tray.completed]).toEqual([['n1', true]]);
});

test('any other notification that starts the app waits for the main screen', () => {
  const { dispatch, types } = start();
  const pressed = press(null, {});
  const data = { action: '{"action":"trainerUpdate.calendar"}' };
  tray.press({ ...pressed, notification: { ...pressed.notification, data } });
  dispatch(appRehydrateFinished());
  jest.runAllTimers();
  expect(types()).not.toContain('PUSH_TRAINER_UPDATE_CALENDAR');
  showMainScreen(dispatch);
  jest.runAllTimers();
  expect(types()).toContain('PUSH_TRAINER_UPDATE_CALENDAR');
});
