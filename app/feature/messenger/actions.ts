import { createAction } from '@reduxjs/toolkit';
import type { NotificationPress } from '@/platform/push/types';
import type { UploadQueueItem } from '@/feature/files/uploadModel';
import type {
  LiveWorkoutStatus,
  MessagePage,
  MessageReaction,
  MessageThread,
  MessengerMessage,
  ThreadInfo,
  ThreadRequest,
  ThreadStatus,
  ThreadUpdate,
  UnreadCount,
  WorkoutMember,
} from './model';

export type AutoMessage = 'mfpInstruction' | 'fitbitInstruction' | 'withingsInstruction' | 'healthKitInstruction';

// What epics and screens store. Some type texts are misspelt since ever.

interface ThreadPage {
  threads: MessageThread[];
  total: number;
}
export const fetchMessengerThreadsSave = createAction(
  'FETCH_MESSENGER_THREADS_SAVE',
  ({ threads, total }: ThreadPage, append: boolean) => ({ payload: { threads, total, append } }),
);
export const fetchMessengerThreadsByIDSave = createAction(
  'FETCH_MESSENGER_THREADS_BYID_SAVE',
  ({ threads, total }: ThreadPage, append: boolean, clientID: number) => ({
    payload: { threads, total, append, clientID },
  }),
);
export const messengerThreadIsLoading = createAction(
  'MESSSENGER_THREADS_IS_LOADING',
  (isLoading: boolean, threadsFullScreenLoader = false) => ({ payload: { isLoading, threadsFullScreenLoader } }),
);
export const messengerMessagesIsLoading = createAction('MESSSENGER_MESSAGES_IS_LOADING', (isLoading: boolean) => ({
  payload: { isLoading },
}));
export const messengerMessagesIsAppending = createAction('MESSENGER_MESSAGES_IS_APPENDING', (isAppending: boolean) => ({
  payload: { isAppending },
}));
/** A page as the server sends it, oldest message first. Without messages only the header is stored. */
export const messengerMessagesSave = createAction(
  'MESSENGER_MESSAGES_SAVE',
  (page: Partial<MessagePage> & { threadInfo: ThreadInfo }, append = false) => ({ payload: { ...page, append } }),
);
export const messengerMessagesClear = createAction('MESSENGER_MESSAGES_CLEAR');
/** Newest first. */
export const messengerAppendMessage = createAction<MessengerMessage[]>('MESSENGER_APPEND_MESSAGE');
export const messengerStashMessage = createAction('MESSENGER_STASH_MESSAGE', (message: MessengerMessage) => ({
  payload: { message },
}));
export const messengerApplyStash = createAction('MESSENGER_APPLY_STASH');
type MessageID = MessengerMessage['messageID'];
/** The server has taken a message and given it a number. */
export const messengerUpdateId = createAction<{
  oldMessageID: MessageID;
  newMessageID: number;
  linkInfo?: object | null;
}>('MESSSENGER_UPDATE_ID');
export const messengerMessageError = createAction<{ oldMessageID: MessageID }>('MESSSENGER_MESSAGE_ERROR');
export const messengerMessageDelete = createAction('MESSSENGER_MESSAGE_DELETE', (messageID: MessageID) => ({
  payload: { messageID },
}));
export const messengerMessageEdit = createAction('MESSENGER_MESSAGE_EDIT', (messageID: number, body: string) => ({
  payload: { messageID, body },
}));
export const messengerAddReaction = createAction<MessageReaction>('MESSSENGER_ADD_REACTION');
export const messengerRemoveReaction = createAction(
  'MESSENGER_REMOVE_REACTION',
  (messageID: number, reactionID: number) => ({ payload: { messageID, reactionID } }),
);
export const setVideoUrl = createAction('MESSENGER_SET_VIDEO_URL', (attachmentID: number, url: string) => ({
  payload: { id: attachmentID, url },
}));
export const storeCurrentVideoUrl = createAction('MESSENGER_STORE_CURRENT_VIDEO_URL', (videoUrl: string | null) => ({
  payload: { videoUrl },
}));
export const storeVideoUrlErrState = createAction(
  'STORE_MSGR_VIDEO_URL_ERR_STATE',
  (videoUrlFetchErrState: boolean) => ({ payload: { videoUrlFetchErrState } }),
);
export const messengerUpdateThread = createAction(
  'MESSENGER_UPDATE_THREAD',
  (thread: ThreadUpdate, clientID?: number | null) => ({ payload: { thread, clientID } }),
);
export const messengerUpdateUnread = createAction(
  'MESSENGER_UPDATE_UNREAD',
  (record: { threadID: number; totalUnreadMessages: number }, clientID?: number | null) => ({
    payload: { ...record, clientID },
  }),
);
/** The thread that is open on screen; null: none. */
export const messengerSetCurrThread = createAction('MESSENGER_SET_CURR_THREAD', (threadID: number | null = null) => ({
  payload: { threadID },
}));
export const messengerSaveUnreadCount = createAction<UnreadCount>('MESSENGER_SAVE_UNREAD_COUNT');
/** The client's private thread with the trainer. */
export const savePmThread = createAction('MESSENGER_SAVE_PM_THREAD', (pmThread: MessageThread) => ({
  payload: { pmThread },
}));
export const updateThreadInfo = createAction('UPDATE_THREAD_INFO', (threadInfo: ThreadInfo) => ({
  payload: { threadInfo },
}));
export const saveThreadSettings = createAction<{ notification: string }>('SAVE_THREAD_SETTINGS');
export const saveMessengerErrorState = createAction('SAVE_MESSENGER_ERROR_STATE', (errorState: boolean) => ({
  payload: { errorState },
}));
export const storeMsgrThreadNotFoundErrState = createAction(
  'STORE_MSGR_THREAD_NOT_FOUND_ERR_STATE',
  (threadNotFoundErrState: boolean) => ({ payload: { threadNotFoundErrState } }),
);
export const saveRequestParams = createAction('MESSENGER_SAVE_REQUEST_PARAMS', (params: Partial<ThreadRequest>) => ({
  payload: { params },
}));
export const resetRequestParams = createAction('MESSENGER_RESET_REQUEST_PARAMS');
/** The next load begins with the first page again. */
export const resetThreadStart = createAction('MESSENGER_RESET_THREAD_START');
export const setPreviewPath = createAction<{ path: string; show: boolean; inProgress?: boolean }>(
  'MESSENGER_SET_PREVIEW_PATH',
);
export const flagLastMsgVisible = createAction('FLAG_LAST_MSG_VISIBLE', (isLastMsgVisible: boolean) => ({
  payload: { isLastMsgVisible },
}));
export const messengerLastReadMessage = createAction<{ threadID: number; messageID: MessageID }>(
  'MESSENGER_LAST_READ_MESSAGE',
);
export const storeMessengerMessagesFilterType = createAction(
  'STORE_MESSENGER_MESSAGES_FILTER_TYPE',
  (messengerMessagesFilterType: 'inbox' | 'archived') => ({ payload: { messengerMessagesFilterType } }),
);
export const importWorkoutInProgress = createAction('IMPORT_WORKOUT_IN_PROGRESS', (inProgress: boolean) => ({
  payload: { inProgress },
}));
const workoutStatus = (messageID: number, total: number, users: WorkoutMember[], statusType: LiveWorkoutStatus) => ({
  payload: { messageID, total, users, statusType },
});
export const saveWODWorkoutStatus = createAction('SAVE_WOD_WORKOUT_STATUS', workoutStatus);
export const appendWODWorkoutStatus = createAction('APPEND_WOD_WORKOUT_STATUS', workoutStatus);
export const clearLiveFeedUserList = createAction('CLEAR_LIVE_FEED_USER_LIST', (messageID: number) => ({
  payload: { messageID },
}));

// What epics are asked for.

/** Loads a page of the thread list. Without wishes it is the next page of the last request. */
export const getMessengerThreads = createAction('GET_MESSENGER_THREADS', (params: Partial<ThreadRequest> = {}) => ({
  payload: params,
}));
/** Loads the thread list anew from its start. */
export const refreshMessengerThreads = createAction('REFRESH_MESSENGER_THREADS');
/** Loads a page of messages into the open thread. */
export const getMessengerMessages = createAction(
  'GET_MESSENGER_MESSAGES',
  (
    threadId: number,
    count: number,
    start: number,
    searchTerm: string,
    /** Older than this. */
    startDate: string,
    append: boolean,
    threadInfo: ThreadInfo,
  ) => ({ payload: { threadId, count, start, searchTerm, startDate, append, threadInfo } }),
);
/** Loads who does the workout of a post, and who has done it. */
export const handleWodWorkoutStatus = createAction('HANDLE_WOD_WORKOUT_STATUS', (messageID: number) => ({
  payload: { messageID },
}));
/** Loads one page of them, which replaces those that are known. */
export const fetchWODWorkoutStatus = createAction(
  'FETCH_WOD_WORKOUT_STATUS',
  (messageID: number, statusType: LiveWorkoutStatus, start = 0, count = 5) => ({
    payload: { messageID, statusType, start, count },
  }),
);
export const fetchMoreWODWorkoutStatus = createAction(
  'FETCH_MORE_WOD_WORKOUT_STATUS',
  (messageID: number, statusType: 'started' | 'finished') => ({ payload: { messageID, statusType } }),
);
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
    productInfo?: object | null,
    /** The reply was typed there. */
    notification?: NotificationPress,
  ) => ({ payload: { threadID, body, messageType, appearRoom, productInfo, notification } }),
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
/** Opens a thread with its first page of messages. */
export const openMessengerThread = createAction(
  'OPEN_MESSAGE_THREAD',
  (
    threadId: number,
    count: number,
    start: number,
    searchTerm: string,
    startDate: string | null,
    threadInfo: object,
    isTrainer: boolean,
  ) => ({ payload: { threadId, count, start, searchTerm, startDate, threadInfo, isTrainer } }),
);
/** From a notification or a link: opens the thread, unless it is open. */
export const openThreadByAction = createAction('OPEN_THREAD_BY_ACTION', (threadID: number) => ({
  payload: { threadID },
}));

// The trainer's picture that floats over a client's screens.

/** A screen holds it back … */
export const holdTalkingHead = createAction('TalkingHeaderShowRequest');
/** … and lets it come again. The type texts say the opposite since ever. */
export const releaseTalkingHead = createAction('TalkingHeaderHideRequest');
export const talkingHeadPosition = createAction<number>('talkingHeadPosition');

/** Sends a file of the upload queue. */
export const uploadFile = createAction('UPLOAD_FILE', (file: [UploadQueueItem]) => ({ payload: { file } }));
