import { clearCached, clearData } from '@/core/actions';
import { runEpics } from '@/testing/epics';
import { clientAccount, makeState } from '@/testing/state';
import { deleteClientFromClientsList, saveClientsList, storeUserPermission, userDocument } from './actions';

test('the account grows with each answer, and sign-out empties it', () => {
  const { dispatch, getState } = runEpics([]);
  dispatch(userDocument(clientAccount));
  dispatch(userDocument({ userid: 22 }));
  dispatch(saveClientsList([{ id: 5, firstName: 'Ann', lastName: 'Berg' }]));
  dispatch(storeUserPermission({ id: 5, data: { manageUser: true } }));
  dispatch(storeUserPermission({ id: 5, data: { messageUser: false } }));
  expect(getState().user).toMatchObject({
    ...clientAccount,
    userid: 22,
    userPermissions: { 5: { manageUser: true, messageUser: false } },
  });

  dispatch(deleteClientFromClientsList(6));
  dispatch(clearCached());
  expect(getState().user).toMatchObject({ token: clientAccount.token, clients: [{ id: 5 }], userPermissions: {} });

  dispatch(clearData());
  expect(getState()).toEqual(makeState());
});
