import type { LibraryExercise } from '@/api/workoutRecord';
import { isSystemCardio } from '@/feature/cardio/model';
import { VideoInline } from '@/feature/videos/ui/VideoInline';
import { useVideoQuality } from '@/feature/videos/useVideoQuality';
import { EVENT_FROM } from '@/lifecycle/usageModel';
import { cardioDetailIcons } from '@/ui/media/cardioImages';
import { VideoQuality } from '@/ui/media/videoQuality';
import { ExerciseImagePanel } from './details/ExerciseImagePanel';

interface Props {
  id: number | undefined;
  /** Absent until it is loaded. */
  exercise: Pick<LibraryExercise, 'media' | 'videoType'> | null | undefined;
}

/** How an exercise is done: its video, or the picture of a built-in cardio exercise. */
export function ExerciseMedia({ id, exercise }: Props) {
  const quality = useVideoQuality();
  const picture = isSystemCardio(id) ? cardioDetailIcons[id ?? NaN] : undefined;
  if (picture !== undefined) return <ExerciseImagePanel source={picture} />;
  const media = exercise?.media ?? undefined;
  return (
    <VideoInline
      uri={VideoQuality.extractVideoUri(quality, media)}
      media={media}
      videoType={exercise?.videoType}
      eventFrom={EVENT_FROM.EXERCISE}
      preventYoutubeRender
      // As videos are: no bars beside them.
      style={{ width: '100%', aspectRatio: 16 / 9 }}
    />
  );
}
