import { deleteClientFromClientsList, saveClientsList } from '@/base/account/actions';
import { ownClientsReducer } from './ownReducer';

const person = (id: number, firstName = `P${id}`) => ({ id, firstName, lastName: '' });

test.each([
  ['loaded again', saveClientsList([person(1), person(2)]), [1, 2], false],
  ['one who is not listed was deleted', deleteClientFromClientsList(3), [1, 2], false],
  ['one was deleted', deleteClientFromClientsList(1), [2], true],
  ['one has gone', saveClientsList([person(1)]), [1], true],
  ['another name moves its row', saveClientsList([person(2), person(1, 'Zoe')]), [2, 1], true],
])('the list is written again only when it has changed: %s', (_, action, expected, isWritten) => {
  const loaded = ownClientsReducer(undefined, saveClientsList([person(1), person(2)]));
  const next = ownClientsReducer(loaded, action);
  expect([next.list.map(({ id }) => id), next !== loaded]).toEqual([expected, isWritten]);
});
