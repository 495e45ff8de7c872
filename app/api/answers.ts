import { catchError, map, of, type Observable } from 'rxjs';
import { anyRecord, FormError, readAnswer, tellOnce, type Form } from './forms';
import { RequestError } from './httpClient';
import type { ApiResponse, RequestService } from './requestService';

/** Codes in the body of an answer, which may come with a success status. `notFound`: the item is gone. */
export const RESPONSE_CODES = { notFound: 404, refused: 999 } as const;

/** Codes that are an answer here, and no refusal. Who gives them reads the code from the answer. */
type AnswerCodes = readonly number[] | 'all';

/** 0 is a success, as a number or a text. An answer without a code has none to refuse with. */
export function codeOf(data: unknown): number {
  const { code } = (data ?? {}) as { code?: unknown };
  return Number(code) || 0;
}

/**
 * An answer that refuses, or lacks what was asked for, is a failed request: the service may refuse with a success status
 * and a code. What it said is in the error, for `getErrorResponseData` and the `refusal` of `changeAtService`.
 */
function read<Data>(answer: ApiResponse, form: Form<Data>, codes: AnswerCodes = []): ApiResponse<Data> {
  const { data, config } = answer;
  const { pathname } = new URL(config.url);
  const code = codeOf(data);
  if (code !== 0 && codes !== 'all' && !codes.includes(code)) {
    if (code === RESPONSE_CODES.refused) tellOnce(`${pathname}: refused`);
    throw new RequestError(`The service refused with code ${code}`, config, answer);
  }
  try {
    // Many changes are answered by nothing at all.
    const body = form === anyRecord && data === null ? {} : data;
    const value = readAnswer(pathname, form, body);
    return { ...answer, data: value } as ApiResponse<Data>;
  } catch (error) {
    if (!(error instanceof FormError)) throw error;
    tellOnce(`${pathname}: ${error.message}`);
    throw new RequestError(`The answer cannot be read: ${error.message}`, config, answer);
  }
}

/** What is gone already is deleted, as when the answer to an earlier try was lost. Of several, others may be left. */
const isDeletion = (url: string, { deleteAction = 'single', ...body }: { deleteAction?: string }) =>
  /\/delete[^/]*$/i.test(url) &&
  deleteAction === 'single' &&
  !Object.values(body).some((value) => Array.isArray(value) && value.length > 1);

/**
 * The ways in which services hand on an answer: the whole of it or only its body, as a stream that sends whenever it is
 * subscribed, or at once. What is undefined is left out of the request's JSON, null is sent.
 *
 * What is read of an answer has its type from the form that reads it. Without one it only has to be a record.
 */
export const answersOf = ({ fetch, fetch$ }: RequestService) => {
  const readAs =
    <Reader extends Form<unknown>>(form: Reader | undefined, codes: AnswerCodes | undefined) =>
    (answer: ApiResponse) =>
      read(answer, (form ?? anyRecord) as Form<ReturnType<Reader>>, codes);
  const orGone =
    <Reader extends Form<unknown>>(url: string, body: object, form: Reader | undefined) =>
    (error: unknown) => {
      const response = error instanceof RequestError ? error.response : undefined;
      if (!response || codeOf(response.data) !== RESPONSE_CODES.notFound || !isDeletion(url, body)) throw error;
      return { ...response, data: (form ?? anyRecord)({}) } as ApiResponse<ReturnType<Reader>>;
    };
  const answer$ = <Reader extends Form<unknown> = Form<object>>(
    url: string,
    body: object = {},
    form?: Reader,
    codes?: AnswerCodes,
  ): Observable<ApiResponse<ReturnType<Reader>>> =>
    fetch$({ url, body }).pipe(
      map(readAs(form, codes)),
      catchError((error: unknown) => of(orGone(url, body, form)(error))),
    );
  return {
    answer$,
    data$: <Reader extends Form<unknown> = Form<object>>(
      url: string,
      body?: object,
      form?: Reader,
      codes?: AnswerCodes,
    ): Observable<ReturnType<Reader>> => answer$(url, body, form, codes).pipe(map(({ data }) => data)),
    data: <Reader extends Form<unknown> = Form<object>>(
      url: string,
      body: object = {},
      form?: Reader,
      codes?: AnswerCodes,
    ): Promise<ReturnType<Reader>> =>
      fetch({ url, body })
        .then(readAs(form, codes))
        .catch(orGone(url, body, form))
        .then(({ data }) => data),
  };
};
