import { stored } from '@/platform/files/index.scripted';
import { started } from '@/platform/transfer/index.scripted';
import { ImageCache } from './imageCache';

const settle = () => new Promise(setImmediate);

beforeEach(() => {
  started.length = 0;
  stored.clear();
});

test('a picture is fetched once, whoever asks for it and whenever', async () => {
  const source = { uri: 'https://files.example/1?token=a', key: 'photo-1' };
  const [first, second] = [ImageCache.get(source), ImageCache.get(source)];
  await settle();
  expect(started).toHaveLength(1);
  expect(ImageCache.pick('photo-1')).toBeNull();
  started[0]?.answer(200);
  const address = 'file:///cache/photos/photos/photo-1.jpg';
  expect([await first, await second]).toEqual([address, address]);
  expect(await ImageCache.get({ ...source, uri: 'https://files.example/1?token=b' })).toBe(address);
  expect(ImageCache.getFileName(address)).toBe('photo-1.jpg');
  expect(started).toHaveLength(1);
});

test('a picture of an earlier run is found, until it is given up', async () => {
  stored.add('/own/2.png');
  const source = { uri: 'https://files.example/2', path: '/own/2.png' };
  expect(await ImageCache.get(source)).toBe('file:///own/2.png');
  await ImageCache.invalidate(source);
  void ImageCache.get(source);
  await settle();
  expect(started).toMatchObject([{ url: source.uri, path: source.path }]);
});

test('a refused picture is asked for again', async () => {
  const source = { uri: 'https://files.example/3' };
  const onError = jest.fn();
  ImageCache.prefetch(undefined, onError)(source);
  await settle();
  started[0]?.answer(404);
  await settle();
  expect(onError.mock.calls).toEqual([[new Error('Unexpected status received 404')]]);
  expect(ImageCache.pick(source.uri)).toBeNull();
  ImageCache.prefetch()(source);
  await settle();
  expect(started).toHaveLength(2);
});

test.each(['file:///a.jpg', '/a.jpg', 'content://photos/1', ''])('"%s" is no address of the network', async (uri) => {
  expect(await ImageCache.get({ uri })).toBe(uri);
});

test('nothing of the last user comes back after the cache was emptied', async () => {
  stored.add('/cache/photos/photos/old.jpg');
  const running = ImageCache.get({ uri: 'https://files.example/9', key: 'photo-9' });
  await settle();
  await ImageCache.clear();
  started[0]?.answer(200);
  await expect(running).rejects.toThrow('given up');
  expect([...stored]).toEqual([]);
  expect(ImageCache.pick('photo-9')).toBeUndefined();
});
