import { createAction } from '@reduxjs/toolkit';
import type { GroupLevel } from '@/feature/profile/model';
import type {
  LiveWorkoutStatus,
  MessagePage,
  MessageReaction,
  MessageThread,
  MessengerMessage,
  ThreadInfo,
  ThreadRequest,
  ThreadUpdate,
  ThreadView,
  UnreadCount,
  WorkoutMember,
} from '../model';
import type { UnsentText } from '../unsent';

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
/**
 * A page as the server sends it, oldest message first. Without messages only the header is stored. With `stash` what is
 * new in the newest page waits to be shown.
 */
export const messengerMessagesSave = createAction(
  'MESSENGER_MESSAGES_SAVE',
  (page: Partial<MessagePage> & { threadInfo: ThreadInfo }, { append = false, stash = false } = {}) => ({
    payload: { ...page, append, stash },
  }),
);
/**
 * Nothing of the thread before stays on screen: what comes now is for the screen with this number, and with `people` for
 * those who were chosen there. A thread that was covered by another one's screen comes back as it was.
 */
export const messengerMessagesClear = createAction(
  'MESSENGER_MESSAGES_CLEAR',
  (opening: number | null = null, people: number[] = []) => ({ payload: { opening, people } }),
);
/** Newest first. */
export const messengerAppendMessage = createAction<MessengerMessage[]>('MESSENGER_APPEND_MESSAGE');
export const messengerStashMessage = createAction('MESSENGER_STASH_MESSAGE', (message: MessengerMessage) => ({
  payload: { message },
}));
export const messengerApplyStash = createAction('MESSENGER_APPLY_STASH');
type MessageID = MessengerMessage['messageID'];
/** The server has made a message of a file or a text, and given it a number. */
export const messengerUpdateId = createAction<{ oldMessageID: MessageID; newMessageID: number }>(
  'MESSSENGER_UPDATE_ID',
);
/** What is being written in a place. `draftID` tells whose it is. */
export const keepDraft = createAction<{ draftID: string; text: string }>('MESSENGER_KEEP_DRAFT');
/** A text waits in its place until the service has it. */
export const keepText = createAction<UnsentText>('MESSENGER_KEEP_TEXT');
/** A text could not be sent. */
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
export const savePmThread = createAction('MESSENGER_SAVE_PM_THREAD', (pmThread: Partial<MessageThread>) => ({
  payload: { pmThread },
}));
export const updateThreadInfo = createAction('UPDATE_THREAD_INFO', (threadInfo: ThreadInfo) => ({
  payload: { threadInfo },
}));
export const saveThreadSettings = createAction<{ notification?: GroupLevel }>('SAVE_THREAD_SETTINGS');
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
export const setPreviewPath = createAction<{ path: string; show: boolean }>('MESSENGER_SET_PREVIEW_PATH');
export const flagLastMsgVisible = createAction('FLAG_LAST_MSG_VISIBLE', (isLastMsgVisible: boolean) => ({
  payload: { isLastMsgVisible },
}));
export const messengerLastReadMessage = createAction<{ threadID: number; messageID: MessageID }>(
  'MESSENGER_LAST_READ_MESSAGE',
);
export const storeMessengerMessagesFilterType = createAction(
  'STORE_MESSENGER_MESSAGES_FILTER_TYPE',
  (messengerMessagesFilterType: ThreadView) => ({ payload: { messengerMessagesFilterType } }),
);
const workoutStatus = (messageID: number, total: number, users: WorkoutMember[], statusType: LiveWorkoutStatus) => ({
  payload: { messageID, total, users, statusType },
});
export const saveWODWorkoutStatus = createAction('SAVE_WOD_WORKOUT_STATUS', workoutStatus);
export const appendWODWorkoutStatus = createAction('APPEND_WOD_WORKOUT_STATUS', workoutStatus);
