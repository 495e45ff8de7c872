import { mergeMap, of } from 'rxjs';
import type { UploadedFile } from '@/api/file';
import type { Action } from '@/base/effects/epic';
import { uploadProgress } from '@/feature/files/actions';
import type { SendFile, UploadFileInfo } from '@/feature/files/uploadModel';
import { whenSent } from '@/feature/files/whenSent';
import { os } from '@/platform/os';
import type { RootState } from '@/root/types';
import { messengerUpdateId, refreshMessengerThreads } from './actions';
import { tellRow } from './epics/ownRow';
import { messageTimeNow } from './model';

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

/** A file of a message. iPhones send a video in two steps: the message appears with its still. */
export const sendMessageFile: SendFile = ({ fileInfo }, store, { fileService, messengerService }) => {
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
