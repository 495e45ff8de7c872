import {
  concat,
  defer,
  EMPTY,
  exhaustMap,
  filter,
  ignoreElements,
  map,
  merge,
  mergeMap,
  of,
  switchMap,
  takeUntil,
  tap,
  type Observable,
} from 'rxjs';
import type { DownloadProgress } from '@/api/file';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { whileBusy } from '@/base/busy/whileBusy';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { cancelUpload, clearData } from '@/core/actions';
import { orTell, tellFailure } from '@/base/effects/orTell';
import { ownItems } from '@/feature/files/uploadModel';
import { downloadFailed, downloadFinished, downloadProgress } from '@/feature/files/downloadActions';
import { toCompleteName, toFileName } from '@/feature/files/localFiles';
import { files } from '@/platform/files';
import { toAddress, toPath } from '@/platform/files/address';
import { openFile } from '@/platform/fileViewer';
import { documentsFolder } from '@/platform/folders';
import { sharing } from '@/platform/sharing';
import type { DownloadResponse } from '@/platform/transfer/types';
import type { AppEpic, RootState, ServiceRegistry } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { requestPermission } from '@/ui/permissions';
import { attachment } from '@/ui/texts/activity';
import { dialogs } from '@/ui/texts/dialogs';
import * as actions from '../actions';
import { busyThread } from '../model';
import { getSender } from '../selectors';
import { toWaiting } from '../sendFile';
import { findMade } from '../unsent';

const folderOf = (userID: number) => `${documentsFolder}/user/${userID}`;

/** Saves nothing when the user refuses. */
const saveToPhotos = (address: string) =>
  new Promise<string>((resolve, reject) =>
    requestPermission.request('photo', () => void sharing.saveToPhotos(address).then(resolve, reject)),
  );

type Services = Pick<ServiceRegistry, 'fileService'>;

/** Fetches a stored file, and gives where it is. */
const fetchFile = ({ fileService }: Services, id: number, path: string) =>
  fileService.getUrl$(id).pipe(mergeMap(({ url }) => fileService.downloadS3File$(path, url)));

/** Of a picture in its full size: kept on the phone, so that it is fetched once. */
const picturePath = (state: RootState, id: number) => `${folderOf(User.signedInId(state))}/photos/full/${id}.png`;

/** What leaves the thread leaves what was asked for in it. */
const leavingThread = [actions.messengerMessagesClear, clearData] as const;

const preview: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.openImagePreview, actions.closeImagePreview, ...leavingThread),
    switchMap((action) => {
      if (actions.closeImagePreview.match(action)) return of(actions.setPreviewPath({ path: '', show: false }));
      if (!actions.openImagePreview.match(action)) return EMPTY;
      const { id, path: shown } = action.payload;
      const show = (address: string) => actions.setPreviewPath({ path: address, show: true });
      if (shown) return defer(() => files.locate(shown)).pipe(map(show), orTell);
      if (!id) return EMPTY;
      const path = picturePath(store.getState(), id);
      const fetch = () =>
        concat(
          of(actions.setPreviewPath({ path: '', show: true })),
          fetchFile(services, id, path).pipe(map((file) => show(toAddress(file)))),
        );
      return defer(() => files.exists(path)).pipe(
        mergeMap((isHere) => (isHere ? of(show(toAddress(path))) : fetch())),
        orFail((error) => concat(of(actions.setPreviewPath({ path: '', show: false })), tellFailure(error))),
      );
    }),
  );

const savePicture: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.saveFullImage),
    mergeMap(({ payload: { id, path: shown } }) => {
      const find = (missing: number) => {
        const path = picturePath(store.getState(), missing);
        return defer(() => files.exists(path)).pipe(
          mergeMap((isHere) => (isHere ? of(path) : fetchFile(services, missing, path))),
        );
      };
      const file$ = shown ? defer(() => files.locate(shown)) : id ? find(id) : EMPTY;
      return file$.pipe(
        mergeMap((file) =>
          defer(() => saveToPhotos(toAddress(file))).pipe(
            tap(InfoBlock.showSavedBlock),
            ignoreElements(),
            orFail(() => of(showInfo('', dialogs.errorSave))),
          ),
        ),
        orTell,
        takeUntil(action$.pipe(ofAction(clearData))),
      );
    }),
  );

/** One at a time; nothing opens any more once the user has left the thread. */
const openStored: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.openMessengerFile),
    exhaustMap(({ payload: { tempFilePath, fileName, userId, id, contentType } }) => {
      const open = (path: string) =>
        defer(() => openFile(toPath(path), fileName)).pipe(
          ignoreElements(),
          orFail(() => of(showInfo(dialogs.error, attachment.errorOnFileType))),
        );
      if (tempFilePath) return open(tempFilePath);
      return whileBusy(
        busyThread(store.getState().messenger.visit.opening),
        fetchFile(services, id, `${folderOf(userId)}/file/${id}/${toCompleteName(fileName, contentType)}`).pipe(
          mergeMap(open),
          orTell,
        ),
      ).pipe(takeUntil(action$.pipe(ofAction(...leavingThread))));
    }),
  );

const findVideo: AppEpic = (action$, _store, { fileService }) =>
  action$.pipe(
    // Another video, or none: the address comes too late.
    ofAction(actions.fetchVideoUrl, actions.storeCurrentVideoUrl, ...leavingThread),
    switchMap((action) => {
      if (!actions.fetchVideoUrl.match(action)) return EMPTY;
      const { attachmentID, tempFilePath } = action.payload;
      const find$: Observable<Action> = tempFilePath
        ? defer(() => files.locate(tempFilePath)).pipe(map((path) => actions.storeCurrentVideoUrl(path)))
        : fileService
            .getUrl$(attachmentID)
            .pipe(mergeMap(({ url }) => (url ? [actions.setVideoUrl(attachmentID, url)] : [])));
      return find$.pipe(orFail(() => of(actions.storeVideoUrlErrState(true))));
    }),
  );

const isResponse = (report: DownloadProgress | DownloadResponse): report is DownloadResponse => 'status' in report;

/** Puts a video among the phone's own. */
const downloadVideo: AppEpic = (action$, store, { fileService }) =>
  action$.pipe(
    ofAction(actions.downloadVideoItem),
    // The second tap on one that is on its way changes nothing.
    filter(({ payload: { id } }) => !store.getState().downloads[id]),
    mergeMap(({ payload: { id, name } }) => {
      const path = `${folderOf(User.openAccountId(store.getState()))}/messengerFiles/${id}-${toFileName(name)}`;
      const keep = async (file: string) => {
        await sharing.saveToPhotos(toAddress(file));
        // It is among the photos now.
        await files.delete(path).catch(() => undefined);
        InfoBlock.showSavedBlock();
        return downloadFinished(id);
      };
      const cancelled$ = merge(
        action$.pipe(
          ofAction(actions.cancelDownloadItem),
          filter(({ payload }) => payload.id === id),
        ),
        action$.pipe(ofAction(clearData)),
      );
      return concat(
        of(downloadProgress(id, { progress: 0 })),
        fileService.getUrl$(id).pipe(
          mergeMap(({ url }) => fileService.downloadFile$({ id, url, config: { path } })),
          mergeMap((report) => (isResponse(report) ? keep(report.path) : of(downloadProgress(id, report)))),
          orFail(() => of(downloadFailed(id))),
        ),
      ).pipe(takeUntil(cancelled$));
    }),
  );

const cancelDownload: AppEpic = (action$, store) =>
  merge(
    action$.pipe(
      ofAction(actions.cancelDownloadItem),
      map(({ payload: { id } }) => id),
    ),
    action$.pipe(
      ofAction(clearData),
      mergeMap(() => Object.keys(store.getState().downloads).map(Number)),
    ),
  ).pipe(map(downloadFailed));

/** The message that stood in the thread meanwhile goes with its file. */
const dropCancelled: AppEpic = (action$) =>
  action$.pipe(
    ofAction(cancelUpload),
    mergeMap(({ payload: { fileInfo } }) =>
      fileInfo?.messageID ? [actions.messengerMessageDelete(fileInfo.messageID)] : [],
    ),
  );

/** What seemed not to have arrived is there. */
const dropArrived: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.messengerMessagesSave),
    mergeMap(({ payload: { messages = [], threadInfo } }) => {
      const state = store.getState();
      const sender = getSender(state);
      // Each message stands for one file.
      const sent = [...state.unsent.sent];
      return ownItems(state.uploader, sender.id).flatMap(({ id, type, failed, fileInfo }): Action[] => {
        const { messageID: oldMessageID = '', threadID } = fileInfo;
        if (type !== 'messenger' || !failed || threadID !== threadInfo.threadID) return [];
        const arrived = findMade(toWaiting(fileInfo, sender), messages, sent);
        if (!arrived) return [];
        sent.push(arrived.messageID);
        const newMessageID = Number(arrived.messageID);
        return [actions.messengerUpdateId({ oldMessageID, newMessageID }), cancelUpload({ id })];
      });
    }),
  );

export const mediaEpic = combineEpics(
  dropCancelled,
  dropArrived,
  preview,
  savePicture,
  openStored,
  findVideo,
  downloadVideo,
  cancelDownload,
);
