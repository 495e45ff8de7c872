export type CalendarItemKind =
  | 'workoutRegular'
  | 'workoutCircuit'
  | 'workoutInterval'
  | 'workoutVideo'
  | 'cardio'
  | 'bodyStat'
  | 'fms'
  | 'photo'
  | 'reminderPhoto'
  | 'nutrition'
  | 'habit'
  | 'appointment';

/** Ids that come from outside can be texts. They mean the same number. */
export type ItemID = number | string;

/** One thing of a day. */
export interface CalendarItem {
  id: number;
  type: CalendarItemKind;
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
  /** What only this kind has. */
  detail?: Record<string, unknown>;
}

export interface CalendarDay {
  /** "YYYY-MM-DD" */
  date: string;
  items: CalendarItem[];
}

/** Finds an item among others: kinds count for themselves. */
export const isItem =
  (id: ItemID, type: string) =>
  (item: CalendarItem): boolean =>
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
