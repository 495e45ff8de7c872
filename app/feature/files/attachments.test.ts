import { of, Subject, throwError, type Observable } from 'rxjs';
import { isBusy } from '@/base/busy/useIsBusy';
import { busyEpic } from '@/base/busy/whileBusy';
import { cancelUpload } from '@/core/actions';
import { navigateTo, setParams } from '@/navigation/actions';
import { documents } from '@/platform/documentPicker/index.scripted';
import { viewer } from '@/platform/fileViewer/index.scripted';
import { started } from '@/platform/transfer/index.scripted';
import { runEpics } from '@/testing/epics';
import { trainerAccount } from '@/testing/state';
import * as actions from './actions';
import { attachmentEpic } from './attachmentEpic';
import { busyFiles, busyOpening, toAttachmentItems } from './attachments';
import { uploaderEpic } from './uploaderEpic';

const CLIENT = 21;
const settle = () => jest.advanceTimersByTimeAsync(0);
const record = (id: number) => ({ id, userID: 1, fileName: `form ${id}`, contentType: 'application/pdf', created: '' });
const photo = { attachTo: CLIENT, userID: 1, uri: '/a.jpg', fileName: 'Front', contentType: 'image/jpeg' };

/** A trainer looks at the files of a client. */
function start() {
  jest.useFakeTimers();
  started.length = 0;
  viewer.opened = [];
  const file$ = new Subject<string>();
  const fileService = {
    getList$: jest.fn((): Observable<{ files: ReturnType<typeof record>[] }> => of({ files: [record(3), record(8)] })),
    getUrl$: jest.fn(() => of({ url: 'https://files/8' })),
    downloadS3File$: jest.fn(() => file$),
    delete$: jest.fn(() => of({})),
  };
  const app = runEpics([busyEpic, uploaderEpic, attachmentEpic], { state: { user: trainerAccount } });
  Object.assign(app.services.fileService, fileService);
  app.dispatch(navigateTo('Profile', { id: CLIENT, tab: 'Attachments' }));
  const messages = () =>
    app.actions.filter(({ type }) => type === 'SHOW_INFO').map(({ payload }) => Object.values(payload as object));
  return { ...app, file$, fileService, messages, queue: () => app.getState().uploader.queue };
}
afterEach(() => jest.useRealTimers());

test('a photo is added once, and the list comes anew when it has arrived', async () => {
  const { dispatch, getState, queue, fileService } = start();
  dispatch(actions.addAttachmentFile(photo));
  dispatch(actions.addAttachmentFile(photo));
  expect(queue()).toHaveLength(1);
  const profiles = {};
  expect(toAttachmentItems([record(3)], queue(), CLIENT, profiles).map(({ status }) => status)).toEqual([
    'progress',
    'succeed',
  ]);
  expect(toAttachmentItems([], queue(), 22, profiles)).toEqual([]);

  const ids = () => getState().userAttachment[CLIENT]?.map(({ id }) => id);
  const list$ = new Subject<{ files: ReturnType<typeof record>[] }>();
  fileService.getList$.mockReturnValueOnce(list$);
  dispatch(actions.saveList(CLIENT, [record(3)]));
  await settle();
  started[0]?.answer(200, { id: 9 });
  await settle();
  // Its row stays where it is while the list loads.
  expect([ids(), queue()]).toEqual([[9, 3], []]);
  list$.next({ files: [record(3), record(9), record(8)] });
  expect(ids()).toEqual([9, 8, 3]);
});

test("whoever goes on to another client waits for that one's files alone", () => {
  const { dispatch, getState, fileService } = start();
  const lists = [CLIENT, 22].map(() => new Subject<{ files: ReturnType<typeof record>[] }>());
  lists.forEach((list$) => fileService.getList$.mockReturnValueOnce(list$));
  dispatch(actions.getAttachmentList(CLIENT));
  dispatch(actions.getAttachmentList(22));
  lists[0]?.error(new Error('offline'));
  expect(isBusy(getState(), busyFiles(22))).toBe(true);
  lists[1]?.next({ files: [record(3)] });
  lists[1]?.complete();
  expect([isBusy(getState(), busyFiles(22)), getState().userAttachment[22]?.length]).toEqual([false, 1]);
});

test('a refused upload waits for a retry; a cancelled one leaves nothing behind', async () => {
  const { dispatch, queue, fileService } = start();
  dispatch(actions.addAttachmentFile(photo));
  await settle();
  started[0]?.answer(500, {});
  await settle();
  expect(queue()).toMatchObject([{ failed: true }]);
  jest.advanceTimersByTime(600);
  dispatch(actions.addAttachmentFile(photo));
  await settle();
  dispatch(cancelUpload({ id: queue()[1]?.id ?? 0 }));
  started[1]?.answer(200, { id: 9 });
  await settle();
  expect(queue()).toHaveLength(1);
  expect(fileService.getList$).not.toHaveBeenCalled();
});

test.each([
  [10_000_000, 1, []],
  [10_000_001, 0, [['File is too large', 'Attachments have to be smaller than 10 mb.', undefined]]],
])('a document of %i bytes', async (size, queued, told) => {
  const { dispatch, queue, messages } = start();
  documents.next = { uri: '/plan.pdf', name: 'plan.pdf', type: '', size };
  documents.asked = 0;
  dispatch(actions.openFileBrowser(CLIENT));
  dispatch(actions.openFileBrowser(CLIENT));
  await jest.advanceTimersByTimeAsync(1000);
  expect([documents.asked, queue().length, messages()]).toEqual([1, queued, told]);
});

test('a file opens once, and only while the files of its client are on screen', async () => {
  const { dispatch, getState, file$, fileService } = start();
  const tap = () => dispatch(actions.getAttachmentFile(8, CLIENT, 'form 8', 'application/pdf'));
  tap();
  tap();
  expect(fileService.downloadS3File$.mock.calls).toEqual([['/documents/attachment/8/form 8.pdf', 'https://files/8']]);
  dispatch(setParams(getState().nav.routes.at(-1)?.key ?? '', { tab: 'Notes' }));
  file$.next('/there');
  await settle();
  expect([viewer.opened, isBusy(getState(), busyOpening(CLIENT))]).toEqual([[], false]);
});

type Services = ReturnType<typeof start>['fileService'];
const failed$ = throwError(() => new Error('offline'));
test.each<[string, (services: Services) => void]>([
  ['Unable to retrieve data', ({ getUrl$ }) => getUrl$.mockReturnValue(failed$)],
  ['Unable to download file', ({ downloadS3File$ }) => downloadS3File$.mockReturnValue(failed$ as never)],
  ['Unable to open file', () => viewer.refused.add('/there')],
])('%s', async (text, breakIt) => {
  const { dispatch, getState, file$, fileService, messages } = start();
  breakIt(fileService);
  dispatch(actions.getAttachmentFile(8, CLIENT, 'form 8', 'application/pdf'));
  file$.next('/there');
  file$.complete();
  await settle();
  expect(messages()).toEqual([['Error', text, undefined]]);
  expect(isBusy(getState(), busyOpening(CLIENT))).toBe(false);
});
