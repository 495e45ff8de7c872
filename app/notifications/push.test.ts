import type { Action } from '@/base/effects/epic';
import { pressAlertButton, showAlert } from '@/platform/alert/index.scripted';
import { links } from '@/platform/links/index.scripted';
import * as platform from '@/platform/os';
import { tray } from '@/platform/push/index.scripted';
import type { ReceivedNotification } from '@/platform/push/types';
import { openAllGoals } from '@/feature/goals/actions';
import { runEpics } from '@/testing/epics';
import { clientAccount, trainerAccount } from '@/testing/state';
import { configPushNotification } from './actions';
import { SHOW_POPUP, popupEvents } from './popup/showPopup';
import { processNotification } from './process';
import { createPushNotificationEpic } from './pushEpic';
import type { PushRecord } from './pushRecord';

const settle = () => new Promise(setImmediate);
type Arrival = 'foreground' | 'pressed' | 'background';

const notification = (record: PushRecord, arrival: Arrival = 'background'): ReceivedNotification => ({
  foreground: arrival === 'foreground',
  userInteraction: arrival === 'pressed',
  message: { title: 'Title', body: 'Body' },
  data: { action: JSON.stringify(record) },
});

const TRAINER = trainerAccount.userid;

function start(account = clientAccount, messenger = {}, userSettings = {}) {
  const showPopup = jest.fn();
  popupEvents.removeAll();
  popupEvents.on(SHOW_POPUP, showPopup);
  const app = runEpics([createPushNotificationEpic()], { state: { user: account, messenger, userSettings } });
  /** What the app does, without the action that only names the notification. */
  const receive = (record: PushRecord, arrival?: Arrival) => {
    app.actions.length = 0;
    processNotification(notification(record, arrival), app.dispatch as never);
    return app.actions.filter(({ type }) => !type.startsWith('PUSH_'));
  };
  return { ...app, showPopup, receive };
}
const names = (actions: Action[]) =>
  actions.map(({ type, payload }) => {
    const { tabName } = Object(payload) as { tabName?: string };
    return tabName ? `${type} ${tabName}` : type;
  });

const PLAN = 'REFRESH_TRAINING_AND_MEAL_PLAN';
test.each<[string, PushRecord, { refresh: string[]; pressed?: string[]; banner?: string }]>([
  ['meal plan', { action: 'trainerUpdate.mealPlan' }, { refresh: [PLAN], banner: 'OPEN_TAB Plans' }],
  [
    'program',
    { action: 'trainerUpdate.trainingPlan' },
    { refresh: [PLAN, 'FETCH_GOALS', 'HABIT_UPDATE_PLANS'], banner: 'OPEN_TAB Plans' },
  ],
  ['calendar', { action: 'trainerUpdate.calendar' }, { refresh: ['REFRESH_CALENDAR'], banner: 'OPEN_TAB Calendar' }],
  ['silent calendar', { action: 'refreshCal' }, { refresh: ['REFRESH_CALENDAR'] }],
  [
    'personal best',
    { action: 'app.open', type: 'personalBest', dailyWorkoutID: 5 },
    { refresh: [], banner: 'OPEN_DAILY_WORKOUT' },
  ],
  [
    'personal best in a run',
    { action: 'app.open', type: 'personalBest', dailyWorkoutID: 5, workoutType: 'cardio' },
    { refresh: [], banner: 'OPEN_CARDIO' },
  ],
  [
    'new goal',
    { action: 'app.open', type: 'goal.textGoal.updated' },
    { refresh: [], pressed: ['FETCH_GOALS', 'OPEN_TAB Plans'] },
  ],
  ['nutrition goal', { action: 'app.open', type: 'goal.nutrition.updated' }, { refresh: [], banner: 'OPEN_ALL_GOALS' }],
  ['something new', { action: 'app.open', type: 'later' }, { refresh: [], pressed: [], banner: 'NO_OP' }],
  ['comment', { action: 'comment.add', attachTo: 3, attachType: 'cardio' }, { refresh: [], banner: 'COMMENT_OPEN' }],
  [
    'message',
    { action: 'msg.open', type: 'msg.new', threadID: 8, messageID: 70 },
    { refresh: [], banner: 'OPEN_THREAD_BY_ACTION' },
  ],
  [
    'group',
    { action: 'msg.open', type: 'msg.addUser', userGroupID: 4 },
    { refresh: ['USER_GROUP_GET_LIST'], banner: 'OPEN_NEW_GROUP_BY_ID' },
  ],
  ['thread', { action: 'msg.open', threadID: 8 }, { refresh: [], pressed: ['OPEN_THREAD_BY_ACTION'] }],
  ['sign-in while somebody is signed in', { action: 'login', loginToken: 't', userID: 9 }, { refresh: [] }],
  ['unknown', { action: 'constructor' }, { refresh: [] }],
])('%s: refreshed at once, a banner in the open app, its screen when pressed', (_name, record, expected) => {
  const { receive, showPopup } = start();
  const { refresh, banner, pressed = banner ? [...refresh, banner] : refresh } = expected;
  expect(names(receive(record))).toEqual(refresh);
  expect(showPopup).not.toHaveBeenCalled();
  expect(names(receive(record, 'pressed'))).toEqual(pressed);
  expect(names(receive(record, 'foreground'))).toEqual(refresh);
  expect(showPopup.mock.calls.flatMap(([{ action }]: [{ action: Action }]) => names([action]))).toEqual(
    banner ? [banner] : [],
  );
});

test('Android, where fresh data are enough, has a banner for what leads nowhere: else nobody would see the test', () => {
  jest.replaceProperty(platform, 'os', 'android');
  const { receive, showPopup } = start();
  receive({ action: 'trainerUpdate.calendar' }, 'foreground');
  expect(showPopup).not.toHaveBeenCalled();
  receive({ action: 'app.open' }, 'foreground');
  expect(showPopup).toHaveBeenCalledTimes(1);
});

test("a client's news mean nothing to a trainer", () => {
  const { receive, showPopup } = start(trainerAccount);
  for (const action of ['trainerUpdate.mealPlan', 'trainerUpdate.trainingPlan', 'trainerUpdate.calendar'])
    for (const arrival of ['foreground', 'pressed'] as const) expect(receive({ action }, arrival)).toEqual([]);
  expect(showPopup).not.toHaveBeenCalled();
  expect(names(receive({ action: 'refreshCal' }))).toEqual(['NO_OP']);
});

test.each([
  [undefined, 'welcomeVideo', undefined],
  [undefined, 'profileVideo', undefined],
  [undefined, 'exerciseVideo', undefined],
  [0, 'welcomeVideo', undefined],
  [0, 'profileVideo', 'OPEN_PROFILE_VIDEO'],
  [30, 'welcomeVideo', 'OPEN_WELCOME_VIDEO'],
])('of level %p (a client has none) a finished %s leads to %s, as the menus do', (level, video, expected) => {
  const { receive } = start(level === undefined ? clientAccount : trainerAccount, {}, { [TRAINER]: { level } });
  expect(names(receive({ action: `refreshVideo.${video}` }, 'pressed'))).toEqual(expected ? [expected] : []);
});

test("a trainer who presses that a client's goal has changed sees the goals of that client", () => {
  const { receive } = start(trainerAccount);
  for (const type of ['goal.textGoal.updated', 'goal.weightGoal.updated', 'goal.nutrition.updated'])
    expect(receive({ action: 'app.open', type, clientID: 21 }, 'pressed')).toEqual([openAllGoals(21)]);
});

test('a message that is known already has no banner, and opens its thread unless that is in sight', () => {
  const { receive, showPopup } = start(clientAccount, { currThread: 7, lastMessage: { 8: 70, 9: 'temporary' } });
  const message = (threadID: number, messageID: number, arrival: Arrival) =>
    receive({ action: 'msg.open', type: 'msg.new', threadID, messageID }, arrival).length;
  expect([message(7, 99, 'pressed'), message(8, 70, 'pressed'), message(9, 1, 'pressed')]).toEqual([0, 1, 1]);
  for (const [threadID, messageID] of [
    [7, 99],
    [8, 70],
  ] as const)
    message(threadID, messageID, 'foreground');
  expect(receive({ action: 'msg.open', type: 'msg.reaction', threadID: 7 }, 'foreground')).toEqual([]);
  expect(showPopup).not.toHaveBeenCalled();
});

test('a link out of the app is opened only when nothing else is asked, and something answers to it', async () => {
  const { receive } = start();
  links.opened = [];
  links.unknown = new Set(['gone://']);
  receive({ openURL: 'gone://' }, 'pressed');
  receive({ action: 'refreshCal', openURL: 'https://a.example' }, 'pressed');
  receive({ openURL: 'https://b.example' }, 'pressed');
  await settle();
  expect(links.opened).toEqual(['https://b.example']);
});

test('ids out of a link are numbers as well; what cannot be read does nothing', () => {
  const { dispatch, actions } = start();
  const pressed = (action: unknown) =>
    processNotification({ ...notification({}, 'pressed'), data: { action } }, dispatch as never);
  pressed('{"action":"msg.open","threadID":"77"}');
  expect(actions.at(-1)).toMatchObject({ payload: { threadID: 77 } });
  actions.length = 0;
  ['no JSON', 'null', '7', undefined].forEach(pressed);
  expect(actions).toEqual([]);
});

test('reminders open the calendar; the timer only brings the app forward', () => {
  const { dispatch, actions, showPopup } = start();
  const local = (action: string, arrival: Arrival) =>
    processNotification({ ...notification({}, arrival), data: { local: true, action, limit: 12 } }, dispatch as never);
  local('calendar.open', 'foreground');
  expect(showPopup).toHaveBeenCalledWith(expect.objectContaining({ title: 'Reminder', body: 'Body', limit: 12 }));
  local('calendar.open', 'pressed');
  expect(names(actions)).toContain('OPEN_TAB Calendar');
  actions.length = 0;
  local('workoutTimer.open', 'pressed');
  expect(actions).toEqual([]);
});

test('all open questions are answered before a pressed notification leads elsewhere', () => {
  const { receive, actions } = start();
  showAlert('Discard entered data?');
  showAlert('Delete this item?', undefined, [{ text: 'Cancel', onPress: () => showAlert('Really?') }]);
  expect(names(receive({ action: 'trainerUpdate.calendar' }))).toEqual(['REFRESH_CALENDAR']);
  expect(receive({ action: 'trainerUpdate.calendar' }, 'pressed')).toEqual([]);
  for (const answer of ['Cancel', 'OK', 'OK']) {
    expect(names(actions)).not.toContain('OPEN_TAB Calendar');
    pressAlertButton(answer);
  }
  expect(names(actions)).toContain('OPEN_TAB Calendar');
});

test('once configured, what the phone tells becomes actions', async () => {
  const { dispatch, types } = start();
  dispatch(configPushNotification());
  await settle();
  tray.register('address');
  tray.receive(notification({ action: 'refreshCal' }));
  expect(types()).toEqual(['PUSH_NOTIFICATIONS_CONFIG', 'REGISTER_PUSH', 'PUSH_REFRESH_CAL', 'REFRESH_CALENDAR']);
});

test('with nobody signed in only the link that signs in does anything', () => {
  const { receive, showPopup } = start({} as typeof clientAccount);
  expect(receive({ action: 'msg.open', type: 'msg.new', threadID: 5, messageID: 7 }, 'foreground')).toEqual([]);
  expect(receive({ action: 'msg.open', threadID: 5 }, 'pressed')).toEqual([]);
  expect(showPopup).not.toHaveBeenCalled();
  expect(names(receive({ action: 'login', loginToken: 'once' }, 'pressed'))).toEqual(['AUTHORIZE_SSO_LOGIN']);
});
