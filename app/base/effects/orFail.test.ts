import { defer, of, throwError, type Observable } from 'rxjs';
import { RequestError, type RequestConfig } from '@/api/httpClient';
import { reported } from '@/platform/crashReporter/index.scripted';
import { orFail } from './orFail';

const seen = (value$: Observable<string>) => {
  const values: string[] = [];
  value$.subscribe((value) => values.push(value));
  return values;
};

test('a failure ends in its own stream, and only a mistake of ours is recorded', () => {
  const config: RequestConfig = { url: '', method: 'POST', headers: {}, body: {}, timeout: 1 };
  expect(seen(throwError(() => new RequestError('', config)).pipe(orFail(() => of('instead'))))).toEqual(['instead']);
  expect(reported.errors).toEqual([]);
  const broken$ = defer(() => of((undefined as unknown as { name: string }).name));
  expect(seen(broken$.pipe(orFail()))).toEqual([]);
  expect(reported.errors).toEqual([expect.any(TypeError)]);
});
