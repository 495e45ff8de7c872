import { mergeMap } from 'rxjs';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { pushActionHandler } from '@/notifications/buttons';
import type { AppEpic } from '@/root/types';
import * as actions from '../actions';
import { messageModel } from '../model';
import { getSender, shouldStashMsg } from '../selectors';
import { findUnsent, placeOfThread, sendText, tellWaiting } from '../unsent';
import { isOnScreen, tellRow } from './ownRow';

const reply: AppEpic = (action$, store, { messengerService }) =>
  action$.pipe(
    ofAction(actions.replyToMessage),
    mergeMap(({ payload: { threadID, body, messageType, appearRoom, productInfo, notification, failed } }) => {
      const message = {
        ...messageModel(getSender(store.getState())),
        type: messageType ?? 'text',
        body,
        appearRoom: appearRoom ?? '',
        // A notification of a message without a product may bring an empty record.
        productInfo: productInfo?.planID ? productInfo : null,
      };
      return sendText(
        store,
        { ...message, place: placeOfThread(threadID) },
        {
          send: () => messengerService.reply(threadID, body, messageType, appearRoom, productInfo),
          failed,
          load: () => messengerService.getMessages(threadID),
        },
        ({ messageID, linkInfo = null }): Action[] => {
          if (notification) pushActionHandler.completeNotification(notification);
          const state = store.getState();
          const sent = { ...message, messageID, linkInfo };
          const shown = shouldStashMsg(state)
            ? actions.messengerStashMessage(sent)
            : actions.messengerAppendMessage([sent]);
          return [...(isOnScreen(state, threadID) ? [shown] : []), ...tellRow(state, threadID, body, message.sentTime)];
        },
        (refusal) => {
          if (!notification) return tellWaiting(refusal, isOnScreen(store.getState(), threadID));
          pushActionHandler.actionFailed(notification);
          return [];
        },
      );
    }),
  );

/** As it was, whatever its kind. A second tap finds it on its way already. */
const retry: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.retryMessage),
    mergeMap(({ payload: { messageID, threadID } }) => {
      const failed = findUnsent(store.getState(), messageID);
      if (!failed) return [];
      const { body, type, appearRoom, productInfo } = failed;
      return [
        actions.messengerMessageDelete(messageID),
        actions.replyToMessage(threadID, body, type, appearRoom, productInfo, undefined, failed),
      ];
    }),
  );

export const replyEpic = combineEpics(reply, retry);
