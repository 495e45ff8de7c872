import type { Persistor } from '@/core/persistence';
import { setAppState } from '@/platform/appState/index.scripted';
import { incoming } from '@/platform/links/index.scripted';
import { runEpics } from '@/testing/epics';
import { connectPhone } from './connectPhone';

const settle = () => new Promise(setImmediate);

test.each([
  [null, []],
  ['quellorand://message/77', ['quellorand://message/77']],
])('started by the link %s', async (launch, links) => {
  incoming.launch = launch;
  const { store, services, actions, types } = runEpics([]);
  const flush = jest.fn();
  connectPhone(store, { flush } as unknown as Persistor, services);
  await settle();
  expect(types()).toEqual(['FIRST_RUN', ...links.map(() => 'DEEP_LINK_RECEIVE')]);

  actions.length = 0;
  incoming.listeners.forEach((listener) => listener('quellorand://workout/5'));
  setAppState('background');
  expect(actions).toEqual([
    { type: 'DEEP_LINK_RECEIVE', payload: { url: 'quellorand://workout/5' } },
    { type: 'APP_STATE_CHANGED', payload: { nextAppState: 'background' } },
  ]);
  expect(flush).toHaveBeenCalledTimes(1);
});
