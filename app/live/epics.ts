import { EMPTY, ignoreElements, map, merge, mergeMap, tap, type Observable } from 'rxjs';
import { noOp } from '@/core/actions';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import {
  getMessengerMessage,
  getPmThread,
  getTotalUnreadCount,
  messengerAddReaction,
  messengerMessageDelete,
  messengerMessageEdit,
  messengerRemoveReaction,
  refreshMessengerThreads,
  updateThread,
} from '@/feature/messenger/actions';
import { refreshOverviewData } from '@/feature/timeline/actions';
import type { AppEpic, RootState } from '@/root/types';
import * as Messenger from '@/feature/messenger/model';
import * as User from '@/base/account/selectors';
import * as actions from './actions';
import { connectivityChange } from './connectivity/actions';
import type { NewMessageEvent } from './events';

const isOpen = ({ messenger }: RootState, { threadID }: { threadID: number }) => messenger.currThread === threadID;

/** What shows a new message outside its thread. */
function afterNewMessage(state: RootState, event: NewMessageEvent): Action[] {
  const { threadID, threadType } = event;
  const isGroup = threadType === 'userGroupThread';
  const threads = isGroup ? state.userGroups.data : state.messenger.messengerThreads;
  if (!Messenger.threadExist<{ threadID: number }>(threads, threadID))
    return [refreshMessengerThreads(), getTotalUnreadCount()];
  if (isGroup) return isOpen(state, event) ? [] : [updateThread(threadID, true), getTotalUnreadCount()];
  const { trainerID } = User.profile(state);
  return [updateThread(threadID), getTotalUnreadCount(), trainerID ? getPmThread(trainerID) : noOp()];
}

const connection: AppEpic = (action$, _store, { Ws }) => {
  const on = (creator: Parameters<typeof ofAction>[0], act: () => void): Observable<never> =>
    action$.pipe(ofAction(creator), tap(act), ignoreElements());
  return merge(
    on(actions.webSocketConnect, Ws.connect),
    on(actions.webSocketDisconnect, Ws.close),
    on(actions.reConnect, Ws.reconnect),
    on(actions.wsCheck, Ws.check),
    action$.pipe(
      ofAction(connectivityChange),
      map(({ payload: isOnline }) => (isOnline ? actions.reConnect() : actions.webSocketDisconnect())),
    ),
  );
};

const newMessages: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.newMessage),
    mergeMap(({ payload: event }) => {
      const state = store.getState();
      // The user's own, from another device.
      if (event.sender.id === User.signedInId(state)) return EMPTY;
      return [
        ...(isOpen(state, event) ? [getMessengerMessage(event.messageID, event.threadID)] : []),
        ...afterNewMessage(state, event),
      ];
    }),
  );

/** These concern only the thread on screen: any other is loaded anew when it is opened. */
const changedMessages: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.reaction, actions.deleteReaction, actions.editMessage, actions.deleteMessage),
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

const notifications: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.newNotification),
    map(() => refreshOverviewData()),
  );

export const webSocketEpic = combineEpics(connection, newMessages, changedMessages, notifications);
