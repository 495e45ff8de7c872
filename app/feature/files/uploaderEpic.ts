import { concatMap, defer, ignoreElements, map, mergeMap } from 'rxjs';
import { cancelUpload, retryUpload as askToRetry } from '@/core/actions';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import * as User from '@/base/account/selectors';
import { navigateTo } from '@/navigation/actions';
import { files } from '@/platform/files';
import type { AppEpic } from '@/root/types';
import { uploadExerciseVideo } from '@/feature/exercises/editorActions';
import { messengerMessageDelete, uploadFile } from '@/feature/messenger/actions';
import { uploadProfileIcon } from '@/feature/profile/actions';
import { uploadProfileVideo, uploadWelcomeVideo } from '@/feature/trainerVideos/actions';
import {
  addFile,
  addToQueue,
  nextFile,
  openUploader,
  removeFromQueue,
  removeProgressFile,
  retryUpload,
  setInProgress,
  setUploadDone,
  setUploadFailed,
  start,
  uploadAttachmentFile,
  uploadFailed,
} from './actions';
import {
  addressesOf,
  findNext,
  isBusy,
  ownItems,
  Uploader,
  type UploadQueueItem,
  type UploadType,
} from './uploadModel';

/** Who sends which kind. */
const uploads: Record<UploadType, (item: UploadQueueItem) => Action> = {
  messenger: (item) => uploadFile([item]),
  welcomeVideo: uploadWelcomeVideo,
  profileVideo: uploadProfileVideo,
  exerciseVideo: uploadExerciseVideo,
  userAttachment: uploadAttachmentFile,
  profileIcon: uploadProfileIcon,
};
const send = (item: UploadQueueItem): Action[] => [setInProgress(item), uploads[item.type](item)];

const adding: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(addFile),
    mergeMap(({ payload }) => [
      addToQueue({ ...payload, id: Uploader.createId(), owner: User.signedInId(store.getState()) }),
      start(),
    ]),
  );

/** Whoever sends a file again after a restart finds it. */
const keepingFiles: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(addToQueue, removeFromQueue, removeProgressFile, setUploadDone),
    map(() => addressesOf(store.getState().uploader)),
    concatMap((addresses) => defer(() => files.keepForSending(addresses)).pipe(ignoreElements(), orFail())),
  );

const starting: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(start),
    mergeMap(() => {
      const state = store.getState();
      const next = findNext(state.uploader, User.signedInId(state));
      return next ? send(next) : [];
    }),
  );

const finishing: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(nextFile),
    mergeMap(() => {
      const { uploader, messenger } = store.getState();
      const { threadID } = uploader.inProgressItem.fileInfo;
      // The open thread goes on showing it until its messages are loaded anew.
      const isShown = typeof threadID === 'number' && threadID === messenger.currThread;
      return [isShown ? setUploadDone() : removeProgressFile(), start()];
    }),
  );

const failing: AppEpic = (action$) =>
  action$.pipe(
    ofAction(uploadFailed),
    mergeMap(({ payload: { id } }) => [setUploadFailed({ id }), start()]),
  );

const cancelling: AppEpic = (action$) =>
  action$.pipe(
    ofAction(cancelUpload),
    mergeMap(({ payload: { id, fileInfo } }) => [
      removeFromQueue({ id }),
      ...(fileInfo?.messageID ? [messengerMessageDelete(fileInfo.messageID)] : []),
      start(),
    ]),
  );

const retrying: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(askToRetry),
    mergeMap(({ payload: { id } }) => {
      const state = store.getState();
      const { uploader } = state;
      const item = ownItems(uploader, User.signedInId(state)).find((candidate) => candidate.id === id);
      if (!item) return [];
      return [retryUpload({ id }), ...(isBusy(uploader) ? [] : send({ ...item, failed: false }))];
    }),
  );

const opening: AppEpic = (action$) =>
  action$.pipe(
    ofAction(openUploader),
    map(() => navigateTo('UploaderScreen')),
  );

export const uploaderEpic = combineEpics(
  adding,
  keepingFiles,
  starting,
  finishing,
  failing,
  cancelling,
  retrying,
  opening,
);
