import {
  concat,
  concatMap,
  defer,
  distinctUntilChanged,
  EMPTY,
  filter,
  ignoreElements,
  map,
  mergeMap,
  of,
  skipUntil,
  takeUntil,
  tap,
  type Observable,
} from 'rxjs';
import { cancelUpload, clearData, retryUpload as askToRetry } from '@/core/actions';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { getErrorResponseData, isConnected } from '@/base/effects/request';
import { showInfo } from '@/base/alerts/actions';
import * as User from '@/base/account/selectors';
import { isDeepEqual } from '@/core/isDeepEqual';
import { firstRun } from '@/lifecycle/actions';
import { navigateTo } from '@/navigation/actions';
import { files } from '@/platform/files';
import { FileGoneError } from '@/platform/files/gone';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import { upload as texts } from '@/ui/texts/uploads';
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
  uploadFailed,
  uploadProgress,
} from './actions';
import { findNext, isBusy, ownItems, Uploader, type UploadQueueItem } from './uploadModel';
import { senders } from './kinds';
import { neededFiles } from './neededFiles';

/** Offline a file has failed at once, as has one that the system stopped: the next one follows. */
function send(item: UploadQueueItem, [action$, store, services]: Parameters<AppEpic>): Observable<Action> {
  // What goes to each of several people stands in no thread: nothing else in sight says that it has failed.
  const unseen = item.type === 'messenger' && !item.fileInfo.threadID ? dialogs.errorNoConnection : undefined;
  const fail = (told?: string) => {
    const reason = told || unseen;
    return of<Action[]>(
      uploadFailed({ id: item.id }),
      // A profile picture has a question of its own.
      ...(reason && item.type !== 'profileIcon' ? [showInfo(texts.errorUpload, reason)] : []),
    );
  };
  // What went on unseen would be sent twice, and would end the turn of another file.
  const isCancelled$ = action$.pipe(
    ofAction(clearData, cancelUpload),
    filter((action) => clearData.match(action) || action.payload.id === item.id),
  );
  let isSent = false;
  const send$ = defer(() => senders[item.type](item, store, services)).pipe(
    tap((action) => {
      isSent ||= nextFile.match(action);
    }),
  );
  return concat(
    of(setInProgress(item), uploadProgress(0)),
    isConnected().pipe(mergeMap((isOnline) => (isOnline ? send$ : EMPTY))),
    defer(() => (isSent ? EMPTY : fail())),
  ).pipe(
    orFail((error) => fail(error instanceof FileGoneError ? error.message : getErrorResponseData(error)?.message)),
    takeUntil(isCancelled$),
  );
}

const adding: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(addFile),
    mergeMap(({ payload }) => [
      addToQueue({ ...payload, id: Uploader.createId(), owner: User.signedInId(store.getState()) }),
      start(),
    ]),
  );

/** Whoever goes on after a restart finds them. */
const keepingFiles: AppEpic = (action$, store) =>
  action$.pipe(
    // What was posted before that may have left its screen, and is not queued yet.
    skipUntil(action$.pipe(ofAction(firstRun))),
    map(() => neededFiles(store.getState())),
    distinctUntilChanged<string[]>(isDeepEqual),
    concatMap((addresses) => defer(() => files.keepPicked(addresses)).pipe(ignoreElements(), orFail())),
  );

const starting: AppEpic = (...epic) => {
  const [action$, store] = epic;
  return action$.pipe(
    ofAction(start),
    mergeMap(() => {
      const state = store.getState();
      const next = findNext(state.uploader, User.signedInId(state));
      return next ? send(next, epic) : EMPTY;
    }),
  );
};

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
    mergeMap(({ payload: { id } }) => [removeFromQueue({ id }), start()]),
  );

const retrying: AppEpic = (...epic) => {
  const [action$, store] = epic;
  return action$.pipe(
    ofAction(askToRetry),
    mergeMap(({ payload: { id } }) => {
      const state = store.getState();
      const { uploader } = state;
      const item = ownItems(uploader, User.signedInId(state)).find((candidate) => candidate.id === id);
      if (!item) return EMPTY;
      return concat(of(retryUpload({ id })), isBusy(uploader) ? EMPTY : send({ ...item, failed: false }, epic));
    }),
  );
};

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
