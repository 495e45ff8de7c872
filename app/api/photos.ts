import { defer } from 'rxjs';
import { os } from '@/platform/os';
import { transfer } from '@/platform/transfer';
import type { UploadResponse } from '@/platform/transfer/types';
import { answersOf } from './answers';
import type { RequestService } from './requestService';
import { upload$ } from './transfers';

interface Photos {
  photos: { id: number; date: string; pose: 'front' | 'side' | 'back'; numberOfComments: number }[];
}
/** The photo ids of a day's poses; 0 or nothing where one is missing. */
interface PhotoDay {
  date: string;
  front?: number;
  side?: number;
  back?: number;
}
interface PhotoDays {
  photos: PhotoDay[];
}

/** Progress photos. */
export function createPhotoService(request: RequestService) {
  const { answer$ } = answersOf(request);
  return {
    /** The photos of `count` dates, newest first, after the `startDay` newest dates. */
    getList$: (userID: number, count: number, startDay?: number) =>
      answer$<Photos>('/photos/getList', { userID, count, startDay }),
    getStartEndList$: (userID: number, startDate: string, endDate: string) =>
      answer$<Photos>('/photos/getList', { userID, startDate, endDate }),
    /** The photos of so many dates after or before a date. */
    getNextList$: (userID: number, startDate: string, { next, previous }: { next?: number; previous?: number }) =>
      answer$<Photos>('/photos/getList', { userID, startDate, ...(next ? { next } : { previous }) }),
    getRange$: (userid: number, startDate: string, endDate: string) =>
      answer$<PhotoDays>('/photos/getPhotoListByDate', { userid, startDate, endDate }),
    delete$: (userid: number, photoIds: number[]) => answer$('/photos/delete', { userid, photoid: photoIds }),
    /** Takes the other poses of that day along. */
    move$: (photoId: number, date: string) => answer$('/photos/move', { firstPhotoID: photoId, date }),
    getByDate$: (userid: number, date: string) =>
      answer$<{ data: PhotoDay[] }>('/photos/getThumbnailsByDate', { userid, date }),
    /** The day of this photo. */
    getAllbyId$: (photoID: number) => answer$<PhotoDays>('/photos/getPhotoListByDate', { photoID }),

    uploadPhoto$: <Progress>(
      userID: number,
      pose: number,
      date: string,
      file: { uri: string; path?: string; fileSize?: number; size?: number },
      progress?: (percent: number) => Progress,
    ) =>
      defer(() =>
        upload$<Progress, UploadResponse>({
          method: 'POST',
          url: `${request.host}/photos/upload/?userID=${userID}&pose=${pose}&date=${date}&fileSize=${file.fileSize || file.size}`,
          headers: request.buildHeaders({ 'Content-Type': 'image/jpeg' }),
          start: (target) => transfer.uploadFile({ ...target, uri: (os === 'android' && file.path) || file.uri }),
          progress: progress && ((percent) => progress(Math.floor(percent))),
          every: 50,
          finish: (response) => [response],
        }),
      ),
  };
}
