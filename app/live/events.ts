import type { Dispatch } from 'redux';
import { createEmitter } from '@/core/emitter';
import { deleteMessage, deleteReaction, editMessage, newMessage, newNotification, reaction } from './actions';

interface ThreadEvent {
  threadID: number;
}
interface MessageEvent extends ThreadEvent {
  messageID: number;
}
interface Person {
  id: number;
  firstName: string;
}

export interface NewMessageEvent extends MessageEvent {
  type: 'msg.new';
  /** "userGroupThread" for a group's thread; any other is a private one. */
  threadType: string;
  sender: { id: number };
}
/** Is the reaction record itself, as the messenger keeps it. */
export interface ReactionEvent extends MessageEvent {
  type: 'msg.reaction';
  id: number;
  reaction: string;
  date: string;
  user: Person & { userID?: number };
}
export interface TypingEvent extends ThreadEvent {
  type: 'msg.typing';
  user: Person;
}
export interface DeleteReactionEvent extends MessageEvent {
  type: 'msg.deleteReaction';
  messageReactionID: number;
}
export interface EditMessageEvent extends MessageEvent {
  type: 'msg.update';
  body: string;
}
export interface DeleteMessageEvent extends MessageEvent {
  type: 'msg.delete';
}
export interface NotificationEvent {
  type: 'not.new';
}

/** One frame of the live channel. */
export type WsEvent =
  | NewMessageEvent
  | ReactionEvent
  | TypingEvent
  | DeleteReactionEvent
  | EditMessageEvent
  | DeleteMessageEvent
  | NotificationEvent;

/** Somebody is typing: only an open thread wants to know, so this never reaches the store. */
export const wsMessageEvents = createEmitter<{ MSG_TYPING: TypingEvent }>();

export function dispatchMessage(dispatch: Dispatch, event: WsEvent): void {
  switch (event.type) {
    case 'msg.new':
      dispatch(newMessage(event));
      break;
    case 'msg.typing':
      wsMessageEvents.emit('MSG_TYPING', event);
      break;
    case 'msg.reaction':
      dispatch(reaction(event));
      break;
    case 'msg.deleteReaction':
      dispatch(deleteReaction(event));
      break;
    case 'msg.update':
      dispatch(editMessage(event));
      break;
    case 'msg.delete':
      dispatch(deleteMessage(event));
      break;
    case 'not.new':
      dispatch(newNotification(event));
      break;
    default:
    // Kinds that the app has no use for, and those of a newer server.
  }
}
