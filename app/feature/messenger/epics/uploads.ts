import { concat, filter, mergeMap, of, type Observable } from 'rxjs';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { isConnected } from '@/base/effects/request';
import { nextFile, uploadFailed, uploadProgress } from '@/feature/files/actions';
import { untilCancelled } from '@/feature/files/untilCancelled';
import type { UploadQueueItem } from '@/feature/files/uploadModel';
import type { UploadedFile } from '@/api/file';
import { os } from '@/platform/os';
import type { AppEpic, RootState } from '@/root/types';
import * as actions from '../actions';
import { messageTimeNow } from '../model';
import { tellRow } from './ownRow';

/** The service has made a message of the file. */
function arrived(state: RootState, { fileInfo }: UploadQueueItem, { messageID: newMessageID }: UploadedFile): Action[] {
  const { messageID: oldMessageID, threadID, comment = '', massMessage } = fileInfo;
  // Threads without a message are not listed: those of a first one are there from now on.
  const isFirst = !threadID || Boolean(massMessage?.recipients?.length);
  return [
    uploadProgress(100),
    ...(oldMessageID && newMessageID ? [actions.messengerUpdateId({ oldMessageID, newMessageID })] : []),
    ...(threadID ? tellRow(state, threadID, comment, messageTimeNow()) : []),
    ...(isFirst ? [actions.refreshMessengerThreads()] : []),
    nextFile(),
  ];
}

/** Sends a file, or one step of it, when it is its turn. Offline it has failed at once, and the next one follows. */
const inTurnOf =
  <Payload extends { file: [UploadQueueItem] }>(
    action$: Observable<Action>,
    start: number,
    send: (payload: Payload) => Observable<Action>,
  ) =>
  (turn$: Observable<{ payload: Payload }>): Observable<Action> =>
    turn$.pipe(
      mergeMap(({ payload }) => {
        const { id } = payload.file[0];
        const failed = of(uploadFailed({ id }));
        return isConnected().pipe(
          mergeMap((isOnline) => (isOnline ? concat(of(uploadProgress(start)), send(payload)) : failed)),
          orFail(() => failed),
          untilCancelled(action$, id),
        );
      }),
    );

const isProgress = (report: object): report is Action => uploadProgress.match(report as Action);
const isStep = (report: object): report is Action =>
  isProgress(report) || actions.uploadThumbnail.match(report as Action);

const sendFile: AppEpic = (action$, store, { fileService }) =>
  action$.pipe(
    ofAction(actions.uploadFile),
    inTurnOf(action$, 0, ({ file: [item] }) => {
      const { attachTo, threadID, uri = '', fileName, fileType, attachType = '', massMessage, comment } = item.fileInfo;
      const { thumbnail } = item.fileInfo;
      // A still follows by itself there.
      if (os === 'ios' && thumbnail) return of(actions.uploadVideo({ file: [item] }));
      const file = { attachTo: threadID ?? attachTo ?? null, uri, attachType, massMessage };
      const names = { ...(fileName && { filename: fileName }), ...(fileType && { fileType }) };
      const still = thumbnail && {
        metaData: { size: { width: thumbnail.width, height: thumbnail.height } },
        extraFile: thumbnail,
      };
      return fileService
        .uploadFile$({ ...file, ...names, notes: comment ?? '', ...still }, uploadProgress)
        .pipe(mergeMap((report) => (isProgress(report) ? [report] : arrived(store.getState(), item, report))));
    }),
  );

const sendVideo: AppEpic = (action$, _store, { messengerService }) =>
  action$.pipe(
    ofAction(actions.uploadVideo),
    inTurnOf(action$, 0, ({ file }) => {
      const {
        uri = '',
        fileName = '',
        attachType = '',
        threadID,
        attachTo,
        messageID = '',
        ...info
      } = file[0].fileInfo;
      return messengerService
        .uploadVideoWithProgress$(
          { ...info, uri, fileName, attachType, attachTo: threadID ?? attachTo ?? null },
          uploadProgress,
          ({ responseBody }) =>
            actions.uploadThumbnail({
              file,
              fileID: (JSON.parse(responseBody) as UploadedFile).id,
              oldMessageID: messageID,
            }),
        )
        .pipe(filter(isStep));
    }),
  );

const sendStill: AppEpic = (action$, store, { messengerService }) =>
  action$.pipe(
    ofAction(actions.uploadThumbnail),
    inTurnOf(action$, 90, ({ file: [item], fileID }) => {
      const { thumbnail, thumbAttachType = '', ...info } = item.fileInfo;
      if (!thumbnail) return of(uploadFailed({ id: item.id }));
      return messengerService
        .uploadVideoThumbWithProgress$({ ...info, fileID, thumbnail, thumbAttachType }, uploadProgress)
        .pipe(mergeMap((report) => (isProgress(report) ? [report] : arrived(store.getState(), item, report))));
    }),
  );

export const uploadsEpic = combineEpics(sendFile, sendVideo, sendStill);
