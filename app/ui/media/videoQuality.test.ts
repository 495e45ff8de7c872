import { VideoQuality, type MediaRecord, type StoredVideo } from './videoQuality';

test.each([
  [1, 'none', 'HIGH'],
  [2, 'wifi', 'HIGH'],
  [2, 'cellular', 'LOW'],
  [3, 'wifi', 'LOW'],
  [undefined, 'wifi', 'LOW'],
] as const)('setting %s on %s gives %s', (setting, type, quality) =>
  expect(VideoQuality.defineQuality(setting, { type })).toBe(quality),
);

const files = { hd: '/hd', mobile: '/mobile' };
const stream = { ...files, hls: '/hls' };

test.each<[MediaRecord, string | undefined, string | undefined]>([
  [{ type: 'vimeo', videoUrl: files }, '/hd', '/mobile'],
  [{ type: 'vimeo', videoUrl: stream }, '/hls', '/hls'],
  [{ type: 'awss3', status: 'processing', videoUrl: files }, undefined, undefined],
  [{ type: 'awss3', status: 'ready', videoUrl: files }, '/hd', '/mobile'],
  [{ type: 'youtube', token: 'id' }, 'id', 'id'],
  [{ videoUrl: files }, undefined, undefined],
])('%j plays %s, or %s', (media, high, low) =>
  expect([VideoQuality.extractVideoUri('HIGH', media), VideoQuality.extractVideoUri('LOW', media)]).toEqual([
    high,
    low,
  ]),
);

test.each<[StoredVideo | undefined, string | undefined]>([
  [{ status: 'ready', videoUrls: files }, '/hd'],
  [{ status: 'queued', videoUrls: files }, undefined],
  [{ status: 'ready', videoUrls: null }, undefined],
  [undefined, undefined],
])('the stored video %j plays %s', (video, uri) =>
  expect(VideoQuality.extractStorageVideoUri('HIGH', video)).toBe(uri),
);
