import { createContext, use } from 'react';
import type { DailyExercise, WorkoutType } from '@/api/workoutRecord';
import type { UserUnits } from '@/core/units';
import type { MeasuredLayout } from '@/ui/components/measure';
import type { Figures } from '../../editing';
import type { Placed } from '../../groups';

/** What the parts of the form ask for. The functions stay the same, so that a key draws only its own row anew. */
export interface TrackerForm {
  type: WorkoutType;
  units: Pick<UserUnits, 'unitWeight' | 'unitDistance'>;
  userAge: number | null;
  write: (exercise: Placed, setID: number, changed: Figures) => void;
  addSet: (exercise: DailyExercise, sets: number) => void;
  addRound: (superSetID: number, sets: number) => void;
  openDetails: (exerciseID: number) => void;
  showOptions: (exercise: Placed) => void;
  retryPast: () => void;
  /** Starts the timer of a rest, or stops it. */
  toggleRest: (id: string, seconds: number) => void;
  /** Where the hints point. */
  measureOptions: (layout: MeasuredLayout) => void;
  measurePast: (layout: MeasuredLayout) => void;
  /** The height of a block of the form. */
  measureBlock: (index: number, height: number) => void;
}

export const TrackerFormContext = createContext<TrackerForm | null>(null);
export function useTrackerForm(): TrackerForm {
  const form = use(TrackerFormContext);
  if (!form) throw new Error('Parts of the tracker stand in its form');
  return form;
}

/** The rest whose timer runs. Empty while another timer does. */
export const RunningRest = createContext<string | null>(null);
