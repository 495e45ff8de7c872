import { setConnection } from '@/platform/connectivity/index.scripted';
import * as platform from '@/platform/os';
import { started } from '@/platform/transfer/index.scripted';
import { createServiceRegistry } from '@/root/serviceRegistry';
import { OFFLINE } from './photos';

const settle = () => jest.advanceTimersByTimeAsync(0);
const percent = (value: number) => ({ percent: value });

/** What the stream said, in order. */
function record(stream: { subscribe: (observer: object) => { unsubscribe: () => void } }) {
  const heard: unknown[] = [];
  const subscription = stream.subscribe({
    next: (value: unknown) => heard.push(value),
    error: (error: Error) => heard.push(error.message),
    complete: () => heard.push('end'),
  });
  return { heard, stop: () => subscription.unsubscribe() };
}
const last = () => {
  const transfer = started.at(-1);
  if (!transfer) throw new Error('Nothing was transferred');
  return transfer;
};

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2024, 2, 9, 18, 30, 5) });
  started.length = 0;
});
afterEach(() => jest.useRealTimers());

const photo = {
  attachTo: 5,
  uri: 'file:///tmp/photo.jpg',
  filename: 'photo.jpg',
  fileType: 'image/jpeg',
  attachType: 'messageAttachment',
  notes: 'Look',
  extraFile: { uri: 'file:///tmp/still.jpg', fileName: 'still.jpg', fileType: 'image/jpeg' },
};

test('an iPhone uploads one file in the background, with its name among the data', async () => {
  const { fileService } = createServiceRegistry();
  const { heard } = record(fileService.uploadFile$(photo, percent));
  expect(last()).toMatchObject({
    kind: 'uploadInBackground',
    url: 'https://api.quellorand.com/v03/file/upload/',
    headers: { Accept: 'application/json', dateToday: '2024-03-09 18:30:05' },
    data: '{"attachTo":5,"attachType":"messageAttachment","filename":"photo.jpg","notes":"Look"}',
    file: { name: 'photo.jpg', uri: photo.uri, type: 'image/jpeg' },
  });
  expect(last().headers).not.toHaveProperty('Content-Type');
  last().answer(200, { messageID: 9 });
  await settle();
  expect(heard).toEqual([{ id: 0, messageID: 9 }, 'end']);
});

test('a picture has arrived also when the service says nothing about it', async () => {
  const { fileService } = createServiceRegistry();
  const { heard } = record(fileService.uploadFile$({ ...photo, attachType: 'profileIcon' }, percent));
  last().answer(200, null);
  await settle();
  expect(heard).toEqual([{ id: 0 }, 'end']);
});

test('an Android phone uploads a video together with its still', () => {
  jest.replaceProperty(platform, 'os', 'android');
  const { fileService } = createServiceRegistry();
  record(fileService.uploadFile$(photo, percent));
  expect(last()).toMatchObject({
    kind: 'uploadForm',
    data: '{"attachTo":5,"attachType":"messageAttachment","notes":"Look"}',
    files: [
      { name: 'file1', uri: photo.uri, fileName: 'photo.jpg' },
      { name: 'file2', uri: 'file:///tmp/still.jpg', fileName: 'still.jpg' },
    ],
  });
});

test('progress comes at once, then at most once an interval with the latest figure, and never after the answer', async () => {
  const { fileService } = createServiceRegistry();
  const { heard } = record(fileService.uploadFile$(photo, percent));
  const { onProgress, answer } = last();
  onProgress?.(101, 1000);
  onProgress?.(200, 1000);
  onProgress?.(309, 1000);
  expect(heard).toEqual([percent(10)]);
  await jest.advanceTimersByTimeAsync(500);
  onProgress?.(990, 1000);
  answer(200, {});
  await jest.advanceTimersByTimeAsync(5000);
  expect(heard).toEqual([percent(10), percent(30), { id: 0 }, 'end']);
});

test('a refused upload is a failure that carries the refusal', async () => {
  const { fileService, PhotoService } = createServiceRegistry();
  const failed = jest.fn();
  fileService.uploadFile$(photo, percent).subscribe({ error: failed });
  last().answer(413, { code: 413, message: 'Too large' });
  PhotoService.uploadPhoto$(21, 10, '2024-03-09', { uri: photo.uri, size: 1 }).subscribe({ error: failed });
  await settle();
  last().answer(500);
  await settle();
  fileService.uploadFile$(photo, percent).subscribe({ error: failed });
  last().answer(200, { code: 999, message: 'No room' });
  await settle();
  expect(failed.mock.calls).toMatchObject([
    [{ response: { status: 413, data: { message: 'Too large' } } }],
    [{ response: { status: 500 } }],
    [{ response: { status: 200, data: { message: 'No room' } } }],
  ]);
});

test('a cancelled upload stops the transfer and says nothing more', async () => {
  const { fileService } = createServiceRegistry();
  const { heard, stop } = record(fileService.uploadFile$(photo, percent));
  const { onProgress, signal } = last() as { onProgress: (done: number, total: number) => void; signal: AbortSignal };
  stop();
  onProgress(1, 2);
  await jest.advanceTimersByTimeAsync(5000);
  expect(signal.aborted).toBe(true);
  expect(heard).toEqual([]);
});

test("an iPhone's message video fills the first 90 percent and its still the rest", async () => {
  const { messengerService } = createServiceRegistry();
  const video = {
    uri: 'file:///tmp/v.mp4',
    fileName: 'v.mp4',
    attachType: 'messageAttachment',
    attachTo: 5,
    comment: 'Look',
  };
  const first = record(messengerService.uploadVideoWithProgress$(video, percent));
  expect(last()).toMatchObject({
    data: '{"attachTo":5,"attachType":"messageAttachment","notes":"Look","filename":"v.mp4"}',
    file: { name: 'file1', uri: video.uri },
  });
  last().onProgress?.(1, 2);
  last().answer(200, { id: 77 });
  await settle();
  expect(first.heard).toEqual([percent(45), { id: 77 }, 'end']);

  const still = { uri: 'file:///tmp/s.jpg', width: 9, height: 16, fileName: 's.jpg', fileType: 'image/jpeg' };
  const second = record(
    messengerService.uploadVideoThumbWithProgress$(
      { fileID: 77, thumbnail: still, thumbAttachType: 'messageThumbnailAttachment', comment: 'Look' },
      percent,
    ),
  );
  expect(last()).toMatchObject({
    data: '{"attachTo":77,"attachType":"messageThumbnailAttachment","filename":"s.jpg","type":"image/jpeg","notes":"Look","metaData":{"size":{"width":9,"height":16}}}',
    file: { name: 'file1', uri: still.uri },
  });
  last().onProgress?.(1, 2);
  last().answer(200, { messageID: 9 });
  await settle();
  expect(second.heard).toEqual([percent(95), { id: 0, messageID: 9 }, 'end']);
});

test('a video goes to the storage without the headers of the service', async () => {
  const { uploadVideoService } = createServiceRegistry();
  const { heard } = record(
    uploadVideoService.uploadVideo$({ uri: 'file:///tmp/v.mp4' }, 'https://storage.example.com/1'),
  );
  expect(last()).toMatchObject({
    kind: 'uploadFile',
    method: 'PUT',
    url: 'https://storage.example.com/1',
    uri: 'file:///tmp/v.mp4',
  });
  expect(last().headers).toEqual({ 'Content-Type': 'video/mp4' });
  last().onProgress?.(1, 2);
  last().answer(200, 'ok');
  await settle();
  expect(heard).toEqual([{ status: 200, body: '"ok"' }, 'end']);
});

test('a progress photo is the body of its request, whose address tells the rest; offline it fails at once', async () => {
  const { PhotoService } = createServiceRegistry();
  const send = () =>
    record(PhotoService.uploadPhoto$(21, 10, '2024-03-09', { uri: photo.uri, fileSize: 0, size: 900 }, percent));
  setConnection({ type: 'none' });
  const { heard } = send();
  await settle();
  expect([heard, started]).toEqual([[OFFLINE], []]);
  setConnection({ type: 'wifi' });
  send();
  await settle();
  expect(last()).toMatchObject({
    method: 'POST',
    url: 'https://api.quellorand.com/v03/photos/upload/?userID=21&pose=10&date=2024-03-09&fileSize=900',
    headers: { 'Content-Type': 'image/jpeg', dateToday: '2024-03-09 18:30:05' },
    uri: photo.uri,
  });
});

test("a user's picture is asked for at once, and it is told what came", async () => {
  const { fileService } = createServiceRegistry();
  const icon = record(fileService.getProfileImage$(42));
  expect(last()).toMatchObject({
    url: 'https://api.quellorand.com/v03/file/getProfileIcon?id=42&size=88',
    path: '/documents/profIcon.42.w88.png',
  });
  last().answer(404);
  await settle();
  expect(icon.heard).toEqual([{ status: 404, path: '/documents/profIcon.42.w88.png' }, 'end']);
});

test('a long download tells of its progress, its end and the file', async () => {
  const { fileService } = createServiceRegistry();
  const download = () =>
    record(fileService.downloadFile$({ id: 4, url: 'https://storage.example.com/1', config: { path: '/x' } }));
  const { heard } = download();
  last().onProgress?.(1, 4);
  last().answer(200);
  await settle();
  expect(heard).toEqual([
    { id: 4, progress: 0.25, received: 1, total: 4 },
    { id: 4, progress: 1 },
    { status: 200, path: '/x' },
    'end',
  ]);
  const refused = download();
  last().answer(403);
  await settle();
  expect(refused.heard).toEqual(['Download failed with status code 403']);
  download().stop();
  expect(last().signal?.aborted).toBe(true);
});
