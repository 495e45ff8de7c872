import { deleteClientFromClientsList, saveClientsList } from '@/base/account/actions';
import { ownClientsReducer } from './ownReducer';

const person = (id: number, firstName = `P${id}`) => ({ id, firstName, lastName: '' });
const loaded = ownClientsReducer(undefined, saveClientsList([person(1), person(2)]));

test.each([
  ['loaded again', saveClientsList([person(1), person(2)]), null],
  ['one who is not listed was deleted', deleteClientFromClientsList(3), null],
  ['one was deleted', deleteClientFromClientsList(1), [2]],
  ['one has gone', saveClientsList([person(1)]), [1]],
  ['another name moves its row', saveClientsList([person(2), person(1, 'Zoe')]), [2, 1]],
])('the list is written again only when it has changed: %s', (_, action, expected) => {
  const next = ownClientsReducer(loaded, action);
  if (expected) expect(next.list.map(({ id }) => id)).toEqual(expected);
  else expect(next).toBe(loaded);
});
