import { isMetricDistance, kmToMiles, milesToKM } from '@/core/units';
import { formatTime } from '@/ui/format/dateHelper';
import { toShortText } from '@/ui/format/numbers';
import { CardioTypes, cardioWords, getBpm, toMeters, type CardioTargetDetail } from './model';

interface TargetTexts extends Pick<CardioTargetDetail, 'type' | 'distance' | 'time' | 'text'> {
  /** In which the distance is given. */
  distanceUnit: string;
  exerciseID?: number | undefined;
  /** "5 km" rather than "Run for 5 km". */
  shortTitle?: boolean | undefined;
}

/** Empty without a target. */
export function getTargetTitle({ type, time = 0, text = '', exerciseID, ...target }: TargetTexts): string {
  const verb = target.shortTitle ? '' : `${cardioWords(exerciseID)?.verb ?? 'Exercise'} for `;
  switch (type) {
    case 1:
    case 20:
      return `${verb}${target.distance} ${target.distanceUnit}`;
    case 2:
    case 30:
      return `${verb}${formatTime(time)}`;
    case 10:
      return text;
    default:
      return '';
  }
}

interface TargetOfExercise {
  stats: CardioTargetDetail;
  /** The user's, for a target without a unit of its own. */
  unitDistance: string;
  exerciseID?: number | undefined;
  userAge?: number | null | undefined;
  shortTitle?: boolean | undefined;
}

/** A target as it is told: the target's own unit counts, and rowers count metres. */
export function getTargetDetailData({ stats, unitDistance, exerciseID, userAge, shortTitle }: TargetOfExercise) {
  const unit = stats.distanceUnit ?? unitDistance;
  const isRowing = exerciseID === CardioTypes.rowing;
  const title = getTargetTitle({
    ...stats,
    distance: isRowing ? toMeters(Number(stats.distance), unit) : stats.distance,
    distanceUnit: isRowing ? 'm' : unit,
    exerciseID,
    shortTitle,
  });
  const zone = stats.type === 20 || stats.type === 30 ? getBpm(userAge, stats.zone) : null;
  return zone ? { title, zone } : { title };
}

/** A target as a form of the user's takes it: its distance in the user's unit, of a rower in metres. */
export function inUnitOf(target: CardioTargetDetail, unitDistance: string, exerciseID?: number): CardioTargetDetail {
  const { distance, distanceUnit = unitDistance } = target;
  if (distance === undefined || distance === null || distance === '') return target;
  const own = Number(distance);
  if (exerciseID === CardioTypes.rowing) return { ...target, distance: toMeters(own, distanceUnit) };
  if (isMetricDistance(distanceUnit) === isMetricDistance(unitDistance)) return target;
  const converted = isMetricDistance(unitDistance) ? milesToKM(own) : kmToMiles(own);
  return { ...target, distance: Number(toShortText(converted ?? 0)), distanceUnit: unitDistance };
}

/** Of a cardio exercise inside an interval workout, where only a heart rate or a text can be the target. */
export function getIntervalTargetTitle({ type, text = '', zone }: CardioTargetDetail, userAge?: number | null): string {
  if (type === 30) return getBpm(userAge, zone) ?? '';
  return type === 10 ? text : '';
}
