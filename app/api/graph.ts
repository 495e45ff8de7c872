import { answersOf } from './answers';
import type { RequestService } from './requestService';

interface GraphQuery {
  userid: number;
  type: string;
  startDate: string;
  endDate: string;
}

/** Series of measures and assessments. */
export function createGraphsService(request: RequestService) {
  const { data$ } = answersOf(request);
  return {
    getBodystats$: (query: GraphQuery & { unit?: string }) =>
      data$<{ points: { id: number; date: string; value?: number; score?: number }[]; unit?: string }>(
        'graph/getBodystats',
        query,
      ),
    getFMS$: (query: GraphQuery & { unitBodystats?: string; view: string }) =>
      data$<{ fms: { id: number; date: string; score: number; exercises: object[] }[] }>('graph/getFMS', query),
  };
}
