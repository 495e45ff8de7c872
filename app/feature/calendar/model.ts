import type { CardioTargetDetail } from '@/feature/cardio/model';

/** Ids that come from outside can be texts. They mean the same number. */
export type ItemID = number | string;

/** What all that stands on a day has. */
interface Item<Kind extends string> {
  id: number;
  type: Kind;
  /** "scheduled" is still to be done. */
  status: 'scheduled' | 'tracked' | 'checkedIn';
  title: string;
  /** Its place in the day. */
  sort?: number;
  fromProgram?: boolean;
  numberOfComments?: number;
  /** Of a tracked day of food. */
  subtitle?: string;
  createdBy?: { id: number };
  userID?: number;
}

export interface WorkoutItem extends Item<'workoutRegular' | 'workoutCircuit' | 'workoutInterval' | 'workoutVideo'> {
  /** How hard it was, 1 to 10. */
  detail?: { rpe?: number };
}

export interface CardioItem extends Item<'cardio'> {
  detail?: {
    exerciseID?: number;
    targetDetail?: CardioTargetDetail;
    /** In the user's unit. */
    distance?: number;
    /** Seconds. */
    time?: number;
  };
}

export interface AssessmentItem extends Item<'fms'> {
  detail?: { score?: number };
}

export interface HabitItem extends Item<'habit'> {
  /** Its own kind, "customHabit" when absent. */
  detail?: { type?: string };
}

export interface AppointmentItem extends Item<'appointment'> {
  detail: {
    /** Local times, "YYYY-MM-DD HH:mm:ss". */
    startDate: string;
    endDate: string;
    trainerID?: number;
    /** For a client it says whom they meet. */
    trainerName?: string;
    attendents?: { firstname?: string; lastname?: string }[];
    isGroupAppointment?: boolean;
    allowMove?: boolean;
  };
}

/** These have nothing that others lack. */
export interface PlainItem extends Item<'bodyStat' | 'photo' | 'reminderPhoto' | 'nutrition'> {
  detail?: never;
}

/** One thing of a day. */
export type CalendarItem = WorkoutItem | CardioItem | AssessmentItem | HabitItem | AppointmentItem | PlainItem;
export type CalendarItemKind = CalendarItem['type'];
export type ItemOf<Kind extends string> = CalendarItem & { type: Kind };

export interface CalendarDay {
  /** "YYYY-MM-DD" */
  date: string;
  items: CalendarItem[];
}

/** Which item is meant, and whose it is. */
export interface ItemOnDay<Kind extends string = string> {
  id: number;
  type: Kind;
  /** "YYYY-MM-DD" */
  date: string;
  userID: number;
}

// What is waited for.
/** The days of an account: they load, or something is added to them. At an end further ones load. */
export const busyCalendar = (userID: number, end?: 'earlier' | 'later') =>
  end ? `calendar ${userID}, ${end}` : `calendar ${userID}`;
/** What a day has of a kind, to open it. A day without any gets one. */
export const openingDay = (userID: number) => `item of a day of ${userID}`;
/** An item loads, is saved, moved or deleted. Whoever waits for a workout need not know its kind. */
export const busyItem = (type: CalendarItemKind, id: number) =>
  `${type.startsWith('workout') ? 'workout' : type} ${id}`;

/** Finds an item among others: kinds count for themselves. */
export const isItem =
  <Kind extends string>(id: ItemID, type: Kind) =>
  (item: CalendarItem): item is ItemOf<Kind> =>
    item.id === Number(id) && item.type === type;

/** Days that lack the item stay the same. */
export const withoutItem = (days: readonly CalendarDay[], id: ItemID, type: string): CalendarDay[] =>
  days.map((day) =>
    day.items.some(isItem(id, type)) ? { ...day, items: day.items.filter((item) => !isItem(id, type)(item)) } : day,
  );

/** Null: it does not stand where it is said to. */
export function withMovedItem(
  days: readonly CalendarDay[],
  { id, type, date, newDate }: { id: ItemID; type: string; date: string; newDate: string },
): CalendarDay[] | null {
  const item = days.find((day) => day.date === date)?.items.find(isItem(id, type));
  if (!item) return null;
  const others = withoutItem(days, id, type);
  return others.some((day) => day.date === newDate)
    ? others.map((day) => (day.date === newDate ? { ...day, items: [...day.items, item] } : day))
    : [...others, { date: newDate, items: [item] }];
}
