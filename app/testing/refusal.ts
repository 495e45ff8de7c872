import { RequestError } from '@/api/httpClient';

/** What a request fails with when the service refuses it, with a status or with a code. */
export const refusal = (body: { code?: number; message?: string } = {}) =>
  new RequestError('refused', {} as never, { data: body } as never);
