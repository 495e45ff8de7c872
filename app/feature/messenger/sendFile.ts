import { map, mergeMap, of } from 'rxjs';
import type { UploadedFile } from '@/api/file';
import type { Action } from '@/base/effects/epic';
import { uploadProgress } from '@/feature/files/actions';
import type { SendFile, UploadFileInfo } from '@/feature/files/uploadModel';
import { whenSent } from '@/feature/files/whenSent';
import { os } from '@/platform/os';
import type { RootState } from '@/root/types';
import { messengerUpdateId, refreshMessengerThreads } from './actions';
import { tellRow } from './epics/ownRow';
import { messageTimeNow, type MessageSender, type MessengerMessage } from './model';
import { messageOfUpload } from './post';
import { getSender } from './selectors';
import { findMade } from './unsent';

/** The service has made a message of the file. */
function arrived(state: RootState, fileInfo: UploadFileInfo, { messageID: newMessageID }: UploadedFile): Action[] {
  const { messageID: oldMessageID, threadID, comment = '', massMessage } = fileInfo;
  // Threads without a message are not listed: those of a first one are there from now on.
  const isFirst = !threadID || Boolean(massMessage?.recipients?.length);
  return [
    ...(oldMessageID && newMessageID ? [messengerUpdateId({ oldMessageID, newMessageID })] : []),
    ...(threadID ? tellRow(state, threadID, comment, messageTimeNow()) : []),
    ...(isFirst ? [refreshMessengerThreads()] : []),
  ];
}

/** A file whose upload was cut off, such as by the end of the app, for `findMade`. That finds nothing without a time. */
export const toWaiting = (fileInfo: UploadFileInfo, sender: MessageSender): MessengerMessage => ({
  ...messageOfUpload(fileInfo, sender),
  sentTime: fileInfo.sentTime ?? '',
});

/** iPhones send a video in two steps: the message appears with its still. */
const send: SendFile = ({ fileInfo }, store, { fileService, messengerService }) => {
  const { threadID, uri = '', fileName, fileType, attachType = '', massMessage, comment, thumbnail } = fileInfo;
  const attachTo = threadID ?? fileInfo.attachTo ?? null;
  const end = whenSent<UploadedFile>((sent) => arrived(store.getState(), fileInfo, sent));
  if (os === 'ios' && thumbnail) {
    const video = { ...fileInfo, uri, fileName: fileName ?? '', attachType, attachTo };
    const still = { ...fileInfo, thumbnail, thumbAttachType: fileInfo.thumbAttachType ?? '' };
    return messengerService
      .uploadVideoWithProgress$(video, uploadProgress)
      .pipe(
        mergeMap((report) =>
          uploadProgress.match(report)
            ? of(report)
            : messengerService.uploadVideoThumbWithProgress$({ ...still, fileID: report.id }, uploadProgress).pipe(end),
        ),
      );
  }
  const names = { ...(fileName && { filename: fileName }), ...(fileType && { fileType }) };
  const still = thumbnail && {
    metaData: { size: { width: thumbnail.width, height: thumbnail.height } },
    extraFile: thumbnail,
  };
  const file = { attachTo, uri, attachType, massMessage, ...names, notes: comment ?? '', ...still };
  return fileService.uploadFile$(file, uploadProgress).pipe(end);
};

/** A file of a message. Where one was tried before, the thread is asked first: it must not arrive twice. */
export const sendMessageFile: SendFile = (file, store, services) => {
  const { failed, fileInfo } = file;
  const { messengerService } = services;
  // What goes to each of several people is in all of their threads, or in none.
  const receivers = fileInfo.massMessage?.recipients.slice(0, 1) ?? [];
  if (failed === undefined || !(fileInfo.threadID || receivers.length > 0)) return send(file, store, services);
  const threadID$ = fileInfo.threadID
    ? of(fileInfo.threadID)
    : messengerService.createThread(receivers, getSender(store.getState()).id).pipe(map(({ threadsID }) => threadsID));
  return threadID$.pipe(
    mergeMap((threadID) => messengerService.getMessages(threadID)),
    mergeMap(({ messages }) => {
      const state = store.getState();
      const message = findMade(toWaiting(fileInfo, getSender(state)), messages, state.unsent.sent);
      if (!message) return send(file, store, services);
      return of<UploadedFile>({ id: 0, messageID: Number(message.messageID) }).pipe(
        whenSent((sent) => arrived(state, fileInfo, sent)),
      );
    }),
  );
};
