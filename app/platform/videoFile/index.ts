import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { createVideoPlayer, type VideoPlayer } from 'expo-video';
import { Video } from 'react-native-compressor';
import { files } from '../files';
import { toAddress } from '../files/address';
import type { VideoFiles } from './types';

/** Null when the phone cannot play the file. */
async function withVideo<Result>(uri: string, read: (video: VideoPlayer) => Promise<Result>): Promise<Result | null> {
  const player = createVideoPlayer(await files.locate(uri));
  try {
    const isLoaded = await new Promise<boolean>((resolve) => {
      player.addListener('sourceLoad', () => resolve(true));
      player.addListener('statusChange', ({ status }) => status === 'error' && resolve(false));
    });
    return isLoaded ? await read(player) : null;
  } finally {
    player.release();
  }
}

/** The picture stands upright, as the file alone does not. */
async function drawStart(video: VideoPlayer) {
  const [picture] = await video.generateThumbnailsAsync(0);
  if (!picture) throw new Error('The video has no picture');
  return picture;
}

const rewrite = async (uri: string, longestSide: number, bitrate?: number) =>
  toAddress(
    await Video.compress(await files.locate(uri), {
      compressionMethod: 'manual',
      maxSize: longestSide,
      bitrate,
      // Small files are rewritten, too.
      minimumFileSizeForCompress: 0,
    }),
  );

export const videoFiles: VideoFiles = {
  readInfo: (uri) =>
    withVideo(uri, async (video) => {
      const { width, height } = await drawStart(video);
      return { duration: video.duration, width, height };
    }),
  async makeThumbnail(uri) {
    const thumbnail = await withVideo(uri, async (video) => {
      const picture = await ImageManipulator.manipulate(await drawStart(video)).renderAsync();
      return picture.saveAsync({ format: SaveFormat.JPEG });
    });
    if (!thumbnail) throw new Error('The video cannot be shown');
    return thumbnail;
  },
  compress: (uri, { width, height, bitrate }) => rewrite(uri, Math.max(width, height), bitrate),
  async convertToMp4(uri) {
    const size = await videoFiles.readInfo(uri);
    if (!size) throw new Error('The video cannot be shown');
    return rewrite(uri, Math.max(size.width, size.height));
  },
};
