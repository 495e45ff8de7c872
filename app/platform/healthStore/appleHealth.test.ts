import * as HealthKit from '@kingstinct/react-native-healthkit';
import { setAppState } from '../appState/index.scripted';
import { appleHealth } from './appleHealth';
import { EVENTS } from './types';

jest.mock('@kingstinct/react-native-healthkit', () => ({
  CategoryValueSleepAnalysis: { inBed: 0, awake: 2 },
  AuthorizationRequestStatus: { unnecessary: 2 },
  UpdateFrequency: { hourly: 2 },
  isHealthDataAvailable: () => true,
  getRequestStatusForAuthorization: async () => 2,
  enableBackgroundDelivery: async () => true,
  subscribeToChanges: jest.fn(() => ({ remove: () => undefined })),
  queryCategorySamplesWithAnchor: jest.fn(),
  queryStatisticsCollectionForQuantity: async () => [{ startDate: new Date(), sumQuantity: { quantity: 300 } }],
}));

test('sleep is told once, also what a locked phone refuses at first', async () => {
  const nights: string[] = [];
  appleHealth.addListener(EVENTS.SLEEP_CHANGE, ({ data }) => nights.push(...data.map(({ endDate }) => endDate)));
  await appleHealth.setUpBackgroundQueries();
  const [, onChange] = jest
    .mocked(HealthKit.subscribeToChanges)
    .mock.calls.find(([type]) => type === 'HKCategoryTypeIdentifierSleepAnalysis')!;

  const store = [{ startDate: new Date('2026-03-01T22:00Z'), endDate: new Date('2026-03-02T06:00Z'), value: 1 }];
  let isLocked = false;
  jest.mocked(HealthKit.queryCategorySamplesWithAnchor).mockImplementation(async (_type, { anchor = '0' }) => {
    if (isLocked) throw new Error('locked');
    return { samples: store.slice(Number(anchor)), deletedSamples: [], newAnchor: String(store.length) } as never;
  });
  const change = async () => {
    onChange({} as never);
    await new Promise(setImmediate);
  };
  // The whole store is read when it is connected.
  await change();
  expect(nights).toEqual([]);
  // A watch hands in a night late.
  store.push({ startDate: new Date('2026-02-28T22:00Z'), endDate: new Date('2026-03-01T05:30Z'), value: 3 });
  isLocked = true;
  await change();
  isLocked = false;
  // No other night comes before the user opens the app.
  setAppState('active');
  await new Promise(setImmediate);
  expect(nights).toEqual(['2026-03-01 05:30:00']);
  await change();
  expect(nights).toHaveLength(1);
});

test('opening the app tells of no energy that was told before', async () => {
  const listener = jest.fn();
  appleHealth.addListener(EVENTS.ENERGY_BURNED_CHANGE, listener);
  await appleHealth.setUpBackgroundQueries();
  const open = async () => {
    setAppState('active');
    await new Promise(setImmediate);
  };
  await open();
  listener.mockClear();
  await open();
  expect(listener).not.toHaveBeenCalled();
});
