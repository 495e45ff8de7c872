import { concat, EMPTY, filter, forkJoin, ignoreElements, map, merge, mergeMap, of, tap, type Observable } from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { tellFailure } from '@/base/effects/orTell';
import { paced, pacedBy } from '@/base/effects/pace';
import { appLoggedIn, noOp } from '@/core/actions';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { loadPages } from '@/base/pagedList/loadPages';
import { push } from '@/platform/push';
import type { AppEpic } from '@/root/types';
import { logoutUser } from '@/base/account/actions';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { groupIncreaseUnread, userGroupGetList, userGroupSaveUnreadCount } from '@/feature/userGroups/actions';
import * as User from '@/base/account/selectors';
import { dialogs } from '@/ui/texts/dialogs';
import * as actions from '../actions';
import { busyThreads, THREAD_STATUS, threadExist, type MessageThread } from '../model';
import { threadsOf } from '../selectors';

/** What is on screen stays; the next load may succeed. */
const orNothing = orFail<Action>();

/** The list of all threads, or of those with one client. */
const loadThreads = loadPages({
  on: [actions.getMessengerThreads],
  userID: User.signedInId,
  wish: ({ payload }, { messenger }) => {
    const params = { ...messenger.requestParams, ...payload };
    const { clientID, searchTerm } = params;
    const view = clientID ? 'byClient' : messenger.messengerMessagesFilterType;
    const loaded = threadsOf(messenger, clientID).threads.length;
    const start = payload.start ?? loaded;
    // As long as what it replaces: who has scrolled down finds the same place again.
    const count = start === 0 ? Math.max(params.count, loaded) : params.count;
    return {
      query: { view, clientID, count, searchTerm },
      start,
      params,
      payload,
    };
  },
  name: ({ params }) => busyThreads(params.clientID),
  // Known at once: what refreshes the list meanwhile means this one.
  begun: ({ params, payload }) => (Object.keys(payload).length > 0 ? [actions.saveRequestParams(params)] : []),
  ask: ({ query: { view, clientID, count, searchTerm }, start }, { messengerService }, state) =>
    messengerService.getThreads(User.signedInId(state), view, clientID, start, count, searchTerm),
  arrived: (page, { params: { clientID, ...params }, start }, state) => {
    const append = params.append || start > 0;
    const { trainerID } = User.profile(state);
    return [
      clientID
        ? actions.fetchMessengerThreadsByIDSave(page, append, clientID)
        : actions.fetchMessengerThreadsSave(page, append),
      ...(trainerID ? [actions.getPmThread(trainerID)] : []),
    ];
  },
});

const refreshThreads: AppEpic = (action$, store) =>
  merge(
    of(actions.resetThreadStart()),
    action$.pipe(
      ofAction(actions.refreshMessengerThreads),
      pacedBy(
        // Another list waits for none.
        () => store.getState().messenger.messengerMessagesFilterType,
        () => of(actions.getMessengerThreads({ start: 0 })),
      ),
    ),
  );

/** While the threads with one client were on screen, nothing new came into the list of all. */
const leaveClient: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.resetRequestParams),
    filter(() => User.isSignedIn(store.getState())),
    map(() => actions.refreshMessengerThreads()),
  );

const changeFilter: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.messengerMessagesFilterTypeChanged),
    mergeMap(({ payload: { messengerMessagesFilterType } }) => [
      actions.storeMessengerMessagesFilterType(messengerMessagesFilterType),
      actions.refreshMessengerThreads(),
    ]),
  );

/** So many rows are asked for one by one. */
const FEW = 3;
/** Threads that others have moved up meanwhile. */
const BETWEEN = 10;

/**
 * The rows of threads in which something happened, private ones or of groups. Where much happens at once, one page of
 * the list brings them: they stand on its top.
 */
const updateRows: AppEpic = (action$, store, { messengerService }) => {
  let touched = new Map<number, boolean>();
  const self = () => User.signedInId(store.getState());

  const toActions = (thread: MessageThread): Action[] => {
    const { threadID, threadType } = thread;
    const row = { ...thread, receiving: true };
    if (threadType === 'userGroupThread') return [groupIncreaseUnread(row)];
    const { requestParams, pmThread } = store.getState().messenger;
    return [
      actions.messengerUpdateThread(row, requestParams.clientID),
      ...(pmThread.threadID === threadID ? [actions.savePmThread(thread)] : []),
    ];
  };
  const loadEach = (threadIDs: number[]) =>
    merge(
      ...threadIDs.map((threadID) =>
        messengerService.getThread(null, self(), threadID, 'threadID').pipe(
          mergeMap(({ thread }) => (thread ? toActions({ ...thread, threadID }) : [])),
          orNothing,
        ),
      ),
    );
  const loadTop = (threadIDs: number[]) =>
    messengerService.getThreads(self(), 'inbox', null, 0, threadIDs.length + BETWEEN).pipe(
      mergeMap(({ threads }) => {
        const found = threads.filter(({ threadID }) => threadIDs.includes(threadID));
        const missing = threadIDs.filter((id) => !threadExist(found, id));
        return concat(found.flatMap(toActions), loadEach(missing));
      }),
      orNothing,
    );

  return action$.pipe(
    ofAction(actions.updateThread),
    tap(({ payload: { threadID, isGroup } }) => touched.set(threadID, isGroup)),
    paced(() => {
      const threads = [...touched];
      touched = new Map();
      if (threads.length <= FEW) return loadEach(threads.map(([threadID]) => threadID));
      const ofGroups = threads.filter(([, isGroup]) => isGroup);
      const others = threads.flatMap(([threadID, isGroup]) => (isGroup ? [] : [threadID]));
      return merge(ofGroups.length > 0 ? of(userGroupGetList()) : EMPTY, others.length > 0 ? loadTop(others) : EMPTY);
    }),
  );
};

const loadPmThread: AppEpic = (action$, store, { messengerService }) =>
  action$.pipe(
    ofAction(actions.getPmThread),
    pacedBy(
      ({ payload: { id } }) => id,
      ({ payload: { id } }) =>
        messengerService.getThread([id], User.signedInId(store.getState()), null, 'userList').pipe(
          map(({ thread }) => (thread ? actions.savePmThread(thread) : noOp())),
          orNothing,
        ),
    ),
  );

const sendStatus: AppEpic = (action$, store, { messengerService }) =>
  action$.pipe(
    ofAction(actions.setStatus),
    checkConnectionBefore(({ payload: { threadId, status } }) =>
      messengerService.setStatus(threadId, status).pipe(
        mergeMap(() => [
          actions.getTotalUnreadCount(),
          // Its row was loaded when the thread was closed, maybe too early to say so.
          ...(threadId === store.getState().messenger.currThread ? [] : [actions.updateThread(threadId)]),
        ]),
        // That somebody reads is noted without a word. As unread they have marked it themselves.
        orFail((error) => (status === THREAD_STATUS.UNREAD ? tellFailure(error, dialogs.errorSave) : EMPTY)),
      ),
    ),
  );

const loadUnreadTotals: AppEpic = (action$, store, { messengerService }) =>
  action$.pipe(
    ofAction(actions.getTotalUnreadCount, appLoggedIn),
    paced((): Observable<Action> => {
      const state = store.getState();
      if (!User.isSignedIn(state)) return EMPTY;
      const self = User.signedInId(state);
      return forkJoin({
        normal: messengerService.getUnreadCount(self, 'normal'),
        userGroup: messengerService.getUnreadCount(self, 'userGroup'),
        all: messengerService.getUnreadCount(self, 'all'),
      }).pipe(
        mergeMap(({ normal, userGroup, all }): Action[] => {
          if (!all) return [];
          if (all.count !== undefined && all.count >= 0) push.setBadge(all.count);
          return [actions.messengerSaveUnreadCount(normal), userGroupSaveUnreadCount(userGroup)];
        }),
        orNothing,
      );
    }),
  );

const clearBadge: AppEpic = (action$) =>
  action$.pipe(
    ofAction(logoutUser),
    tap(() => push.setBadge(0)),
    ignoreElements(),
  );

export const loadingEpics = combineEpics(
  loadThreads,
  refreshThreads,
  leaveClient,
  changeFilter,
  updateRows,
  loadPmThread,
  sendStatus,
  loadUnreadTotals,
  clearBadge,
);
