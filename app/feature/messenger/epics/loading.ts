import { EMPTY, forkJoin, ignoreElements, map, merge, mergeMap, of, tap, type Observable } from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { paced, pacedBy } from '@/base/effects/pace';
import { startWithEndWith } from '@/base/effects/request';
import { appLoggedIn, noOp } from '@/core/actions';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { loadPages } from '@/base/pagedList/loadPages';
import { push } from '@/platform/push';
import type { AppEpic } from '@/root/types';
import { logoutUser } from '@/base/account/actions';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { removeAllDone } from '@/feature/files/actions';
import { groupIncreaseUnread, userGroupSaveUnreadCount } from '@/feature/userGroups/actions';
import * as User from '@/base/account/selectors';
import * as actions from '../actions';
import { THREAD_STATUS, type MessengerMessage } from '../model';
import { currThread, shouldStashMsg, threadsOf } from '../selectors';

const OWN_BETWEEN = 20;

/** What is on screen stays; the next load may succeed. */
const orNothing = orFail<Action>();

/** The list of all threads, or of those with one client. */
const loadThreads = loadPages({
  on: [actions.getMessengerThreads],
  userID: User.signedInId,
  wish: ({ payload }, { messenger }) => {
    const params = { ...messenger.requestParams, ...payload };
    const { clientID, count, searchTerm } = params;
    const view = clientID ? 'byClient' : messenger.messengerMessagesFilterType;
    return {
      query: { view, clientID, count, searchTerm },
      start: payload.start ?? threadsOf(messenger, clientID).threads.length,
      params,
      payload,
    };
  },
  begun: ({ params, payload }) => [
    // Known at once: what refreshes the list meanwhile means this one.
    ...(Object.keys(payload).length > 0 ? [actions.saveRequestParams(params)] : []),
    actions.messengerThreadIsLoading(true, payload.threadsFullScreenLoader),
  ],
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
  ended: () => [actions.messengerThreadIsLoading(false)],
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

/** The row of a thread, private or of a group, after something happened there. */
const updateRow: AppEpic = (action$, store, { messengerService }) =>
  action$.pipe(
    ofAction(actions.updateThread),
    pacedBy(
      ({ payload: { threadID } }) => threadID,
      ({ payload: { threadID } }) =>
        messengerService.getThread(null, User.signedInId(store.getState()), threadID, 'threadID').pipe(
          mergeMap(({ thread }): Action[] => {
            if (!thread) return [];
            const row = { ...thread, threadID, receiving: true };
            if (thread.threadType === 'userGroupThread') return [groupIncreaseUnread(row)];
            const { requestParams, pmThread } = store.getState().messenger;
            return [
              actions.messengerUpdateThread(row, requestParams.clientID),
              pmThread.threadID === threadID ? actions.savePmThread(thread) : noOp(),
            ];
          }),
          orNothing,
        ),
    ),
  );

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

const loadMessages: AppEpic = (action$, store, { messengerService }) =>
  action$.pipe(
    ofAction(actions.getMessengerMessages),
    mergeMap(({ payload: { threadId, count, start, searchTerm, startDate, append, threadInfo } }) =>
      messengerService.getMessages(threadId, count, start, searchTerm, startDate).pipe(
        mergeMap((page): Action[] => {
          const open = currThread(store.getState());
          // Meanwhile the user may have gone to another thread.
          if (open !== null && open !== threadId) return [];
          return [removeAllDone(), actions.messengerMessagesSave({ ...page, threadInfo }, append)];
        }),
        orNothing,
        append
          ? startWithEndWith(actions.messengerMessagesIsAppending(true), actions.messengerMessagesIsAppending(false))
          : startWithEndWith(),
      ),
    ),
  );

const updateOpened: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.updateOpenedMessageThread),
    map(() => {
      const { currThread: open, threadInfo } = store.getState().messenger;
      return open && open === threadInfo.threadID
        ? actions.getMessengerMessages(open, 20, 0, '', '', false, threadInfo)
        : noOp();
    }),
  );

/**
 * Messages that have just come into the open thread: shown and read, unless the user looks at older ones. The first
 * is loaded by itself, more within the same second in one page.
 */
const loadMessage: AppEpic = (action$, store, { messengerService }) => {
  let awaited = new Set<MessengerMessage['messageID']>();

  /** Oldest first. */
  const loadAwaited = (threadID: number): Observable<MessengerMessage[]> => {
    const wanted = awaited;
    awaited = new Set();
    const [only] = wanted;
    return wanted.size === 1
      ? messengerService.getMessage(Number(only)).pipe(map((message) => (message.messageID ? [message] : [])))
      : messengerService
          // The user's own stand among them.
          .getMessages(threadID, wanted.size + OWN_BETWEEN)
          .pipe(map(({ messages }) => messages.filter(({ messageID }) => wanted.has(messageID))));
  };

  return action$.pipe(
    ofAction(actions.getMessengerMessage),
    tap(({ payload: { messageID } }) => awaited.add(messageID)),
    paced(({ payload: { threadID } }) =>
      loadAwaited(threadID).pipe(
        mergeMap((messages): Action[] => {
          const state = store.getState();
          const newest = messages.at(-1);
          if (!newest || currThread(state) !== threadID) return [];
          if (shouldStashMsg(state)) return messages.map(actions.messengerStashMessage);
          return [
            actions.messengerAppendMessage(messages.toReversed()),
            actions.setStatus(threadID, THREAD_STATUS.READ),
            actions.messengerLastReadMessage({ threadID, messageID: newest.messageID }),
          ];
        }),
        orNothing,
      ),
    ),
  );
};

const sendStatus: AppEpic = (action$, _store, { messengerService }) =>
  action$.pipe(
    ofAction(actions.setStatus),
    checkConnectionBefore(({ payload: { threadId, status } }) =>
      messengerService.setStatus(threadId, status).pipe(
        map(() => actions.getTotalUnreadCount()),
        orNothing,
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
          if (all.count >= 0) push.setBadge(all.count);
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
  updateRow,
  loadPmThread,
  loadMessages,
  updateOpened,
  loadMessage,
  sendStatus,
  loadUnreadTotals,
  clearBadge,
);
