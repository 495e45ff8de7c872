import { EMPTY, mergeMap } from 'rxjs';
import { noOp } from '@/core/actions';
import * as User from '@/base/account/selectors';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { userGroupGetList } from '@/feature/userGroups/actions';
import { deleteMessage, deleteReaction, editMessage, newMessage, reaction } from '@/live/actions';
import type { NewMessageEvent } from '@/live/events';
import type { AppEpic, RootState } from '@/root/types';
import {
  getMessengerMessage,
  getPmThread,
  getTotalUnreadCount,
  messengerAddReaction,
  messengerMessageDelete,
  messengerMessageEdit,
  messengerRemoveReaction,
  refreshMessengerThreads,
  updateOpenedMessageThread,
  updateThread,
} from '../actions';
import { threadExist } from '../model';
import { shouldStashMsg } from '../selectors';

const isOpen = ({ messenger }: RootState, { threadID }: { threadID: number }) => messenger.currThread === threadID;

/** The sender begins the thread that is open without a message. */
const begins = ({ messenger: { threadInfo } }: RootState, { sender }: NewMessageEvent) =>
  threadInfo.threadID === null && threadInfo.ccUsers?.[0]?.id === sender.id;

/** What shows a new message outside its thread. */
function afterNewMessage(state: RootState, event: NewMessageEvent): Action[] {
  const { threadID, threadType } = event;
  const isGroup = threadType === 'userGroupThread';
  const threads = isGroup ? state.userGroups.data : state.messenger.messengerThreads;
  if (!threadExist<{ threadID: number }>(threads, threadID)) {
    // Somebody has added the user to the group.
    return [refreshMessengerThreads(), getTotalUnreadCount(), ...(isGroup ? [userGroupGetList()] : [])];
  }
  // Reading it tells the totals anew, and closing it the row. What waits to be read counts until then.
  if (isOpen(state, event)) return shouldStashMsg(state) ? [getTotalUnreadCount()] : [];
  if (isGroup) return [updateThread(threadID, true), getTotalUnreadCount()];
  const { trainerID } = User.profile(state);
  return [updateThread(threadID), getTotalUnreadCount(), trainerID ? getPmThread(trainerID) : noOp()];
}

const newMessages: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(newMessage),
    mergeMap(({ payload: event }) => {
      const state = store.getState();
      // The user's own, from another device.
      if (event.sender.id === User.signedInId(state)) return EMPTY;
      return [
        ...(isOpen(state, event) ? [getMessengerMessage(event.messageID, event.threadID)] : []),
        ...(begins(state, event) ? [updateOpenedMessageThread()] : []),
        ...afterNewMessage(state, event),
      ];
    }),
  );

/** These concern only the thread on screen: any other is loaded anew when it is opened. */
const changedMessages: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(reaction, deleteReaction, editMessage, deleteMessage),
    mergeMap((action): Action[] => {
      const state = store.getState();
      if (!isOpen(state, action.payload)) return [];
      const event = action.payload;
      switch (event.type) {
        case 'msg.reaction':
          return event.user.id === User.signedInId(state) ? [] : [messengerAddReaction(event)];
        case 'msg.deleteReaction':
          return [messengerRemoveReaction(event.messageID, event.messageReactionID)];
        case 'msg.update':
          return [messengerMessageEdit(event.messageID, event.body)];
        case 'msg.delete':
          return [messengerMessageDelete(event.messageID)];
      }
    }),
  );

export const liveEpic = combineEpics(newMessages, changedMessages);
