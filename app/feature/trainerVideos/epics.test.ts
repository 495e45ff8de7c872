import { appRehydrateFinished, cancelUpload, clearData, retryUpload } from '@/core/actions';
import { uploaderEpic } from '@/feature/files/uploaderEpic';
import { setConnection } from '@/platform/connectivity/index.scripted';
import { network } from '@/platform/http/index.scripted';
import { started } from '@/platform/transfer/index.scripted';
import { videoFiles } from '@/platform/videoFile/index.scripted';
import { runEpics } from '@/testing/epics';
import { trainerAccount, type StateParts } from '@/testing/state';
import { profileVideoActions, welcomeVideoActions } from './actions';
import { profileVideoEpic, welcomeVideoEpic } from './epics';
import { findStatus } from './model';

const { userid, groupID } = trainerAccount;
const settle = () => new Promise((done) => setTimeout(done, 10));

/** What the service answers, by the last part of the path. */
let answers: Record<string, object>;
const asked = (name: string) => network.sent.filter(({ url }) => url.endsWith(name)).map(({ body }) => body);

beforeEach(() => {
  started.length = 0;
  network.sent = [];
  answers = { getVideoUploadUrl: { id: 5, uploadUrl: 'https://storage.example.com/5' } };
  network.answer = ({ url }) => ({ body: answers[url.split('/').at(-1) ?? ''] ?? {} });
});
afterEach(() => setConnection({ type: 'wifi' }));

const OLD = { id: 4, status: 'ready', videoUrls: { fhd: 'old' } };
function start(kept?: StateParts) {
  const app = runEpics([uploaderEpic, welcomeVideoEpic, profileVideoEpic], {
    state: { user: trainerAccount, userProfile: { [userid]: { firstName: 'Ann', coverVideo: OLD } }, ...kept },
  });
  return {
    ...app,
    flags: () => app.getState().welcomeVideo,
    status: () => findStatus(app.getState().welcomeVideo, app.getState().uploader.queue[0]),
    queue: () => app.getState().uploader.queue,
    profile: () => app.getState().userProfile[userid],
  };
}

test('a recorded video is converted, sent to the storage, and then the service works on it', async () => {
  const { dispatch, status, queue, getState } = start();
  dispatch(welcomeVideoActions.recorded({ uri: 'file:///a.mov' }));
  expect(status()).toBe('compressing');
  await settle();
  expect(status()).toBe('uploading');
  expect(asked('getVideoUploadUrl')).toEqual([
    { attachType: 'welcomeVideo', attachTo: groupID, contentType: 'video/mp4' },
  ]);
  started[0]?.onProgress?.(50, 100);
  expect(getState().uploader.inProgressItem.progress).toBe(50);
  started[0]?.answer(200);
  await settle();
  expect([asked('finishVideoUpload'), queue(), status()]).toEqual([[{ id: 5 }], [], 'processing']);
});

test('an upload whose end the service refuses has failed, and can be tried again', async () => {
  answers.finishVideoUpload = { code: 999 };
  const convert = jest.spyOn(videoFiles, 'convertToMp4');
  const { dispatch, flags, queue } = start();
  dispatch(welcomeVideoActions.recorded({ uri: 'file:///a.mov' }));
  await settle();
  started[0]?.answer(200);
  await settle();
  expect([queue(), flags().processing]).toMatchObject([[{ failed: true }], false]);
  answers.finishVideoUpload = {};
  dispatch(retryUpload({ id: queue()[0]?.id ?? NaN }));
  await settle();
  started[1]?.answer(200);
  await settle();
  expect([queue(), flags().processing]).toEqual([[], true]);
  expect(convert).toHaveBeenCalledTimes(1);
});

test('without a connection the upload fails at once', async () => {
  const { dispatch, queue } = start();
  setConnection({ type: 'none' });
  dispatch(profileVideoActions.recorded({ uri: 'file:///a.mov' }));
  await settle();
  expect([queue(), network.sent]).toMatchObject([[{ failed: true, attachTo: userid }], []]);
});

/** Its conversion goes on until the test ends it. */
function startConversion() {
  let end: (uri: string) => void = () => undefined;
  jest.spyOn(videoFiles, 'convertToMp4').mockReturnValueOnce(new Promise((resolve) => (end = resolve)));
  const app = start();
  app.dispatch(welcomeVideoActions.recorded({ uri: 'file:///a.mov' }));
  return { ...app, end: () => (end('file:///a.mp4'), settle()) };
}

test('a video that was being converted when the phone ended the app waits to be sent again', async () => {
  const { uploader } = startConversion().getState();
  const { dispatch, status, queue } = start({ uploader });
  dispatch(appRehydrateFinished());
  expect(status()).toBe('failed');
  dispatch(retryUpload({ id: queue()[0]?.id ?? NaN }));
  await settle();
  expect([status(), started]).toMatchObject(['uploading', [{ uri: 'file:///a.mov.mp4' }]]);
});

test('a video whose conversion fails can be tried again', async () => {
  jest.spyOn(videoFiles, 'convertToMp4').mockRejectedValueOnce(new Error('No room'));
  const { dispatch, status, queue } = start();
  dispatch(welcomeVideoActions.recorded({ uri: 'file:///a.mov' }));
  await settle();
  expect(status()).toBe('failed');
  dispatch(retryUpload({ id: queue()[0]?.id ?? NaN }));
  await settle();
  expect(status()).toBe('uploading');
});

test('a video that is cancelled, or whose owner signs out, while it is converted is not sent', async () => {
  const cancelled = startConversion();
  cancelled.dispatch(cancelUpload({ id: cancelled.queue()[0]?.id ?? NaN }));
  await cancelled.end();
  expect([cancelled.queue(), network.sent]).toEqual([[], []]);

  const signedOut = startConversion();
  signedOut.dispatch(clearData());
  await signedOut.end();
  expect([signedOut.queue(), network.sent]).toMatchObject([[{ failed: true }], []]);
});

test.each([
  [{ id: 5, status: 'ready', videoUrls: { hd: 'new' } }, false],
  [{ id: 5, status: 'processing' }, true],
  [{ id: 5, status: 'failed' }, false],
  [{ id: 5, status: 'queued' }, true],
  [null, true],
])('a video %j replaces the old one, and is processed: %p', async (coverVideo, processing) => {
  // An older name: another one was saved since the profile was asked for.
  answers.getProfile = { usrProfile: [{ id: userid, firstName: 'Anna', coverVideo }] };
  const { dispatch, getState, profile } = start();
  dispatch(profileVideoActions.toggleProcessing(true));
  dispatch(profileVideoActions.remove(4));
  await settle();
  expect(asked('file/delete')).toEqual([{ attachType: 'profileVideo', attachTo: userid, id: 4 }]);
  expect(profile()).toEqual({ firstName: 'Ann', coverVideo });
  expect(getState().profileVideo).toEqual({ processing });
});
