import { APIFormat, dayjs } from '@/ui/format/day';
import type { PlanToSave } from './model';

export type DurationType = 'week' | 'month' | 'specificDate';

export interface PlanDates {
  /** "YYYY-MM-DD" */
  startDate: string;
  /** The last day. */
  endDate: string;
  duration: number;
  durationType: DurationType;
}
export interface PlanForm extends PlanDates {
  name: string;
  instruction: string;
}

export const weekUnits = { singular: 'week', plural: 'weeks' } as const;
export const monthUnits = { singular: 'month', plural: 'months' } as const;

const upTo = (count: number) => Array.from({ length: count }, (_, index) => index + 1);
export const lengths = {
  week: { options: upTo(51), units: weekUnits },
  month: { options: upTo(12), units: monthUnits },
} as const;

/** "1 week", "4 weeks" */
export const getLengthText = (type: keyof typeof lengths, duration: number) => {
  const { singular, plural } = lengths[type].units;
  return `${duration} ${duration === 1 ? singular : plural}`;
};

/** The end follows from the others, unless it is picked. */
function withEnd(dates: PlanDates): PlanDates {
  const { startDate, duration, durationType } = dates;
  if (durationType === 'specificDate') return dates;
  const endDate = dayjs(startDate).add(duration, durationType).subtract(1, 'day').format(APIFormat);
  return { ...dates, endDate };
}

/** What changes with a start, a length or a kind of length. Another kind begins with 1. */
export function changeDates(dates: PlanDates, change: Partial<Omit<PlanDates, 'endDate'>>): PlanDates {
  const { startDate, endDate, duration, durationType } = dates;
  const isOther = change.durationType !== undefined && change.durationType !== durationType;
  return withEnd({ startDate, endDate, durationType, duration: isOther ? 1 : duration, ...change });
}

/** What the form shows before anything is typed. A copy has the length of its phase, and begins after all others. */
export function getInitialForm(plan: PlanToSave, availableDate: string, isCopy: boolean): PlanForm {
  const startDate = (!isCopy && plan.startDate) || availableDate;
  const durationType = plan.durationType === 'notSpecified' ? 'week' : (plan.durationType ?? 'week');
  const inAWeek = dayjs(startDate).add(1, 'week').format(APIFormat);
  const dates = withEnd({ startDate, endDate: inAWeek, duration: plan.duration || 1, durationType });
  return {
    ...dates,
    endDate: (!isCopy && plan.endDate) || dates.endDate,
    name: (!isCopy && plan.name) || '',
    instruction: plan.instruction || '',
  };
}

/** The phase with what the form says; all else of it stays. */
export const buildPlan = (plan: PlanToSave, { name, instruction, ...dates }: PlanForm, isOngoing: boolean) => ({
  ...plan,
  name,
  instruction,
  ...(isOngoing ? ({ startDate: null, endDate: null, duration: null, durationType: 'notSpecified' } as const) : dates),
});
