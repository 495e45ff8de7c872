import { PLAN_STATUS, type PlanStatus } from './model';

/** What stands in place of an empty list of plans. `isTrainer`: a trainer looks at a client's plans. */
export function getHabitPlanNullScreen(status: PlanStatus, clientName: string, isTrainer: boolean) {
  switch (status) {
    case PLAN_STATUS.PAST:
      return {
        title: 'No past habits',
        text: isTrainer
          ? `${clientName} hasn’t finished practicing any habits yet. Add some to their calendar now then check back here later.`
          : 'Any habits you practiced will appear here.',
      };
    case PLAN_STATUS.CURRENT:
      return {
        title: 'No goals or habits set up yet',
        text: isTrainer
          ? `Set a goal for ${clientName} to work towards then achieve it by scheduling daily habits for them to practice.`
          : 'Talk to your trainer about setting up some health and fitness goals for you to work toward.',
      };
    default:
      return {
        title: 'No upcoming habits',
        text: `Schedule habits in advance for ${clientName} to practice. ${clientName} will only see them when they become current.`,
      };
  }
}
