import dayjs from 'dayjs';
import type { Call, Operations } from '../call';
import { addDays, daysBetween } from '../data/clock';
import { nameOf } from '../data/training';
import type { TrainingPlan, WorkoutDef } from '../data/workouts';
import { day, flag, number, numbers, page, record, Refusal, text, type Body } from '../fields';
import { readWorkout } from './workoutDef';

const phasesOf = ({ data }: Call, userID: number | null) =>
  data.training.plans.rows
    .filter((plan) => plan.userID !== null && plan.userID === userID)
    .sort((first, second) => (first.startDate ?? '').localeCompare(second.startDate ?? ''));

const orderOf = ({ startDate, endDate }: Pick<TrainingPlan, 'startDate' | 'endDate'>, today: string) =>
  (endDate ?? '9999') < today ? 'Previous' : (startDate ?? '') > today ? 'Next' : 'Current';

/** The phases in order, with the time off that lies between them. */
function phaseList(call: Call, userID: number) {
  const today = call.data.clock.day();
  return phasesOf(call, userID).flatMap((plan, index, plans) => {
    const { startDate } = plan;
    const freeFrom = addDays(plans[index - 1]?.endDate ?? today, 1);
    const hasGap = index > 0 && startDate !== null && freeFrom < startDate;
    const timeOff = {
      ...plan,
      id: -plan.id,
      name: 'Time Off',
      planType: 0,
      startDate: freeFrom,
      endDate: addDays(startDate ?? today, -1),
    };
    return (hasGap ? [timeOff, plan] : [plan]).map((row) => ({ ...row, order: orderOf(row, today) }));
  });
}

/** What the phase editor sends; the end follows from weeks and months. */
function readPlan(plan: Body, old?: TrainingPlan) {
  const durationType = text(plan, 'durationType', old?.durationType ?? 'week');
  const duration = number(plan, 'duration', null);
  const isOngoing = durationType === 'notSpecified';
  const startDate = isOngoing ? null : day(plan, 'startDate', old?.startDate ?? null);
  const unit = ({ week: 'week', month: 'month' } as const)[durationType];
  const endDate =
    startDate !== null && unit && duration !== null
      ? dayjs(startDate).add(duration, unit).subtract(1, 'day').format('YYYY-MM-DD')
      : isOngoing
        ? null
        : day(plan, 'endDate', old?.endDate ?? null);
  if (startDate !== null && endDate !== null && endDate < startDate)
    throw new Refusal(400, 'The phase ends before it starts');
  return {
    name: text(plan, 'name', old?.name).slice(0, 50),
    instruction: text(plan, 'instruction', old?.instruction ?? ''),
    startDate,
    endDate,
    duration,
    durationType,
  };
}

/** Pushes the phases after this one back, or refuses: code 1100 for the one before it, 1101 for the next. */
function makeRoom(call: Call, { id, userID, startDate, endDate }: TrainingPlan, pushNextPlan: boolean) {
  if (startDate === null) return;
  let freeFrom = addDays(endDate ?? startDate, 1);
  for (const other of phasesOf(call, userID)) {
    if (other.id === id || other.startDate === null || other.endDate === null) continue;
    if (other.startDate < startDate) {
      if (other.endDate >= startDate) throw new Refusal(409, 'The start date overlaps the previous phase', 1100);
    } else if (other.startDate < freeFrom) {
      if (!pushNextPlan) throw new Refusal(409, 'The end date overlaps the next phase', 1101);
      const late = daysBetween(other.startDate, freeFrom);
      other.startDate = freeFrom;
      other.endDate = addDays(other.endDate, late);
      freeFrom = addDays(other.endDate, 1);
    }
  }
}

function addPlan(call: Call, userID: number, sent: Body): TrainingPlan {
  const plan = { id: call.data.newID(), userID, programID: null, planType: 1, ...readPlan(sent) };
  makeRoom(call, plan, false);
  return call.data.training.plans.add(plan);
}

/** In a phase's list the exercises stand without a frame. */
const listRow = (workout: WorkoutDef) => ({ ...workout, exercises: workout.exercises.map(({ def }) => def) });

export const trainingPlanOperations: Operations = {
  'trainingPlan/getList': (call) => ({ plans: phaseList(call, number(call.body, 'userid')) }),
  'trainingPlan/get': ({ data, body }) => data.training.plans.get(number(body, 'planID')),
  'trainingPlan/getWorkoutDefList': ({ data, body }) => {
    const planID = number(body, 'planid', null) ?? number(body, 'planId');
    const found = data.training.workouts.rows.filter(({ trainingPlanID }) => trainingPlanID === planID);
    return { workouts: page(found, { count: 20, ...body }).map(listRow), total: found.length };
  },
  'trainingPlan/getScheduledWorkoutList': ({ data, body }) => {
    const planID = number(body, 'planid');
    const workoutIDs = data.training.workouts.rows.flatMap(({ id, trainingPlanID }) =>
      trainingPlanID === planID ? [id] : [],
    );
    return {
      dailyWorkouts: data.training.dailyWorkouts.rows.filter(({ workoutID }) => workoutIDs.includes(workoutID)),
    };
  },
  'trainingPlan/getDailyWorkoutList': ({ data, body }) => {
    const workoutID = number(body, 'workoutID');
    const dailyWorkouts = data.training.dailyWorkouts.rows
      .filter((workout) => workout.workoutID === workoutID && workout.userID === number(body, 'userID'))
      .map(({ id, date, createdBy, fromProgram, status }) => ({ id, date, createdBy, fromProgram, status }));
    return { dailyWorkouts };
  },

  'trainingPlan/add': (call) => ({ id: addPlan(call, number(call.body, 'userid'), record(call.body, 'plan')).id }),
  'trainingPlan/set': (call) => {
    const sent = record(call.body, 'plan');
    const plan = call.data.training.plans.get(number(sent, 'id'));
    const changed = { ...plan, ...readPlan(sent, plan) };
    makeRoom(call, changed, flag(call.body, 'pushNextPlan', false));
    Object.assign(plan, changed);
  },
  'trainingPlan/saveAs': (call) => {
    const { training } = call.data;
    const source = training.plans.get(number(call.body, 'id'));
    const copy = addPlan(call, source.userID ?? call.user.id, record(call.body, 'plan'));
    for (const workout of training.workouts.rows.filter(({ trainingPlanID }) => trainingPlanID === source.id))
      training.workouts.add({ ...structuredClone(workout), id: 0, trainingPlanID: copy.id });
    return { id: copy.id };
  },
  'trainingPlan/extend': (call) => {
    const sent = record(call.body, 'plan');
    const plan = call.data.training.plans.get(number(sent, 'id'));
    numbers(call.body, 'userIDs');
    const changed = { ...plan, ...readPlan(sent, plan) };
    makeRoom(call, changed, true);
    Object.assign(plan, changed);
  },
  /** With a next phase but no own one it is the time off before that phase that goes. */
  'trainingPlan/delete': (call) => {
    const { plans } = call.data.training;
    const gone = plans.find(number(call.body, 'planid', 0));
    const { userID, startDate: until } = gone ?? plans.get(number(call.body, 'nextPlanID', 0));
    const before = phasesOf(call, userID).filter(
      ({ id, startDate }) => id !== gone?.id && (startDate ?? '') < (until ?? ''),
    );
    const freeFrom = gone?.startDate ?? addDays(before.at(-1)?.endDate ?? '', 1);
    if (gone) plans.remove(gone.id);
    if (!flag(call.body, 'closeGap', false)) return;
    const [first, ...others] = phasesOf(call, userID).filter(
      ({ startDate }) => startDate !== null && startDate >= freeFrom,
    );
    const earlier = daysBetween(first?.startDate ?? freeFrom, freeFrom);
    for (const plan of first ? [first, ...others] : [])
      Object.assign(plan, {
        startDate: addDays(plan.startDate ?? '', earlier),
        endDate: plan.endDate && addDays(plan.endDate, earlier),
      });
  },

  'trainingPlan/addWorkout': (call) => {
    const { data, body, user } = call;
    const sent = record(body, 'workoutDef');
    return data.training.workouts.add({
      ...readWorkout(sent),
      userID: number(sent, 'userID', user.id),
      trainingPlanID: data.training.plans.get(number(body, 'trainingPlanID')).id,
      library: null,
      createdBy: nameOf(user),
      media: null,
    });
  },
};
