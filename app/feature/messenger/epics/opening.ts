import { concat, defer, EMPTY, filter, map, mergeMap, of, switchMap, type Observable } from 'rxjs';
import { RESPONSE_CODES } from '@/api/answers';
import { getErrorResponseData } from '@/base/effects/request';
import * as User from '@/base/account/selectors';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { whileBusy } from '@/base/busy/whileBusy';
import { removeAllDone } from '@/feature/files/actions';
import { getGroupNotification } from '@/feature/settings/actions';
import {
  getUserGroup,
  getUserList,
  groupUpdateUnread,
  openNewGroupById,
  userGroupGetList,
} from '@/feature/userGroups/actions';
import { toThread } from '@/feature/userGroups/openGroup';
import { navigateTo } from '@/navigation/actions';
import type { Route, RouteParams } from '@/navigation/model';
import { selectedTab } from '@/navigation/tabs/selectors';
import type { AppEpic, RootState } from '@/root/types';
import * as actions from '../actions';
import { busyThread, THREAD_STATUS, threadExist, ThreadType, type ThreadInfo } from '../model';
import { threadInSight, threadOn, unsentMessages } from '../selectors';
import { buildThreadInfo, isGroupThread } from '../threadKinds';
import { askAboutClient, watchNewer, withMissed } from './messages';
import { watchThread } from './shownThread';

/** The codes of a thread that is gone or is not the user's, and of such a group. */
const GONE: readonly unknown[] = [403, RESPONSE_CODES.notFound];

/** From the list of threads a thread comes from the side, from anywhere else from below. */
const transition = (state: RootState) =>
  ({ type: selectedTab(state) === 'Messenger' ? 'slideHorizontal' : 'slideVertical' }) as const;

type Access = Parameters<AppEpic>;

/** Loads into the thread on screen, unless it is another one by then. */
const fill = ([, store]: Access, load: () => Observable<Action>): Observable<Action> =>
  defer(() => {
    const isShown = watchThread(store);
    const { visit } = store.getState().messenger;
    return whileBusy(
      busyThread(visit.opening),
      defer(load).pipe(
        orFail((error) => {
          if (!isShown()) return EMPTY;
          if (!GONE.includes(getErrorResponseData(error)?.code)) return of(actions.saveMessengerErrorState(true));
          // Until these are loaded anew, the thread still stands in its list.
          const isGroup = isGroupThread(store.getState().messenger.threadInfo);
          return of<Action[]>(
            actions.storeMsgrThreadNotFoundErrState(true),
            isGroup ? userGroupGetList() : actions.refreshMessengerThreads(),
            // What nobody has read there counts no longer.
            actions.getTotalUnreadCount(),
          );
        }),
      ),
    );
  });

/** With its newest messages it counts as open. What the user has not yet sent into it follows them, and `more`. */
function loadThread(
  [action$, store, { messengerService }]: Access,
  threadInfo: ThreadInfo,
  threadID: number,
  more: Action[] = [],
): Observable<Action> {
  const isShown = watchThread(store);
  const findNewer = watchNewer(store);
  return messengerService.getMessages(threadID).pipe(
    withMissed(action$, threadID),
    mergeMap(([page, missed]) => {
      if (!isShown()) return EMPTY;
      const messages = [
        actions.messengerMessagesSave({ ...page, threadInfo }),
        actions.threadIsOpened(threadID),
        ...findNewer().map((message) => actions.messengerAppendMessage([message])),
        ...missed,
      ];
      // Some may be among them: only now is that known.
      const unsent$ = defer(() => {
        const unsent = unsentMessages(store.getState(), threadID);
        return unsent.length > 0 ? [actions.messengerAppendMessage(unsent)] : [];
      });
      return concat<Action[]>(messages, unsent$, more);
    }),
  );
}

const askAboutMembers = (threadInfo: ThreadInfo, threadId: number): Action[] =>
  isGroupThread(threadInfo) && threadInfo.id ? [getUserList(threadInfo.id), getGroupNotification({ threadId })] : [];

/** What the screen shows beside the messages: a group and its members, or the way into the client's account. */
function askAbout(state: RootState, threadInfo: ThreadInfo, threadID: number): Action[] {
  if (isGroupThread(threadInfo) && threadInfo.id)
    return [...askAboutMembers(threadInfo, threadID), getUserGroup(threadInfo.id)];
  return askAboutClient(state, threadInfo);
}

/** The header of a private thread that its first message will make. */
const headNewThread = ([, store, { userService }]: Access, personID: number): Observable<Action> => {
  const isShown = watchThread(store);
  const known = User.profileById(store.getState(), personID);
  const profile$ = known
    ? of(known)
    : userService.getProfile$(personID).pipe(map(({ data }) => data.usrProfile.find(({ id }) => id === personID)));
  return profile$.pipe(
    mergeMap((profile) =>
      // The first message may have made it meanwhile.
      profile && isShown() && !store.getState().messenger.threadInfo.threadID
        ? [actions.messengerMessagesSave({ threadInfo: buildThreadInfo({ profile: { ...profile, id: personID } }) })]
        : [],
    ),
  );
};

/** A thread of which only the number is known, or the person with whom it is. */
const findThread = (access: Access, threadID: number | null, personID?: number): Observable<Action> => {
  const [, store, { messengerService }] = access;
  const isShown = watchThread(store);
  const self = User.signedInId(store.getState());
  const people = personID ? [personID] : null;
  return messengerService.getThread(people, self, threadID, threadID ? 'threadID' : 'userList').pipe(
    mergeMap(({ thread }) => {
      if (!isShown()) return EMPTY;
      if (!thread) return personID ? headNewThread(access, personID) : EMPTY;
      const state = store.getState();
      const group = threadExist(state.userGroups.data, thread.threadID);
      const threadInfo: ThreadInfo = group ? toThread(group) : { ...thread, type: ThreadType.simpleMessage };
      const { threadID: id } = thread;
      return loadThread(access, threadInfo, id, askAbout(state, threadInfo, id));
    }),
  );
};

/** The thread of a group that is not among the user's yet. */
const findGroup = (access: Access, groupID: number): Observable<Action> => {
  const [, store, { userGroupService }] = access;
  const isShown = watchThread(store);
  return userGroupService.get$(groupID).pipe(
    filter(isShown),
    mergeMap(({ data: group }) => {
      const threadInfo = toThread(group);
      return concat(
        of(actions.updateThreadInfo(threadInfo)),
        loadThread(access, threadInfo, group.threadID, askAbout(store.getState(), threadInfo, group.threadID)),
      );
    }),
  );
};

/** Loads what a screen was opened for. A new message has nothing to load. */
function loadScreen(access: Access, { opening = 0, params = {} }: Route): Observable<Action> {
  const [, store] = access;
  const { threadInfo = {}, threadID, personID, groupID } = params as RouteParams['MessengerThread'];
  const known = threadInfo.threadID;
  const clear = of(actions.messengerMessagesClear(opening));
  if (known) {
    return concat(
      clear,
      // The header is there at once, and what is written goes to no other thread.
      of(actions.updateThreadInfo(threadInfo)),
      fill(access, () => loadThread(access, threadInfo, known, askAbout(store.getState(), threadInfo, known))),
    );
  }
  if (!threadID && !personID && !groupID) return clear;
  return concat(
    clear,
    fill(access, () => (groupID ? findGroup(access, groupID) : findThread(access, threadID ?? null, personID))),
  );
}

/** Opens a screen, and loads what it is for. */
function openScreen(access: Access, params: RouteParams['MessengerThread']): Observable<Action> {
  const [, store] = access;
  const state = store.getState();
  const top = () => store.getState().nav.routes.at(-1);
  return concat(
    of(navigateTo('MessengerThread', { ...params, transition: transition(state) })),
    defer(() => loadScreen(access, top()!)),
    state.messenger.messengerThreadsTotal === null ? of(actions.refreshMessengerThreads()) : EMPTY,
  );
}

const openRow: AppEpic = (...access) =>
  access[0].pipe(
    ofAction(actions.openMessengerThread),
    mergeMap(({ payload: { threadID, threadInfo } }) =>
      openScreen(access, { threadInfo: { ...threadInfo, threadID } }),
    ),
  );

/** The private thread of the open account. To a client that is the one with the trainer. */
const openOwn: AppEpic = (...access) =>
  access[0].pipe(
    ofAction(actions.openPmThread),
    mergeMap(() => {
      const state = access[1].getState();
      const trainerID = User.isClient(state) ? User.profile(state).trainerID : null;
      return openScreen(access, { personID: trainerID ?? User.openAccountId(state) });
    }),
  );

const openWithPerson: AppEpic = (...access) =>
  access[0].pipe(
    ofAction(actions.openPmThreadById),
    mergeMap(({ payload: { id } }) => openScreen(access, { personID: id })),
  );

/** What the group's people write. Its screen is there at once, and says when it cannot be loaded. */
const openGroup: AppEpic = (...access) =>
  access[0].pipe(
    ofAction(openNewGroupById),
    mergeMap(({ payload: { id } }) => {
      const known = access[1].getState().userGroups.data.find((group) => group.id === id);
      return openScreen(access, known ? { threadInfo: toThread(known) } : { groupID: id });
    }),
  );

const openFromOutside: AppEpic = (...access) =>
  access[0].pipe(
    ofAction(actions.openThreadByAction),
    filter(({ payload: { threadID } }) => threadID !== threadInSight(access[1].getState())),
    mergeMap(({ payload: { threadID } }) => openScreen(access, { threadID })),
  );

/** A trainer chooses who gets the message; a client writes to the trainer. */
const compose: AppEpic = (...access) =>
  access[0].pipe(
    ofAction(actions.composeNewMessage),
    mergeMap(({ payload: { threadInfo } }) => {
      const state = access[1].getState();
      const { trainerID } = User.profile(state);
      const personID = !User.isTrainer(state) && trainerID ? trainerID : undefined;
      return openScreen(access, { threadInfo, personID });
    }),
  );

/**
 * A screen has come up without its thread: after a restart, for another try, or because one above it has closed. Then it
 * goes on from what it showed before.
 */
const comeBack: AppEpic = (...access) =>
  access[0].pipe(
    ofAction(actions.threadComesBack),
    mergeMap(({ payload: { opening, people } }) => {
      const state = access[1].getState();
      const { threadInfo = {}, currThread, visit = { people } } = threadOn(state.messenger, opening) ?? {};
      const comeUp = actions.messengerMessagesClear(opening);
      if (currThread) {
        // A page above may have changed the group.
        const group = threadExist(state.userGroups.data, currThread);
        return of<Action[]>(
          comeUp,
          ...(group ? [actions.updateThreadInfo(toThread(group))] : []),
          actions.messengerAppendMessage(unsentMessages(state, currThread)),
          ...askAboutMembers(threadInfo, currThread),
          actions.updateOpenedMessageThread(),
        );
      }
      if (visit.people.length > 0) return of(comeUp, actions.getThread(visit.people));
      const route = state.nav.routes.find((open) => open.opening === opening);
      return route ? loadScreen(access, route) : EMPTY;
    }),
  );

/** A thread that was open before anybody had written in it: the other person may have begun it meanwhile. */
const findBegun: AppEpic = (...access) =>
  access[0].pipe(
    ofAction(actions.updateOpenedMessageThread),
    switchMap(() => {
      const { messenger, nav } = access[1].getState();
      const { threadID, ccUsers: [person] = [] } = messenger.threadInfo;
      const isInSight = nav.routes.at(-1)?.opening === messenger.visit.opening;
      return threadID === null && person && isInSight ? findThread(access, null, person.id).pipe(orFail()) : EMPTY;
    }),
  );

/**
 * What the people who were chosen for a message have said before. Until that is known nothing stands there, so that
 * nothing goes to those who were chosen before.
 */
const loadChosen: AppEpic = (...access) => {
  const [action$, store, { messengerService }] = access;
  return action$.pipe(
    ofAction(actions.getThread),
    mergeMap(({ payload: { recipients, resetComposerView } }) => {
      const { currThread, visit } = store.getState().messenger;
      const leave = [
        actions.messengerMessagesClear(visit.opening, recipients),
        ...(currThread ? [actions.updateThread(currThread)] : []),
      ];
      const find = () => {
        const isShown = watchThread(store);
        return messengerService.getThread(recipients, User.signedInId(store.getState()), null, 'userList').pipe(
          mergeMap(({ thread }) => {
            if (!thread || !isShown()) return EMPTY;
            const made = resetComposerView ? { resetComposerView, type: ThreadType.simpleMessage } : {};
            const threadInfo = { ...thread, ...made };
            return loadThread(access, threadInfo, thread.threadID, askAboutClient(store.getState(), threadInfo));
          }),
        );
      };
      return concat(
        // After a first message nothing else was chosen: its people stay in the header until their thread has come.
        of<Action[]>(...(resetComposerView ? [] : leave)),
        recipients.length > 0 ? fill(access, find) : EMPTY,
      );
    }),
  );
};

/** The user sees the thread's messages. */
const markOpened: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.threadIsOpened),
    mergeMap(({ payload: { threadID } }): Action[] => {
      const { pmThread, requestParams } = store.getState().messenger;
      const read = { threadID, totalUnreadMessages: 0 };
      return [
        actions.messengerSetCurrThread(threadID),
        actions.setStatus(threadID, THREAD_STATUS.READ),
        actions.messengerUpdateUnread(read, requestParams.clientID),
        groupUpdateUnread(read),
        ...(pmThread.threadID === threadID ? [actions.savePmThread({ ...pmThread, ...read, unread: false })] : []),
      ];
    }),
  );

const close: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.messengerCloseThread),
    mergeMap(({ payload: { opening, threadId, status, isGroup } }): Action[] => {
      const row = threadId
        ? [
            ...(status === THREAD_STATUS.UNREAD ? [actions.setStatus(threadId, status)] : []),
            actions.updateThread(threadId, isGroup),
          ]
        : [];
      // A screen goes with its transition. Another thread may be open by then.
      if (store.getState().messenger.visit.opening !== opening) return row;
      return [...row, actions.messengerMessagesClear(), removeAllDone()];
    }),
  );

const openListOfClient: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.openMessengerPrivateThreads),
    map(({ payload: { clientID } }) => {
      const { firstName = '' } = User.profileById(store.getState(), clientID) ?? {};
      return navigateTo('MessengerPrivateThreads', { clientID, title: `PMs with ${firstName}` });
    }),
  );

export const openingEpic = combineEpics(
  openRow,
  openOwn,
  openWithPerson,
  openGroup,
  openFromOutside,
  compose,
  comeBack,
  findBegun,
  loadChosen,
  markOpened,
  close,
  openListOfClient,
);
