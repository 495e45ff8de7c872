import { lastValueFrom, of, throwError, toArray } from 'rxjs';
import { RequestError } from '@/api/httpClient';
import { showInfo } from '@/base/alerts/actions';
import { changeAtService } from './change';

const refused = new RequestError('', {} as never, { data: { message: 'Not now' } } as never);

test.each([
  ['is applied', () => of({ code: 0 }), { type: 'DONE' }],
  ['is refused with status 200', () => of({ code: 5, message: 'In use' }), showInfo('Error', 'In use')],
  ['is refused', () => throwError(() => refused), showInfo('Error', 'Not now')],
  ['gets no answer', () => throwError(() => new Error('offline')), showInfo('Error', 'Unable to save')],
])('a change that %s', async (_how, send, action) => {
  const end$ = changeAtService<object>(send, () => [{ type: 'DONE' }]).pipe(toArray());
  expect(await lastValueFrom(end$)).toEqual([action]);
});
