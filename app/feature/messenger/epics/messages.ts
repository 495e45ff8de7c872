import { defer, EMPTY, filter, finalize, map, mergeMap, of, tap, type Observable, type OperatorFunction } from 'rxjs';
import * as User from '@/base/account/selectors';
import { whileBusy } from '@/base/busy/whileBusy';
import { combineEpics, ofAction, type Action, type StateReader } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { paced } from '@/base/effects/pace';
import { pageEnded } from '@/base/pagedList/actions';
import { busyPage } from '@/base/pagedList/loadPages';
import { pagesOf } from '@/base/pagedList/usePages';
import { checkUserPermission } from '@/feature/clientAdmin/actions';
import { removeAllDone } from '@/feature/files/actions';
import { newMessage } from '@/live/actions';
import type { AppEpic, RootState } from '@/root/types';
import * as actions from '../actions';
import {
  MESSAGES_IN_PAGE,
  olderMessages,
  THREAD_STATUS,
  type MessagePage,
  type MessengerMessage,
  type ThreadInfo,
} from '../model';
import { currThread, shouldStashMsg } from '../selectors';
import { getOlderStart } from '../shownMessages';
import { getMainPMClientID } from '../threadKinds';
import { watchThread } from './shownThread';

const OWN_BETWEEN = 20;

/** What is on screen stays; the next load may succeed. */
const orNothing = orFail<Action>();

/** Lays beside a thread's newest page what has arrived while it was on its way: it may be missing there. */
export const withMissed =
  (action$: Observable<Action>, threadID: number): OperatorFunction<MessagePage, [MessagePage, Action[]]> =>
  (page$) =>
    defer(() => {
      const arrived: number[] = [];
      const hearing = action$
        .pipe(
          ofAction(newMessage),
          filter(({ payload }) => payload.threadID === threadID),
        )
        .subscribe(({ payload }) => arrived.push(payload.messageID));
      return page$.pipe(
        map((page): [MessagePage, Action[]] => [
          page,
          arrived
            .filter((id) => !page.messages.some(({ messageID }) => messageID === id))
            .map((id) => actions.getMessengerMessage(id, threadID)),
        ]),
        finalize(() => hearing.unsubscribe()),
      );
    });

/** Whether there is a way into the client's account. What was known of that is dropped when the app starts. */
export function askAboutClient(state: RootState, threadInfo: ThreadInfo): Action[] {
  const client = User.isTrainer(state) ? getMainPMClientID(threadInfo) : null;
  return client === null ? [] : [checkUserPermission(client)];
}

/** Tells afterwards what has come into the open thread meanwhile, oldest first. */
export function watchNewer(store: StateReader<RootState>): () => MessengerMessage[] {
  const known = () => {
    const { stashedMessages, messengerMessages } = store.getState().messenger;
    return [...stashedMessages, ...messengerMessages.messages].filter(({ messageID }) => typeof messageID === 'number');
  };
  const before = new Set(known().map(({ messageID }) => messageID));
  const isNew = ({ messageID }: MessengerMessage) => !before.has(messageID);
  return () => {
    const now = known();
    // A file may arrive after messages that stand below it. What follows the oldest one are older pages.
    const end = now.findLastIndex((message) => !isNew(message));
    return (end === -1 ? now : now.slice(0, end).filter(isNew)).reverse();
  };
}

/** Into the open thread: what is in sight there is read, and what comes while older messages are read waits. */
const loadNewest: AppEpic = (action$, store, { messengerService }) =>
  action$.pipe(
    ofAction(actions.updateOpenedMessageThread),
    mergeMap(() => {
      const threadID = currThread(store.getState());
      if (!threadID) return EMPTY;
      const isShown = watchThread(store);
      const findNewer = watchNewer(store);
      return messengerService.getMessages(threadID).pipe(
        withMissed(action$, threadID),
        filter(isShown),
        mergeMap(([page, missed]) => {
          const state = store.getState();
          const { threadInfo } = state.messenger;
          const stash = shouldStashMsg(state);
          return [
            removeAllDone(),
            actions.messengerMessagesSave({ ...page, threadInfo }, { stash }),
            // What was sent while the page was on its way is missing there.
            ...findNewer().map((message) =>
              stash ? actions.messengerStashMessage(message) : actions.messengerAppendMessage([message]),
            ),
            ...(stash ? [] : [actions.threadIsOpened(threadID)]),
            ...missed,
            ...askAboutClient(state, threadInfo),
          ];
        }),
        orNothing,
      );
    }),
  );

/** One page at a time. It goes on from the oldest message, as long as that stands there. */
const loadOlder: AppEpic = (action$, store, { messengerService }) => {
  const oldest = () => store.getState().messenger.messengerMessages.messages.at(-1)?.messageID;
  return action$.pipe(
    ofAction(actions.getMessengerMessages),
    mergeMap(() => {
      const state = store.getState();
      const { messengerMessages, isPageFull, visit, currThread: threadID } = state.messenger;
      const list = olderMessages(visit.opening);
      const next = getOlderStart(messengerMessages.messages, isPageFull);
      if (!threadID || !next || pagesOf(state, list).loading) return EMPTY;
      const isShown = watchThread(store);
      const from = oldest();
      return whileBusy(
        busyPage(list, 'next'),
        messengerService.getMessages(threadID, MESSAGES_IN_PAGE, next.start, '', next.startDate).pipe(
          filter(() => isShown() && oldest() === from),
          mergeMap((page) => {
            const { threadInfo } = store.getState().messenger;
            return [
              removeAllDone(),
              actions.messengerMessagesSave({ ...page, threadInfo }, { append: true }),
              pageEnded(list),
            ];
          }),
          orFail(() => of(pageEnded(list, 'next'))),
        ),
      );
    }),
  );
};

/**
 * Messages that have just come into the open thread: shown and read, unless the user looks at older ones. The first
 * is loaded by itself, more within the same second in one page.
 */
const loadArrived: AppEpic = (action$, store, { messengerService }) => {
  let awaited = new Set<MessengerMessage['messageID']>();

  /** Oldest first. What could not be loaded comes with the next ones. */
  const loadAwaited = (threadID: number): Observable<MessengerMessage[]> => {
    const wanted = awaited;
    awaited = new Set();
    const [only] = wanted;
    const messages$: Observable<MessengerMessage[]> =
      wanted.size === 1
        ? messengerService.getMessage(Number(only)).pipe(map((message) => [message]))
        : messengerService
            // The user's own stand among them.
            .getMessages(threadID, wanted.size + OWN_BETWEEN)
            .pipe(map(({ messages }) => messages.filter(({ messageID }) => wanted.has(messageID))));
    return messages$.pipe(
      tap({
        error: () => {
          awaited = new Set([...wanted, ...awaited]);
        },
      }),
    );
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
            actions.messengerAppendMessage([...messages].reverse()),
            actions.setStatus(threadID, THREAD_STATUS.READ),
            actions.messengerLastReadMessage({ threadID, messageID: newest.messageID }),
          ];
        }),
        orNothing,
      ),
    ),
  );
};

export const messagesEpic = combineEpics(loadNewest, loadOlder, loadArrived);
