import type { ImageSourcePropType } from 'react-native';
import type { ImageSource } from './imageCache';
import { placeholderImages } from './placeholderImages';
import { VideoQuality, type MediaRecord } from './videoQuality';

/** What `CachedImage` needs to show the still of a video. */
export interface ThumbnailSource {
  source: ImageSource | undefined;
  defaultSource: ImageSourcePropType;
  loadingSource: ImageSourcePropType;
}

/** The still of an exercise's video: it exists as soon as the video can be played. */
export function buildSource({ status, thumbnailUrl }: MediaRecord = {}, quality: 'hd' | 'sd' = 'sd'): ThumbnailSource {
  const uri = status === VideoQuality.VIDEO_STATUSES.READY ? thumbnailUrl?.[quality] : undefined;
  return {
    source: uri ? { uri } : undefined,
    defaultSource: placeholderImages.nullImage,
    loadingSource: placeholderImages.nullImage,
  };
}
