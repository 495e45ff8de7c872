import { of, Subject, throwError, type Observable } from 'rxjs';
import * as User from '@/base/account/selectors';
import { showInfo, showPromt } from '@/base/alerts/actions';
import { closeSession, openSession } from '@/base/session/actions';
import { clearData } from '@/core/actions';
import type { UserProfile } from '@/feature/profile/model';
import { calendarData } from '@/feature/calendar/actions';
import { getUserProfiles } from '@/feature/profile/actions';
import { workoutStartEdit } from '@/feature/workout/actions';
import { toTracker } from '@/feature/workout/routes';
import { navigateTo } from '@/navigation/actions';
import { workflowRoute } from '@/navigation/workflow/actions';
import { setConnection } from '@/platform/connectivity/index.scripted';
import { isBusy } from '@/base/busy/useIsBusy';
import { OPENING_ACCOUNT } from '@/base/session/model';
import { runEpics } from '@/testing/epics';
import { trainerAccount, type StateParts } from '@/testing/state';
import { clientContextEpic, sessionEpic } from './epics';

const ANN = 21;
const settle = () => new Promise(setImmediate);
const sent = (...usrProfile: UserProfile[]) => of({ data: { usrProfile } });

interface Answers {
  profile?: Observable<{ data: { usrProfile: UserProfile[] } }>;
  plans?: () => Promise<unknown>;
}

function start(
  { profile = sent({ id: ANN }), plans = () => Promise.resolve({ plans: [] }) }: Answers,
  state?: StateParts,
) {
  const app = runEpics([sessionEpic, clientContextEpic], {
    state: {
      user: trainerAccount,
      groupSettings: { [trainerAccount.userid]: { groupName: 'Harbour Gym' } },
      ...state,
    },
    services: {
      userService: { getProfile$: (() => profile) as never },
      mealPlanService: { get: () => Promise.resolve({ mealPlan: null }) },
      trainingPlanService: { getAll: plans as never },
    },
  });
  const screen = () => app.getState().nav.routes.map(({ routeName }) => routeName);
  const said = () => app.actions.flatMap((action) => (showInfo.match(action) ? [action.payload.message] : []));
  return { ...app, screen, said };
}

test('a trainer goes into a client’s account and back, and the next visit begins anew', async () => {
  const { dispatch, getState, types, screen, said } = start({});
  dispatch(calendarData([{ date: '2026-12-23', items: [] }]));
  dispatch(openSession(ANN, 'switchInto'));
  await settle();
  expect(types()).toEqual([
    'CALENDAR_DATA',
    'OPEN_SESSION',
    'SHOW_BUSY',
    'USER_PROFILE',
    'SAVE_SESSION_USER',
    'CALENDAR_DATA',
    'QDNavigation@RESET_TO_ROUTE',
    'DOWNlOAD_IMAGE_PROFILE',
    'REFRESH_CALENDAR',
    'FETCH_MEAL_PLAN_DATA_SUCCESS',
    'FETCH_TRAINING_PLAN_DATA_SUCCESS',
    'GET_USER_PROGRAM_FLAG',
    'SHOW_BUSY',
  ]);
  expect(User.openAccountId(getState())).toBe(ANN);
  expect(getState().calendar.data).toEqual([]);
  expect(getState().nav.routes).toMatchObject([{ routeName: 'SessionMain', params: { title: 'Harbour Gym' } }]);
  expect(isBusy(getState(), OPENING_ACCOUNT)).toBe(false);

  dispatch(navigateTo('Cardio', { id: 1, title: '', clientID: 22 }));
  dispatch(closeSession(ANN));
  expect([User.clientInView(getState()), User.openAccountId(getState())]).toEqual([null, trainerAccount.userid]);
  expect(getState().session).toMatchObject({ userid: null, cachedUserId: ANN });
  expect(screen()).toEqual(['TrainerMain']);
  expect(types()).toContain('RESET_SCREEN_STATE');
  // The client's days gave way to nothing: the trainer's own have to come.
  expect(types().lastIndexOf('REFRESH_CALENDAR')).toBeGreaterThan(types().lastIndexOf('CALENDAR_DATA'));
  dispatch(closeSession());
  expect(getState().session.cachedUserId).toBeUndefined();
  expect(said()).toEqual([]);
});

const failure = throwError(() => new Error('refused'));
const known: StateParts = { userProfile: { [ANN]: { firstName: 'Ann' } } };
const cannot = "Can't switch to client. Please check your internet connection";

test.each<[string, Answers, StateParts, number, string[]]>([
  ['a client who is known opens even if the service sends no profile', { profile: sent() }, known, ANN, []],
  ['nobody knows the client', { profile: sent() }, {}, trainerAccount.userid, []],
  ['the profile does not come', { profile: failure }, known, trainerAccount.userid, [cannot]],
  ['the plans do not come', { plans: () => Promise.reject(new Error('refused')) }, {}, ANN, []],
])('%s', async (_name, answers, state, openAccount, messages) => {
  const { dispatch, getState, said } = start(answers, state);
  dispatch(openSession(ANN, 'switchInto'));
  await settle();
  expect(User.openAccountId(getState())).toBe(openAccount);
  expect(isBusy(getState(), OPENING_ACCOUNT)).toBe(false);
  expect(said()).toEqual(messages);
});

test('an account that opens slowly takes no page away that was opened meanwhile', () => {
  const profile = new Subject<{ data: { usrProfile: UserProfile[] } }>();
  const { dispatch, getState, screen } = start({ profile });
  dispatch(openSession(ANN, 'switchInto'));
  dispatch(navigateTo('AddGroup'));
  profile.next({ data: { usrProfile: [{ id: ANN }] } });
  profile.complete();
  expect(screen()).toEqual(['SplashScreen', 'AddGroup']);
  expect(getState().session).toEqual({});
});

test('what is half entered below a thread goes only if the trainer agrees', async () => {
  const { dispatch, getState, actions, screen } = start({});
  dispatch(workoutStartEdit(5, []));
  dispatch(navigateTo('WorkoutTracker', toTracker(5)));
  dispatch(workflowRoute(trainerAccount.userid, getState().nav));
  dispatch(openSession(ANN, 'switchInto'));
  await settle();
  expect(screen()).toEqual(['SplashScreen', 'WorkoutTracker']);
  expect(getState().workout.edit).toEqual({ 5: [] });
  const [question] = actions.filter(showPromt.match);
  question?.payload.buttons?.find(({ style }) => style === 'destructive')?.onPress?.();
  await settle();
  expect(screen()).toEqual(['SessionMain']);
  expect(getState().workout.edit).toEqual({});
});

test('offline nothing changes', async () => {
  const { dispatch, types, said } = start({});
  setConnection({ type: 'none' });
  dispatch(openSession(ANN, 'switchInto'));
  await settle();
  setConnection({ type: 'wifi' });
  expect(said()).toEqual(['Please check your internet connection']);
  expect(types()).toHaveLength(2);
});

test('who has signed out meanwhile stays outside', async () => {
  const profile = new Subject<{ data: { usrProfile: UserProfile[] } }>();
  const { dispatch, getState } = start({ profile });
  dispatch(openSession(ANN, 'switchInto'));
  await settle();
  dispatch(clearData());
  profile.next({ data: { usrProfile: [{ id: ANN }] } });
  expect(getState().session.userid).toBeUndefined();
});

test('the profile of a client in view is loaded if it is missing, or left from an earlier day', () => {
  const left = { firstName: 'Tom', timestamp: '2020-01-01 10:00:00' };
  const { dispatch, actions } = start({}, { userProfile: { ...known.userProfile, 23: left } });
  for (const clientID of [undefined, ANN, 22, 23, undefined])
    dispatch(navigateTo('Cardio', { id: 1, title: '', clientID }));
  expect(actions.filter(getUserProfiles.match).map(({ payload }) => payload.userid)).toEqual([[22], [23]]);
});
