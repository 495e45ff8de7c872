import type { WorkoutDefinition } from '@/feature/trainingPlans/model';

/** Phases and workouts that the business keeps ready for many clients. */
export interface MasterProgram {
  id: number;
  name: string;
}

export interface MasterProgramPhase {
  trainingPlanID: number;
  name: string;
}

/** The signed-in trainer's own programs, and those that others share with them. */
export type ProgramListType = 'mine' | 'shared';

/** A phase's workouts that are loaded so far, and how many there are at the service. */
export interface LoadedWorkouts {
  workoutList: WorkoutDefinition[];
  total: number;
}

export interface ProgramState {
  /** The shown client follows a master program: their phases are not edited here. */
  fromProgram: boolean;
  programs: { [Type in ProgramListType]?: MasterProgram[] };
  trainingPlanList: Record<number, MasterProgramPhase[]>;
  workoutList: Record<number, LoadedWorkouts>;
}

/** For `whileBusy`: programs, their phases, or the first workouts of one are loading. */
export const LOADING_PROGRAMS = 'programs';
/** As `usePages` knows the next master workouts: of a phase, or of those that stand in none. */
export const nextWorkouts = (of: number | ProgramListType) => `master workouts ${of}`;
