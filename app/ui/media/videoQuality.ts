import type { ConnectionType } from '@/platform/connectivity/types';

export type Quality = 'HIGH' | 'LOW';
type Addresses = Partial<Record<'hls' | 'fhd' | 'hd' | 'sd' | 'mobile', string>>;

/** A video of an exercise or a workout. */
export interface MediaRecord {
  type?: 'none' | 'youtube' | 'vimeo' | 'awss3' | (string & {});
  status?: string;
  /** Of a YouTube video: its id. */
  token?: string;
  videoUrl?: Addresses | null;
  thumbnailUrl?: { hd?: string | null; sd?: string | null };
}

/** A video that a user uploaded. */
export interface StoredVideo {
  status?: string;
  /** Null, like nothing, until the video can be played. */
  videoUrls?: Addresses | null;
}

const VIDEO_STATUSES = { READY: 'ready', PROCESSING: 'processing', FAILED: 'failed', QUEUED: 'queued' } as const;

const BEST_FIRST = ['fhd', 'hd', 'sd', 'mobile'] as const;
const FASTEST_FIRST = ['mobile', 'sd', 'hd', 'fhd'] as const;

/** A stream adapts by itself, so it goes before all files. */
const pick = (quality: Quality, addresses?: Addresses | null): string | undefined =>
  addresses?.hls ||
  (quality === 'HIGH' ? BEST_FIRST : FASTEST_FIRST)
    .map((size) => addresses?.[size])
    .find((address) => Boolean(address));

/** Which address of a video to play. */
export const VideoQuality = {
  VIDEO_STATUSES,
  /** By the user's setting: 1 always the best, 2 on Wi-Fi, 3 never. */
  defineQuality: (setting: number | null | undefined, connection: { type?: ConnectionType } = {}): Quality =>
    setting === 1 || (setting === 2 && connection.type === 'wifi') ? 'HIGH' : 'LOW',
  extractVideoUri(quality: Quality, media: MediaRecord = {}): string | undefined {
    switch (media.type) {
      case 'youtube':
        return media.token;
      case 'vimeo':
        return pick(quality, media.videoUrl);
      case 'awss3':
        return media.status === VIDEO_STATUSES.READY ? pick(quality, media.videoUrl) : undefined;
      default:
        return undefined;
    }
  },
  extractStorageVideoUri: (quality: Quality, video?: StoredVideo | null): string | undefined =>
    video?.status === VIDEO_STATUSES.READY ? pick(quality, video.videoUrls) : undefined,
  processingVideo: (media?: MediaRecord | null) => media?.status === VIDEO_STATUSES.PROCESSING,
  hasVideo: (media?: MediaRecord | null) => Boolean(media?.type) && media?.type !== 'none',
};
