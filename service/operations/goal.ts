import type { Call, Operations } from '../call';
import type { Goal } from '../data/goals';
import { choice, flag, number, page } from '../fields';
import { fromUnit, toUnit } from '../units';

function goalRow({ data, units }: Call, goal: Goal) {
  if (goal.type !== 'weightGoal') return goal;
  const { weightGoal = 0, startWeight = 0 } = goal;
  const currentWeight = data.health.lastWeight(goal.userID)?.weight ?? startWeight;
  const reached = startWeight === weightGoal ? 1 : (startWeight - currentWeight) / (startWeight - weightGoal);
  return {
    ...goal,
    progress: Math.round(Math.min(1, Math.max(0, reached)) * 100),
    weightGoal: toUnit(weightGoal, units.unitWeight),
    startWeight: toUnit(startWeight, units.unitWeight),
    currentWeight: toUnit(currentWeight, units.unitWeight),
  };
}

/** The fields of a goal's kind as the editors send them. */
function readGoal({ body }: Call): Partial<Goal> {
  const { userID: _user, id: _id, type: _type, unitWeight, ...fields } = body;
  for (const name of ['weightGoal', 'startWeight'])
    if (fields[name] !== undefined)
      fields[name] = fromUnit(number(fields, name), typeof unitWeight === 'string' ? unitWeight : 'kg');
  return fields;
}

/** A current weight that was typed beside the goal counts as measured on that day. */
function noteWeight({ data, units }: Call, { userID, startWeight, startDate }: Goal) {
  if (!startWeight || !startDate) return;
  const { bodyStats } = data.health;
  const last = data.health.lastWeight(userID)?.weight ?? 0;
  if (toUnit(last, units.unitWeight) === toUnit(startWeight, units.unitWeight)) return;
  const entry =
    bodyStats.rows.find((row) => row.userID === userID && row.date === startDate) ??
    bodyStats.add({ userID, date: startDate, status: 'tracked', bodyMeasures: {} });
  entry.status = 'tracked';
  entry.bodyMeasures = { ...entry.bodyMeasures, bodyWeight: startWeight };
}

export const goalOperations: Operations = {
  'goal/getList': (call) => {
    const achieved = flag(call.body, 'achieved', false);
    const found = call.data.goals.goals.rows
      .filter((goal) => goal.userID === number(call.body, 'userID') && (goal.achieved !== null) === achieved)
      .sort((first, second) => (second.achieved ?? '').localeCompare(first.achieved ?? ''));
    return { goals: page(found, { count: 20, ...call.body }).map((goal) => goalRow(call, goal)), total: found.length };
  },
  'goal/getNutrition': ({ data, body }) => data.goals.nutritionGoal(number(body, 'userID')) ?? null,
  'goal/add': (call) => {
    const type = choice('weightGoal', 'textGoal', 'nutritionGoal')(call.body, 'type');
    const fields = { userID: number(call.body, 'userID'), achieved: null, progress: 0, ...readGoal(call), type };
    const goal = call.data.goals.goals.add(fields);
    noteWeight(call, goal);
    return { id: goal.id };
  },
  'goal/set': (call) => {
    const goal = Object.assign(call.data.goals.goals.get(number(call.body, 'id')), readGoal(call));
    noteWeight(call, goal);
  },
  'goal/setProgress': ({ data, body }) => {
    const goal = data.goals.goals.get(number(body, 'id'));
    goal.progress = number(body, 'progress');
    if (goal.progress < 100) return;
    goal.achieved = data.clock.now().format('YYYY-MM-DD HH:mm:ss');
    const { userID, text: goalText } = goal;
    data.community.accomplishments.add({ userID, itemDate: data.clock.day(), type: 'hitTextGoal', data: { goalText } });
  },
  'goal/delete': ({ data, body }) => data.goals.goals.remove(number(body, 'id')),
};
