import type { ImageSourcePropType } from 'react-native';
import { isSystemCardio } from '@/feature/cardio/model';
import { DisplayDateFormat, formatDateText, formatTime } from '@/ui/format/dateHelper';
import { cardioThumbIcons } from '@/ui/media/cardioImages';
import { VideoQuality } from '@/ui/media/videoQuality';
import { trainingPlanStrings as texts } from '@/ui/texts/trainingPlans';
import type { TrainingPlan, WorkoutDefinition } from './model';

const toText = (date: string | null | undefined) => formatDateText(date ?? '', DisplayDateFormat);

/** "(4 Jan 2027 - 31 Jan 2027)" */
export const getDurationText = ({ startDate, endDate }: TrainingPlan) =>
  startDate ? `(${toText(startDate)} - ${toText(endDate)})` : texts.durationOngoing;

/** The texts of a phase at the head of its workouts. */
export function convertPlanForRendering(plan: TrainingPlan) {
  const { startDate, endDate, duration, durationType, order } = plan;
  // The service's word for the unit stands as it is. An end that was picked has none.
  const hasLength = startDate && duration && durationType !== 'specificDate';
  const length = hasLength ? `${duration} ${durationType} ` : '';
  return {
    startDateText: toText(startDate),
    endDateText: toText(endDate),
    durationText: length + getDurationText(plan),
    headerText: order === 'Next' ? texts.headerTitleUpcoming : texts.headerTitle,
  };
}

export const isVideoWorkout = ({ type }: WorkoutDefinition) => type === 'workoutVideo';

/** How long a video lasts, or how many exercises there are. */
export function getWorkoutLength(workout: WorkoutDefinition): string {
  const { media, exercises = [] } = workout;
  if (isVideoWorkout(workout)) return formatTime(media?.duration ?? 0);
  const count = exercises.filter(({ recordType }) => recordType !== 'rest').length;
  return `${count} exercise${count === 1 ? '' : 's'}`;
}

interface WorkoutPicture {
  /** Of a built-in cardio exercise. */
  icon?: ImageSourcePropType | undefined;
  source?: { uri: string } | undefined;
  /** Of the video behind the picture. */
  status?: string | undefined;
}

/** A video's own picture, or that of the first exercise that has one. */
export function getFirstAvailableSource(workout: WorkoutDefinition): WorkoutPicture {
  const { media, exercises = [] } = workout;
  const [first] = exercises;
  if (first && isSystemCardio(first.id)) return { icon: cardioThumbIcons[first.id] };
  const found = isVideoWorkout(workout)
    ? media
    : exercises.find((one) => one.media?.thumbnailUrl?.sd || one.media?.thumbnailUrl?.hd)?.media;
  const uri = found?.thumbnailUrl?.sd || found?.thumbnailUrl?.hd;
  return { source: uri ? { uri } : undefined, status: found?.status };
}

const { PROCESSING, QUEUED } = VideoQuality.VIDEO_STATUSES;
/** Its video cannot be played yet. */
export const isProcessing = (workout: WorkoutDefinition) =>
  isVideoWorkout(workout) && (workout.media?.status === PROCESSING || workout.media?.status === QUEUED);
