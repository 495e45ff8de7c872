import { appRehydrateFinished, cancelUpload, clearData, retryUpload } from '@/core/actions';
import { runEpics } from '@/testing/epics';
import { userDocument } from '@/base/account/actions';
import * as User from '@/base/account/selectors';
import { keepPhotos } from '@/feature/photos/actions';
import { firstRun } from '@/lifecycle/actions';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { setConnection } from '@/platform/connectivity/index.scripted';
import { picked } from '@/platform/files/index.scripted';
import { clientAccount, trainerAccount } from '@/testing/state';
import { addFile, nextFile, setInProgress, start as startUploader, uploadFailed, uploadProgress } from './actions';
import { uploaderEpic } from './uploaderEpic';
import { idleItem, Uploader, type UploadRequest } from './uploadModel';

const picture: UploadRequest = { type: 'profileIcon', fileInfo: { uri: '/picture', fileName: 'ProfileIcon' } };
const note: UploadRequest = { type: 'userAttachment', fileInfo: { uri: '/note.pdf' } };
const message = (threadID: number | null): UploadRequest => ({
  type: 'messenger',
  fileInfo: { uri: '/plan.pdf', threadID, messageID: 'local' },
});

/** The queue with these files, the first of which is on its way. */
function start(files: UploadRequest[], currThread: number | null = null) {
  const app = runEpics([uploaderEpic], { state: { user: clientAccount, messenger: { currThread } } });
  files.forEach((file) => app.dispatch(addFile(file)));
  const queue = () => app.getState().uploader.queue;
  const ids = queue().map(({ id }) => id);
  const inProgress = () => ids.indexOf(app.getState().uploader.inProgressItem.id);
  const sent = () => app.types().filter((type) => type === setInProgress.type);
  return { ...app, queue, ids: ids as [number, number, number], inProgress, sent };
}

test('files are sent one after the other', () => {
  const { dispatch, queue, inProgress, sent, getState } = start([picture, note]);
  expect([inProgress(), sent().length]).toEqual([0, 1]);
  dispatch(uploadProgress(40));
  expect(getState().uploader.inProgressItem.progress).toBe(40);

  dispatch(nextFile());
  expect([inProgress(), sent().length]).toEqual([1, 2]);
  dispatch(nextFile());
  dispatch(nextFile());
  expect(getState().uploader).toEqual({ queue: [], inProgressItem: idleItem });
  expect(queue()).toEqual([]);
});

test('a file that failed holds nobody up, and waits for its turn when it is sent again', () => {
  const { dispatch, ids, queue, inProgress, sent } = start([picture, note]);
  dispatch(uploadFailed({ id: ids[0] }));
  expect([inProgress(), queue()[0]?.failed]).toEqual([1, true]);

  dispatch(retryUpload({ id: ids[0] }));
  expect(inProgress()).toBe(1);
  dispatch(nextFile());
  expect(inProgress()).toBe(0);

  dispatch(uploadFailed({ id: ids[0] }));
  dispatch(retryUpload({ id: ids[0] }));
  dispatch(retryUpload({ id: -5 }));
  expect(queue()).toMatchObject([{ id: ids[0], failed: false }]);
  expect(sent()).toHaveLength(4);
});

test('a cancelled file leaves; the one under way is not disturbed', () => {
  const { dispatch, ids, queue, inProgress } = start([picture, note, message(7)]);
  dispatch(cancelUpload({ id: ids[1] }));
  expect([inProgress(), queue().map(({ id }) => id)]).toEqual([0, [ids[0], ids[2]]]);
  dispatch(cancelUpload({ id: ids[0] }));
  expect(inProgress()).toBe(2);
});

test.each([
  ['the open thread goes on showing it', 7, 7, 1],
  ['another thread is open', 7, 8, 0],
  ['it went to several clients, and no thread is open', null, null, 0],
])('an attachment has arrived: %s', (_name, threadID, currThread, left) => {
  const { dispatch, queue, inProgress } = start([message(threadID)], currThread);
  dispatch(nextFile());
  expect([queue().length, inProgress()]).toEqual([left, -1]);

  // After a new start nothing that was sent is offered once more.
  dispatch(appRehydrateFinished());
  expect(queue()).toEqual([]);
});

test('a file for several people that cannot be sent is told: it stands in no thread', async () => {
  setConnection({ type: 'none' });
  const { queue, types } = start([message(7), message(null)]);
  await new Promise(setImmediate);
  setConnection({ type: 'wifi' });
  expect(queue()).toMatchObject([{ failed: true }, { failed: true }]);
  expect(types().filter((type) => type === 'SHOW_INFO')).toHaveLength(1);
});

test.each([
  ['a new start', appRehydrateFinished],
  ['a sign-out', () => clearData()],
])('what was not sent waits as failed after %s', (_name, end) => {
  const { dispatch, queue, getState } = start([picture, note]);
  dispatch(end());
  expect(queue()).toMatchObject([{ failed: true }, { failed: true }]);
  expect(getState().uploader.inProgressItem).toEqual(idleItem);
});

test("the next user neither sends nor finds the last one's files", () => {
  const { dispatch, queue, ids, sent, getState } = start([picture, note]);
  const owner = User.signedInId(getState());
  dispatch(clearData());
  expect(queue()).toMatchObject([{ failed: true }, { failed: true }]);
  dispatch(userDocument(trainerAccount));
  dispatch(retryUpload({ id: ids[0] }));
  dispatch(startUploader());
  expect(sent()).toHaveLength(1);
  expect(Uploader.getItemsByType(getState().uploader, 'profileIcon', 1)).toEqual([]);
  expect(Uploader.getItemsByType(getState().uploader, 'profileIcon', owner)).toHaveLength(1);
});

test('picked files are kept as long as they wait to be sent or are on a screen, photos also for who has signed out', async () => {
  const settle = () => new Promise(setImmediate);
  picked.kept = ['file:///earlier.pdf'];
  const { dispatch, ids } = start([{ type: 'userAttachment', fileInfo: { uri: 'file:///note.pdf' } }]);
  const { userid } = clientAccount;
  const front = { pose: 'front', fileInfo: { uri: 'file:///front.jpg' } } as const;
  dispatch(keepPhotos({ owner: userid, userID: userid, date: '2025-03-12' }, [front]));
  dispatch(navigateTo('AttachmentPhotoDialog', { id: 30, uri: 'blob:http://app/1' }));
  await settle();
  // Effects may not have heard yet who needs one of an earlier run.
  expect(picked.kept).toEqual(['file:///earlier.pdf']);
  dispatch(firstRun());
  await settle();
  expect(picked.kept).toEqual(['file:///note.pdf', 'file:///front.jpg', 'blob:http://app/1']);
  dispatch(navigateBack());
  dispatch(clearData());
  await settle();
  expect(picked.kept).toEqual(['file:///note.pdf', 'file:///front.jpg']);
  dispatch(cancelUpload({ id: ids[0] }));
  await settle();
  expect(picked.kept).toEqual(['file:///front.jpg']);
});
