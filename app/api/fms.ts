import { answersOf, type Result } from './answers';
import type { RequestService } from './requestService';

/** Assessments of how a client moves. */
export function createFmsService(request: RequestService) {
  const { data } = answersOf(request);
  return {
    get: (userid: number, id: number) => data<Result & { id: number }>('/fms/get', { userid, id, ...request.units() }),
    getList: (userid: number, startDate: string, endDate: string) =>
      data('/fms/getList', { userid, startDate, endDate }),
    set: (assessment: { id: number; date?: string }) => data<Result>('fms/set', assessment),
    add: (userid: number, date: string) => data<{ id: number }>('fms/add', { userid, date }),
    delete: (id: number) => data<Result>('fms/delete', { id }),
  };
}
