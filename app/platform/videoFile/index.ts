import { createVideoPlayer } from 'expo-video';
import { getThumbnailAsync } from 'expo-video-thumbnails';
import { Video } from 'react-native-compressor';
import type { VideoFiles } from './types';

/** In seconds; null when the phone cannot play the file. */
async function readDuration(uri: string): Promise<number | null> {
  const player = createVideoPlayer(uri);
  try {
    return await new Promise((resolve) => {
      player.addListener('sourceLoad', ({ duration }) => resolve(duration));
      player.addListener('statusChange', ({ status }) => status === 'error' && resolve(null));
    });
  } finally {
    player.release();
  }
}

/** The picture stands upright, as the file alone does not. */
const makeThumbnail = (uri: string) => getThumbnailAsync(uri, { time: 0 });

const rewrite = (uri: string, longestSide: number, bitrate?: number) =>
  Video.compress(uri, {
    compressionMethod: 'manual',
    maxSize: longestSide,
    bitrate,
    // Small files are rewritten, too.
    minimumFileSizeForCompress: 0,
  });

export const videoFiles: VideoFiles = {
  async readInfo(uri) {
    const duration = await readDuration(uri);
    if (duration === null) return null;
    const { width, height } = await makeThumbnail(uri);
    return { duration, width, height };
  },
  makeThumbnail,
  compress: (uri, { width, height, bitrate }) => rewrite(uri, Math.max(width, height), bitrate),
  async convertToMp4(uri) {
    const { width, height } = await makeThumbnail(uri);
    return rewrite(uri, Math.max(width, height));
  },
};
