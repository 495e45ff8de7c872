import { defer, map, type Observable } from 'rxjs';
import type { PickerOptions } from '@/platform/mediaPicker/types';
import { os } from '@/platform/os';
import { videoFiles } from '@/platform/videoFile';
import type { VideoInfo } from '@/platform/videoFile/types';

export type Shape = 'portrait' | 'landscape';

/** What a video may be for its use. Without a member there is no such limit. */
export interface VideoLimits {
  /** In seconds. */
  maxDuration?: number | undefined;
  orientation?: Shape | undefined;
}

interface Refusal {
  title: string;
  text: string;
}
export type VideoLimitsResult = { supported: true } | { supported: false; message: Refusal };

/** A file that was picked or recorded. */
interface VideoFile {
  uri: string;
}

/** A square video has neither shape. */
const hasShape = ({ width, height }: VideoInfo, shape: Shape) =>
  shape === 'portrait' ? height > width : width > height;

const describeDuration = (seconds: number) => (seconds < 60 ? `${seconds} seconds` : `${seconds / 60} minutes`);

/** Names the limits that a video breaks; at least one of them is given. */
export function buildErrorMessage({ maxDuration, orientation }: VideoLimits): Refusal {
  const refused = orientation === 'portrait' ? 'Horizontal' : 'Vertical';
  const videos = orientation ? `${refused} videos` : 'Videos';
  const longer = maxDuration === undefined ? '' : ` longer than ${describeDuration(maxDuration)}`;
  const wanted = [maxDuration !== undefined && 'shorter', orientation, 'video'].filter(Boolean).join(' ');
  return { title: `${videos}${longer} are not supported.`, text: `Please upload a ${wanted}.` };
}

/** As long as the limit is short enough. */
async function checkVideoLimits(
  { uri }: VideoFile,
  maxDuration?: number,
  orientation?: Shape,
): Promise<VideoLimitsResult> {
  const info = await videoFiles.readInfo(uri);
  const broken: VideoLimits = {};
  if (info && maxDuration !== undefined && info.duration > maxDuration) broken.maxDuration = maxDuration;
  if (info && orientation && !hasShape(info, orientation)) broken.orientation = orientation;
  const isSupported = broken.maxDuration === undefined && !broken.orientation;
  return isSupported ? { supported: true } : { supported: false, message: buildErrorMessage(broken) };
}

/** iOS records in a form of its own, which other systems don't play. */
export async function toMp4<File extends VideoFile>(file: File): Promise<File> {
  if (os !== 'ios') return file;
  const uri = await videoFiles.convertToMp4(file.uri);
  return { ...file, uri, fileName: `${Date.now()}.mp4`, fileType: 'video/mp4' };
}

/** The box into which a video for a message has to fit, in pixels. */
const BOX = { width: 360, height: 640 };
/** Bits a second: so many for each pixel, and never fewer than these. */
const BITS_FOR_PIXEL = 3;
const LEAST_BITS = 300_000;

/** Gives the address of the smaller file. */
function compressingVideo(file: VideoFile & { width: number; height: number }): Promise<string> {
  const isNarrow = file.width / file.height < BOX.width / BOX.height;
  const scale = isNarrow ? BOX.height / file.height : BOX.width / file.width;
  const [width, height] = [Math.round(file.width * scale), Math.round(file.height * scale)];
  return videoFiles.compress(file.uri, {
    width,
    height,
    bitrate: Math.max(width * height * BITS_FOR_PIXEL, LEAST_BITS),
  });
}

const PICTURE = { maxWidth: 1200, maxHeight: 1200, quality: 1 };

/** Videos for their uses: whether they are allowed, and how they are made ready to be sent. Each step may fail. */
export const VideoRecording = {
  checkVideoLimits,
  convertingVideo: <File extends VideoFile>(file: File): Observable<{ data: File }> =>
    defer(() => toMp4(file)).pipe(map((data) => ({ data }))),
  compressingVideo,
  async videoThumbnail<File extends VideoFile>(file: File): Promise<File & { previewUri: string }> {
    const { uri } = await videoFiles.makeThumbnail(file.uri);
    return { ...file, previewUri: uri };
  },
  /** What to ask the phone's picker for; the limit in seconds. */
  getGalleryOptions(type: PickerOptions['mediaType'] = 'mixed', durationLimit?: number): PickerOptions {
    if (type === 'photo') return { mediaType: type, ...PICTURE };
    if (type === 'video') return { mediaType: type, videoQuality: 'high', durationLimit };
    return { mediaType: type, ...PICTURE, videoQuality: 'medium', durationLimit };
  },
};
