import type { Account } from './accounts';
import { addDays, daysBetween, type Clock } from './clock';
import { createTable } from './table';

export interface Goal {
  id: number;
  userID: number;
  type: 'weightGoal' | 'textGoal' | 'nutritionGoal';
  /** "YYYY-MM-DD HH:mm:ss" in local time; null while the goal is current. */
  achieved: string | null;
  progress: number;
  text?: string;
  /** Kilograms. */
  weightGoal?: number;
  startWeight?: number;
  startDate?: string;
  /** Calories and grams a day, and what else the goal editor saves. */
  [field: string]: unknown;
}

export interface Habit {
  id: number;
  userID: number;
  type: string;
  name: string;
  startDate: string;
  durationType: string;
  duration: number;
  repeatDetail: { dayOfWeeks: string[] };
  habitsDetail: { nutritionPortion: object | null };
}

export interface HabitDay {
  id: number;
  habitID: number;
  date: string;
  status: 'scheduled' | 'tracked';
}

const WEEK = ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday'];
const weekDay = (date: string) => WEEK[new Date(`${date}T12:00:00Z`).getUTCDay()] ?? '';

export const endOf = ({ startDate, duration }: Pick<Habit, 'startDate' | 'duration'>) =>
  addDays(startDate, duration * 7 - 1);

export function createGoals(newID: () => number) {
  const goals = createTable<Goal>('goal', newID);
  const habits = createTable<Habit>('habit', newID);
  const habitDays = createTable<HabitDay>('day of a habit', newID);

  const daysOf = (habitID: number) =>
    habitDays.rows.filter((day) => day.habitID === habitID).sort((a, b) => a.date.localeCompare(b.date));

  return {
    goals,
    habits,
    habitDays,
    daysOf,
    nutritionGoal: (userID: number) =>
      goals.rows.findLast((goal) => goal.userID === userID && goal.type === 'nutritionGoal' && goal.achieved === null),
    /**
     * Gives a plan its days, new ones from the given day on. Those that it has already stay as they are; of those no
     * longer planned, only the done ones.
     */
    schedule(habit: Habit, from = habit.startDate) {
      const gone = new Map(daysOf(habit.id).map((day) => [day.date, day]));
      for (let date = habit.startDate; date <= endOf(habit); date = addDays(date, 1))
        if (habit.repeatDetail.dayOfWeeks.includes(weekDay(date)) && !gone.delete(date) && date >= from)
          habitDays.add({ habitID: habit.id, date, status: 'scheduled' });
      for (const { id, status } of gone.values()) if (status === 'scheduled') habitDays.remove(id);
    },
    /** Days in a row up to today; a day that is not over yet breaks nothing. */
    streaks(habitID: number, today: string) {
      let current = 0;
      let longest = 0;
      /** Of the streaks that have ended. */
      let longestBefore = 0;
      let start = '';
      let longestStreakStartDate = '';
      let longestStreakEndDate = '';
      for (const { date, status } of daysOf(habitID)) {
        if (date > today) break;
        if (status === 'tracked') {
          if (current === 0) start = date;
          current++;
          if (current > longest) {
            longest = current;
            longestStreakStartDate = start;
            longestStreakEndDate = date;
          }
        } else if (date < today) {
          longestBefore = longest;
          current = 0;
        }
      }
      return {
        currentStreak: current,
        longestStreak: longest,
        longestStreakStartDate,
        longestStreakEndDate,
        streakBroken: longestBefore > 0 && current > longestBefore,
      };
    },
  };
}
export type Goals = ReturnType<typeof createGoals>;

export function seedGoals(store: Goals, clock: Clock, client: Account, startWeight: number) {
  const userID = client.id;
  const goal = (type: Goal['type'], more: Partial<Goal>) =>
    store.goals.add({ userID, type, achieved: null, progress: 0, ...more });
  goal('weightGoal', { weightGoal: startWeight - 6.5, startWeight, startDate: clock.day(-90) });
  goal('weightGoal', {
    weightGoal: startWeight,
    startWeight: startWeight + 3.5,
    startDate: clock.day(-184),
    achieved: `${clock.day(-91)} 07:15:00`,
  });
  goal('textGoal', { text: 'Run the harbour half marathon', progress: 60 });
  goal('nutritionGoal', {
    trackingType: 'trackWithMFP',
    caloricGoal: 2000,
    carbsGrams: 225,
    carbsPercent: 45,
    proteinGrams: 125,
    proteinPercent: 25,
    fatGrams: 67,
    fatPercent: 30,
    nutritionDeviation: 10,
  });
  for (const [index, text] of ['A pull-up without help', 'Swim twenty lengths', 'Cook four nights a week'].entries())
    goal('textGoal', { text, progress: 100, achieved: `${clock.day(-12 - index * 30)} 17:20:00` });

  const habit = (type: string, name: string, start: number, duration: number, dayOfWeeks = WEEK) => {
    const added = store.habits.add({
      userID,
      type,
      name,
      startDate: clock.day(start),
      durationType: 'week',
      duration,
      repeatDetail: { dayOfWeeks },
      habitsDetail: {
        nutritionPortion:
          type === 'eatProtein'
            ? { numberOfMeals: 3, showHandPortionGuide: true, carbs: null, protein: 1, fat: null, veggies: null }
            : null,
      },
    });
    store.schedule(added);
    for (const day of store.daysOf(added.id)) {
      const isMissed = daysBetween(day.date, clock.day()) % 9 === 0;
      if (day.date < clock.day() && !isMissed) day.status = 'tracked';
    }
  };
  habit('eatProtein', 'Eat protein', -16, 4);
  habit('digitalDetoxOneHourBeforeBed', 'Digital detox before bed', -9, 3, [
    'monday',
    'tuesday',
    'wednesday',
    'thursday',
    'friday',
  ]);
  habit('customHabit', 'Walk after lunch', -70, 4);
  habit('customHabit', 'Read before bed', 15, 3);
}
