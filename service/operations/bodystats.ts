import type { Call, Operations } from '../call';
import { LENGTHS, WEIGHTS, withDerived, type BodyStats } from '../data/health';
import { day, itemStatus, number, record, Refusal } from '../fields';
import { fromUnit, toUnit } from '../units';

/** Measures in the user's units, or back as they are kept; texts of the entry form count as numbers. */
function convert({ units }: Call, measures: BodyStats['bodyMeasures'], change: typeof toUnit) {
  const unitOf = (name: string) =>
    WEIGHTS.includes(name) ? units.unitWeight : LENGTHS.includes(name) ? units.unitBodystats : null;
  return Object.fromEntries(
    Object.entries(measures).map(([name, value]) => {
      const unit = unitOf(name);
      const isEmpty = value === null || value === '';
      return [name, unit === null || isEmpty ? value : change(Number(value), unit)];
    }),
  );
}

function entryRow(call: Call, { id, userID, date, status, from, bodyMeasures }: BodyStats) {
  const { data } = call;
  const height = data.account(userID)?.profile.height ?? null;
  return {
    code: 0,
    id,
    date,
    status,
    from,
    numberOfComments: data.community.countComments(id),
    bodyMeasures: convert(call, withDerived(bodyMeasures, height), toUnit),
  };
}

/** By id, else by the day. */
function findEntry({ data, body }: Call) {
  const id = number(body, 'id', null);
  const found =
    id === null
      ? data.health.bodyStats.rows.find(
          (row) => row.userID === number(body, 'userid') && row.date === day(body, 'date'),
        )
      : data.health.bodyStats.find(id);
  if (!found) throw new Refusal(404, 'There are no body stats');
  return found;
}

/** The current weight goal, reached or not by the latest weight; weights in the user's unit. */
function checkGoal({ data, units }: Call, userID: number) {
  const goal = data.goals.goals.rows.find(
    (row) => row.userID === userID && row.type === 'weightGoal' && row.achieved === null,
  );
  const weight = data.health.lastWeight(userID)?.weight;
  const { weightGoal = 0, startWeight = 0 } = goal ?? {};
  if (!goal || weight === undefined) return null;
  const isReached = startWeight > weightGoal ? weight <= weightGoal : weight >= weightGoal;
  if (isReached) {
    goal.achieved = data.clock.now().format('YYYY-MM-DD HH:mm:ss');
    const details = { startWeight, currentWeight: weight, goalWeight: weightGoal, unit: 'kg' };
    data.community.accomplishments.add({ userID, itemDate: data.clock.day(), type: 'hitWeightGoal', data: details });
  }
  const inUnit = (kilograms: number) => toUnit(kilograms, units.unitWeight);
  return {
    id: goal.id,
    achieved: isReached,
    weightGoal: inUnit(weightGoal),
    startWeight: inUnit(startWeight),
    currentWeight: inUnit(weight),
  };
}

export const bodystatsOperations: Operations = {
  'bodystats/get': (call) => entryRow(call, findEntry(call)),
  'bodystats/add': ({ data, body }) => {
    const [userID, date] = [number(body, 'userid'), day(body, 'date')];
    const status = itemStatus(body, 'status', 'scheduled');
    const { bodyStats } = data.health;
    const old = bodyStats.rows.find((row) => row.userID === userID && row.date === date);
    const { id } = old ?? bodyStats.add({ userID, date, status, bodyMeasures: {} });
    return { bodyStatsID: id, numberOfComments: 0 };
  },
  'bodystats/set': (call) => {
    const { data, body } = call;
    const { bodyStats } = data.health;
    const id = number(body, 'id', null);
    const entry =
      id === null
        ? bodyStats.add({
            userID: number(body, 'userid'),
            date: day(body, 'date'),
            status: 'tracked',
            bodyMeasures: {},
          })
        : bodyStats.get(id);
    entry.date = day(body, 'date', entry.date);
    entry.status = itemStatus(body, 'status', entry.status);
    const measures = record(body, 'bodyMeasures', null) as BodyStats['bodyMeasures'] | null;
    if (measures) entry.bodyMeasures = convert(call, measures, fromUnit);
    return { code: 0, id: entry.id, goal: checkGoal(call, entry.userID) };
  },
  'bodystats/delete': (call) => {
    const { id, userID } = findEntry(call);
    call.data.health.bodyStats.remove(id);
    return { code: 0, goal: checkGoal(call, userID) };
  },
};
