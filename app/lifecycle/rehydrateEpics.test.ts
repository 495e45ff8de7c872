import { appRehydrateFinished } from '@/core/actions';
import { clientAccount } from '@/testing/state';
import { runEpics } from '@/testing/epics';
import { updateSharedPrefs, waitForRehydrate } from './actions';
import { createRehydrateGate, shareUserData } from './rehydrateEpics';

const reply = (body: string) => ({ type: 'REPLY_TO_MESSENGER_MESSAGE', payload: { body } });
const open = (threadID: number) => ({ type: 'OPEN', payload: { threadID } });

test('every reply waits for the stored state, and the last of all other actions', () => {
  const { dispatch, actions } = runEpics([createRehydrateGate()]);
  [reply('a'), open(1), reply('b'), open(2), reply('c')].forEach((action) => dispatch(waitForRehydrate(action)));
  const before = actions.length;
  dispatch(appRehydrateFinished());
  expect(actions.slice(before + 1)).toEqual([reply('a'), reply('b'), open(2), reply('c')]);

  dispatch(waitForRehydrate(open(3)));
  expect(actions.at(-1)).toEqual(open(3));
});

test('the extensions learn of a change only while somebody is signed in', () => {
  const setAppData = jest.fn();
  const services = { SharedGroupPrefs: { setAppData } };
  runEpics([shareUserData], { services }).dispatch(updateSharedPrefs());
  expect(setAppData).not.toHaveBeenCalled();
  const { dispatch, getState } = runEpics([shareUserData], { services, state: { user: clientAccount } });
  dispatch(updateSharedPrefs());
  expect(setAppData).toHaveBeenCalledWith(getState());
});
