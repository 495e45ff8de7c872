import { Subject } from 'rxjs';
import { userSettingsDocument } from '@/base/settings/actions';
import { userDocument } from '@/base/account/actions';
import { openAccountId } from '@/base/account/selectors';
import {
  getNonCachedUserProfiles,
  getUserLocations,
  getUserProfiles,
  saveUserProfile,
  storeGroupNotification,
  userProfileAssign,
  userProfileUpdate,
} from '@/feature/profile/actions';
import { runEpics } from '@/testing/epics';
import type { StateParts } from '@/testing/state';
import { clientAccount, trainerAccount } from '@/testing/state';
import {
  disconnectAppServer,
  getGroupNotification,
  getUserSettings,
  saveUserSettings,
  setFeature,
  setGroupNotification,
  setWorkoutChannel,
} from '../actions';
import { toWorkoutKind } from '../model';
import { userEpic } from './userEpic';

const ME = trainerAccount.userid;
const CLIENT = clientAccount.userid;
const settle = () => new Promise(setImmediate);

/** Each request waits in `asked` until the test answers it. */
function start(state: StateParts = {}) {
  const asked: { sent: unknown[]; answer$: Subject<object> }[] = [];
  const ask = (...sent: unknown[]) => {
    const answer$ = new Subject<object>();
    asked.push({ sent, answer$ });
    return answer$ as never;
  };
  const app = runEpics([userEpic], {
    state: {
      user: trainerAccount,
      userSettings: { [ME]: { email: { news: true }, unitBodystat: 'inches' } },
      ...state,
    },
    services: {
      userService: {
        getUserSettings$: ask,
        setUserSettings$: ask,
        requestDisconnect$: ask,
        setProfile$: ask,
        getProfiles$: ask,
        getLocations$: ask,
        getGroupNotificationSettings$: ask,
        setGroupNotificationSettings$: ask,
      },
    },
  });
  const answer = (data: object | null = {}, position = asked.length - 1) => {
    const { answer$ } = asked[position]!;
    if (!data) return answer$.error(new Error('Refused'));
    answer$.next(data);
    answer$.complete();
  };
  return { ...app, answer, sent: () => asked.map(({ sent }) => sent), mine: () => app.getState().userSettings[ME] };
}

test('of two quick changes both are kept, and what the service refuses changes nothing', () => {
  const { dispatch, answer, sent, mine, types } = start();
  dispatch(saveUserSettings({ userid: ME, userSettings: { email: { clientDailySummary: true } } }));
  dispatch(saveUserSettings({ userid: ME, userSettings: { email: { weeklyFollowup: true } } }));
  expect(sent()).toEqual([[ME, { email: { news: true, clientDailySummary: true } }]]);
  answer();
  answer();
  const email = { news: true, clientDailySummary: true, weeklyFollowup: true };
  expect(mine()?.email).toEqual(email);
  expect(types()).not.toContain('GET_USER_PROFILE');
  dispatch(saveUserSettings({ userid: ME, userSettings: { email: { news: false } } }));
  answer(null);
  expect(mine()?.email).toEqual(email);
});

test.each([
  ['a setting', saveUserSettings({ userid: ME, userSettings: { email: { news: false } } })],
  ['a feature', setFeature({ talkingHead: false })],
  ['disconnecting an app', disconnectAppServer({ appType: 'fitbit' })],
])('a refusal is told: %s', async (_name, action) => {
  const { dispatch, answer, types } = start();
  dispatch(action);
  await settle();
  answer(null);
  expect(types()).toContain('SHOW_INFO');
});

test('a channel belongs to the workouts that were chosen just before', () => {
  const { dispatch, answer, mine } = start();
  dispatch(saveUserSettings({ userid: ME, userSettings: toWorkoutKind('clientSubsequentWorkout') }));
  dispatch(setWorkoutChannel('email'));
  answer();
  answer();
  expect(mine()?.email).toMatchObject({ clientFirstWorkout: false, clientSubsequentWorkout: true });
});

test('settings that were asked for before a save do not undo it', () => {
  const { dispatch, answer, mine } = start();
  dispatch(getUserSettings({ userid: ME }));
  dispatch(saveUserSettings({ userid: ME, userSettings: { mobileVideoQuality: 2 } }));
  answer({}, 1);
  answer({ data: { stats: { mobileVideoQuality: 1 } } }, 0);
  expect(mine()?.mobileVideoQuality).toBe(2);
});

test('a feature shows as chosen at once, and goes back when it is not saved', () => {
  const { dispatch, answer, sent, mine } = start();
  dispatch(userSettingsDocument(ME, { feature: { other: true } }));
  dispatch(setFeature({ newWorkoutTracker: true }));
  expect(mine()?.feature).toEqual({ other: true, newWorkoutTracker: true });
  expect(sent()).toEqual([[ME, { feature: { other: true, newWorkoutTracker: true } }]]);
  answer(null);
  expect(mine()?.feature).toEqual({ other: true });
});

test('a saved profile keeps its units where profiles have them, and no height without its unit', async () => {
  const { dispatch, answer, sent, getState } = start({ userProfile: { [CLIENT]: { height: 70, firstName: 'Ann' } } });
  dispatch(saveUserProfile(CLIENT, { id: CLIENT, height: 71, lastName: 'Fox', unitWeight: 'lbs' }));
  await new Promise(setImmediate);
  expect(sent()).toEqual([[{ id: CLIENT, lastName: 'Fox', unitWeight: 'lbs' }, undefined]]);
  answer({ code: 0 });
  expect(getState().userProfile[CLIENT]).toEqual({
    id: CLIENT,
    firstName: 'Ann',
    lastName: 'Fox',
    height: 70,
    settings: { units: { weight: 'lbs' } },
  });
});

test('of the profiles on screen the missing ones are loaded once the list stands still', () => {
  jest.useFakeTimers();
  const { dispatch, answer, sent, getState } = start({ userProfile: { 5: { firstName: 'Known' } } });
  for (const ids of [[2], [3], [4, 5]]) dispatch(getNonCachedUserProfiles(ids));
  jest.advanceTimersByTime(1000);
  expect(sent()).toEqual([[[4], 'inches']]);
  answer({ usrProfile: [{ id: 4 }] });
  expect(getState().userProfile[4]?.timestamp).toMatch(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/);
  jest.useRealTimers();
});

test.each([
  ['of a form', userProfileUpdate(CLIENT, { city: 'Leeds' })],
  ['of a choice that showed before', userProfileAssign(CLIENT, { city: 'Bristol' })],
])('profiles that were asked for before a save do not undo it, and are asked for again: %s', (_, save) => {
  const { dispatch, answer, sent, getState } = start({ userProfile: { [CLIENT]: { city: 'Bristol' } } });
  const cities = () => [CLIENT, 5].map((id) => getState().userProfile[id]?.city);
  dispatch(getUserProfiles([CLIENT, 5]));
  dispatch(save);
  answer({ usrProfile: [CLIENT, 5].map((id) => ({ id, city: 'Hull' })) });
  expect(cities()).toEqual([save.payload.profile.city, 'Hull']);
  expect(sent().slice(1)).toEqual([[[CLIENT], 'inches']]);
  answer({ usrProfile: [{ id: CLIENT, city: 'York' }] });
  expect(cities()).toEqual(['York', 'Hull']);
  expect(sent()).toHaveLength(2);
});

test('thousands of profiles come in portions, in their order, until somebody else signs in', () => {
  const { dispatch, answer, sent } = start();
  const ids = Array.from({ length: 8000 }, (_, index) => index + 1000);
  dispatch(getUserProfiles(ids));
  expect(sent()).toEqual([[ids.slice(0, 200), 'inches']]);
  answer(null);
  answer({ usrProfile: [{ id: 1200 }] });
  expect(sent()).toHaveLength(3);
  expect(sent()[2]).toEqual([ids.slice(400, 600), 'inches']);
  dispatch(userDocument(clientAccount));
  answer({ usrProfile: [{ id: 1400 }] });
  answer({ usrProfile: [] });
  expect(sent()).toHaveLength(3);
});

test('a level that is not saved goes back, and never marks the group that was opened meanwhile', async () => {
  const { dispatch, answer, getState } = start();
  const level = () => getState().userProfile.groupNotification;
  dispatch(getGroupNotification({ threadId: 7 }));
  expect(level()).toEqual({ threadId: 7 });
  answer({ data: { notification: 'all' } });
  dispatch(setGroupNotification({ threadId: 7, notification: 'none' }));
  await settle();
  expect(level()).toEqual({ threadId: 7, notification: 'none' });
  answer(null);
  expect(level()).toEqual({ threadId: 7, notification: 'all' });

  dispatch(setGroupNotification({ threadId: 7, notification: 'mention' }));
  await settle();
  dispatch(storeGroupNotification({ groupNotification: { threadId: 8, notification: 'none' } }));
  answer();
  expect(level()).toEqual({ threadId: 8, notification: 'none' });
});

test("a trainer inside a client's account keeps the own locations", () => {
  const { dispatch, sent, getState } = start({ session: { userid: CLIENT } });
  expect(openAccountId(getState())).toBe(CLIENT);
  dispatch(getUserLocations());
  expect(sent()).toEqual([[ME]]);
});
