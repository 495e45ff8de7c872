import { answersOf } from './answers';
import type { RequestService } from './requestService';

/** A day's body measures. Code 404: the day has none. */
interface BodyStatsEntry {
  code?: number;
  id?: number;
  numberOfComments?: number;
}
interface ReachedGoal {
  goal?: { achieved?: unknown } | null;
}

export function createBodyStatsService(request: RequestService) {
  const { answer$, data } = answersOf(request);
  return {
    add: (userid: number, date: string, status = 'scheduled') =>
      answer$<{ bodyStatsID: number; numberOfComments: number }>('bodystats/add', { userid, date, status }),
    /** A day without an entry is an answer here, not a failure. */
    get: async (userid: number, date: string) => {
      const response = await request.fetch<BodyStatsEntry>({
        url: 'bodystats/get',
        body: { userid, date, ...request.units() },
        validateStatus: (status) => (status >= 200 && status < 300) || status === 404,
      });
      return response.data;
    },
    getByID$: (userid: number, id: number) =>
      answer$<BodyStatsEntry>('bodystats/get', { userid, id, ...request.units() }),
    set: (entry: object) => data<ReachedGoal & { id: number }>('bodystats/set', { ...entry, ...request.units() }),
    delete: (userid: number, date: string, id?: number) => data<ReachedGoal>('bodystats/delete', { userid, date, id }),
  };
}
