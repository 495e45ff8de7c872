import { map, mergeMap, of, throwError, type Observable } from 'rxjs';
import type { Action } from '@/base/effects/epic';
import type { ServiceRegistry } from '@/root/types';
import { uploadProgress } from './actions';
import type { UploadQueueItem } from './uploadModel';
import { whenSent } from './whenSent';

interface Place {
  attachType: string;
  /** The id of what the video belongs to. */
  owner: number | undefined;
  /** What follows once the service has the video and begins to work on it. */
  follow: () => Action[];
}

/** Sends a video of the upload queue to the storage, and tells the service that it is there. */
export function sendVideo(
  { fileInfo: { uri } }: UploadQueueItem,
  { attachType, owner, follow }: Place,
  { uploadVideoService }: Pick<ServiceRegistry, 'uploadVideoService'>,
): Observable<Action> {
  if (!uri || !owner) return throwError(() => new Error('The video belongs to nothing'));
  return uploadVideoService.getVideoUploadUrl$(owner, attachType).pipe(
    mergeMap(({ data: { id, uploadUrl } }) =>
      uploadVideoService
        .uploadVideo$({ uri }, uploadUrl, uploadProgress)
        .pipe(
          mergeMap((report) =>
            uploadProgress.match(report)
              ? of(report)
              : uploadVideoService.finishVideoUpload$(id).pipe(map(({ data }) => data)),
          ),
        ),
    ),
    whenSent(follow),
  );
}
