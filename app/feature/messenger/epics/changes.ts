import { concat, filter, ignoreElements, map, mergeMap, of, switchMap, tap, throttleTime } from 'rxjs';
import * as User from '@/base/account/selectors';
import { whileBusy } from '@/base/busy/whileBusy';
import { changeAtService, sendChange } from '@/base/effects/change';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, exhaustMapBy, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { tellFailure } from '@/base/effects/orTell';
import { saveAtService } from '@/base/saving/saveAtService';
import { navigateBack } from '@/navigation/actions';
import { steer } from '@/navigation/steer';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import * as actions from '../actions';
import { busyThread } from '../model';
import { giverOf } from '../reactions';
import { getSender } from '../selectors';

/** In milliseconds. */
const BETWEEN_TYPING_NOTICES = 500;

/** A second tap before the answer changes nothing. */
const react: AppEpic = (action$, store, { messengerService }) =>
  action$.pipe(
    ofAction(actions.messageReact),
    exhaustMapBy(
      ({ payload: { messageId, reaction } }) => `${messageId} ${reaction}`,
      ({ payload: { messageId: messageID, reaction } }) => {
        const state = store.getState();
        const self = User.signedInId(state);
        const given = state.messenger.messengerMessages.messages
          .find((message) => message.messageID === messageID)
          ?.reactions.find((one) => one.reaction === reaction && giverOf(one) === self);
        const givenID = given?.id ?? given?.reactionID;
        if (givenID !== undefined) return of(actions.messageRemoveReactionRequest(messageID, givenID));
        return messengerService.messageReact(messageID, reaction).pipe(
          map(({ reactionID }) =>
            actions.messengerAddReaction({ reaction, id: reactionID, messageID, user: getSender(state) }),
          ),
          orFail((error) => tellFailure(error, dialogs.errorAdd)),
        );
      },
    ),
  );

const takeReactionBack: AppEpic = (action$, _store, { messengerService }) =>
  action$.pipe(
    ofAction(actions.messageRemoveReactionRequest),
    exhaustMapBy(
      ({ payload }) => payload.reactionID,
      ({ payload: { messageID, reactionID } }) =>
        messengerService.deleteReaction(reactionID).pipe(
          map(() => actions.messengerRemoveReaction(messageID, reactionID)),
          orFail((error) => tellFailure(error, dialogs.errorDelete)),
        ),
    ),
  );

const edit: AppEpic = (action$, _store, { messengerService }) =>
  action$.pipe(
    ofAction(actions.messengerMessageEditRequest),
    mergeMap((action) => {
      const { id, body } = action.payload;
      return saveAtService(
        action,
        () => messengerService.editMessage(id, body),
        () => [actions.messengerMessageEdit(id, body)],
      );
    }),
  );

const remove: AppEpic = (action$, _store, { messengerService }) =>
  action$.pipe(
    ofAction(actions.messengerMessageDeleteRequest),
    mergeMap(({ payload: { id } }) =>
      changeAtService(
        () => messengerService.deleteMessage(id),
        () => [actions.messengerMessageDelete(id)],
        dialogs.errorDelete,
      ),
    ),
  );

const archive: AppEpic = (action$, store, { messengerService }) =>
  action$.pipe(
    ofAction(actions.setArchive),
    checkConnectionBefore(({ payload: { threadId, isArchived } }) => {
      const archive$ = sendChange(
        () => messengerService.setArchive(threadId, isArchived),
        () => [navigateBack(), actions.refreshMessengerThreads()],
      );
      return whileBusy(busyThread(store.getState().messenger.visit.opening), steer(store, archive$));
    }),
  );

/** Until they have come, those of the thread before are not shown in their place. */
const loadSettings: AppEpic = (action$, _store, { messengerService }) =>
  action$.pipe(
    ofAction(actions.getThreadSettings),
    switchMap(({ payload: { threadId } }) =>
      concat(
        of(actions.saveThreadSettings({})),
        messengerService.getThreadSettings(threadId).pipe(map(actions.saveThreadSettings), orFail()),
      ),
    ),
  );

const saveSettings: AppEpic = (action$, _store, { messengerService }) =>
  action$.pipe(
    ofAction(actions.setThreadSettings),
    mergeMap((action) => {
      const { threadId, notification } = action.payload;
      return saveAtService(
        action,
        () => messengerService.setThreadSettings(threadId, notification),
        () => [],
      );
    }),
  );

/** Nobody misses a notice that does not arrive. */
const tellTyping: AppEpic = (action$, _store, { Ws }) =>
  action$.pipe(
    ofAction(actions.messengerTypeing),
    filter(({ payload }) => Boolean(payload.threadID)),
    throttleTime(BETWEEN_TYPING_NOTICES),
    tap(({ payload: { threadID } }) => Ws.send({ threadID, type: 'msg.typing' })),
    ignoreElements(),
  );

export const changesEpic = combineEpics(
  react,
  takeReactionBack,
  edit,
  remove,
  archive,
  loadSettings,
  saveSettings,
  tellTyping,
);
