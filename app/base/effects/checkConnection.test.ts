import { of, Subject } from 'rxjs';
import { getErrorResponseData } from './request';
import { RequestError, type RequestConfig } from '@/api/httpClient';
import type { Action } from './epic';
import { setConnection } from '@/platform/connectivity/index.scripted';
import { showInfo } from '@/base/alerts/actions';
import { checkConnectionBefore } from './checkConnection';

test('offline, the user is told and nothing is sent', async () => {
  const seen: Action[] = [];
  const send = jest.fn((id: number) => of({ type: 'SENT', id }));
  const id$ = new Subject<number>();
  id$.pipe(checkConnectionBefore(send)).subscribe((action) => seen.push(action));
  id$.next(1);
  await new Promise(setImmediate);
  setConnection({ type: 'none' });
  id$.next(2);
  await new Promise(setImmediate);
  expect(seen).toEqual([{ type: 'SENT', id: 1 }, showInfo('', 'Please check your internet connection')]);
  expect(send.mock.calls).toEqual([[1]]);
});

test('reads what the service said, if it said anything', () => {
  const config: RequestConfig = { url: '', method: 'POST', headers: {}, body: {}, timeout: 1 };
  const refused = (data: unknown) => new RequestError('', config, { data, status: 400, headers: {}, config });
  expect(
    [refused({ code: 999 }), refused(''), new RequestError('', config), undefined].map(getErrorResponseData),
  ).toEqual([{ code: 999 }, null, null, null]);
  const gone = refused({ code: 404, message: 'There is no goal 7' });
  expect(getErrorResponseData(gone)?.message).toBe('This has been deleted in the meantime.');
});
