import { concat, NEVER, of, Subject, throwError, type Observable } from 'rxjs';
import type { UploadedFile } from '@/api/file';
import { cancelUpload, retryUpload } from '@/core/actions';
import { addFile } from '@/feature/files/actions';
import { uploaderEpic } from '@/feature/files/uploaderEpic';
import type { UploadRequest } from '@/feature/files/uploadModel';
import { setConnection } from '@/platform/connectivity/index.scripted';
import { runEpics } from '@/testing/epics';
import { clientAccount } from '@/testing/state';
import * as actions from './actions';
import {
  messageModelWithAttachment,
  messageTimeNow,
  type MessageSender,
  type MessageThread,
  type MessengerMessage,
} from './model';
import { firstMessageEpic } from './epics/firstMessage';
import { mediaEpic } from './epics/media';

const settle = () => new Promise(setImmediate);
const sender: MessageSender = { id: 21, firstName: 'Ann', lastName: 'Lee', type: 'client' };
const still = { uri: '/still.jpg', width: 4, height: 3, fileName: 'still.jpg', fileType: 'image/jpeg' };

type Progress = (percent: number) => object;
function start() {
  const fileService = {
    uploadFile$: jest.fn((_file: object, progress: Progress): Observable<object> =>
      of(progress(50), { id: 4, messageID: 70 }),
    ),
  };
  const messengerService = {
    uploadVideoWithProgress$: jest.fn((_video: object, progress: Progress) => of(progress(45), { id: 4 })),
    uploadVideoThumbWithProgress$: jest.fn((_still: object, progress: Progress) =>
      concat(of(progress(95)), of<UploadedFile>({ id: 5, messageID: 70 })),
    ),
    getMessages: jest.fn(() => of({ messages: [] as MessengerMessage[] })),
    createThread: jest.fn(() => of({ threadsID: 7 })),
    getThread: jest.fn(() => of({ thread: { threadID: 7, ccUsers: [sender] } as unknown as MessageThread })),
  };
  const app = runEpics([uploaderEpic, firstMessageEpic, mediaEpic], {
    state: { user: clientAccount, messenger: { currThread: 7, threadInfo: { threadID: 7 } } },
    services: { fileService: fileService as never, messengerService: messengerService as never },
  });
  /** Shows a picture or video in the thread, and lets the queue send it. */
  const post = (more: object = {}): UploadRequest => {
    const file = { contentType: 'image/png', fileName: 'a.png' };
    const message = messageModelWithAttachment(file, sender);
    const fileInfo = { uri: '/a', threadID: 7, messageID: message.messageID, attachType: 'messageAttachment', ...more };
    app.dispatch(actions.messengerAppendMessage([message]));
    app.dispatch(addFile({ type: 'messenger', fileInfo }));
    return { type: 'messenger', fileInfo };
  };
  const ids = () => app.getState().messenger.messengerMessages.messages.map(({ messageID }) => messageID);
  const queue = () => app.getState().uploader.queue.map(({ done, failed }) => (done ? 'done' : failed ? 'failed' : ''));
  return { ...app, fileService, messengerService, post, ids, queue };
}

test('a file becomes the message that the service makes of it, and the next one follows', async () => {
  const { fileService, post, ids, queue } = start();
  post({ comment: 'Look' });
  await settle();
  expect([ids(), queue()]).toEqual([[70], ['done']]);
  expect(fileService.uploadFile$.mock.calls[0]?.[0]).toMatchObject({ attachTo: 7, notes: 'Look' });
  fileService.uploadFile$.mockReturnValueOnce(throwError(() => new Error('offline')));
  post();
  post();
  await settle();
  expect(queue()).toEqual(['done', 'failed', 'done']);
  setConnection({ type: 'none' });
  post();
  await settle();
  setConnection({ type: 'wifi' });
  expect([queue().at(-1), fileService.uploadFile$.mock.calls.length]).toEqual(['failed', 3]);
});

test('of two like files whose uploads were cut off, only the one that did not arrive is sent again', async () => {
  const { dispatch, getState, fileService, messengerService, post, ids, queue } = start();
  fileService.uploadFile$.mockReturnValue(throwError(() => new Error('cut off')));
  const sentTime = messageTimeNow();
  post({ fileName: 'a.png', sentTime });
  post({ fileName: 'a.png', sentTime });
  await settle();
  const file = { contentType: 'image/png', fileName: 'a.png' };
  const messages = [{ ...messageModelWithAttachment(file, sender), messageID: 70 }];
  messengerService.getMessages.mockReturnValue(of({ messages }));
  const retry = async () => {
    const [waiting] = getState().uploader.queue.filter(({ failed }) => failed);
    dispatch(retryUpload({ id: waiting?.id ?? 0 }));
    await settle();
  };
  await retry();
  expect([queue(), fileService.uploadFile$.mock.calls.length]).toEqual([['done', 'failed'], 2]);
  dispatch(actions.messengerMessagesSave({ messages, threadInfo: { threadID: 7 } }));
  expect([ids(), queue()]).toEqual([
    [expect.any(String), 70],
    ['done', 'failed'],
  ]);
  await retry();
  expect(fileService.uploadFile$).toHaveBeenCalledTimes(3);
});

test('a file to several people is not sent to them again when only the answer was lost', async () => {
  const { dispatch, getState, fileService, messengerService, post, queue } = start();
  fileService.uploadFile$.mockReturnValue(throwError(() => new Error('cut off')));
  post({ threadID: null, fileName: 'a.png', sentTime: messageTimeNow(), massMessage: { recipients: [22, 23] } });
  await settle();
  const file = { contentType: 'image/png', fileName: 'a.png' };
  const messages = [{ ...messageModelWithAttachment(file, sender), messageID: 70 }];
  messengerService.getMessages.mockReturnValue(of({ messages }));
  dispatch(retryUpload({ id: getState().uploader.queue[0]?.id ?? 0 }));
  await settle();
  expect(messengerService.createThread).toHaveBeenLastCalledWith([22], 21);
  expect([queue(), fileService.uploadFile$.mock.calls.length]).toEqual([[], 1]);
});

test('a file that stands in its thread waits there no more, though its upload was cut off', async () => {
  const { dispatch, fileService, post, ids, queue } = start();
  fileService.uploadFile$.mockReturnValue(throwError(() => new Error('cut off')));
  post({ fileName: 'a.png', sentTime: messageTimeNow() });
  await settle();
  const file = { contentType: 'image/png', fileName: 'a.png' };
  const messages = [{ ...messageModelWithAttachment(file, sender), messageID: 70 }];
  dispatch(actions.messengerMessagesSave({ messages, threadInfo: { threadID: 7 } }));
  expect([ids(), queue()]).toEqual([[70], []]);
});

test('an iPhone sends a video and then its still', async () => {
  const { fileService, messengerService, post, ids, actions: all } = start();
  post({ thumbnail: still, thumbAttachType: 'messageThumbnailAttachment' });
  await settle();
  await settle();
  await settle();
  expect(fileService.uploadFile$).not.toHaveBeenCalled();
  expect(messengerService.uploadVideoThumbWithProgress$.mock.calls[0]?.[0]).toMatchObject({ fileID: 4 });
  const progress = all.filter(({ type }) => type === 'UPLOAD_PROGRESS').map(({ payload }) => payload);
  expect([ids(), progress]).toEqual([[70], [0, 45, 95, 100]]);
});

test.each([
  ['before its turn has begun', () => undefined],
  ['on its way', settle],
])('a file that is cancelled %s sends nothing more', async (_when, wait) => {
  const { dispatch, fileService, getState, post, ids, queue } = start();
  const answer$ = new Subject<object>();
  fileService.uploadFile$.mockReturnValueOnce(answer$);
  post();
  await wait();
  const [item] = getState().uploader.queue;
  if (item) dispatch(cancelUpload(item));
  await settle();
  answer$.next({ id: 4, messageID: 70 });
  expect([ids(), queue(), answer$.observed]).toEqual([[], [], false]);
});

test('a first message with a file makes its thread, and a failure is told', async () => {
  const { dispatch, fileService, messengerService, types, ids } = start();
  const message = messageModelWithAttachment({ contentType: 'image/png', fileName: 'a.png' }, sender);
  const fileInfo = { uri: '/a', threadID: null, messageID: message.messageID, massMessage: { recipients: [22] } };
  const send = () => dispatch(actions.sendFirstMessage({ message, file: { type: 'messenger', fileInfo } }));
  dispatch(actions.updateThreadInfo({}));
  messengerService.createThread.mockReturnValueOnce(throwError(() => new Error('offline')));
  send();
  await settle();
  expect(types().at(-1)).toBe('SHOW_INFO');
  // The other person was faster.
  messengerService.getMessages.mockReturnValue(of({ messages: [{ messageID: 69 } as MessengerMessage] }));
  send();
  await settle();
  expect(messengerService.createThread).toHaveBeenLastCalledWith([22], 21);
  expect(fileService.uploadFile$.mock.calls[0]?.[0]).toMatchObject({ attachTo: 7 });
  expect(ids()).toEqual([70, 69]);
  // The list has the new thread once there is a message in it.
  expect(types().lastIndexOf(actions.refreshMessengerThreads.type)).toBeGreaterThan(
    types().lastIndexOf(actions.messengerUpdateId.type),
  );
});

test.each([
  ['leaves a thread alone that was opened before it was there', 8, []],
  ['shows in their thread, which came only after it was chosen', 7, ['new']],
])('the first file to somebody %s', async (_name, threadsID, shown) => {
  const { dispatch, getState, fileService, messengerService, ids } = start();
  fileService.uploadFile$.mockReturnValue(NEVER);
  messengerService.getMessages.mockReturnValue(throwError(() => new Error('busy')));
  messengerService.createThread.mockReturnValueOnce(of({ threadsID }));
  const file = { contentType: 'image/png', fileName: 'a.png' };
  const message = { ...messageModelWithAttachment(file, sender), messageID: 'new' };
  dispatch(actions.sendFirstMessage({ message, file: { type: 'messenger', fileInfo: { threadID: null } } }));
  await settle();
  expect(fileService.uploadFile$.mock.calls[0]?.[0]).toMatchObject({ attachTo: threadsID });
  expect([getState().messenger.currThread, ids()]).toEqual([7, shown]);
});

test('a thread whose messages did not load shows its first file not alone, but with them', async () => {
  const { dispatch, getState, fileService, messengerService, ids } = start();
  dispatch(actions.messengerMessagesClear(null));
  const message = {
    ...messageModelWithAttachment({ contentType: 'image/png', fileName: 'a.png' }, sender),
    messageID: 'new',
  };
  const send = async () => {
    dispatch(actions.sendFirstMessage({ message, file: { type: 'messenger', fileInfo: { threadID: null } } }));
    await settle();
    return [getState().messenger.errorState, ids()];
  };
  fileService.uploadFile$.mockReturnValue(NEVER);
  messengerService.getMessages.mockReturnValueOnce(throwError(() => new Error('busy')));
  expect(await send()).toEqual([true, []]);
  expect(fileService.uploadFile$).toHaveBeenCalledTimes(1);
  messengerService.getMessages.mockReturnValue(of({ messages: [{ messageID: 69 } as MessengerMessage] }));
  expect(await send()).toEqual([false, ['new', 69]]);
});
