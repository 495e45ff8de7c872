import { Dimensions, type ImageSourcePropType } from 'react-native';
import type { UserUnits } from '@/core/units';
import { calendarImages } from '@/ui/components/calendar/calendarImages';
import { formatTime } from '@/ui/format/dateHelper';
import { toShortText } from '@/ui/format/numbers';
import { getAppointmentTypeText } from '@/feature/appointments/times';
import { CardioTypes, toMeters } from '@/feature/cardio/model';
import { getTargetDetailData } from '@/feature/cardio/targets';
import type { AppointmentItem, CalendarItem, CardioItem, WorkoutItem } from './model';

/** A figure of a subtitle has a small picture before it. Where only that tells what is counted, screen readers say it. */
export type SubtitlePart = string | { icon: ImageSourcePropType; text: string; spoken?: string };

/** Narrow windows have room for three parts of a subtitle, others for four. */
export const isBigScreen = () => Dimensions.get('window').width >= 375;

const { subtitleElements } = calendarImages;
export type Units = Pick<UserUnits, 'unitDistance'>;
export const isDone = ({ status }: CalendarItem) => status !== 'scheduled';

function describeDone(item: CardioItem | WorkoutItem, { unitDistance }: Units): SubtitlePart[] {
  const parts: SubtitlePart[] = ['Completed.'];
  if (item.type === 'cardio') {
    const { exerciseID, distance, time } = item.detail ?? {};
    if (distance) {
      const text =
        exerciseID === CardioTypes.rowing
          ? `${toMeters(distance, unitDistance)} m`
          : `${toShortText(distance)} ${unitDistance}`;
      parts.push({ icon: subtitleElements.distance, text });
    }
    if (time) parts.push({ icon: subtitleElements.time, text: formatTime(time) });
  } else {
    const { rpe } = item.detail ?? {};
    if (rpe) parts.push({ icon: subtitleElements.rpe, text: `${rpe}/10` });
  }
  const count = item.numberOfComments;
  if (!count) return parts;
  const room = isBigScreen() ? 4 : 3;
  const spoken = `${count} comment${count > 1 ? 's' : ''}`;
  return [...parts.slice(0, room - 1), { icon: subtitleElements.comments, text: String(count), spoken }];
}

function describeTarget({ detail = {} }: CardioItem, { unitDistance }: Units): string {
  const { exerciseID, targetDetail } = detail;
  const plain = 'Complete your scheduled activity';
  if (!targetDetail) return plain;
  const title = getTargetDetailData({ stats: targetDetail, unitDistance, exerciseID }).title || plain;
  const zone = targetDetail.zone ? ` in HR Zone ${targetDetail.zone}` : '';
  return `${title}${zone}${targetDetail.text ? '' : '.'}`;
}

function attendeesOf({ trainerName, attendents = [] }: AppointmentItem['detail']): string {
  if (trainerName) return trainerName;
  const names = attendents.map(({ firstname = '', lastname = '' }) => `${firstname} ${lastname.slice(0, 1)}`.trim());
  if (names.length > 2) return `${names[0]}, ${names.length - 1} other clients`;
  return names.map((name) => `${name}.`).join('  ');
}

export const describeWorkout = (item: WorkoutItem, units: Units): SubtitlePart[] =>
  isDone(item) ? describeDone(item, units) : ['Complete your scheduled workout.'];
export const describeCardio = (item: CardioItem, units: Units): SubtitlePart[] =>
  isDone(item) ? describeDone(item, units) : [describeTarget(item, units)];

export const appointmentTitle = ({ detail, title }: AppointmentItem) =>
  `${getAppointmentTypeText(detail, true)} ${title || '-'}`;
export const describeAppointment = ({ detail }: AppointmentItem): SubtitlePart[] => [attendeesOf(detail)];
