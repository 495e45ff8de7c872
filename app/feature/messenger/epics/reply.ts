import { concat, mergeMap, of } from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { ofAction, type Action } from '@/base/effects/epic';
import { pushActionHandler } from '@/notifications/buttons';
import type { AppEpic } from '@/root/types';
import * as actions from '../actions';
import { messageModel } from '../model';
import { getSender, shouldStashMsg } from '../selectors';

/** The message stands in its thread before the service has it. */
export const replyEpic: AppEpic = (action$, store, { messengerService }) =>
  action$.pipe(
    ofAction(actions.replyToMessage),
    mergeMap(({ payload: { threadID, body, messageType, appearRoom, productInfo, notification } }) => {
      const state = store.getState();
      const { currThread, threadInfo, requestParams } = state.messenger;
      const message = {
        ...messageModel(getSender(state)),
        type: messageType ?? 'text',
        body,
        appearRoom: appearRoom ?? '',
        productInfo,
        sending: true,
      };
      const oldMessageID = message.messageID;
      // A reply from a notification may go to another thread than the one on screen.
      const isOpen = threadID === currThread || threadID === threadInfo.threadID;
      const shown = shouldStashMsg(state)
        ? actions.messengerStashMessage(message)
        : actions.messengerAppendMessage([message]);

      return concat(
        of(...(isOpen ? [shown] : [])),
        messengerService.reply(threadID, body, messageType, appearRoom, productInfo).pipe(
          mergeMap(({ messageID, linkInfo }): Action[] => {
            if (notification) pushActionHandler.completeNotification(notification);
            const row = { threadID, excerpt: body, lastSentTime: message.sentTime, receiving: false };
            return [
              actions.messengerUpdateThread(row, requestParams.clientID),
              actions.messengerUpdateId({ oldMessageID, newMessageID: messageID, linkInfo }),
              // No thread is closed afterwards, which would load the whole row.
              ...(isOpen ? [] : [actions.updateThread(threadID)]),
            ];
          }),
          orFail(() => {
            if (notification) pushActionHandler.actionFailed(notification);
            return of(actions.messengerMessageError({ oldMessageID }));
          }),
        ),
      );
    }),
  );
