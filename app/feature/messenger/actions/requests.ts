import { createAction } from '@reduxjs/toolkit';
import type { NotificationPress } from '@/platform/push/types';
import type { GroupLevel } from '@/feature/profile/model';
import type { ProductInfo } from '@/feature/products/model';
import type {
  MessengerMessage,
  ReactionKind,
  SendMode,
  ThreadInfo,
  ThreadRequest,
  ThreadStatus,
  ThreadView,
} from '../model';
import type { UnsentText } from '../unsent';

export type AutoMessage = 'mfpInstruction' | 'fitbitInstruction' | 'withingsInstruction' | 'healthKitInstruction';

// What epics are asked for.

/** Loads a page of the thread list. Without wishes it is the next page of the last request. */
export const getMessengerThreads = createAction('GET_MESSENGER_THREADS', (params: Partial<ThreadRequest> = {}) => ({
  payload: params,
}));
/** Loads the thread list anew from its start. */
export const refreshMessengerThreads = createAction('REFRESH_MESSENGER_THREADS');
/** Loads the messages before the oldest one of the open thread. */
export const getMessengerMessages = createAction('GET_MESSENGER_MESSAGES');
/** Loads the newest messages of the open thread, if there is one. */
export const updateOpenedMessageThread = createAction('MESSENGER_UPDATE_OPENED_THREAD');
export const setStatus = createAction('SET_STATUS', (threadId: number, status: ThreadStatus) => ({
  payload: { threadId, status },
}));
/** Shown at once, and marked when it could not be sent. */
export const replyToMessage = createAction(
  'REPLY_TO_MESSENGER_MESSAGE',
  (
    threadID: number,
    body: string,
    messageType?: string,
    appearRoom?: string | null,
    productInfo?: ProductInfo | null,
    /** The reply was typed there. */
    notification?: NotificationPress,
    /** What is sent again by it. */
    failed?: UnsentText,
  ) => ({ payload: { threadID, body, messageType, appearRoom, productInfo, notification, failed } }),
);
/** Loads one message that has just come into the open thread. */
export const getMessengerMessage = createAction('GET_MESSENGER_MESSAGE', (messageID: number, threadID: number) => ({
  payload: { messageID, threadID },
}));
export const getTotalUnreadCount = createAction('GET_TOTAL_UNREAD_COUNT');
/** Loads the row of a thread in which something happened. */
export const updateThread = createAction('UPDATE_THREAD_IN_THREADS', (threadID: number, isGroup = false) => ({
  payload: { threadID, isGroup },
}));
/** Loads the private thread with this trainer. */
export const getPmThread = createAction('MESSENGER_GET_PM_THREAD', (id: number) => ({ payload: { id } }));
/** Opens the private thread with the user whose account is open. */
export const openPmThread = createAction('OPEN_PM_THREAD');
/** Opens the signed-in trainer's private thread with this user. */
export const openPmThreadById = createAction('OPEN_PM_THREAD_BYID', (id: number) => ({ payload: { id } }));
/** Shows all private threads of this client, also those with other trainers. */
export const openMessengerPrivateThreads = createAction('MESSENGER_OPEN_PRIVATE_THREADS', (clientID: number) => ({
  payload: { clientID },
}));
/** Has the service send a client one of its own messages: how an outside app is connected. */
export const sendAutoMessage = createAction('SEND_AUTOMESSAGE', (userID: number, type: AutoMessage) => ({
  payload: { userID, type },
}));
/** Opens a thread with its newest messages. */
export const openMessengerThread = createAction('OPEN_MESSAGE_THREAD', (threadID: number, threadInfo: ThreadInfo) => ({
  payload: { threadID, threadInfo },
}));
/** From a notification or a link: opens the thread, unless it is open. */
export const openThreadByAction = createAction('OPEN_THREAD_BY_ACTION', (threadID: number) => ({
  payload: { threadID },
}));
/** Begins a message whose receivers are still to be chosen. */
export const composeNewMessage = createAction('MESSENGER_COMPOSE_NEW_MESSAGE', (threadInfo: ThreadInfo) => ({
  payload: { threadInfo },
}));
/** The thread stands on screen with its messages: they count as read. */
export const threadIsOpened = createAction('MESSENGER_THREAD_IS_OPENED', (threadID: number) => ({
  payload: { threadID },
}));
/** The screen with this number is on top, and has no thread to show. `people` were chosen there for a new message. */
export const threadComesBack = createAction(
  'MESSENGER_THREAD_COMES_BACK',
  (opening: number, people: number[] = []) => ({ payload: { opening, people } }),
);
/** Its screen, the one with this number, has closed. "unread" marks it so. */
export const messengerCloseThread = createAction(
  'MESSENGER_CLOSE_THREAD',
  (opening: number, threadId: number | null | undefined, status: ThreadStatus, isGroup = false) => ({
    payload: { opening, threadId, status, isGroup },
  }),
);
/** Shows the thread that these people have already, or an empty one. Without people none is shown. */
export const getThread = createAction(
  'GET_THREAD',
  (
    recipients: number[],
    /** The message has been sent: its thread is no longer one that is being composed. */
    resetComposerView = false,
  ) => ({ payload: { recipients, resetComposerView } }),
);
export const messengerMessagesFilterTypeChanged = createAction(
  'MESSENGER_MESSAGES_FILTER_TYPE_CHANGED',
  (messengerMessagesFilterType: ThreadView) => ({ payload: { messengerMessagesFilterType } }),
);

// Sending. A reply shows at once; what makes a new thread shows once it is there.

/** Sends again what has failed, as it was. */
export const retryMessage = createAction(
  'MESSENGER_MESSAGE_RETRY',
  (messageID: MessengerMessage['messageID'], threadID: number) => ({ payload: { messageID, threadID } }),
);
const toRecipients = (
  userID: number,
  recipients: number[],
  body: string,
  /** "single": a thread with each. "group": one with all. */
  conversationType: SendMode,
  productInfo?: ProductInfo,
) => ({ payload: { userID, recipients, body, conversationType, productInfo } });
/** The first message to these people. */
export const sendMassMessage = createAction('SEND_MASS_MESSAGE', toRecipients);
/** A message of their own to each of these people, who also have a thread together. */
export const sendMessageSeparately = createAction('SEND_MESSAGE_SEPARATELY', toRecipients);

// What changes once the service has agreed.

/** The same reaction twice takes it back. */
export const messageReact = createAction('MESSAGE_REACT', (messageId: number, reaction: ReactionKind) => ({
  payload: { messageId, reaction },
}));
export const messageRemoveReactionRequest = createAction(
  'MESSAGE_REMOVE_REACTION_REQUEST',
  (messageID: number, reactionID: number) => ({ payload: { messageID, reactionID } }),
);
export const messengerMessageEditRequest = createAction(
  'MESSSENGER_MESSAGE_EDIT_REQUEST',
  (id: number, body: string) => ({ payload: { id, body } }),
);
export const messengerMessageDeleteRequest = createAction('MESSSENGER_MESSAGE_DELETE_REQUEST', (id: number) => ({
  payload: { id },
}));
/** Closes the thread's screen. */
export const setArchive = createAction('SET_ARCHIVE', (threadId: number, isArchived: boolean) => ({
  payload: { threadId, isArchived },
}));
export const getThreadSettings = createAction('GET_THREAD_SETTINGS', (threadId: number) => ({ payload: { threadId } }));
/** Closes the screen on which it was chosen. */
export const setThreadSettings = createAction('SET_THREAD_SETTINGS', (threadId: number, notification: GroupLevel) => ({
  payload: { threadId, notification },
}));
/** The user is typing. To be told with every change of the text: only some go out. */
export const messengerTypeing = createAction('MESSENGER_TYPEING', (threadID?: number | null) => ({
  payload: { threadID },
}));
