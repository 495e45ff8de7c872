import { workoutTypes, type ExerciseDef, type ExerciseStat, type WorkoutType } from '@/api/workoutRecord';
import { repsUnit, type UserUnits } from '@/core/units';
import { getIntervalTargetTitle, getTargetDetailData } from '@/feature/cardio/targets';
import { formatShortTime, formatTime } from '@/ui/format/dateHelper';
import { formatIntervalTimeShort } from '@/ui/format/seconds';
import { count } from './groups';

/** What the trainer wants of an exercise. */
export function targetText(type: WorkoutType, def: ExerciseDef, userAge?: number | null): string {
  const { recordType, targetDetail, target, id } = def;
  if (recordType !== 'cardio' || !targetDetail) return target ?? '';
  if (type === workoutTypes.workoutInterval) return getIntervalTargetTitle(targetDetail, userAge);
  const unitDistance = targetDetail.distanceUnit ?? '';
  const told = getTargetDetailData({ stats: targetDetail, unitDistance, exerciseID: id, userAge, shortTitle: true });
  return 'zone' in told ? `${told.title} / ${told.zone}` : told.title;
}

/** "3 sets". A group tells its own. */
export function durationText(type: WorkoutType, def: ExerciseDef, isInGroup: boolean): string {
  const { recordType, sets, intervalTime } = def;
  if (isInGroup || recordType === 'rest' || recordType === 'general' || type === workoutTypes.workoutInterval)
    return '';
  if (recordType === 'cardio' && (sets ?? 0) <= 1) return '';
  if (type === workoutTypes.workoutVideo) return formatIntervalTimeShort(intervalTime);
  return count(sets, 'set');
}

/** "3 sets x 12" */
export function targetWithDurationText(
  type: WorkoutType,
  def: ExerciseDef,
  isInGroup: boolean,
  userAge?: number | null,
): string {
  if (def.recordType === 'rest') return '';
  return [durationText(type, def, isInGroup), targetText(type, def, userAge)].filter(Boolean).join(' x ');
}

type Figures = Partial<Omit<ExerciseStat, 'id' | 'setID'>>;
type Units = Pick<UserUnits, 'unitWeight'>;
type Tell = (stat: Figures, units: Units) => string;

/** Lists write "-" for what is missing. */
const isThere = (figure: Figures[keyof Figures]) => Boolean(figure) && figure !== '-' && figure !== '0';
const none: Tell = () => '';

const buildersWith = (format: (seconds: number) => string): Record<ExerciseDef['recordType'], Tell> => {
  const time = ({ time: seconds }: Figures) => (isThere(seconds) ? format(Number(seconds)) : '');
  return {
    general: none,
    strength: ({ reps, weight }, { unitWeight }) =>
      isThere(reps) || isThere(weight) ? `${reps ?? '-'} x ${weight ?? '-'} ${unitWeight}` : '',
    endurance: ({ reps }) => (isThere(reps) ? `${reps} ${repsUnit(Number(reps))}` : ''),
    timedFasterBetter: time,
    timedLongerBetter: time,
    timedStrength: (stat, { unitWeight }) =>
      isThere(stat.time) || isThere(stat.weight) ? `${time(stat)} x ${stat.weight ?? '-'} ${unitWeight}` : '',
    cardio: none,
    rest: none,
  };
};
/** One line for a set, empty when nothing was recorded. Cardio has lines of its own. */
export const statTextBuilders = buildersWith(formatTime);
export const statShortTextBuilders = buildersWith(formatShortTime);

const timeOf = ({ time }: Figures) => formatTime(Number(time) || 0);
/** The same for earlier results, where each set keeps its line: "- x 60 kg". */
export const pastResultTextBuilders: typeof statTextBuilders = {
  ...statTextBuilders,
  strength: ({ reps = '-', weight = '-' }, { unitWeight }) => `${reps} x ${weight} ${unitWeight}`,
  endurance: ({ reps = '-' }) => `${reps} ${repsUnit(Number(reps))}`,
  timedFasterBetter: timeOf,
  timedLongerBetter: timeOf,
  timedStrength: (stat, { unitWeight }) => `${timeOf(stat)} x ${stat.weight ?? '-'} ${unitWeight}`,
};
