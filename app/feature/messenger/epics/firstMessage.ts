import { forkJoin, map, mergeMap, of } from 'rxjs';
import * as User from '@/base/account/selectors';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { saveAtService } from '@/base/saving/saveAtService';
import { addFile } from '@/feature/files/actions';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import * as actions from '../actions';
import { tellUnsent } from '../unsent';
import { askAboutClient } from './messages';
import { watchThread } from './shownThread';

// The form from which a first message is sent stays open until the service has it: there is no thread yet to wait in.

/** Sends a message to people. If they have one thread, it comes on screen then. */
const sending =
  (
    creator: typeof actions.sendMassMessage | typeof actions.sendMessageSeparately,
    operation: 'sendMessage' | 'sendMassMessage',
  ): AppEpic =>
  (action$, store, { messengerService }) =>
    action$.pipe(
      ofAction(creator),
      mergeMap((action) => {
        const { userID, recipients, body, conversationType, productInfo } = action.payload;
        const isShown = watchThread(store);
        const hasThread = recipients.length === 1 || conversationType === 'group';
        return saveAtService(
          action,
          () =>
            messengerService[operation](
              userID,
              recipients,
              '',
              body,
              'mainThread',
              conversationType,
              undefined,
              undefined,
              productInfo,
            ),
          () => [
            ...(hasThread && isShown() ? [actions.getThread(recipients, true)] : []),
            actions.refreshMessengerThreads(),
          ],
          tellUnsent,
        );
      }),
    );

const sendToAll = sending(actions.sendMassMessage, 'sendMessage');
const sendToEach = sending(actions.sendMessageSeparately, 'sendMassMessage');

/** A file needs its thread before it can wait there to be sent. */
const sendFile: AppEpic = (action$, store, { messengerService }) =>
  action$.pipe(
    ofAction(actions.sendFirstMessage),
    mergeMap((action) => {
      const { message, file } = action.payload;
      const isSame = watchThread(store);
      /** The thread in which the file was chosen may have come since. Any other was opened above it. */
      const isShown = (threadID: number) =>
        isSame() && (store.getState().messenger.threadInfo.threadID ?? threadID) === threadID;
      const self = User.signedInId(store.getState());
      return saveAtService(
        action,
        () =>
          messengerService.createThread(file.fileInfo.massMessage?.recipients ?? [], self).pipe(
            mergeMap(({ threadsID }) =>
              forkJoin({
                found: messengerService.getThread(null, self, threadsID, 'threadID'),
                // The file is sent without them, too.
                page: messengerService.getMessages(threadsID).pipe(orFail(() => of(null))),
              }).pipe(map(({ found: { thread }, page }) => ({ threadsID, thread, page }))),
            ),
          ),
        ({ threadsID, thread, page }): Action[] => {
          // Alone the file would look like the first word: the thread shows it with the others, once they have loaded.
          const others = page?.messages ?? (store.getState().messenger.currThread === threadsID ? [] : null);
          return [
            ...(thread && isShown(threadsID)
              ? [
                  actions.updateThreadInfo({ ...thread, resetComposerView: true }),
                  ...askAboutClient(store.getState(), thread),
                  actions.saveMessengerErrorState(!others),
                  ...(others
                    ? [
                        actions.threadIsOpened(threadsID),
                        // The other person may have begun it while the file was chosen.
                        actions.messengerAppendMessage([message, ...[...others].reverse()]),
                      ]
                    : []),
                ]
              : []),
            addFile({ ...file, fileInfo: { ...file.fileInfo, threadID: threadsID, attachTo: threadsID } }),
            actions.refreshMessengerThreads(),
          ];
        },
        tellUnsent,
      );
    }),
  );

const askForWords: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.openCommentDialog),
    map(({ payload: props }) => {
      const { selectedWorkoutList } = store.getState().videoWorkout.importWorkout;
      const [chosen] = props.attachmentInfo.isWOD ? selectedWorkoutList : [];
      const workout = chosen && { workoutID: Number(chosen.id), type: chosen.type || 'text' };
      return navigateTo('CommentDialog', { props, workout });
    }),
  );

export const firstMessageEpic = combineEpics(sendToAll, sendToEach, sendFile, askForWords);
