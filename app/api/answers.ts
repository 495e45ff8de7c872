import { map, type Observable } from 'rxjs';
import { anyRecord, FormError, readAnswer, tellOnce, type Form } from './forms';
import { RequestError } from './httpClient';
import type { ApiResponse, RequestService } from './requestService';

/** Codes in the body of an answer, which may come with a success status. `notFound`: the item is gone. */
export const RESPONSE_CODES = { notFound: 404, refused: 999 } as const;

const codeOf = (data: unknown) =>
  typeof data === 'object' && data !== null ? (data as { code?: unknown }).code : undefined;

/** An answer that refuses, or lacks what was asked for, is a failed request. */
function read<Data>(answer: ApiResponse, form: Form<Data>): ApiResponse<Data> {
  const { data, config } = answer;
  const { pathname } = new URL(config.url);
  if (codeOf(data) === RESPONSE_CODES.refused) {
    tellOnce(`${pathname}: refused`);
    throw new RequestError('The service refused', config, answer);
  }
  try {
    // Many changes are answered by nothing at all.
    const body = form === anyRecord && (data === null || data === '') ? {} : data;
    const value = readAnswer(pathname, form, body);
    return { ...answer, data: value } as ApiResponse<Data>;
  } catch (error) {
    if (!(error instanceof FormError)) throw error;
    tellOnce(`${pathname}: ${error.message}`);
    throw new RequestError(`The answer cannot be read: ${error.message}`, config, answer);
  }
}

/**
 * The ways in which services hand on an answer: the whole of it or only its body, as a stream that sends whenever it is
 * subscribed, or at once. What is undefined is left out of the request's JSON, null is sent.
 *
 * What is stored or drawn gives the form by which it is read. Without one the answer only has to be a record.
 */
export const answersOf = ({ fetch, fetch$ }: RequestService) => {
  const answer$ = <Data = unknown>(
    url: string,
    body: object = {},
    form: Form<Data> = anyRecord,
  ): Observable<ApiResponse<Data>> => fetch$({ url, body }).pipe(map((answer) => read(answer, form)));
  return {
    answer$,
    data$: <Data = unknown>(url: string, body?: object, form?: Form<Data>): Observable<Data> =>
      answer$(url, body, form).pipe(map(({ data }) => data)),
    data: async <Data = unknown>(url: string, body: object = {}, form: Form<Data> = anyRecord): Promise<Data> =>
      read(await fetch({ url, body }), form).data,
  };
};

/** Zero in the answers that tell how a change went. */
export interface Result {
  code?: number;
  message?: string;
}
