import { workshop } from '@/platform/videoFile/index.scripted';
import { buildErrorMessage, VideoRecording, type VideoLimits } from './videoRecording';

test.each<[VideoLimits, string, string]>([
  [
    { maxDuration: 120, orientation: 'portrait' },
    'Horizontal videos longer than 2 minutes are not supported.',
    'Please upload a shorter portrait video.',
  ],
  [{ maxDuration: 30 }, 'Videos longer than 30 seconds are not supported.', 'Please upload a shorter video.'],
  [{ maxDuration: 90 }, 'Videos longer than 1.5 minutes are not supported.', 'Please upload a shorter video.'],
  [{ orientation: 'landscape' }, 'Vertical videos are not supported.', 'Please upload a landscape video.'],
])('a video that breaks %j', (limits, title, text) => expect(buildErrorMessage(limits)).toEqual({ title, text }));

const upright = { width: 1080, height: 1920 };
const lying = { width: 1920, height: 1080 };
const square = { width: 500, height: 500 };

test.each<[string, typeof upright, number, VideoLimits, boolean]>([
  ['exactly as long as allowed', upright, 30, { maxDuration: 30, orientation: 'portrait' }, true],
  ['a little too long', upright, 30.1, { maxDuration: 30 }, false],
  ['of the wrong shape', lying, 5, { maxDuration: 30, orientation: 'portrait' }, false],
  ['square', square, 5, { orientation: 'landscape' }, false],
  ['without limits', lying, 999, {}, true],
])('a video %s', async (_name, size, duration, { maxDuration, orientation }, supported) => {
  workshop.info = { duration, ...size };
  expect(await VideoRecording.checkVideoLimits({ uri: 'a' }, maxDuration, orientation)).toMatchObject({ supported });
});

test.each([
  [1920, 1080, 360, 203],
  [1080, 1920, 360, 640],
  [480, 1000, 307, 640],
])('a video of %i x %i is sent as one of %i x %i', async (width, height, smallWidth, smallHeight) => {
  await VideoRecording.compressingVideo({ uri: 'a', width, height });
  expect(workshop.compressed.at(-1)).toMatchObject({ width: smallWidth, height: smallHeight });
});
