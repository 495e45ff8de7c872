import { isBusy } from '@/base/busy/useIsBusy';
import { busyEpic } from '@/base/busy/whileBusy';
import { clearData, retryUpload } from '@/core/actions';
import { uploaderEpic } from '@/feature/files/uploaderEpic';
import { setConnection } from '@/platform/connectivity/index.scripted';
import { network } from '@/platform/http/index.scripted';
import { started } from '@/platform/transfer/index.scripted';
import { runEpics } from '@/testing/epics';
import { trainerAccount } from '@/testing/state';
import { profileVideoActions, welcomeVideoActions } from './actions';
import { busyPreparing } from './model';
import { profileVideoEpic, welcomeVideoEpic } from './epics';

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
function start() {
  const app = runEpics([busyEpic, uploaderEpic, welcomeVideoEpic, profileVideoEpic], {
    state: { user: trainerAccount, userProfile: { [userid]: { firstName: 'Ann', coverVideo: OLD } } },
  });
  return {
    ...app,
    flags: () => app.getState().welcomeVideo,
    isPreparing: () => isBusy(app.getState(), busyPreparing('welcomeVideo')),
    queue: () => app.getState().uploader.queue,
    profile: () => app.getState().userProfile[userid],
  };
}

test('a recorded video is prepared, sent to the storage, and then the service works on it', async () => {
  const { dispatch, isPreparing, flags, queue, getState } = start();
  dispatch(welcomeVideoActions.recorded({ uri: 'file:///a.mov' }));
  expect(isPreparing()).toBe(true);
  await settle();
  expect([isPreparing(), queue().length]).toEqual([false, 1]);
  expect(asked('getVideoUploadUrl')).toEqual([
    { attachType: 'welcomeVideo', attachTo: groupID, contentType: 'video/mp4' },
  ]);
  started[0]?.onProgress?.(50, 100);
  expect(getState().uploader.inProgressItem.progress).toBe(50);
  started[0]?.answer(200);
  await settle();
  expect([asked('finishVideoUpload'), queue(), flags().processing]).toEqual([[{ id: 5 }], [], true]);
});

test('an upload whose end the service refuses has failed, and can be tried again', async () => {
  answers.finishVideoUpload = { code: 999 };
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
});

test('without a connection the upload fails at once', async () => {
  const { dispatch, queue } = start();
  setConnection({ type: 'none' });
  dispatch(profileVideoActions.recorded({ uri: 'file:///a.mov' }));
  await settle();
  expect([queue(), network.sent]).toMatchObject([[{ failed: true, attachTo: userid }], []]);
});

test('what is being prepared at a sign-out is not queued for the next user', async () => {
  const { dispatch, isPreparing, queue } = start();
  dispatch(welcomeVideoActions.recorded({ uri: 'file:///a.mov' }));
  dispatch(clearData());
  await settle();
  expect([queue(), isPreparing()]).toEqual([[], false]);
});

test.each([
  [{ id: 5, status: 'ready', videoUrls: { hd: 'new' } }, false],
  [{ id: 5, status: 'processing' }, true],
  [{ id: 5, status: 'failed' }, false],
  [{ id: 5, status: 'queued' }, true],
  [null, true],
])('a video %j replaces the old one, and is processed: %p', async (coverVideo, processing) => {
  answers.getProfile = { usrProfile: [{ id: userid, coverVideo }] };
  const { dispatch, getState, profile } = start();
  dispatch(profileVideoActions.toggleProcessing(true));
  dispatch(profileVideoActions.remove(4));
  await settle();
  expect(asked('file/delete')).toEqual([{ attachType: 'profileVideo', attachTo: userid, id: 4 }]);
  expect(profile()).toEqual({ id: userid, firstName: 'Ann', coverVideo });
  expect(getState().profileVideo).toEqual({ processing });
});
