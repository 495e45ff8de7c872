import { concat, mergeMap, of, type Observable, type OperatorFunction } from 'rxjs';
import type { Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { isConnected } from '@/base/effects/request';
import type { ServiceRegistry } from '@/root/types';
import { uploadFailed, uploadProgress } from './actions';
import { untilCancelled } from './untilCancelled';
import type { UploadQueueItem } from './uploadModel';

interface Kind {
  attachType: string;
  /** The id of what the video belongs to. */
  ownerOf: (file: UploadQueueItem) => number | undefined;
  /** What follows once the service has the video and begins to work on it. */
  onSent: (file: UploadQueueItem) => Action[];
}

/** Sends videos of the upload queue to the storage, each when it is its turn. */
export const sendVideos =
  (
    action$: Observable<Action>,
    { uploadVideoService }: Pick<ServiceRegistry, 'uploadVideoService'>,
    { attachType, ownerOf, onSent }: Kind,
  ): OperatorFunction<{ payload: { file: UploadQueueItem } }, Action> =>
  (turn$) => {
    const send = (file: UploadQueueItem, uri: string, owner: number) =>
      uploadVideoService.getVideoUploadUrl$(owner, attachType).pipe(
        mergeMap(({ data: { id, uploadUrl } }) => {
          const finish = () => uploadVideoService.finishVideoUpload$(id).pipe(mergeMap(() => onSent(file)));
          return concat(
            of(uploadProgress(0)),
            uploadVideoService
              .uploadVideo$({ uri }, uploadUrl, uploadProgress)
              .pipe(
                mergeMap((report) =>
                  uploadProgress.match(report) ? of(report) : concat(of(uploadProgress(100)), finish()),
                ),
              ),
          );
        }),
      );
    return turn$.pipe(
      mergeMap(({ payload: { file } }) => {
        const { uri } = file.fileInfo;
        const owner = ownerOf(file);
        const failed = of(uploadFailed({ id: file.id }));
        return isConnected().pipe(
          mergeMap((isOnline) => (isOnline && uri && owner ? send(file, uri, owner) : failed)),
          orFail(() => failed),
          untilCancelled(action$, file.id),
        );
      }),
    );
  };
