import { firstValueFrom, type Observable } from 'rxjs';
import { reported } from '@/platform/crashReporter/index.scripted';
import { network } from '@/platform/http/index.scripted';
import { answersOf } from './answers';
import { listOf, number, optional, or, record, text } from './forms';
import { createRequestService } from './requestService';
import { serverConfig } from './serverConfig';

interface Row {
  id: number;
  name: string;
  tags?: string[];
}
const row = record<Row>({ id: number, name: or<string>(text, ''), tags: optional(listOf<string>(text)) });
const rows = record<{ rows: Row[] }>({ rows: listOf(row) });
const { data$ } = answersOf(createRequestService(serverConfig));

const outcome = (answer$: Observable<unknown>) => firstValueFrom(answer$).catch((error: Error) => error.name);

test.each([
  [
    'as it is',
    { rows: [{ id: 1, name: 'a', extra: 2 }], more: 3 },
    { rows: [{ id: 1, name: 'a', extra: 2 }], more: 3 },
  ],
  ['without broken entries', { rows: [{ id: '1' }, null, { id: 2 }] }, { rows: [{ id: 2, name: '' }] }],
  ['with null for missing', { rows: [{ id: 1, name: 'a', tags: null }] }, { rows: [{ id: 1, name: 'a', tags: [] }] }],
  ['null', null, 'RequestError'],
  ['a record without the list: there is nothing in it', {}, { rows: [] }],
  ['something else in place of the list', { rows: {} }, 'RequestError'],
  ['a refusal', { code: 5, rows: [] }, 'RequestError'],
  ['cut off', '{"rows":[{"id"', 'RequestError'],
])('an answer is read: %s', async (_kind, answer, expected) => {
  network.answer = () => (typeof answer === 'string' ? { text: answer } : { body: answer });
  expect(await outcome(data$('x/getList', {}, rows))).toEqual(expected);
});

test('a change may be answered by nothing, but not by half a record; each fault is told once', async () => {
  network.answer = () => ({ body: null });
  expect(await outcome(data$('x/set'))).toEqual({});
  for (const text of ['{"co', '{"code":999}']) {
    network.answer = () => ({ text });
    const before = reported.errors.length;
    expect(await outcome(data$('x/set'))).toBe('RequestError');
    expect(await outcome(data$('x/set'))).toBe('RequestError');
    expect(reported.errors).toHaveLength(before + 1);
  }
});

test('a change that is refused with status 200 has failed, unless its caller reads the code', async () => {
  const change = (code: number | string, codes?: number[]) => {
    network.answer = () => ({ body: { code } });
    return outcome(data$('x/add', {}, record<{ code?: number }>({}), codes));
  };
  expect(await change(0)).toEqual({ code: 0 });
  expect(await change('0')).toEqual({ code: '0' });
  expect(await change(20)).toBe('RequestError');
  expect(await change(20, [404])).toBe('RequestError');
  expect(await change(20, [20])).toEqual({ code: 20 });
});

test.each([
  ['x/delete', { id: 5 }, true],
  ['/x/deleteItem', { ids: [5] }, true],
  // Others may be left.
  ['x/delete', { ids: [5, 6] }, false],
  ['x/delete', { id: 5, deleteAction: 'single' }, true],
  ['x/delete', { id: 5, deleteAction: 'future' }, false],
  ['x/get', { id: 5 }, false],
])('what is gone counts as deleted: %s with %j, %p', async (url, body, isDone) => {
  for (const status of [200, 404]) {
    network.answer = () => ({ status, body: { code: 404 } });
    expect(await outcome(data$(url, body))).toEqual(isDone ? {} : 'RequestError');
  }
});
