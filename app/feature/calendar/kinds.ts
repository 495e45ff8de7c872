import type { ImageSourcePropType } from 'react-native';
import type { Action } from '@/base/effects/epic';
import { moveAppointmentsItem, openCalendarAppointment, removeAppointment } from '@/feature/appointments/actions';
import { deleteBodyStats, moveBodyStats, openBodyStats } from '@/feature/bodyStats/actions';
import { deleteCardio, moveCardio, openCardio } from '@/feature/cardio/actions';
import { deleteFMS, moveFMS, openFMS } from '@/feature/fms/actions';
import { completeHabit, deleteDailyHabitItem, openPreviewHabit } from '@/feature/habits/actions';
import { openNutrition } from '@/feature/nutrition/actions';
import { deletePhotoReminder, deleteTrackedPhotoCalendar, movePhoto, openPhoto } from '@/feature/photos/actions';
import { deleteDailyWorkoutCalendar, moveDailyWorkout, openDailyWorkout } from '@/feature/workout/actions';
import type { RootState } from '@/root/types';
import { calendarImages } from '@/ui/components/calendar/calendarImages';
import { calendarIcons } from '@/ui/media/cardioImages';
import type { StatusIcons } from '@/ui/media/statusIcons';
import { allowDeleteWorkout, managesAppointment } from './permissions';
import {
  appointmentTitle,
  describeAppointment,
  describeCardio,
  describeWorkout,
  type SubtitlePart,
  type Units,
} from './itemTexts';
import type { MoveRequest } from './actions';
import type { CalendarItem, CalendarItemKind, ItemOf, ItemOnDay, WorkoutItem } from './model';

/**
 * The calendar holds what other features own: they open, delete and complete it. What takes an item is a method, so that
 * a kind that reads its own details fits among the others.
 */
interface Kind<Item extends CalendarItem = CalendarItem> {
  /** What a tap does. `from` says where, for the usage events. */
  open: (item: ItemOnDay, from: string) => Action;
  /** Null: it comes from elsewhere and cannot be deleted. */
  remove: ((item: ItemOnDay) => Action) | null;
  /** Everybody may delete it when absent. */
  mayRemove?(state: RootState, item: Item): boolean;
  /** Without one it is completed on its own screen. */
  complete?: (item: ItemOnDay) => Action;
  /** Saves it on another day, in place of what stands there if that is given. Null: nobody can save that. */
  move: ((request: MoveRequest, existing?: CalendarItem) => Action) | null;
  /** Whether its row can be dragged to another day. It can when absent. */
  mayMove?(item: Item): boolean;
  /** A day has only one of all these. */
  oneADay?: readonly CalendarItemKind[];

  icons: StatusIcons;
  targetIcon(item: Item): ImageSourcePropType | undefined;
  /** Its own title when absent. */
  title?(item: Item): string;
  /** Without one, a row has a title alone. */
  subtitle?(item: Item, units: Units): SubtitlePart[];
  /** What a reminder asks for; "Complete" and the title when absent. */
  toDo?: string;
}

const { targetIcons } = calendarImages;
const PHOTOS: readonly CalendarItemKind[] = ['photo', 'reminderPhoto'];

const workout: Kind<WorkoutItem> = {
  open: ({ id, userID }, from) => openDailyWorkout({ id, clientID: userID, qdUsageInfo: { from } }),
  remove: ({ id, userID }) => deleteDailyWorkoutCalendar(id, userID),
  mayRemove: allowDeleteWorkout,
  move: ({ id, userID, newDate, showInfoBlock }) => moveDailyWorkout({ id, userID, newDate, showInfoBlock }),
  icons: calendarImages.workout,
  targetIcon: () => targetIcons.workout,
  subtitle: describeWorkout,
};

/** All that tells one kind of item from another. */
const KINDS: { [Name in CalendarItemKind]: Kind<ItemOf<Name>> } = {
  workoutRegular: workout,
  workoutCircuit: workout,
  workoutInterval: workout,
  workoutVideo: workout,
  cardio: {
    open: ({ id, userID }) => openCardio(id, userID),
    remove: ({ id, userID }) => deleteCardio(id, userID),
    mayRemove: allowDeleteWorkout,
    move: moveCardio,
    icons: calendarImages.cardio,
    targetIcon: ({ detail }) => calendarIcons[detail?.exerciseID ?? 0] ?? calendarIcons.noExercise,
    subtitle: describeCardio,
  },
  bodyStat: {
    open: ({ id, date, userID }) => openBodyStats({ id, date, userID }),
    remove: deleteBodyStats,
    move: moveBodyStats,
    oneADay: ['bodyStat'],
    icons: calendarImages.bodyStats,
    targetIcon: () => targetIcons.bodyStats,
    toDo: 'Track your body stats',
  },
  fms: {
    open: ({ id, date, userID }) => openFMS({ id, date, userID }),
    remove: deleteFMS,
    move: moveFMS,
    oneADay: ['fms'],
    icons: calendarImages.fms,
    targetIcon: () => targetIcons.fms,
    title: ({ status, detail }) => (status === 'tracked' ? `FMS Score ${detail?.score ?? 0}` : 'Take FMS Assessment'),
  },
  photo: {
    open: ({ id, date, userID }) => openPhoto(id, date, 'photo', userID),
    remove: ({ id, userID }) => deleteTrackedPhotoCalendar(id, userID),
    move: movePhoto,
    oneADay: PHOTOS,
    icons: calendarImages.photos,
    targetIcon: () => targetIcons.photos,
  },
  reminderPhoto: {
    open: ({ id, date, userID }) => openPhoto(id, date, 'reminderPhoto', userID),
    remove: ({ id, userID }) => deletePhotoReminder(id, userID),
    move: movePhoto,
    oneADay: PHOTOS,
    icons: calendarImages.photos,
    targetIcon: () => targetIcons.photos,
    toDo: 'Take your progress photos',
  },
  nutrition: {
    open: ({ date }) => openNutrition({ date }),
    remove: null,
    move: null,
    icons: calendarImages.meals,
    targetIcon: () => targetIcons.meals,
    subtitle: ({ subtitle }) => (subtitle ? [subtitle] : []),
  },
  habit: {
    open: ({ id, date, userID }) => openPreviewHabit(id, date, userID),
    remove: ({ id, userID }) => deleteDailyHabitItem(id, userID),
    complete: ({ id, userID }) => completeHabit(id, userID),
    move: null,
    mayMove: () => false,
    icons: calendarImages.habit,
    targetIcon: ({ detail }) => {
      const habits: Partial<Record<string, ImageSourcePropType>> = targetIcons.habit;
      return habits[detail?.type ?? ''] ?? habits.customHabit;
    },
  },
  appointment: {
    open: ({ id, date }) => openCalendarAppointment(id, date),
    remove: ({ id }) => removeAppointment(id),
    mayRemove: managesAppointment,
    move: moveAppointmentsItem,
    mayMove: ({ detail }) => detail?.allowMove === true,
    icons: calendarImages.appointment,
    targetIcon: () => targetIcons.appointment,
    title: appointmentTitle,
    subtitle: describeAppointment,
  },
};

/** The service may know kinds that this app doesn't. Screens that show any workout call it a "workout". */
export const kindOf = (type: string): Kind | undefined =>
  type === 'workout' ? workout : (KINDS as Partial<Record<string, Kind>>)[type];
