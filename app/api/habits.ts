import type {
  CustomHabitType,
  DayName,
  Habit,
  HabitDailyItem,
  HabitSchedule,
  HabitStreak,
  NewHabit,
  NutritionPortion,
} from '@/feature/habits/model';
import { answersOf } from './answers';
import { flag, listOf, number, optional, or, orEmpty, orNull, record, text } from './forms';
import type { RequestService } from './requestService';

const count = optional(orNull(number));
const portion = record<Partial<NutritionPortion>>({
  numberOfMeals: optional(number),
  showHandPortionGuide: optional(flag),
  carbs: count,
  protein: count,
  fat: count,
  veggies: count,
});
const EVERY_DAY: DayName[] = ['monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday', 'sunday'];
const repeatDetail = record<Habit['repeatDetail']>({
  dayOfWeeks: (names) => listOf<DayName>(text)(names ?? EVERY_DAY),
});
const habit = record<Habit>({
  id: number,
  userID: number,
  type: text,
  name: or<string>(text, ''),
  startDate: text,
  endDate: optional(text),
  durationType: or<string>(text, 'week'),
  duration: number,
  repeatDetail: or(repeatDetail, { dayOfWeeks: EVERY_DAY }),
  habitsDetail: or(record<Habit['habitsDetail']>({ nutritionPortion: or(orNull(portion), null) }), {
    nutritionPortion: null,
  }),
  currentStreak: optional(number),
  longestStreak: optional(number),
});
const habits = orEmpty(record<{ habits: Habit[]; total: number }>({ habits: listOf(habit), total: or(number, 0) }));
const dailyItem = record<HabitDailyItem>({
  id: number,
  userID: number,
  type: text,
  name: or<string>(text, ''),
  date: text,
  status: text,
  habit,
});
const dailyItems = record<{ habitsDailyItems: HabitDailyItem[] }>({ habitsDailyItems: listOf(dailyItem) });
const customTypes = record<{ customTypes: CustomHabitType[] }>({
  customTypes: listOf(record<CustomHabitType>({ customTypeID: number, name: text })),
});
/** The day is saved by then: no figure may make it look refused. */
const streak = orEmpty(
  record<HabitStreak>({
    currentStreak: or(number, 0),
    longestStreak: or(number, 0),
    milestoneHabit: or(number, 0),
    streakBroken: or(flag, false),
    nextMilestone: or(number, 0),
  }),
);

/** Habit plans and their daily items. Code 2200 of a refusal: the same habit runs already in those weeks. */
export function createHabitsService(request: RequestService) {
  const { data$ } = answersOf(request);
  return {
    add$: ({ userID, type, name, startDate, durationType, duration, repeatDetail, habitsDetail }: NewHabit) =>
      data$('habits/add', { userID, type, name, startDate, durationType, duration, repeatDetail, habitsDetail }),
    get$: (id: number) => data$('habits/get', { id }, habit),
    /** A plan's person, type and name stay as they are. */
    set$: ({
      id,
      startDate,
      durationType,
      duration,
      repeatDetail,
      habitsDetail,
    }: Partial<HabitSchedule> & { id: number }) =>
      data$('habits/set', { id, startDate, durationType, duration, repeatDetail, habitsDetail }),
    delete$: (id: number) => data$('habits/delete', { id }),
    getList$: (userID: number, status = 'current', start = 0, size?: number | null) =>
      data$('habits/getList', { userID, status, start, count: size }, habits),
    getCustomTypeList$: (userID: number) => data$('habits/getCustomTypeList', { userID }, customTypes),
    getDailyItem$: (userID: number, dailyItemID: number) =>
      data$('habits/getDailyItem', { userID, dailyItemID }, dailyItem),
    setDailyItem$: ({ userID, dailyItemID, status }: { userID: number; dailyItemID: number; status: string }) =>
      data$('habits/setDailyItem', { userID, dailyItemID, status }, streak),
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
    }) => data$('habits/getDailyItemList', { userID, type, name, startDate, endDate }, dailyItems),
    deleteDailyItem$: (dailyItemID: number, userID: number) => data$('habits/deleteDailyItem', { dailyItemID, userID }),
    getStats$: (userID: number) => data$('habits/getStats', { userID }),
  };
}
