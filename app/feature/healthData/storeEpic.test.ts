import { reported } from '@/platform/crashReporter/index.scripted';
import { createSimulatedStore } from '@/platform/healthStore/simulated';
import type { HealthStore } from '@/platform/healthStore/types';
import { runEpics } from '@/testing/epics';
import { clientAccount, trainerAccount, type StateParts } from '@/testing/state';
import * as actions from './actions';
import { healthStoreEpic } from './storeEpic';
import type { HealthUpload } from './uploads';

const settle = () => new Promise(setImmediate);

function start(state: StateParts = {}, fakes: Partial<HealthStore> = {}, phone: { hasWatch?: boolean } = {}) {
  const { store, watch } = createSimulatedStore({ answer: 'grant', isAllowed: true, hasWatch: false, ...phone });
  const app = runEpics([healthStoreEpic], {
    state: { user: clientAccount, healthData: { healthKitPermission: true }, ...state },
    services: { HealthKitManager: { ...store, ...fakes }, AppleWatch: watch },
  });
  const queued = () =>
    app.actions.flatMap((action): HealthUpload[] => {
      if (actions.batchAddItemsQueue.match(action)) return action.payload.items;
      return actions.addItemToHealthQueue.match(action) ? [action.payload] : [];
    });
  return { ...app, queued, sent: () => queued().map(({ params }) => params) };
}
beforeEach(() => void jest.useFakeTimers({ now: new Date(2024, 4, 15, 12), doNotFake: ['setImmediate'] }));
afterEach(() => jest.useRealTimers());

test('once connected, the last two weeks go up, kind by kind, whatever fails', async () => {
  const { dispatch, queued } = start(
    {},
    {
      getRestingHeartRate: () => Promise.reject(new Error('locked')),
      getStep: async () => [{ endDate: '2024-05-02 21:00:00', quantity: 812.5 }],
      getBasalEnergyBurned: async () => [],
    },
  );
  dispatch(actions.initialHKSync());
  await settle();
  const ofType = (type: string) => queued().filter(({ params }) => params.type === type);
  expect(ofType('step').map(({ params }) => params)).toEqual([
    { userID: 21, type: 'step', date: '2024-05-02', source: 'appleHealthKit', data: { steps: 813 } },
  ]);
  expect(ofType('restingHeartRate')).toEqual([]);
  expect(reported.lines).toContain('HealthKit Init Sync Resting Heart Rate Error');
  // Of two readings the later one, on the 5th, 10th and 15th.
  expect(ofType('bloodPressure').map(({ params }) => 'data' in params && params.data)).toEqual(
    Array(3).fill({ systolic: 132, diastolic: 80 }),
  );
  expect(ofType('calorieOut')).toHaveLength(15);
  expect(ofType('calorieOut')[0]?.params).toHaveProperty('data', { activeEnergy: expect.any(Number) as number });
  expect(ofType('asleep')[0]).toEqual({
    type: 'SLEEP',
    params: {
      userID: 21,
      startTime: '2024-05-01 03:00:00',
      endTime: '2024-05-01 10:37:00',
      type: 'asleep',
      source: 'appleHealthKit',
    },
  });
});

test('what was read is dropped when the store was disconnected meanwhile', async () => {
  const { dispatch, queued, types } = start();
  dispatch(actions.initialHKSync());
  dispatch(actions.disconnectHealthKit());
  await settle();
  expect(queued()).toEqual([]);
  expect(types()).toContain('HEALTH_DATA_STORE_QUEUE_RESET');
});

test('what is new is sent as it comes, while the store is connected', () => {
  const walk = actions.updateHKStep([{ endDate: '2024-05-15 11:58:00', quantity: 812.5 }]);
  const { dispatch, sent } = start();
  dispatch(walk);
  dispatch(
    actions.updateHKBloodPressure([
      { endDate: '2024-05-15 09:00:00', systolic: 130, diastolic: 85 },
      { endDate: '2024-05-15 11:00:00', systolic: 120, diastolic: 80 },
    ]),
  );
  expect(sent()).toEqual([
    expect.objectContaining({ userID: 21, date: '2024-05-15 11:58:00', data: { steps: 812.5 } }),
    expect.objectContaining({ date: '2024-05-15', data: { systolic: 120, diastolic: 80 } }),
  ]);

  const closed = start({ healthData: { healthKitPermission: false } });
  closed.dispatch(walk);
  expect(closed.queued()).toEqual([]);
});

const nothing = { getHKPermission: () => Promise.resolve(undefined) };
test.each<[string, Parameters<typeof start>, object[]]>([
  ['a client with a watch', [{}, {}, { hasWatch: true }], [{ connected: true, hasAppleWatch: true }]],
  ['a client without one', [{}], [{ connected: true }]],
  ['a client who has disconnected', [{ healthData: { healthKitPermission: false } }], [{ connected: false }]],
  ['a phone without a health store', [{}, nothing], [{}]],
  ['a trainer', [{ user: trainerAccount }], []],
])('what the service learns of %s', async (_, options, told) => {
  const { dispatch, actions: all } = start(...options);
  dispatch(actions.checkDevicesConnectivity());
  await settle();
  const saved = all.filter(({ type }) => type === 'SET_USER_SETTINGS');
  expect(saved.map(({ payload }) => (payload as { userSettings: object }).userSettings)).toEqual(
    told.map((healthKit) => ({ healthKit })),
  );
});
