import type { WorkoutStatus } from '@/api/workoutRecord';
import { APIFormat, dayjs, type DateValue, type Today } from '@/ui/format/day';
import type { MediaRecord } from '@/ui/media/videoQuality';

/** A phase of a client's training, or the time off between two phases. Lists of them are in the order of their dates. */
export interface TrainingPlan {
  /** Of a phase above 0. */
  id: number;
  name: string;
  instruction?: string;
  /** "YYYY-MM-DD"; both null while the phase goes on without an end. The last day belongs to it. */
  startDate: string | null;
  endDate: string | null;
  /** In units of the type. */
  duration?: number | null;
  durationType?: 'week' | 'month' | 'specificDate' | 'notSpecified';
  order: 'Current' | 'Next' | 'Previous';
  /** 0: time off. */
  planType?: number;
}

/** A phase as the editor sends it. A new one has no id yet. */
export type PlanToSave = Partial<TrainingPlan>;

/** Seconds. */
type WorkoutMedia = MediaRecord & { duration?: number };
/** A workout as the phase's list gives it; further fields travel unchanged. */
export interface WorkoutDefinition {
  id: number;
  name: string;
  type?: string;
  media?: WorkoutMedia | null;
  exercises?: { id: number; name?: string; recordType?: string; version?: string; media?: MediaRecord | null }[];
}

/** A workout of a phase on a day. */
export interface ScheduledWorkout {
  id: number;
  /** "YYYY-MM-DD" */
  date: string;
  status?: WorkoutStatus;
  createdBy?: { id: number } | null;
  /** A master program put it there. */
  fromProgram?: boolean;
}
export interface WorkoutDays {
  workoutDefID: number;
  dailyWorkouts: ScheduledWorkout[];
}
/** By user and phase: the days of the workouts that are open. */
export type ScheduledWorkoutsState = Record<number, Record<number, { dailyWorkouts: WorkoutDays[] }>>;

/** What is known of one user's phases. */
export interface UserPlans {
  plans?: TrainingPlan[];
  selectedPlanId?: number | null;
  /** The selected phase was the current one when it was selected. A trainer's selection then follows the current one. */
  isSelectedPlanCurrent?: boolean;
}

/** For `whileBusy`: the user's phases and meal plan are loading. */
export const loadingPlans = (userID: number) => `plans ${userID}`;
/** As `usePages` knows the workouts of a phase. */
export const workoutsOfPhase = (planId: number) => `workouts of phase ${planId}`;
/** For `whileBusy`: the days of a phase's workout are loading or changing. */
export const busyDays = (workoutID: number) => `workout days ${workoutID}`;

export interface TrainingPlansState {
  /** How the first phase of a client is offered: 0 with dates, 1 without. */
  selectedPlanType: 0 | 1;
  /** The user whose phases did not come at the last load. */
  failed: number | null;
  [userId: number]: UserPlans;
}

/** So many workouts of a phase are loaded at once. */
export const PAGE = 20;

/** By phase: the workouts that are loaded so far. */
export type PlanWorkoutsState = Record<number, WorkoutDefinition[]>;

export const isTimeOff = ({ planType }: TrainingPlan) => planType === 0;
const isPhase = ({ id }: TrainingPlan) => id > 0;
const firstOf = (plans: readonly TrainingPlan[], order: TrainingPlan['order']) =>
  plans.find((plan) => isPhase(plan) && plan.order === order);

export const getCurrentPlan = (plans: readonly TrainingPlan[]) => firstOf(plans, 'Current') ?? firstOf(plans, 'Next');
export const getNextPlan = (plans: readonly TrainingPlan[]) => firstOf(plans, 'Next');
export const getPreviousPlan = (plans: readonly TrainingPlan[]) => firstOf(plans, 'Previous');
/** The phase to show once the given one is gone. */
export function getNextPlanBut(plans: readonly TrainingPlan[], id: number): number | null {
  const others = plans.filter((plan) => plan.id !== id);
  return (getCurrentPlan(others) ?? getPreviousPlan(others))?.id ?? null;
}
export const checkIfPlanIsCurrent = (id: number | null, plans: readonly TrainingPlan[] = []) =>
  plans.some((plan) => plan.id === id && plan.order === 'Current');

/** The phase to show where none was chosen, or the chosen one is gone. */
export const getPlanToSelect = (plans: readonly TrainingPlan[], selectedId: number | null | undefined) =>
  plans.find(({ id }) => id === selectedId) ?? getCurrentPlan(plans) ?? getPreviousPlan(plans);

/** A client lands on the current phase. A trainer stays with the chosen one. */
export function getSelectedPlanId(
  { selectedPlanId = null, isSelectedPlanCurrent = false }: UserPlans,
  plans: readonly TrainingPlan[],
  isTrainer: boolean,
): number | null {
  const followsCurrent = plans.length > 0 && (!isTrainer || isSelectedPlanCurrent);
  return followsCurrent ? (getCurrentPlan(plans)?.id ?? null) : selectedPlanId;
}

export function getPlanByDateTrainer(plans: readonly TrainingPlan[], date: DateValue): TrainingPlan | undefined {
  const day = dayjs(date).format('YYYY-MM-DD');
  return plans.find(
    (plan) => isPhase(plan) && plan.startDate && plan.endDate && plan.startDate <= day && day <= plan.endDate,
  );
}
/** Outside all phases a client finds the next one, else the current one. */
export const getPlanByDateClient = (plans: readonly TrainingPlan[], date: DateValue): TrainingPlan | undefined =>
  getPlanByDateTrainer(plans, date) ?? getNextPlan(plans) ?? firstOf(plans, 'Current');

/** 0 with dates, 1 without: it goes on until it is changed. */
export const getPlanType = (plan?: PlanToSave): 0 | 1 =>
  !plan || Object.keys(plan).length === 0 || plan.startDate || plan.duration ? 0 : 1;
/** Nothing can come after the one phase that there is. */
export const isOngoing = (plans: readonly TrainingPlan[] = []) => plans.length === 1 && getPlanType(plans[0]) === 1;

/** The first day after all phases. */
export function getAvailableDate(today: Today, plans: readonly TrainingPlan[] = []): string {
  const end = plans.at(-1)?.endDate;
  return end ? dayjs(end).add(1, 'day').format(APIFormat) : today;
}
