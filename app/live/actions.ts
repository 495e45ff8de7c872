import { createAction } from '@reduxjs/toolkit';
import type {
  DeleteMessageEvent,
  DeleteReactionEvent,
  EditMessageEvent,
  NewMessageEvent,
  NotificationEvent,
  ReactionEvent,
} from './events';

// What becomes of the connection.

export const webSocketConnect = createAction('WS_CONNECT');
export const webSocketDisconnect = createAction('WS_DISCONNECT');
export const reConnect = createAction('WS_RECONNECT');
/** Connects again if the server has closed the connection. */
export const wsCheck = createAction('WS_CHECK');
/** The connection stands anew after a loss. */
export const liveAgain = createAction('WS_LIVE_AGAIN');

// What the server tells.

export const newMessage = createAction<NewMessageEvent>('WS_NEW_MESSAGE');
export const editMessage = createAction<EditMessageEvent>('WS_EDIT_MESSAGE');
export const deleteMessage = createAction<DeleteMessageEvent>('WS_DELETE_MESSAGE');
export const reaction = createAction<ReactionEvent>('WS_REACTION');
export const deleteReaction = createAction<DeleteReactionEvent>('WS_DELETE_REACTION');
export const newNotification = createAction<NotificationEvent>('WS_NEW_NOTIFICATION');
