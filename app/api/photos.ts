import { defer } from 'rxjs';
import type { ProgressPhoto, ProgressPhotoDay } from '@/feature/photos/model';
import { connectivity } from '@/platform/connectivity';
import { os } from '@/platform/os';
import { transfer } from '@/platform/transfer';
import type { UploadResponse } from '@/platform/transfer/types';
import { answersOf } from './answers';
import { anyRecord, listOf, number, or, record, text } from './forms';
import type { RequestService } from './requestService';
import { upload$ } from './transfers';

/** How the sending of a photo fails without a connection. */
export const OFFLINE = 'The Internet connection appears to be offline';

/** A picture that was taken or picked. */
export interface UploadedPhoto {
  uri: string;
  path?: string;
  fileSize?: number;
  size?: number;
}

const photos = record<{ photos: ProgressPhoto[] }>({
  photos: listOf(record<ProgressPhoto>({ id: number, date: text, pose: text, numberOfComments: or(number, 0) })),
});
const day = record<ProgressPhotoDay>({ date: text });
const photoDays = record<{ photos: ProgressPhotoDay[] }>({ photos: listOf(day) });
/** Of a day that was asked for, without its date. */
const thumbnails = record<{ data: Omit<ProgressPhotoDay, 'date'>[] }>({ data: listOf(anyRecord) });

/** Progress photos. */
export function createPhotoService(request: RequestService) {
  const { answer$ } = answersOf(request);
  return {
    /** The photos of `count` dates, newest first, after the `startDay` newest dates. */
    getList$: (userID: number, count: number, startDay?: number) =>
      answer$('/photos/getList', { userID, count, startDay }, photos),
    getStartEndList$: (userID: number, startDate: string, endDate: string) =>
      answer$('/photos/getList', { userID, startDate, endDate }, photos),
    /** The photos of so many dates after or before a date. */
    getNextList$: (userID: number, startDate: string, { next, previous }: { next?: number; previous?: number }) =>
      answer$('/photos/getList', { userID, startDate, ...(next ? { next } : { previous }) }, photos),
    getRange$: (userid: number, startDate: string, endDate: string) =>
      answer$('/photos/getPhotoListByDate', { userid, startDate, endDate }, photoDays),
    delete$: (userid: number, photoIds: number[]) => answer$('/photos/delete', { userid, photoid: photoIds }),
    /** Takes the other poses of that day along. */
    move$: (photoId: number, date: string) => answer$('/photos/move', { firstPhotoID: photoId, date }),
    getByDate$: (userid: number, date: string) => answer$('/photos/getThumbnailsByDate', { userid, date }, thumbnails),
    /** The day of this photo. */
    getAllbyId$: (photoID: number) => answer$('/photos/getPhotoListByDate', { photoID }, photoDays),

    uploadPhoto$: <Progress>(
      userID: number,
      pose: number,
      date: string,
      file: UploadedPhoto,
      progress?: (percent: number) => Progress,
    ) =>
      defer(() =>
        upload$<Progress, UploadResponse>(request, {
          method: 'POST',
          url: `${request.host}/photos/upload/?userID=${userID}&pose=${pose}&date=${date}&fileSize=${file.fileSize || file.size}`,
          headers: request.buildHeaders({ 'Content-Type': 'image/jpeg' }),
          start: async (target) => {
            // An iPhone waits for the connection instead, and tells nobody.
            if (!(await connectivity.isOnline())) throw new Error(OFFLINE);
            return transfer.uploadFile({ ...target, uri: (os === 'android' && file.path) || file.uri });
          },
          progress: progress && ((percent) => progress(Math.floor(percent))),
          every: 50,
          finish: (response) => [response],
        }),
      ),
  };
}
