import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';

interface PlayedVideo {
  /** Where it was played: mostly one of `EVENT_FROM`. */
  eventFrom: string;
  videoType?: string;
  /** Its address; of a YouTube video its id. */
  videoID: string | undefined;
}

/** Counts a video that starts or goes on. */
export const videoPlayed = (video: PlayedVideo) => qdUsageThrowEvent(EVENT_ACTION.VIDEO_PLAY, video);
