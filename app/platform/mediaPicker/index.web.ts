import { chooseFile } from './chooseFile';
import { fitInto, type PickerOptions, type PickMedia } from './types';

const KINDS: Record<PickerOptions['mediaType'], string> = {
  photo: 'image/*',
  video: 'video/*',
  mixed: 'image/*,video/*',
};

async function measureVideo(uri: string): Promise<{ width: number; height: number }> {
  const video = Object.assign(document.createElement('video'), { src: uri, preload: 'metadata' });
  await new Promise((resolve) => {
    video.onloadedmetadata = resolve;
    video.onerror = resolve;
  });
  return { width: video.videoWidth, height: video.videoHeight };
}

async function preparePicture(file: File, options: PickerOptions) {
  const picture = await createImageBitmap(file);
  const size = fitInto(picture, options);
  if (!size) return { content: file, width: picture.width, height: picture.height };
  const canvas = new OffscreenCanvas(size.width, size.height);
  canvas.getContext('2d')?.drawImage(picture, 0, 0, size.width, size.height);
  return { content: await canvas.convertToBlob({ type: 'image/jpeg', quality: options.quality ?? 1 }), ...size };
}

export const pickMedia: PickMedia = async (options) => {
  const file = await chooseFile(KINDS[options.mediaType]);
  if (!file) return null;
  const isVideo = file.type.startsWith('video/');
  const { content, ...size } = isVideo
    ? { content: file, ...(await measureVideo(URL.createObjectURL(file))) }
    : await preparePicture(file, options);
  const uri = URL.createObjectURL(content);
  return { uri, path: uri, fileName: file.name, type: content.type, fileSize: content.size, ...size };
};
