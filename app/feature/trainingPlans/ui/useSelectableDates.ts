import * as User from '@/base/account/selectors';
import { enumerateDaysBetweenDates } from '@/ui/format/dateHelper';
import { useAppSelector } from '@/ui/store';

/** A trainer plans within the client's selected phase. */
export function useSelectableDates() {
  const plan = useAppSelector((state) => {
    const { plans = [], selectedPlanId } = state.trainingPlans[User.openAccountId(state)] ?? {};
    return plans.find(({ id }) => id === selectedPlanId);
  });
  return enumerateDaysBetweenDates(plan?.startDate, plan?.endDate);
}
