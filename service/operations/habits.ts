import type { Call, Operations } from '../call';
import { endOf, type Habit, type HabitDay } from '../data/goals';
import { day, itemStatus, number, page, record, Refusal, text, texts } from '../fields';

const MILESTONES = [3, 7, 14, 21, 30, 60, 90, 180, 365];

function habitRow({ data }: Call, habit: Habit) {
  const countDone = (days: HabitDay[]) => days.filter(({ status }) => status === 'tracked').length;
  const days = data.goals.daysOf(habit.id);
  // A habit that was begun again has a plan for each time.
  const plans = data.goals.habits.rows.filter(
    ({ userID, type, name }) => userID === habit.userID && type === habit.type && name === habit.name,
  );
  return {
    ...habit,
    endDate: endOf(habit),
    totalItems: days.length,
    totalCompleted: countDone(days),
    totalCompletedAllTime: countDone(plans.flatMap(({ id }) => data.goals.daysOf(id))),
    ...data.goals.streaks(habit.id, data.clock.day()),
  };
}

function dayRow(call: Call, { habitID, ...item }: HabitDay) {
  const habit = call.data.goals.habits.get(habitID);
  return { ...item, userID: habit.userID, type: habit.type, name: habit.name, habit: habitRow(call, habit) };
}

const readPlan = ({ body }: Call) => ({
  startDate: day(body, 'startDate'),
  durationType: text(body, 'durationType', 'week'),
  duration: number(body, 'duration', 3),
  repeatDetail: { dayOfWeeks: texts(record(body, 'repeatDetail'), 'dayOfWeeks') },
  habitsDetail: { nutritionPortion: record(record(body, 'habitsDetail', {}), 'nutritionPortion', null) },
});

/** The same habit cannot run twice at a time. */
function refuseTwin({ data }: Call, habit: Omit<Habit, 'id'>, ownID = 0) {
  const twin = data.goals.habits.rows.find(
    (other) =>
      other.id !== ownID &&
      other.userID === habit.userID &&
      other.type === habit.type &&
      other.name === habit.name &&
      other.startDate <= endOf(habit) &&
      endOf(other) >= habit.startDate,
  );
  if (twin) throw new Refusal(409, 'The same habit has already been scheduled', 2200);
}

export const habitsOperations: Operations = {
  'habits/getList': (call) => {
    const { data, body } = call;
    const today = data.clock.day();
    const status = text(body, 'status', 'current');
    const found = data.goals.habits.rows.filter((habit) => {
      const stands = habit.startDate > today ? 'upcoming' : endOf(habit) < today ? 'past' : 'current';
      return habit.userID === number(body, 'userID') && stands === status;
    });
    return { habits: page(found, body).map((habit) => habitRow(call, habit)), total: found.length };
  },
  'habits/get': (call) => habitRow(call, call.data.goals.habits.get(number(call.body, 'id'))),
  'habits/add': (call) => {
    const { data, body } = call;
    const wanted = {
      userID: number(body, 'userID'),
      type: text(body, 'type'),
      name: text(body, 'name'),
      ...readPlan(call),
    };
    refuseTwin(call, wanted);
    const habit = data.goals.habits.add(wanted);
    data.goals.schedule(habit);
    return { id: habit.id };
  },
  'habits/set': (call) => {
    const habit = call.data.goals.habits.get(number(call.body, 'id'));
    const changed = { ...habit, ...readPlan(call) };
    refuseTwin(call, changed, habit.id);
    Object.assign(habit, changed);
    // Nobody has missed a day that was not planned when it came.
    call.data.goals.schedule(habit, call.data.clock.day());
  },
  'habits/delete': ({ data, body }) => {
    const { id } = data.goals.habits.get(number(body, 'id'));
    for (const item of data.goals.daysOf(id)) data.goals.habitDays.remove(item.id);
    data.goals.habits.remove(id);
  },
  'habits/getCustomTypeList': ({ data, body }) => {
    const own = data.goals.habits.rows.filter(
      ({ userID, type }) => userID === number(body, 'userID') && type === 'customHabit',
    );
    return { customTypes: [...new Map(own.map(({ id, name }) => [name, { customTypeID: id, name }])).values()] };
  },

  'habits/getDailyItem': (call) => dayRow(call, call.data.goals.habitDays.get(number(call.body, 'dailyItemID'))),
  'habits/getDailyItemList': (call) => {
    const { data, body } = call;
    const [startDate, endDate] = [day(body, 'startDate'), day(body, 'endDate')];
    const items = data.goals.habits.rows
      .filter(
        ({ userID, type, name }) =>
          userID === number(body, 'userID') && type === text(body, 'type') && name === text(body, 'name', name),
      )
      .flatMap(({ id }) => data.goals.daysOf(id))
      .filter(({ date }) => date >= startDate && date <= endDate);
    return { habitsDailyItems: items.map((item) => dayRow(call, item)) };
  },
  'habits/setDailyItem': ({ data, body }) => {
    const item = data.goals.habitDays.get(number(body, 'dailyItemID'));
    const before = data.goals.streaks(item.habitID, data.clock.day());
    item.status = itemStatus(body, 'status');
    const { currentStreak, longestStreak } = data.goals.streaks(item.habitID, data.clock.day());
    const milestoneHabit =
      MILESTONES.includes(currentStreak) && currentStreak > before.currentStreak ? currentStreak : 0;
    if (milestoneHabit > 0) {
      const { id: habitID, userID, name } = data.goals.habits.get(item.habitID);
      const details = { streak: currentStreak, name, habitID };
      data.community.accomplishments.add({ userID, itemDate: item.date, type: 'habit', data: details });
    }
    return {
      currentStreak,
      longestStreak: before.longestStreak,
      milestoneHabit,
      streakBroken: longestStreak > before.longestStreak,
      nextMilestone: MILESTONES.find((milestone) => milestone > currentStreak) ?? currentStreak + 365,
    };
  },
  'habits/deleteDailyItem': ({ data, body }) => data.goals.habitDays.remove(number(body, 'dailyItemID')),
  'habits/getStats': (call) => {
    const own = call.data.goals.habits.rows.filter(({ userID }) => userID === number(call.body, 'userID'));
    const rows = own.map((habit) => habitRow(call, habit));
    return {
      totalCompleted: rows.reduce((sum, { totalCompleted }) => sum + totalCompleted, 0),
      longestStreak: Math.max(0, ...rows.map(({ longestStreak }) => longestStreak)),
    };
  },
};
