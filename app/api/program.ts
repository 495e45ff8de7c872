import type { MasterProgram, MasterProgramPhase } from '@/feature/programs/model';
import { answersOf } from './answers';
import { FormError, listOf, number, or, orEmpty, record, text } from './forms';
import type { RequestService } from './requestService';

const program = record<MasterProgram>({ id: number, name: or<string>(text, '') });
const programs = orEmpty(record<{ programs: MasterProgram[] }>({ programs: listOf(program) }));
const phase = record<MasterProgramPhase>({ trainingPlanID: number, name: or<string>(text, '') });
const phases = record<{ trainingPlans: MasterProgramPhase[] }>({ trainingPlans: listOf(phase) });

/** Any answer means that the user follows a program, but not half of one, which is no JSON and stays a text. */
const isFollowed = (value: unknown): boolean => {
  if (typeof value === 'string' && value) throw new FormError('no record');
  return Boolean(value);
};

/** Master programs. */
export function createProgramService(request: RequestService) {
  const { answer$ } = answersOf(request);
  return {
    getUserProgram$: (userID: number) => answer$('/program/getUserProgram', { userID }, isFollowed),
    getList$: (userID: number, type: string) => answer$('program/getList', { userID, type, includeHQ: true }, programs),
    getTrainingPlanList$: (id: number) => answer$('program/getTrainingPlanList', { id }, phases),
  };
}
