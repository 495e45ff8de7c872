import { Dimensions, type ImageSourcePropType } from 'react-native';
import type { UserUnits } from '@/core/units';
import { calendarImages } from '@/ui/components/calendar/calendarImages';
import { formatTime } from '@/ui/format/dateHelper';
import { dayjs, type Dayjs } from '@/ui/format/day';
import { toShortText } from '@/ui/format/numbers';
import { calendarIcons } from '@/ui/media/cardioImages';
import type { StatusIcons } from '@/ui/media/statusIcons';
import { CardioTypes, getTargetTitle, toMeters, type CardioTargetDetail } from '@/feature/cardio/model';
import type { CalendarDay, CalendarItem, CalendarItemKind } from './model';

/** A figure of a subtitle has a small picture before it. */
export type SubtitlePart = string | { icon: ImageSourcePropType; text: string };

/** An item as the lists of the calendar draw it. */
export interface ItemRow {
  id: number;
  type: CalendarItemKind;
  date: string;
  title: string;
  subtitle: SubtitlePart[];
  /** Its kind, and whether it is done. */
  icon: ImageSourcePropType;
  targetIcon: ImageSourcePropType | undefined;
  /** A progress photo shows itself in place of the target icon. */
  photoID?: number;
  /** A line below it: not for the last one of a day. */
  showDivider: boolean;
  canDelete: boolean;
  /** Whether a swipe offers to complete it. Not yet: it belongs to a day to come. */
  complete: 'now' | 'notYet' | null;
}

/** Narrow windows have room for three parts of a subtitle, others for four. */
export const isBigScreen = () => Dimensions.get('window').width >= 375;

const { subtitleElements, targetIcons } = calendarImages;
type Units = Pick<UserUnits, 'unitDistance'>;
interface CardioDetail {
  exerciseID?: number;
  targetDetail?: CardioTargetDetail | null;
  distance?: number | null;
  /** Seconds. */
  time?: number | null;
}
const cardioOf = ({ detail }: CalendarItem) => (detail ?? {}) as CardioDetail;
const isDone = ({ status }: CalendarItem) => status !== 'scheduled';

function describeDone(item: CalendarItem, { unitDistance }: Units): SubtitlePart[] {
  const parts: SubtitlePart[] = ['Completed.'];
  if (item.type === 'cardio') {
    const { exerciseID, distance, time } = cardioOf(item);
    if (distance) {
      const text =
        exerciseID === CardioTypes.rowing
          ? `${toMeters(distance, unitDistance)} m`
          : `${toShortText(distance)} ${unitDistance}`;
      parts.push({ icon: subtitleElements.distance, text });
    }
    if (time) parts.push({ icon: subtitleElements.time, text: formatTime(time) });
  } else {
    const rpe = item.detail?.rpe;
    if (typeof rpe === 'number' && rpe > 0) parts.push({ icon: subtitleElements.rpe, text: `${rpe}/10` });
  }
  if (!item.numberOfComments) return parts;
  const room = isBigScreen() ? 4 : 3;
  return [...parts.slice(0, room - 1), { icon: subtitleElements.comments, text: String(item.numberOfComments) }];
}

function describeTarget({ exerciseID, targetDetail }: CardioDetail, { unitDistance }: Units): string {
  const plain = 'Complete your scheduled activity';
  if (!targetDetail) return plain;
  const title = getTargetTitle(targetDetail, unitDistance, exerciseID) || plain;
  const zone = targetDetail.zone ? ` in HR Zone ${targetDetail.zone}` : '';
  return `${title}${zone}${targetDetail.text ? '' : '.'}`;
}

interface AppointmentDetail {
  /** Local times. */
  startDate: string;
  endDate: string;
  trainerName?: string;
  attendents?: { firstname?: string; lastname?: string }[];
}
const appointmentOf = ({ detail }: CalendarItem) => (detail ?? {}) as unknown as AppointmentDetail;

const clockTime = (time: Dayjs) => time.format(time.minute() === 0 ? 'h' : 'h:mm');
/** "9 - 10:30 AM" */
function timeRange({ startDate, endDate }: AppointmentDetail): string {
  const end = dayjs(endDate);
  return `${clockTime(dayjs(startDate))} - ${clockTime(end)} ${end.format('A')}`;
}

function attendeesOf({ trainerName, attendents = [] }: AppointmentDetail): string {
  if (trainerName) return trainerName;
  const names = attendents.map(({ firstname = '', lastname = '' }) => `${firstname} ${lastname.slice(0, 1)}`.trim());
  if (names.length > 2) return `${names[0]}, ${names.length - 1} other clients`;
  return names.map((name) => `${name}.`).join(' ');
}

interface Kind {
  icons: StatusIcons;
  targetIcon: (item: CalendarItem) => ImageSourcePropType | undefined;
  /** Without one, a row has a title alone. */
  subtitle?: (item: CalendarItem, units: Units) => SubtitlePart[];
  title?: (item: CalendarItem) => string;
}

const workout: Kind = {
  icons: calendarImages.workout,
  targetIcon: () => targetIcons.workout,
  subtitle: (item, units) => (isDone(item) ? describeDone(item, units) : ['Complete your scheduled workout.']),
};
const photos: Kind = { icons: calendarImages.photos, targetIcon: () => targetIcons.photos };

const KINDS: Record<CalendarItemKind, Kind> = {
  workoutRegular: workout,
  workoutCircuit: workout,
  workoutInterval: workout,
  workoutVideo: workout,
  cardio: {
    icons: calendarImages.cardio,
    targetIcon: (item) => calendarIcons[cardioOf(item).exerciseID ?? 0] ?? calendarIcons.noExercise,
    subtitle: (item, units) => (isDone(item) ? describeDone(item, units) : [describeTarget(cardioOf(item), units)]),
  },
  bodyStat: { icons: calendarImages.bodyStats, targetIcon: () => targetIcons.bodyStats },
  fms: {
    icons: calendarImages.fms,
    targetIcon: () => targetIcons.fms,
    title: ({ status, detail }) =>
      status === 'tracked' ? `FMS Score ${Number(detail?.score ?? 0)}` : 'Take FMS Assessment',
  },
  photo: photos,
  reminderPhoto: photos,
  nutrition: {
    icons: calendarImages.meals,
    targetIcon: () => targetIcons.meals,
    subtitle: ({ subtitle }) => (subtitle ? [subtitle] : []),
  },
  habit: {
    icons: calendarImages.habit,
    targetIcon: ({ detail }) => {
      const habits: Partial<Record<string, ImageSourcePropType>> = targetIcons.habit;
      return habits[String(detail?.type)] ?? habits.customHabit;
    },
  },
  appointment: {
    icons: calendarImages.appointment,
    targetIcon: () => targetIcons.appointment,
    title: (item) => `${timeRange(appointmentOf(item))} ${item.title || '-'}`,
    subtitle: (item) => [attendeesOf(appointmentOf(item))],
  },
};

function toItemRow(item: CalendarItem, date: string, today: string, units: Units, isLast: boolean): ItemRow[] {
  const kind: Kind | undefined = KINDS[item.type];
  // The service may know kinds that this app doesn't.
  if (!kind) return [];
  const isHabit = item.type === 'habit';
  return [
    {
      id: item.id,
      type: item.type,
      date,
      title: kind.title?.(item) ?? item.title,
      subtitle: kind.subtitle?.(item, units).filter((part) => part !== '') ?? [],
      icon: isDone(item) ? kind.icons.trackedIcon : kind.icons.icon,
      targetIcon: kind.targetIcon(item),
      ...(item.type === 'photo' && { photoID: item.id }),
      showDivider: !isLast,
      canDelete: item.type !== 'nutrition',
      complete: !isHabit || item.status === 'tracked' ? null : date > today ? 'notYet' : 'now',
    },
  ];
}

/** What stands on a day, in its order. */
export function buildDayRows(
  days: readonly CalendarDay[],
  date: string,
  today: string,
  units: Units,
  isShown: (item: CalendarItem) => boolean = () => true,
): ItemRow[] {
  const items = days.find((day) => day.date === date && day.items.length > 0)?.items.filter(isShown) ?? [];
  const sorted = [...items].sort((a, b) => (a.sort ?? Infinity) - (b.sort ?? Infinity) || 0);
  return sorted.flatMap((item, index) => toItemRow(item, date, today, units, index === sorted.length - 1));
}
