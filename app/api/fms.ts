import type { FmsAssessment, FmsTestResult, FmsType } from '@/feature/fms/model';
import { answersOf } from './answers';
import { listOf, number, or, record, text, withId } from './forms';
import type { RequestService } from './requestService';

const assessment = record<FmsAssessment>({
  id: number,
  userID: number,
  date: text,
  status: text,
  // A new client may have no set of tests yet.
  type: or<FmsType>(text, 'full'),
  exercises: or(listOf(record<FmsTestResult>({ type: text })), []),
});
const assessments = record<{ fms: FmsAssessment[] }>({ fms: listOf(assessment) });

/** Assessments of how a client moves. */
export function createFmsService(request: RequestService) {
  const { data } = answersOf(request);
  return {
    get: (userid: number, id: number) => data('/fms/get', { userid, id, ...request.units() }, assessment),
    getList: (userid: number, startDate: string, endDate: string) =>
      data('/fms/getList', { userid, startDate, endDate }, assessments),
    /** Lengths among the results are in the given unit. */
    set: (changed: Pick<FmsAssessment, 'id'> & Partial<FmsAssessment> & { unitBodystats?: string }) =>
      data('fms/set', changed),
    add: (userid: number, date: string) => data('fms/add', { userid, date }, withId),
    delete: (id: number) => data('fms/delete', { id }),
  };
}
