import { answersOf } from './answers';
import type { RequestService } from './requestService';

interface HabitSchedule {
  /** "YYYY-MM-DD". */
  startDate: string;
  durationType: string;
  duration: number;
  repeatDetail: object;
  habitsDetail?: object | null;
}
interface HabitPlan extends HabitSchedule {
  userID: number;
  type: string;
  name: string;
}
interface Streak {
  currentStreak: number;
  longestStreak: number;
  milestoneHabit: unknown;
  streakBroken: boolean;
  nextMilestone: number;
}

/** Habit plans and their daily items. */
export function createHabitsService(request: RequestService) {
  const { answer$ } = answersOf(request);
  return {
    add$: ({ userID, type, name, startDate, durationType, duration, repeatDetail, habitsDetail }: HabitPlan) =>
      answer$<{ id: number }>('habits/add', {
        userID,
        type,
        name,
        startDate,
        durationType,
        duration,
        repeatDetail,
        habitsDetail,
      }),
    get$: (id: number) => answer$<HabitPlan & { id: number }>('habits/get', { id }),
    /** A plan's person, type and name stay as they are. */
    set$: ({
      id,
      startDate,
      durationType,
      duration,
      repeatDetail,
      habitsDetail,
    }: Partial<HabitSchedule> & { id: number }) =>
      answer$('habits/set', { id, startDate, durationType, duration, repeatDetail, habitsDetail }),
    delete$: (id: number) => answer$('habits/delete', { id }),
    getList$: (userID: number, status = 'current', start = 0, count?: number) =>
      answer$<{ habits: (HabitPlan & { id: number })[]; total: number }>('habits/getList', {
        userID,
        status,
        start,
        count,
      }),
    getCustomTypeList$: (userID: number) =>
      answer$<{ customTypes: { customTypeID: number; name: string }[] }>('habits/getCustomTypeList', { userID }),
    getDailyItem$: (userID: number, dailyItemID: number) =>
      answer$<object>('habits/getDailyItem', { userID, dailyItemID }),
    setDailyItem$: ({ userID, dailyItemID, status }: { userID: number; dailyItemID: number; status: string }) =>
      answer$<Streak>('habits/setDailyItem', { userID, dailyItemID, status }),
    getDailyItemList$: ({
      userID,
      type,
      name,
      startDate,
      endDate,
    }: {
      userID: number;
      type: string;
      name?: string;
      startDate: string;
      endDate: string;
    }) =>
      answer$<{ habitsDailyItems: object[] }>('habits/getDailyItemList', { userID, type, name, startDate, endDate }),
    deleteDailyItem$: (dailyItemID: number, userID: number) =>
      answer$('habits/deleteDailyItem', { dailyItemID, userID }),
    getStats$: (userID: number) => answer$<object>('habits/getStats', { userID }),
  };
}
