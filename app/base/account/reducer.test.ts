import { clearCached, clearData } from '@/core/actions';
import { runEpics } from '@/testing/epics';
import { clientAccount, makeState } from '@/testing/state';
import { storeUserPermission, userDocument } from './actions';

test('the account grows with each answer, and sign-out empties it', () => {
  const { dispatch, getState } = runEpics([]);
  dispatch(userDocument(clientAccount));
  dispatch(userDocument({ userid: 22 }));
  dispatch(storeUserPermission({ id: 5, data: { manageUser: true } }));
  dispatch(storeUserPermission({ id: 5, data: { messageUser: false } }));
  expect(getState().user).toMatchObject({
    ...clientAccount,
    userid: 22,
    userPermissions: { 5: { manageUser: true, messageUser: false } },
  });

  dispatch(clearCached());
  expect(getState().user).toMatchObject({ token: clientAccount.token, userPermissions: {} });

  dispatch(clearData());
  expect(getState()).toEqual(makeState());
});
