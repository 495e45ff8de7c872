import { of, Subject, take, throwError } from 'rxjs';
import type { DownloadProgress } from '@/api/file';
import { stored } from '@/platform/files/index.scripted';
import { viewer } from '@/platform/fileViewer/index.scripted';
import { shared } from '@/platform/sharing/index.scripted';
import type { DownloadResponse } from '@/platform/transfer/types';
import { runEpics } from '@/testing/epics';
import { clientAccount } from '@/testing/state';
import { isBusy } from '@/base/busy/useIsBusy';
import { busyEpic } from '@/base/busy/whileBusy';
import * as actions from '../actions';
import { busyThread } from '../model';
import { mediaEpic } from './media';

const settle = () => new Promise(setImmediate);
const FULL = '/documents/user/21/photos/full/5.png';

function start() {
  const file$ = new Subject<string>();
  const downloads: Record<number, Subject<DownloadProgress | DownloadResponse>> = {};
  const fileService = {
    getUrl$: jest.fn((id: number) => of({ url: `https://files/${id}` })),
    downloadS3File$: jest.fn((_path: string, _url: string) => file$.pipe(take(1))),
    downloadFile$: ({ id }: { id: number }) => (downloads[id] = new Subject()),
  };
  const app = runEpics([mediaEpic, busyEpic], {
    state: { user: clientAccount, messenger: { currThread: 7 } },
    services: { fileService: fileService as never },
  });
  const arrive = (path = '/there') => {
    file$.next(path);
    return settle();
  };
  return { ...app, fileService, arrive, downloads, preview: () => app.getState().messenger.previewInfo };
}

beforeEach(() => {
  stored.clear();
  viewer.opened = [];
  shared.saved = [];
});

test('a picture shows at once when it is on the phone, else once it has come, unless it was closed', async () => {
  const { dispatch, arrive, preview, fileService } = start();
  dispatch(actions.openImagePreview({ id: 5 }));
  await settle();
  expect(preview()).toEqual({ path: '', show: true });
  expect(fileService.downloadS3File$).toHaveBeenCalledWith(FULL, 'https://files/5');
  dispatch(actions.closeImagePreview());
  await arrive(FULL);
  expect(preview()).toMatchObject({ path: '', show: false });

  stored.add(FULL);
  dispatch(actions.openImagePreview({ id: 5 }));
  await settle();
  expect(preview()).toEqual({ path: `file://${FULL}`, show: true });
  expect(fileService.getUrl$).toHaveBeenCalledTimes(1);
});

test('a picture that is not on the phone is fetched and saved', async () => {
  const { dispatch, arrive } = start();
  dispatch(actions.saveFullImage({ id: 5 }));
  await settle();
  await arrive();
  expect(shared.saved).toEqual(['file:///there']);
});

test('a file opens once however often it is tapped, from its own folder, and not after its thread was left', async () => {
  const { dispatch, arrive, fileService, getState } = start();
  const tap = () => dispatch(actions.openMessengerFile(undefined, '../../secret/plan', 21, 5, 'application/pdf'));
  tap();
  tap();
  expect(fileService.downloadS3File$.mock.calls).toEqual([['/documents/user/21/file/5/plan.pdf', 'https://files/5']]);
  expect(isBusy(getState(), busyThread(null))).toBe(true);
  dispatch(actions.messengerMessagesClear());
  await arrive();
  expect(viewer.opened).toEqual([]);
  tap();
  await arrive();
  expect(viewer.opened).toMatchObject([{ path: '/there' }]);
  expect(isBusy(getState(), busyThread(null))).toBe(false);
});

test('the address of a video that was left comes too late for the next one', async () => {
  const { dispatch, getState, fileService } = start();
  const late$ = new Subject<{ url: string }>();
  fileService.getUrl$.mockReturnValueOnce(late$);
  dispatch(actions.fetchVideoUrl(5));
  dispatch(actions.storeCurrentVideoUrl(null));
  late$.next({ url: 'https://late' });
  expect(getState().messenger.currentVideoUrl).toBeNull();
  fileService.getUrl$.mockReturnValueOnce(throwError(() => new Error('offline')));
  dispatch(actions.fetchVideoUrl(6));
  expect(getState().messenger.videoUrlFetchErrState).toBe(true);
});

test('downloads end once each: saved, failed or stopped', async () => {
  const { dispatch, downloads, getState, actions: seen } = start();
  [1, 2, 3].forEach((id) => dispatch(actions.downloadVideoItem(id, 'squat.mp4')));
  downloads[1]?.next({ id: 1, progress: 0.5, received: 5, total: 10 });
  expect(getState().downloads[1]).toEqual({ id: 1, progress: 0.5, received: 5, total: 10 });
  // A second tap joins the first.
  dispatch(actions.downloadVideoItem(1, 'squat.mp4'));
  dispatch(actions.cancelDownloadItem(2));
  downloads[2]?.next({ status: 200, path: '/2' });
  downloads[1]?.next({ status: 200, path: '/1' });
  downloads[3]?.error(new Error('offline'));
  await settle();
  expect(shared.saved).toEqual(['file:///1']);
  expect(getState().downloads).toEqual({});
  expect(seen.filter(({ type }) => type === 'DownloadFinish').map(({ payload }) => payload)).toEqual([
    { id: 2, status: 'fail' },
    { id: 3, status: 'fail' },
    { id: 1, status: 'success' },
  ]);
});
