import { dayjs, type DateValue } from '@/ui/format/day';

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

interface WorkoutMedia {
  status?: string;
  thumbnailUrl?: { sd?: string | null; hd?: string | null };
}
/** A workout as the phase's list gives it; further fields travel unchanged. */
export interface WorkoutDefinition {
  id: number;
  name: string;
  type?: string;
  media?: WorkoutMedia | null;
  exercises?: { id: number; name?: string; recordType?: string; media?: WorkoutMedia | null }[];
}

/** What is known of one user's phases. */
export interface UserPlans {
  plans?: TrainingPlan[];
  selectedPlanId?: number | null;
  /** The selected phase was the current one when it was selected. A trainer's selection then follows the current one. */
  isSelectedPlanCurrent?: boolean;
}

export interface TrainingPlansState {
  /** The phases and the meal plan are loading. */
  isLoading: boolean;
  /** More workouts of the selected phase are loading. */
  bottomInProgress: boolean;
  /** How the first phase of a client is offered: 0 with dates, 1 without. */
  selectedPlanType: 0 | 1;
  [userId: number]: UserPlans;
}

/** So many workouts of a phase are loaded at once. */
export const PAGE = 20;

/** By phase: the workouts that are loaded so far. */
export type PlanWorkoutsState = Record<number, WorkoutDefinition[]>;

const isPhase = ({ id }: TrainingPlan) => id > 0;
const firstOf = (plans: readonly TrainingPlan[], order: TrainingPlan['order']) =>
  plans.find((plan) => isPhase(plan) && plan.order === order);

export const getCurrentPlan = (plans: readonly TrainingPlan[]) => firstOf(plans, 'Current') ?? firstOf(plans, 'Next');
export const getNextPlan = (plans: readonly TrainingPlan[]) => firstOf(plans, 'Next');
export const getPreviousPlan = (plans: readonly TrainingPlan[]) => firstOf(plans, 'Previous');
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
