import { concat, map, mergeMap, of, throwError, type Observable } from 'rxjs';
import type { Action } from '@/base/effects/epic';
import type { ServiceRegistry } from '@/root/types';
import { VideoRecording } from '@/ui/media/videoRecording';
import { uploadProgress, videoConverted } from './actions';
import type { UploadQueueItem } from './uploadModel';
import { whenSent } from './whenSent';

interface Place {
  attachType: string;
  /** The id of what the video belongs to. */
  owner: number | undefined;
  /** What follows once the service has the video and begins to work on it. */
  follow: () => Action[];
}

/** Converts a video of the upload queue, sends it to the storage, and tells the service that it is there. */
export function sendVideo(
  { id, isConverted = false, fileInfo }: UploadQueueItem,
  { attachType, owner, follow }: Place,
  { uploadVideoService }: Pick<ServiceRegistry, 'uploadVideoService'>,
): Observable<Action> {
  const { uri } = fileInfo;
  if (!uri || !owner) return throwError(() => new Error('The video belongs to nothing'));
  const upload = (address: string) =>
    uploadVideoService.getVideoUploadUrl$(owner, attachType).pipe(
      mergeMap((target) =>
        uploadVideoService
          .uploadVideo$({ uri: address }, target.data.uploadUrl, uploadProgress)
          .pipe(
            mergeMap((report) =>
              uploadProgress.match(report)
                ? of(report)
                : uploadVideoService.finishVideoUpload$(target.data.id).pipe(map(({ data }) => data)),
            ),
          ),
      ),
      whenSent(follow),
    );
  if (isConverted) return upload(uri);
  return VideoRecording.convertingVideo({ ...fileInfo, uri }).pipe(
    mergeMap(({ data }) => concat(of(videoConverted({ id, fileInfo: data })), upload(data.uri))),
  );
}
