import type { VideoFiles, VideoInfo } from './types';

/** What the phone knows of every video, and what it was asked to write. */
export const workshop = {
  info: { duration: 10, width: 1080, height: 1920 } as VideoInfo | null,
  compressed: [] as { width: number; height: number; bitrate: number }[],
};

export const videoFiles: VideoFiles = {
  readInfo: () => Promise.resolve(workshop.info),
  makeThumbnail: (uri) => Promise.resolve({ uri: `${uri}.jpg`, width: 1080, height: 1920 }),
  compress(uri, options) {
    workshop.compressed.push(options);
    return Promise.resolve(`${uri}.small.mp4`);
  },
  convertToMp4: (uri) => Promise.resolve(`${uri}.mp4`),
};
