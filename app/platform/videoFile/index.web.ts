import { locate } from '../files/copies';
import type { VideoFiles } from './types';

const FIRST_PICTURE = 0.1;

/** Loads a video as far as its first picture. */
async function load(uri: string): Promise<HTMLVideoElement | null> {
  const video = Object.assign(document.createElement('video'), {
    src: await locate(uri),
    muted: true,
    preload: 'auto',
  });
  video.currentTime = FIRST_PICTURE;
  const isLoaded = await new Promise<boolean>((resolve) => {
    video.onseeked = () => resolve(true);
    video.onerror = () => resolve(false);
  });
  return isLoaded ? video : null;
}

/** A browser plays and sends videos as they are. */
export const videoFiles: VideoFiles = {
  async readInfo(uri) {
    const video = await load(uri);
    return video && { duration: video.duration, width: video.videoWidth, height: video.videoHeight };
  },
  async makeThumbnail(uri) {
    const video = await load(uri);
    if (!video) throw new Error('The video cannot be shown');
    const size = { width: video.videoWidth, height: video.videoHeight };
    const canvas = new OffscreenCanvas(size.width, size.height);
    canvas.getContext('2d')?.drawImage(video, 0, 0);
    return { uri: URL.createObjectURL(await canvas.convertToBlob({ type: 'image/jpeg' })), ...size };
  },
  compress: (uri) => Promise.resolve(uri),
  convertToMp4: (uri) => Promise.resolve(uri),
};
