import type { FmsAssessment, FmsTestResult } from '@/feature/fms/model';
import { answersOf } from './answers';
import { listOf, number, or, record, text } from './forms';
import type { RequestService } from './requestService';

interface GraphQuery {
  userid: number;
  type: string;
  startDate: string;
  endDate: string;
}

interface Point {
  id: number;
  date: string;
  value?: number;
  score?: number;
}
const series = record<{ points: Point[]; unit: string }>({
  points: listOf(record<Point>({ id: number, date: text })),
  unit: or<string>(text, ''),
});
type Assessment = Pick<FmsAssessment, 'id' | 'date' | 'exercises' | 'score'>;
const assessments = record<{ fms: Assessment[] }>({
  fms: listOf(
    record<Assessment>({
      id: number,
      date: text,
      exercises: listOf(record<FmsTestResult>({ type: text })),
    }),
  ),
});

/** Series of measures and assessments. */
export function createGraphsService(request: RequestService) {
  const { data$ } = answersOf(request);
  return {
    getBodystats$: (query: GraphQuery & { unit?: string }) => data$('graph/getBodystats', query, series),
    getFMS$: (query: GraphQuery & { unitBodystats?: string; view: string }) =>
      data$('graph/getFMS', query, assessments),
  };
}
