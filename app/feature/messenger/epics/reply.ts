import { concat, mergeMap, of } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { orFail } from '@/base/effects/orFail';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { pushActionHandler } from '@/notifications/buttons';
import type { AppEpic } from '@/root/types';
import * as actions from '../actions';
import { messageModel } from '../model';
import { getSender, shouldStashMsg } from '../selectors';
import { isOnScreen, tellRow } from './ownRow';

/** The user has left the thread meanwhile, where the message would say so. */
const tellFailure = showInfo('Your message was not sent', 'Open the conversation again to retry.');

/** The message stands in its thread before the service has it. */
const reply: AppEpic = (action$, store, { messengerService }) =>
  action$.pipe(
    ofAction(actions.replyToMessage),
    mergeMap(({ payload: { threadID, body, messageType, appearRoom, productInfo, notification } }) => {
      const state = store.getState();
      const message = {
        ...messageModel(getSender(state)),
        type: messageType ?? 'text',
        body,
        appearRoom: appearRoom ?? '',
        productInfo: productInfo ?? null,
        sending: true,
      };
      const oldMessageID = message.messageID;
      const shown = shouldStashMsg(state)
        ? actions.messengerStashMessage(message)
        : actions.messengerAppendMessage([message]);

      return concat(
        of(...(isOnScreen(state, threadID) ? [shown] : [])),
        messengerService.reply(threadID, body, messageType, appearRoom, productInfo).pipe(
          mergeMap(({ messageID, linkInfo }): Action[] => {
            if (notification) pushActionHandler.completeNotification(notification);
            return [
              ...tellRow(store.getState(), threadID, body, message.sentTime),
              actions.messengerUpdateId({ oldMessageID, newMessageID: messageID, linkInfo }),
            ];
          }),
          orFail((): Action[] => {
            const failed = actions.messengerMessageError({ oldMessageID });
            if (notification) pushActionHandler.actionFailed(notification);
            else if (!isOnScreen(store.getState(), threadID)) return [failed, tellFailure];
            return [failed];
          }),
        ),
      );
    }),
  );

/** As it was, whatever its kind. A second tap finds it on its way already. */
const retry: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.retryMessage),
    mergeMap(({ payload: { messageID, threadID } }) => {
      const { messengerMessages, stashedMessages } = store.getState().messenger;
      const failed = [...stashedMessages, ...messengerMessages.messages].find(
        (message) => message.messageID === messageID,
      );
      if (!failed) return [];
      const { body, type, appearRoom, productInfo } = failed;
      return [
        actions.messengerMessageDelete(messageID),
        actions.replyToMessage(threadID, body, type, appearRoom, productInfo),
      ];
    }),
  );

export const replyEpic = combineEpics(reply, retry);
