/** A figure as it was measured: a number, or its text; empty or null where nothing was measured. */
export type Measure = number | string | null;

/** By name, such as `bodyWeight`, in the units of the signed-in user. */
export type BodyMeasures = Partial<Record<string, Measure>>;

/** The measures of a day, of which a client has one set. */
export interface BodyStatEntry {
  id: number;
  /** "YYYY-MM-DD" */
  date: string;
  status: 'scheduled' | 'tracked';
  numberOfComments: number;
  /** The outside source of the figures. */
  from?: string | null;
  bodyMeasures: BodyMeasures;
}

/** A weight goal that a saved weight has reached, in the user's unit. */
export interface ReachedWeightGoal {
  achieved?: unknown;
  weightGoal?: number;
  startWeight?: number;
  currentWeight?: number;
}
