import { createReducer, original } from '@reduxjs/toolkit';
import { appendPage } from '@/base/effects/appendPage';
import { appRehydrateFinished } from '@/core/actions';
import { changeEach } from '@/core/changeEach';
import type { GroupLevel } from '@/feature/profile/model';
import { dailyWorkoutRemoved, fetchDailyWorkoutDataSuccess } from '@/feature/workout/actions';
import * as actions from './actions';
import { giverOf } from './reactions';
import {
  MESSAGES_IN_PAGE,
  newestFirst,
  type LiveWorkoutStatus,
  type MessagePage,
  type MessageThread,
  type MessengerMessage,
  type ThreadInfo,
  type ThreadRequest,
  type ThreadUpdate,
  type ThreadView,
  type UnreadCount,
  type WorkoutMember,
} from './model';

type MessageID = MessengerMessage['messageID'];
type WorkoutUsers = Record<number, { total: number; users: WorkoutMember[] }>;

interface Visit {
  /** Of the thread's screen; null: none is open. */
  opening: number | null;
  /** To whom a new message goes, if these were chosen. */
  people: number[];
}

export interface MessengerState {
  messengerThreads: MessageThread[];
  /** Null until the first page has come, also of the list that a new filter asks for. */
  messengerThreadsTotal: number | null;
  /** The threads with one client. */
  byId: Record<number, { threads: MessageThread[]; total: number }>;
  /** Of the open thread, newest first. */
  messengerMessages: MessagePage;
  /** The last page of them was a full one: there may be more, also of the same second. */
  isPageFull: boolean;
  /** What came while the newest message was scrolled out of view, newest first. */
  stashedMessages: MessengerMessage[];
  /** More has come than these: the messages on screen don't go on from them. */
  isStashCut: boolean;
  isLastMsgVisible: boolean;
  /** By thread: the newest message that was shown. */
  lastMessage: Record<number, MessageID | null>;
  threadInfo: ThreadInfo;
  /** Another one for each thread that comes on screen: what was asked for an earlier one arrives too late. */
  visit: Visit;
  /** By the opening of their screens: threads that lie below the open one's screen. */
  covered: Record<number, OpenThread>;
  /** The thread that is open on screen, once its messages are there. */
  currThread: number | null;
  errorState: boolean;
  /** The thread is gone, or not the user's. */
  threadNotFoundErrState: boolean;
  /** Of private threads; 0 until the service has told. */
  totalUnreadCount: UnreadCount | 0;
  /** The client's private thread with the trainer; empty without one. */
  pmThread: Partial<MessageThread>;
  requestParams: ThreadRequest;
  messengerMessagesFilterType: ThreadView;
  /** A picture that fills the screen. It has no path while it is on its way. */
  previewInfo: { path: string; show: boolean };
  currentVideoUrl: string | null;
  videoUrlFetchErrState: boolean;
  /** Of the open thread: "all", "mention" or "none". */
  notification?: GroupLevel | undefined;
  /** By message that brought a workout. */
  startedById: WorkoutUsers;
  finishedById: WorkoutUsers;
}

const emptyPage: MessagePage = { messages: [], subject: '', total: 0 };
const noPreview = { path: '', show: false };
const requestParams: ThreadRequest = { view: 'inbox', count: 20, searchTerm: '', append: false, clientID: null };

const isSent = ({ messageID }: MessengerMessage) => typeof messageID === 'number';

/** What speaks of the thread on screen. */
const noThread = {
  messengerMessages: emptyPage,
  isPageFull: false,
  stashedMessages: [],
  isStashCut: false,
  isLastMsgVisible: true,
  threadInfo: {},
  visit: { opening: null, people: [] as number[] },
  currThread: null,
  errorState: false,
  threadNotFoundErrState: false,
  previewInfo: noPreview,
} satisfies Partial<MessengerState>;

/** What speaks of one thread that is open. */
type OpenThread = Pick<MessengerState, keyof typeof noThread>;

/** As it comes back when the thread above it has closed. The files that wait to be sent into it are known elsewhere. */
const toCovered = (state: MessengerState): OpenThread => {
  const { messages, ...page } = state.messengerMessages;
  const names = Object.keys(noThread) as (keyof OpenThread)[];
  return {
    ...(Object.fromEntries(names.map((name) => [name, state[name]])) as unknown as OpenThread),
    messengerMessages: { ...page, messages: messages.filter(isSent) },
    stashedMessages: state.stashedMessages.filter(isSent),
  };
};

/** What nobody finds again after a restart: no thread is open then, no list is narrowed, and nothing is under way. */
const momentary = {
  ...noThread,
  covered: {} as MessengerState['covered'],
  requestParams,
  currentVideoUrl: null,
  videoUrlFetchErrState: false,
  notification: undefined,
} satisfies Partial<MessengerState>;

const initialState: MessengerState = {
  ...momentary,
  messengerThreads: [],
  messengerThreadsTotal: null,
  byId: {},
  lastMessage: {},
  totalUnreadCount: 0,
  pmThread: {},
  messengerMessagesFilterType: 'inbox',
  startedById: {},
  finishedById: {},
};

/** The new members of the state. Threads grow to thousands of messages: they are never read through a draft. */
const change =
  <Payload>(build: (state: MessengerState, payload: Payload) => Partial<MessengerState>) =>
  (draft: MessengerState, { payload }: { payload: Payload }): MessengerState => {
    const state = original(draft) ?? draft;
    return { ...state, ...build(state, payload) };
  };

/** The same for actions whose payload is these members already. */
const take = change<Partial<MessengerState>>((_, members) => members);

const hasID =
  (id: MessageID) =>
  ({ messageID }: MessengerMessage) =>
    messageID === id;

/** Changes the messages of the open thread that match, also those that wait to be shown. */
function changeMessages(
  { messengerMessages: page, stashedMessages }: MessengerState,
  matches: (message: MessengerMessage) => boolean,
  build: (message: MessengerMessage) => Partial<MessengerMessage>,
): Pick<MessengerState, 'messengerMessages' | 'stashedMessages'> {
  const change = (messages: MessengerMessage[]) =>
    messages.some(matches)
      ? messages.map((message) => (matches(message) ? { ...message, ...build(message) } : message))
      : messages;
  return {
    messengerMessages: { ...page, messages: change(page.messages) },
    stashedMessages: change(stashedMessages),
  };
}

const idOf = ({ messageID }: MessengerMessage) => messageID;

/** Lays newer messages before the others. Some may be there already. */
function prepend(newer: MessengerMessage[], messages: MessengerMessage[]): MessengerMessage[] {
  const missing = newer.filter(({ messageID }) => !messages.some(hasID(messageID)));
  return missing.length > 0 ? [...missing, ...messages] : messages;
}

/** The newest page in place of what was shown of the same thread: what the service does not have yet stays, and so do older pages that go on from it. */
function renew(shown: MessengerMessage[], page: MessengerMessage[]): MessengerMessage[] {
  const unsent = shown.filter(({ messageID }) => typeof messageID === 'string');
  const oldest = page.at(-1);
  const end = oldest ? shown.findIndex(hasID(oldest.messageID)) : -1;
  const newer = [...unsent, ...page];
  // Two that crossed on their way may have stood the other way round.
  const isOlder = ({ messageID }: MessengerMessage) => !newer.some(hasID(messageID));
  return [...newer, ...(end === -1 ? [] : shown.slice(end + 1).filter(isOlder))];
}

/** The newest page while older messages are read: what is new waits, and the others are as the service has them now. */
function renewBelow({ messengerMessages: page, ...state }: MessengerState, newest: MessengerMessage[]) {
  const shown = new Set(page.messages.filter(isSent).map(idOf));
  const all = renew([...state.stashedMessages, ...page.messages.filter(isSent)], newest);
  const end = all.findIndex(({ messageID }) => shown.has(messageID));
  if (end === -1) return { stashedMessages: all, isStashCut: shown.size > 0 };
  const messages = [...page.messages.filter((message) => !isSent(message)), ...all.slice(end)];
  return { stashedMessages: all.slice(0, end), messengerMessages: { ...page, messages } };
}

const withNewest = ({ lastMessage, currThread }: MessengerState, messageID: MessageID | null = null) =>
  currThread === null ? lastMessage : { ...lastMessage, [currThread]: messageID };

/** Changes rows in the general list and, with a client, in the list of that client's threads. */
const changeThreads = (
  { messengerThreads, byId }: MessengerState,
  clientID: number | null | undefined,
  build: (threads: MessageThread[]) => MessageThread[],
) => ({
  messengerThreads: build(messengerThreads),
  // An empty list in place of one that has not come yet would say that there is nothing.
  byId:
    clientID && byId[clientID]
      ? { ...byId, [clientID]: { ...byId[clientID], threads: build(byId[clientID].threads) } }
      : byId,
});

/** A row keeps its people and its subject, and what the update does not tell. */
const updateRow = (threads: MessageThread[], update: ThreadUpdate) =>
  threads
    .map((row) =>
      row.threadID === update.threadID ? { ...row, ...update, ccUsers: row.ccUsers, subject: row.subject } : row,
    )
    .sort(newestFirst);

const threadID = (thread: MessageThread) => thread.threadID;

const workoutList = (status: LiveWorkoutStatus) => (status === 'finished' ? 'finishedById' : 'startedById');

export const messengerReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(
      actions.fetchMessengerThreadsSave,
      change(({ messengerThreads }, { threads, total, append }) => ({
        messengerThreads: append ? appendPage(messengerThreads, threads, threadID) : threads,
        messengerThreadsTotal: total,
      })),
    )
    .addCase(
      actions.fetchMessengerThreadsByIDSave,
      change(({ byId }, { threads, total, append, clientID }) => {
        const known = append ? (byId[clientID]?.threads ?? []) : [];
        return { byId: { ...byId, [clientID]: { threads: appendPage(known, threads, threadID), total } } };
      }),
    )
    .addCase(
      actions.messengerMessagesSave,
      change((state, { messages, subject = '', total = 0, threadInfo, append, stash }) => {
        if (!messages) return { threadInfo };
        const { messengerMessages: page, lastMessage } = state;
        const newerFirst = [...messages].reverse();
        const isPageFull = messages.length >= MESSAGES_IN_PAGE;
        if (append) {
          const all = appendPage(page.messages, newerFirst, idOf);
          return { threadInfo, isPageFull, messengerMessages: { ...page, messages: all } };
        }
        if (stash) return { threadInfo, isPageFull, ...renewBelow(state, newerFirst) };
        const { threadID } = threadInfo;
        const isSame = threadID && threadID === state.threadInfo.threadID;
        const all = isSame ? renew(page.messages, newerFirst) : newerFirst;
        return {
          threadInfo,
          isPageFull,
          messengerMessages: { messages: all, subject, total },
          lastMessage: threadID ? { ...lastMessage, [threadID]: all[0]?.messageID ?? null } : lastMessage,
        };
      }),
    )
    .addCase(
      actions.messengerMessagesClear,
      change((state, visit) => {
        const { opening: before } = state.visit;
        const { [visit.opening ?? 0]: returning, ...covered } = state.covered;
        if (before !== null && visit.opening !== null && visit.opening !== before) covered[before] = toCovered(state);
        return { ...noThread, visit, ...returning, covered };
      }),
    )
    .addCase(
      actions.messengerCloseThread,
      change(({ covered }, { opening }) => {
        const { [opening]: _closed, ...others } = covered;
        return { covered: others };
      }),
    )
    .addCase(appRehydrateFinished, (draft) => {
      const state = original(draft) ?? draft;
      // An earlier version of the app stored more.
      const isRestored = Object.entries(momentary).some(
        ([name, value]) => state[name as keyof MessengerState] !== value,
      );
      return isRestored ? { ...state, ...momentary } : state;
    })
    .addCase(
      actions.messengerAppendMessage,
      change((state, added) => {
        const { messengerMessages: page } = state;
        const messages = prepend(added, page.messages);
        return { messengerMessages: { ...page, messages }, lastMessage: withNewest(state, messages[0]?.messageID) };
      }),
    )
    .addCase(
      actions.messengerStashMessage,
      change(({ stashedMessages }, { message }) => ({ stashedMessages: prepend([message], stashedMessages) })),
    )
    .addCase(
      actions.messengerApplyStash,
      change((state) => {
        const { stashedMessages, isStashCut, messengerMessages: page } = state;
        const messages = isStashCut ? renew(page.messages, stashedMessages) : prepend(stashedMessages, page.messages);
        return {
          messengerMessages: { ...page, messages, total: messages.length },
          stashedMessages: [],
          isStashCut: false,
          lastMessage: withNewest(state, messages[0]?.messageID),
        };
      }),
    )
    .addCase(
      actions.messengerUpdateId,
      change((state, { oldMessageID, newMessageID }) => {
        const { lastMessage, currThread, messengerMessages: page } = state;
        // A page that was loaded meanwhile may have brought it under its number.
        const withoutDouble = (messages: MessengerMessage[]) =>
          messages.some(hasID(newMessageID)) ? messages.filter((one) => one.messageID !== oldMessageID) : messages;
        const single = {
          ...state,
          messengerMessages: { ...page, messages: withoutDouble(page.messages) },
          stashedMessages: withoutDouble(state.stashedMessages),
        };
        return {
          ...changeMessages(single, hasID(oldMessageID), () => ({ messageID: newMessageID })),
          lastMessage:
            currThread !== null && lastMessage[currThread] === oldMessageID
              ? withNewest(state, newMessageID)
              : lastMessage,
        };
      }),
    )
    .addCase(
      actions.messengerMessageDelete,
      change(({ messengerMessages: page, stashedMessages }, { messageID }) => {
        const isLeft = (message: MessengerMessage) => message.messageID !== messageID;
        const messages = page.messages.filter(isLeft);
        const total = page.total - (page.messages.length - messages.length);
        return { messengerMessages: { ...page, messages, total }, stashedMessages: stashedMessages.filter(isLeft) };
      }),
    )
    .addCase(
      actions.messengerMessageEdit,
      change((state, { messageID, body }) => changeMessages(state, hasID(messageID), () => ({ body }))),
    )
    .addCase(
      fetchDailyWorkoutDataSuccess,
      change((state, { data, id }) => {
        const { messageID, status = 'scheduled' } = data.dailyWorkouts[0] ?? {};
        if (!messageID || status === 'scheduled') return {};
        // The reader has done the workout of this post, which may stand above the page that is loaded anew.
        return changeMessages(state, hasID(messageID), ({ workoutInfo }) => ({
          workoutInfo: workoutInfo && { ...workoutInfo, dailyWorkoutID: id },
        }));
      }),
    )
    .addCase(
      dailyWorkoutRemoved,
      change((state, { id }) =>
        changeMessages(
          state,
          ({ workoutInfo }) => workoutInfo?.dailyWorkoutID === id,
          ({ workoutInfo }) => ({ workoutInfo: workoutInfo && { ...workoutInfo, dailyWorkoutID: null } }),
        ),
      ),
    )
    .addCase(
      actions.messengerAddReaction,
      change((state, added) =>
        changeMessages(
          state,
          ({ messageID, reactions }) =>
            messageID === added.messageID &&
            !reactions.some((given) => given.reaction === added.reaction && giverOf(given) === giverOf(added)),
          ({ reactions }) => ({ reactions: [...reactions, added] }),
        ),
      ),
    )
    .addCase(
      actions.messengerRemoveReaction,
      change((state, { messageID, reactionID }) =>
        changeMessages(state, hasID(messageID), ({ reactions }) => ({
          reactions: reactions.filter((reaction) => (reaction.id ?? reaction.reactionID) !== reactionID),
        })),
      ),
    )
    .addCase(
      actions.setVideoUrl,
      change((state, { id, url }) => ({
        ...changeMessages(
          state,
          ({ attachment }) => attachment?.id === id,
          () => ({ videoUrl: url }),
        ),
        currentVideoUrl: url,
      })),
    )
    .addCase(
      actions.storeCurrentVideoUrl,
      change((_, { videoUrl }) => ({ currentVideoUrl: videoUrl, videoUrlFetchErrState: false })),
    )
    .addCase(actions.storeVideoUrlErrState, take)
    .addCase(
      actions.messengerUpdateThread,
      change((state, { thread, clientID }) => changeThreads(state, clientID, (threads) => updateRow(threads, thread))),
    )
    .addCase(
      actions.messengerUpdateUnread,
      change((state, { threadID, totalUnreadMessages, clientID }) =>
        changeThreads(state, clientID, (threads) =>
          threads.map((row) => (row.threadID === threadID ? { ...row, totalUnreadMessages, unread: false } : row)),
        ),
      ),
    )
    .addCase(
      actions.messengerSetCurrThread,
      change((_, { threadID }) => ({ currThread: threadID })),
    )
    .addCase(
      actions.messengerSaveUnreadCount,
      change((_, totalUnreadCount) => ({ totalUnreadCount })),
    )
    .addCase(actions.savePmThread, take)
    .addCase(actions.updateThreadInfo, take)
    .addCase(
      actions.saveThreadSettings,
      change((_, { notification }) => ({ notification })),
    )
    .addCase(actions.saveMessengerErrorState, take)
    .addCase(actions.storeMsgrThreadNotFoundErrState, take)
    .addCase(
      actions.saveRequestParams,
      change((state, { params }) => ({ requestParams: { ...state.requestParams, ...params } })),
    )
    .addCase(
      actions.resetRequestParams,
      change(() => ({ requestParams })),
    )
    .addCase(
      actions.resetThreadStart,
      change((state) => {
        const { start: _start, ...others } = state.requestParams;
        return { requestParams: { ...others, count: requestParams.count, append: false } };
      }),
    )
    .addCase(
      actions.setPreviewPath,
      change((_, previewInfo) => ({ previewInfo })),
    )
    .addCase(actions.flagLastMsgVisible, take)
    .addCase(
      actions.messengerLastReadMessage,
      change(({ lastMessage }, { threadID, messageID }) => ({
        lastMessage: { ...lastMessage, [threadID]: messageID },
      })),
    )
    .addCase(
      actions.storeMessengerMessagesFilterType,
      change((state, { messengerMessagesFilterType }) => ({
        messengerMessagesFilterType,
        // The rows are still those of the other list.
        messengerThreadsTotal:
          messengerMessagesFilterType === state.messengerMessagesFilterType ? state.messengerThreadsTotal : null,
      })),
    )
    .addCase(
      actions.saveWODWorkoutStatus,
      change((state, { messageID, total, users, statusType }) => {
        const list = workoutList(statusType);
        return { [list]: { ...state[list], [messageID]: { total, users } } };
      }),
    )
    .addCase(
      actions.appendWODWorkoutStatus,
      change((state, { messageID, total, users, statusType }) => {
        const list = workoutList(statusType);
        const known = state[list][messageID]?.users ?? [];
        return { [list]: { ...state[list], [messageID]: { total, users: [...known, ...users] } } };
      }),
    ),
);

const FIRST_PAGE = 20;

/** What is there again after a restart: of long lists the first page, until they are loaded anew. */
export function storedMessenger(state: MessengerState): Partial<MessengerState> {
  const { messengerThreads, byId } = state;
  const lasting = Object.entries(state).filter(([name]) => !(name in momentary));
  return {
    ...(Object.fromEntries(lasting) as Partial<MessengerState>),
    messengerThreads: messengerThreads.slice(0, FIRST_PAGE),
    byId: changeEach(byId, (list) => ({ ...list, threads: list.threads.slice(0, FIRST_PAGE) })),
  };
}
