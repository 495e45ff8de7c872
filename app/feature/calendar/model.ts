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
