import { cardioDetailIcons } from '@/ui/media/cardioImages';
import { imageTable } from '@/ui/media/imageTable';
import type { IntervalRow } from '../../player';

export const workoutIntervalImages = imageTable({
  play: require('./images/icPlay.png'),
  rest: require('./images/icRestNext.png'),
  end: require('./images/flag.png'),
});

/** Of what has no video. */
export function iconOf({ recordType, id }: IntervalRow['def']) {
  if (recordType === 'rest') return workoutIntervalImages.rest;
  if (recordType === 'workoutEnd') return workoutIntervalImages.end;
  return recordType === 'cardio' ? cardioDetailIcons[id] : undefined;
}
