import type { Operations } from '../call';
import { number, text } from '../fields';

export const programOperations: Operations = {
  'program/getList': ({ data, body }) => ({
    programs: data.training.programs.rows.filter(({ library }) => library === text(body, 'type')),
  }),
  'program/getTrainingPlanList': ({ data, body }) => {
    const { id } = data.training.programs.get(number(body, 'id'));
    const plans = data.training.plans.rows.filter(({ programID }) => programID === id);
    return { trainingPlans: plans.map((plan) => ({ trainingPlanID: plan.id, name: plan.name })) };
  },
  /** Anything but null means that the user follows a program. */
  'program/getUserProgram': ({ data, body }) => {
    const program = data.training.followed.get(number(body, 'userID'));
    return program === undefined ? null : data.training.programs.get(program);
  },
};
