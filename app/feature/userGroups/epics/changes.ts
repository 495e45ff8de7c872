import { concat, defer, mergeMap, of, type Observable } from 'rxjs';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { whileBusy } from '@/base/busy/whileBusy';
import { sendChange, toRefuse, type Failure } from '@/base/effects/change';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction, type Action, type StateReader } from '@/base/effects/epic';
import { saveAtService } from '@/base/saving/saveAtService';
import { busyThread } from '@/feature/messenger/model';
import { navigateBack, popToTop } from '@/navigation/actions';
import { steer } from '@/navigation/steer';
import { watchTop } from '@/navigation/watchTop';
import { Workflow } from '@/navigation/workflow/selectors';
import type { AppEpic, RootState } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { dialogs } from '@/ui/texts/dialogs';
import { messenger as messengerTexts } from '@/ui/texts/messenger';
import { addons as addonTexts } from '@/ui/texts/support';
import * as actions from '../actions';
import { busyGroup } from '../model';
import { reload } from './loading';

const NAME_EXISTS = 20;
const tellOfName =
  (otherwise?: string): Failure =>
  (refusal) =>
    refusal?.code === NAME_EXISTS
      ? of(showInfo(messengerTexts.groupNameExistsErrTitle, messengerTexts.groupNameExistsErrDescript))
      : toRefuse(otherwise)(refusal);
const tellOfSettings: Failure = () => of(showInfo('', addonTexts.errorMessage));

/** After a change that the user sees nowhere else. */
const confirmed = (follows$: Observable<Action>) =>
  defer(() => {
    InfoBlock.showDoneBlock();
    return follows$;
  });

/** Its thread opens in place of the form. */
const add: AppEpic = (action$, store, { userGroupService }) =>
  action$.pipe(
    ofAction(actions.userGroupAdd),
    mergeMap((action) => {
      const { name, icon, groupType, permission } = action.payload;
      const save$ = saveAtService(
        action,
        () => userGroupService.userGroupAdd(name, icon, groupType, permission),
        ({ id }) => [actions.userGroupGetList(), navigateBack(), actions.openNewGroupById(id)],
        tellOfName(dialogs.errorAdd),
      );
      return steer(store, save$, actions.openNewGroupById);
    }),
  );

const rename: AppEpic = (...access) => {
  const [action$, , { userGroupService }] = access;
  return action$.pipe(
    ofAction(actions.setGroup),
    mergeMap((action) => {
      const { id, name, icon } = action.payload;
      return saveAtService(
        action,
        () => userGroupService.setGroup(id, name, icon),
        () => confirmed(reload(access, id)),
        tellOfName(),
      );
    }),
  );
};

/** Its messages and its members, from where it is asked for, are covered meanwhile. */
const whileParting = ({ messenger }: RootState, id: number, work$: Observable<Action>) =>
  whileBusy(busyGroup(id), whileBusy(busyThread(messenger.visit.opening), work$));

/** Of the group on top: its messages, and the members above them. */
const closeScreens = (store: StateReader<RootState>): Action[] =>
  watchTop(store, 'GroupViewMembers')() ? [navigateBack(), navigateBack()] : [navigateBack()];

/** With the group its screens close. */
const remove: AppEpic = (action$, store, { userGroupService }) =>
  action$.pipe(
    ofAction(actions.deleteGroup),
    checkConnectionBefore(({ payload: { id } }) => {
      const closing = closeScreens(store);
      const remove$ = sendChange(
        () => userGroupService.deleteGroup(id),
        () => [...closing, actions.userGroupGetList('all')],
        dialogs.errorDelete,
      );
      return whileParting(store.getState(), id, steer(store, remove$));
    }),
  );

const join: AppEpic = (action$, store, { userGroupService }) =>
  action$.pipe(
    ofAction(actions.joinUser),
    checkConnectionBefore(({ payload: { id } }) =>
      sendChange(
        () => userGroupService.addUser(id, User.signedInId(store.getState())),
        () => [actions.userGroupGetList('all', true)],
      ),
    ),
  );

/** Fails once all have ended, if any did. */
async function allOf(requests: Promise<unknown>[]): Promise<void> {
  await Promise.allSettled(requests);
  await Promise.all(requests);
}

/** All or nothing is told: who was added stays so, even if others could not be, and the list shows it. */
const addMembers: AppEpic = (action$, _store, { userGroupService }) =>
  action$.pipe(
    ofAction(actions.addUsers),
    mergeMap((action) => {
      const { id, usersID } = action.payload;
      return saveAtService(
        action,
        () => allOf(usersID.map((userID) => userGroupService.addUser(id, userID))),
        () => {
          InfoBlock.showAddedBlock();
          return [actions.getUserList(id)];
        },
        (refusal) => concat(toRefuse(dialogs.errorAdd)(refusal), of(actions.getUserList(id))),
      );
    }),
  );

/** Who leaves a group leaves its screens, too, if they still show, and goes on with what was begun below. */
const removeMember: AppEpic = (action$, store, { userGroupService }) =>
  action$.pipe(
    ofAction(actions.deleteUser),
    checkConnectionBefore(({ payload: { id, userId } }) => {
      const state = store.getState();
      const isLeaving = userId === User.signedInId(state);
      // Its messages are not the open thread any more once somebody has written to one of the members.
      const isGroupOpen = watchTop(store, 'GroupViewMembers')() || state.messenger.threadInfo.id === id;
      const closing = Workflow.routeState(state) ? closeScreens(store) : [popToTop()];
      const left = [actions.userGroupGetList('all'), ...(isGroupOpen ? closing : [])];
      const remove$ = sendChange(
        () => userGroupService.deleteUser(id, userId),
        () => confirmed(of(actions.getUserList(id), ...(isLeaving ? left : []))),
      );
      return whileParting(store.getState(), id, steer(store, remove$));
    }),
  );

const changeRole: AppEpic = (...access) => {
  const [action$, , { userGroupService }] = access;
  return action$.pipe(
    ofAction(actions.setUserRole),
    checkConnectionBefore(({ payload: { id, userID, role } }) =>
      whileBusy(
        busyGroup(id),
        sendChange(
          () => userGroupService.setUserRole$(id, userID, role),
          () => concat(reload(access, id), of(actions.getUserList(id))),
        ),
      ),
    ),
  );
};

/** What a switch shows changes only once the service has it. */
const saveAddons: AppEpic = (action$, store, { userGroupService }) =>
  action$.pipe(
    ofAction(actions.setAddons, actions.setPermission),
    checkConnectionBefore(({ payload }) => {
      const { id, addons, permission } = { addons: undefined, permission: undefined, ...payload };
      return whileBusy(
        busyGroup(id),
        sendChange(
          () => userGroupService.setAddons$(id, addons, permission),
          // Settings that were left meanwhile are loaded anew when they open.
          () => (id in store.getState().userGroups.groupAddons ? [actions.storeGroupAddons(payload)] : []),
          tellOfSettings,
        ),
      );
    }),
  );

const subscribe: AppEpic = (...access) => {
  const [action$, , { userGroupService }] = access;
  return action$.pipe(
    ofAction(actions.subscribeToProgram),
    mergeMap((action) => {
      const { id, programId, startDate } = action.payload;
      const masterProgram = { enabled: true, program: { id: programId }, startType: 'specificDate', startDate };
      return saveAtService(
        action,
        () => userGroupService.setAddons$(id, { masterProgram }),
        () => confirmed(reload(access, id)),
      );
    }),
  );
};

const unsubscribe: AppEpic = (...access) => {
  const [action$, , { userGroupService }] = access;
  return action$.pipe(
    ofAction(actions.unsubscribeFromProgram),
    checkConnectionBefore(({ payload: { id } }) =>
      whileBusy(
        busyGroup(id),
        sendChange(
          () => userGroupService.setAddons$(id, { masterProgram: {} }),
          () => confirmed(reload(access, id)),
        ),
      ),
    ),
  );
};

export const changesEpic = combineEpics(
  add,
  rename,
  remove,
  join,
  addMembers,
  removeMember,
  changeRole,
  saveAddons,
  subscribe,
  unsubscribe,
);
