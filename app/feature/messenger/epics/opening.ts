import { concat, defer, EMPTY, filter, map, mergeMap, of, type Observable } from 'rxjs';
import { getErrorResponseData } from '@/base/effects/request';
import * as User from '@/base/account/selectors';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { checkUserPermission } from '@/feature/clientAdmin/actions';
import { removeAllDone } from '@/feature/files/actions';
import { getGroupNotification } from '@/feature/settings/actions';
import { getUserGroup, getUserList, groupUpdateUnread, userGroupGetList } from '@/feature/userGroups/actions';
import { navigateTo } from '@/navigation/actions';
import type { Route } from '@/navigation/model';
import { selectedTab } from '@/navigation/tabs/selectors';
import type { AppEpic, RootState } from '@/root/types';
import * as actions from '../actions';
import { THREAD_STATUS, threadExist, ThreadType, type ThreadInfo } from '../model';
import { currThread, unsentMessages } from '../selectors';
import { buildThreadInfo, getMainPMClientID, isGroupThread } from '../threadKinds';
import { withMissed } from './messages';
import { watchThread } from './shownThread';

/** The code of a thread that is gone, or is not the user's. */
const NOT_FOUND = 403;

/** From the list of threads a thread comes from the side, from anywhere else from below. */
const transition = (state: RootState) =>
  ({ type: selectedTab(state) === 'Messenger' ? 'slideHorizontal' : 'slideVertical' }) as const;

/** Nothing of the thread before stays on screen, nor does anything go there. */
function leaveThread({ messenger: { currThread } }: RootState, next?: number | null): Action[] {
  const clear = [actions.messengerMessagesClear(), actions.messengerSetCurrThread(null)];
  return currThread && currThread !== next ? [...clear, actions.updateThread(currThread)] : clear;
}

type Access = Parameters<AppEpic>;

/** Loads into the thread on screen, unless it is another one by then. */
const fill = ([, store]: Access, load: () => Observable<Action>): Observable<Action> =>
  defer(() => {
    const isShown = watchThread(store);
    return concat(
      load().pipe(
        orFail((error) => {
          if (!isShown()) return EMPTY;
          if (getErrorResponseData(error)?.code !== NOT_FOUND) return of(actions.saveMessengerErrorState(true));
          return of<Action[]>(
            actions.storeMsgrThreadNotFoundErrState(true),
            // Until these are loaded anew, the group still stands among the user's.
            ...(isGroupThread(store.getState().messenger.threadInfo) ? [userGroupGetList()] : []),
          );
        }),
      ),
      defer(() => (isShown() ? of(actions.messengerMessagesIsLoading(false)) : EMPTY)),
    );
  });

/** With its newest messages it counts as open. What the user has not yet sent into it follows them. */
function loadThread(
  [action$, store, { messengerService }]: Access,
  threadInfo: ThreadInfo,
  threadID: number,
): Observable<Action> {
  const isShown = watchThread(store);
  return messengerService.getMessages(threadID).pipe(
    withMissed(action$, threadID),
    mergeMap(([page, missed]): Action[] => {
      if (!isShown()) return [];
      const unsent = unsentMessages(store.getState(), threadID);
      return [
        actions.messengerMessagesSave({ ...page, threadInfo }),
        actions.threadIsOpened(threadID),
        ...missed,
        ...(unsent.length > 0 ? [actions.messengerAppendMessage(unsent)] : []),
      ];
    }),
  );
}

/** What the screen shows beside the messages: a group's members, or the way into the client's account. */
function askAbout(state: RootState, threadInfo: ThreadInfo, threadId: number): Action[] {
  if (isGroupThread(threadInfo) && threadInfo.id)
    return [getUserList(threadInfo.id), getGroupNotification({ threadId })];
  const client = User.isTrainer(state) ? getMainPMClientID(threadInfo) : null;
  return client === null ? [] : [checkUserPermission(client)];
}

const openRow: AppEpic = (...access) => {
  const [action$, store] = access;
  return action$.pipe(
    ofAction(actions.openMessengerThread),
    mergeMap(({ payload: { threadID, threadInfo: row } }) => {
      const state = store.getState();
      const threadInfo = { ...row, threadID };
      const groupID = isGroupThread(row) ? row.id : undefined;
      return concat(
        of<Action[]>(
          ...leaveThread(state, threadID),
          // The header is there at once, and what is written goes to no other thread.
          actions.updateThreadInfo(threadInfo),
          actions.messengerMessagesIsLoading(true),
          navigateTo('MessengerThread', { threadInfo, transition: transition(state) }),
          ...askAbout(state, threadInfo, threadID),
        ),
        fill(access, () =>
          concat(loadThread(access, threadInfo, threadID), groupID ? of(getUserGroup(groupID)) : EMPTY),
        ),
      );
    }),
  );
};

interface Wanted {
  /** The thread, or the person with whom it is. */
  threadID?: number;
  personID?: number;
  /** What the screen is told of it. */
  passed?: ThreadInfo;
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
      profile && isShown()
        ? [actions.messengerMessagesSave({ threadInfo: buildThreadInfo({ profile: { ...profile, id: personID } }) })]
        : [],
    ),
  );
};

function openThread(access: Access, { threadID, personID, passed }: Wanted): Observable<Action> {
  const [, store, { messengerService }] = access;
  const state = store.getState();
  const asked = personID ? [personID] : null;
  return concat(
    of<Action[]>(
      ...leaveThread(state, threadID),
      actions.messengerMessagesIsLoading(true),
      // What the screen was told of another thread must not stay.
      navigateTo('MessengerThread', { threadInfo: passed, threadID, personID, transition: transition(state) }),
      ...(state.messenger.messengerThreadsTotal === null ? [actions.refreshMessengerThreads()] : []),
    ),
    fill(access, () => {
      const isShown = watchThread(store);
      const view = threadID ? 'threadID' : 'userList';
      return messengerService.getThread(asked, User.signedInId(state), threadID ?? null, view).pipe(
        mergeMap(({ thread }) => {
          if (!isShown()) return EMPTY;
          if (!thread) return personID ? headNewThread(access, personID) : EMPTY;
          const group = threadExist(store.getState().userGroups.data, thread.threadID);
          const threadInfo: ThreadInfo = group
            ? { ...group, type: ThreadType.groupMessage }
            : { ...thread, type: ThreadType.simpleMessage };
          return concat(askAbout(state, threadInfo, thread.threadID), loadThread(access, threadInfo, thread.threadID));
        }),
      );
    }),
  );
}

/** The private thread of the open account. To a client that is the one with the trainer. */
const openOwn: AppEpic = (...access) =>
  access[0].pipe(
    ofAction(actions.openPmThread),
    mergeMap(() => {
      const state = access[1].getState();
      const trainerID = User.isClient(state) ? User.profile(state).trainerID : null;
      return openThread(access, { personID: trainerID ?? User.openAccountId(state) });
    }),
  );

const openWithPerson: AppEpic = (...access) =>
  access[0].pipe(
    ofAction(actions.openPmThreadById),
    mergeMap(({ payload: { id } }) => openThread(access, { personID: id })),
  );

const openFromOutside: AppEpic = (...access) =>
  access[0].pipe(
    ofAction(actions.openThreadByAction),
    filter(({ payload: { threadID } }) => threadID !== currThread(access[1].getState())),
    mergeMap(({ payload: { threadID } }) => openThread(access, { threadID })),
  );

/** A trainer chooses who gets the message; a client writes to the trainer. */
const compose: AppEpic = (...access) =>
  access[0].pipe(
    ofAction(actions.composeNewMessage),
    mergeMap(({ payload: { threadInfo } }) => {
      const state = access[1].getState();
      const { trainerID } = User.profile(state);
      if (!User.isTrainer(state) && trainerID) return openThread(access, { personID: trainerID, passed: threadInfo });
      const params = { threadInfo, transition: { type: 'slideVertical' } } as const;
      return of<Action[]>(...leaveThread(state), navigateTo('MessengerThread', params));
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
    mergeMap(({ payload: { recipients, resetComposerView } }) =>
      concat(
        // After a first message nothing else was chosen: its people stay in the header until their thread has come.
        of<Action[]>(...(resetComposerView ? [] : leaveThread(store.getState()))),
        defer(() => {
          const isShown = watchThread(store);
          if (recipients.length === 0) return EMPTY;
          return messengerService.getThread(recipients, User.signedInId(store.getState()), null, 'userList').pipe(
            mergeMap(({ thread }) => {
              if (!thread || !isShown()) return EMPTY;
              const made = resetComposerView ? { resetComposerView, type: ThreadType.simpleMessage } : {};
              return loadThread(access, { ...thread, ...made }, thread.threadID);
            }),
            orFail(),
          );
        }),
      ),
    ),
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

const showsMessages = ({ routeName, params }: Route) =>
  routeName === 'MessengerThread' && (params?.threadInfo as ThreadInfo | undefined)?.type !== ThreadType.comment;

const close: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.messengerCloseThread),
    mergeMap(({ payload: { threadId, status, isGroup } }): Action[] => {
      const row = threadId
        ? [
            ...(status === THREAD_STATUS.UNREAD ? [actions.setStatus(threadId, status)] : []),
            actions.updateThread(threadId, isGroup),
          ]
        : [];
      // A screen goes with its transition. Another thread may be open by then.
      if (store.getState().nav.routes.some(showsMessages)) return row;
      return [...row, actions.messengerMessagesClear(), actions.messengerSetCurrThread(null), removeAllDone()];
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
  openFromOutside,
  compose,
  loadChosen,
  markOpened,
  close,
  openListOfClient,
);
