import { isMetricDistance, kmToMiles, meterToKM } from '@/core/units';
import { CardioTypes, DEFAULT_ZONE, type CardioTargetDetail, type CardioTargetType } from './model';

/** What stands in the fields of a target. */
export interface TargetValues {
  distance: string;
  hours: string;
  minutes: string;
  seconds: string;
  zone: number;
  text: string;
}

const toText = (value: number) => (value > 0 ? String(value) : '');

export function toValues({ distance, time = 0, zone, text = '' }: Partial<CardioTargetDetail> = {}): TargetValues {
  return {
    distance: String(distance ?? ''),
    hours: toText(Math.floor(time / 3600)),
    minutes: toText(Math.floor((time % 3600) / 60)),
    seconds: toText(time % 60),
    zone: zone ?? DEFAULT_ZONE,
    text,
  };
}

export const hasDistance = (type: CardioTargetType) => type === 1 || type === 20;
export const hasTime = (type: CardioTargetType, isInterval = false) => type === 2 || (type === 30 && !isInterval);
export const hasZone = (type: CardioTargetType) => type === 20 || type === 30;
export const hasText = (type: CardioTargetType) => type === 10;

interface Exercise {
  unitDistance: string;
  exerciseID?: number | undefined;
  isInterval?: boolean | undefined;
}

/** Rowers count metres; all else is in the user's unit already. */
function toDistance(entered: string, { unitDistance, exerciseID }: Exercise): number | string | null {
  if (exerciseID !== CardioTypes.rowing) return entered;
  const km = meterToKM(Number(entered));
  return isMetricDistance(unitDistance) ? km : kmToMiles(km);
}

/** The target that the fields describe; null as long as something is missing. */
export function toTarget(
  type: CardioTargetType,
  values: TargetValues,
  exercise: Exercise,
): (CardioTargetDetail & { type: CardioTargetType }) | null {
  const zone = hasZone(type) ? { zone: values.zone } : {};
  if (hasText(type)) return values.text ? { type, text: values.text } : null;
  if (hasDistance(type)) {
    if (values.distance === '' || Number.isNaN(Number(values.distance))) return null;
    return { type, distance: toDistance(values.distance, exercise), distanceUnit: exercise.unitDistance, ...zone };
  }
  if (hasTime(type, exercise.isInterval)) {
    const time = Number(values.hours) * 3600 + Number(values.minutes) * 60 + Number(values.seconds);
    return time > 0 ? { type, time, ...zone } : null;
  }
  return { type, ...zone };
}
