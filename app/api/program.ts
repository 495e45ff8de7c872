import { answersOf } from './answers';
import type { RequestService } from './requestService';

/** Master programs. */
export function createProgramService(request: RequestService) {
  const { answer$ } = answersOf(request);
  return {
    /** Any answer body means that the user follows a program. */
    getUserProgram$: (userID: number) => answer$('/program/getUserProgram', { userID }),
    getList$: (userID: number, type: string) =>
      answer$<{ programs: { id: number; name: string }[] }>('program/getList', { userID, type, includeHQ: true }),
    getTrainingPlanList$: (id: number) =>
      answer$<{ trainingPlans: { trainingPlanID: number; name: string }[] }>('program/getTrainingPlanList', { id }),
  };
}
