import { of, Subject, throwError } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { isBusy } from '@/base/busy/useIsBusy';
import type { ThreadInfo } from '@/feature/messenger/model';
import { navigateBack, navigateTo, popToTop } from '@/navigation/actions';
import { workflowRoute } from '@/navigation/workflow/actions';
import { runEpics } from '@/testing/epics';
import { refusal } from '@/testing/refusal';
import { trainerAccount } from '@/testing/state';
import { INFO_BLOCK, infoEvents } from '@/ui/components/overlay/infoBlock';
import * as actions from '../actions';
import { busyGroup, type UserGroupRecord } from '../model';
import { userGroupEpic } from './';

const SELF = trainerAccount.userid;
const runners = { id: 7, threadID: 70, name: 'Runners', masterProgram: {} } as UserGroupRecord;

function start(services: object = {}, threadInfo: ThreadInfo = {}) {
  const userGroupService = {
    userGroupGetList$: jest.fn(() => of({ data: { userGroups: [runners] } })),
    get$: jest.fn(() => of({ data: runners })),
    getUserList: jest.fn(() => of({ users: [], total: 0 })),
    ...services,
  };
  const app = runEpics([userGroupEpic], {
    state: { user: trainerAccount, messenger: { threadInfo } },
    services: { userGroupService: userGroupService as never },
  });
  const notices: string[] = [];
  stop = infoEvents.on(INFO_BLOCK, ({ text }) => notices.push(text));
  const count = ({ type }: { type: string }) => app.types().filter((each) => each === type).length;
  const settle = () => new Promise((resolve) => setTimeout(resolve));
  return { ...app, notices, count, settle };
}
let stop: (() => void) | undefined;
afterEach(() => stop?.());

const addRunners = actions.userGroupAdd('Runners', 'qd-emoji-rocket', 'trainingGroup', 'trainer');

test.each([
  ['new', addRunners, 20, 'A group with the same name already exists.'],
  ['renamed', actions.setGroup(7, 'Runners', ''), 20, 'A group with the same name already exists.'],
  ['renamed', actions.setGroup(7, 'Runners', ''), 1, 'Error'],
])('a %s group that is refused (%#)', async (_, action, code, told) => {
  const refuse = () => throwError(() => refusal({ code }));
  const { dispatch, notices, settle, actions: all } = start({ userGroupAdd: refuse, setGroup: refuse });
  dispatch(action);
  await settle();
  const dialogs = all.filter(showInfo.match).map(({ payload }) => payload.title);
  expect([dialogs, notices]).toEqual([[told], []]);
});

test.each([
  ['begun', addRunners, 'Unable to add'],
  ['deleted', actions.deleteGroup(7), 'Unable to delete'],
])('a group that could not be %s', async (_, action, message) => {
  const refuse = () => throwError(() => refusal({ code: 1 }));
  const { dispatch, settle, actions: all } = start({ userGroupAdd: refuse, deleteGroup: refuse });
  dispatch(action);
  await settle();
  expect(all).toContainEqual(showInfo('Error', message));
  expect(all.map(({ type }) => type)).not.toContain(navigateBack.type);
});

test('one of several new members is refused: that is told, and the list comes once all others are in it', async () => {
  let arrive = () => {};
  const late = new Promise<void>((resolve) => (arrive = resolve));
  const addUser = (_id: number, userID: number) => (userID === 2 ? Promise.reject(refusal({ code: 1 })) : late);
  const { dispatch, notices, count, settle } = start({ addUser });
  dispatch(actions.addUsers(7, [1, 2, 3]));
  await settle();
  expect(count(actions.getUserList)).toBe(0);
  arrive();
  await settle();
  expect([notices, count(showInfo), count(actions.getUserList)]).toEqual([[], 1, 1]);
  dispatch(actions.addUsers(7, [1, 3]));
  await settle();
  expect([notices, count(showInfo), count(actions.getUserList)]).toEqual([['Added'], 1, 2]);
});

test.each([
  ['leaves the group on screen', SELF, 7, 1],
  ['has left it, and reads another thread by now', SELF, 8, 0],
  ['removes another member', 99, 7, 0],
])('who %s', async (_, userID, openID, pops) => {
  const answer$ = new Subject<object>();
  const { dispatch, getState, notices, count, settle } = start({ deleteUser: () => answer$ }, { id: openID });
  dispatch(actions.deleteUser(7, userID));
  await settle();
  expect(isBusy(getState(), busyGroup(7))).toBe(true);
  answer$.next({});
  answer$.complete();
  expect([notices, count(popToTop), count(actions.getUserList)]).toEqual([['Done'], pops, 1]);
});

test('who leaves a group that was opened above a half-filled form finds the form, also after writing to a member', async () => {
  const { dispatch, getState, settle } = start({ deleteUser: () => of({}) });
  dispatch(navigateTo('CustomGoal'));
  dispatch(workflowRoute(SELF, getState().nav));
  dispatch(navigateTo('MessengerThread'));
  dispatch(navigateTo('GroupViewMembers', { threadInfo: { id: 7, name: 'Runners' } }));
  dispatch(actions.deleteUser(7, SELF));
  await settle();
  expect(getState().nav.routes.map(({ routeName }) => routeName)).toEqual(['SplashScreen', 'CustomGoal']);
});

test('who joins hears of it once the group stands among the own ones', async () => {
  const list$ = new Subject<object>();
  const { dispatch, notices, settle } = start({ addUser: () => of({}), userGroupGetList$: () => list$ });
  dispatch(actions.joinUser(7));
  await settle();
  expect(notices).toEqual([]);
  list$.next({ data: { userGroups: [] } });
  expect(notices).toEqual(['Joined']);
});

test('a switch keeps its place until the service has saved it', async () => {
  const setAddons$ = jest.fn((..._asked: unknown[]) => throwError(() => refusal({ code: 1 })) as never);
  const { dispatch, settle, getState, actions: all } = start({ setAddons$ });
  dispatch(actions.storeGroupAddons({ id: 7, permission: { post: 'anyone' } }));
  const shown = () => getState().userGroups.groupAddons[7];
  dispatch(actions.setPermission(7, { post: 'trainer' }));
  await settle();
  expect([shown()?.permission, isBusy(getState(), busyGroup(7))]).toEqual([{ post: 'anyone' }, false]);
  expect(all).toContainEqual(showInfo('', 'Unable to save Settings'));
  setAddons$.mockReturnValue(of({}) as never);
  dispatch(actions.setAddons(7, { autoPostGoal: { enabled: true } }));
  await settle();
  expect(shown()).toEqual({ id: 7, permission: { post: 'anyone' }, addons: { autoPostGoal: { enabled: true } } });
  // Half a record would be taken for the whole when the settings open again.
  dispatch(actions.setPermission(7, { post: 'trainer' }));
  dispatch(actions.clearGroupAddons(7));
  await settle();
  expect(shown()).toBeUndefined();
});

test.each([
  ['saved', () => of({}), ['Done']],
  ['refused', () => throwError(() => refusal({ code: 1 })), []],
])('the end of a program is told when it is %s', async (_, setAddons$, told) => {
  const { dispatch, notices, settle } = start({ setAddons$ });
  dispatch(actions.unsubscribeFromProgram(7));
  await settle();
  expect(notices).toEqual(told);
});
