import { answersOf } from './answers';
import { withId } from './forms';
import type { RequestService } from './requestService';

/** Assessments of how a client moves. */
export function createFmsService(request: RequestService) {
  const { data } = answersOf(request);
  return {
    get: (userid: number, id: number) => data('/fms/get', { userid, id, ...request.units() }, withId),
    getList: (userid: number, startDate: string, endDate: string) =>
      data('/fms/getList', { userid, startDate, endDate }),
    set: (assessment: { id: number; date?: string }) => data('fms/set', assessment),
    add: (userid: number, date: string) => data('fms/add', { userid, date }, withId),
    delete: (id: number) => data('fms/delete', { id }),
  };
}
