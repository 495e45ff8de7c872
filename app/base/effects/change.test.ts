import { lastValueFrom, of, throwError, toArray } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { refusal } from '@/testing/refusal';
import { changeAtService } from './change';

test.each([
  ['is applied', () => of({ code: 0 }), { type: 'DONE' }],
  ['is refused', () => throwError(() => refusal({ message: 'Not now' })), showInfo('Error', 'Not now')],
  ['gets no answer', () => throwError(() => new Error('offline')), showInfo('Error', 'Unable to save')],
])('a change that %s', async (_how, send, action) => {
  const end$ = changeAtService<object>(send, () => [{ type: 'DONE' }]).pipe(toArray());
  expect(await lastValueFrom(end$)).toEqual([action]);
});
