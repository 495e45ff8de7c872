import { map, type Observable } from 'rxjs';
import type { ApiResponse, RequestService } from './requestService';

/**
 * The ways in which services hand on an answer: the whole of it or only its body, as a stream that sends whenever it is
 * subscribed, or at once. What is undefined is left out of the request's JSON, null is sent.
 */
export const answersOf = ({ fetch, fetch$ }: RequestService) => ({
  answer$: <Data = unknown>(url: string, body: object = {}): Observable<ApiResponse<Data>> =>
    fetch$<Data>({ url, body }),
  data$: <Data = unknown>(url: string, body: object = {}): Observable<Data> =>
    fetch$<Data>({ url, body }).pipe(map(({ data }) => data)),
  data: async <Data = unknown>(url: string, body: object = {}): Promise<Data> =>
    (await fetch<Data>({ url, body })).data,
});

/** Zero in the answers that tell how a change went. */
export interface Result {
  code?: number;
  message?: string;
}
