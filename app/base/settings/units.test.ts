import { footToInches, inchesToFoot, kmToMiles, meterToKM, milesToKM, repsUnit } from '@/core/units';
import { appRehydrateFinished, userSettingsChanged } from '@/core/actions';
import { settingsSetupComplete } from '@/feature/loginSequence/actions';
import { getUserProfiles } from '@/feature/profile/actions';
import { runEpics } from '@/testing/epics';
import { clientAccount, makeState, trainerAccount, type StateParts } from '@/testing/state';
import { userSettingsDocument } from './actions';
import { units, unitsShort } from './units';
import { unitsHeaderEpic } from '@/feature/settings/unitsHeaderEpic';

test('a user without settings measures in metric units', () => {
  expect(JSON.stringify(units(makeState()))).toBe(
    '{"unitBodystats":"cm","unitDistance":"km","unitWeight":"kg","unitPercent":"%","UNIT_PRESSURE":"mmHG",' +
      '"unitSteps":"steps","unitBloodPressure":"mmHg","unitRestingHeartRate":"bpm","unitSleep":"hrs"}',
  );
});

test('conversions', () => {
  expect([kmToMiles(16.1), milesToKM(10), meterToKM('500')]).toEqual([expect.closeTo(10), expect.closeTo(16.1), null]);
  expect([71, 71.6, 0].map((inches) => inchesToFoot(inches))).toEqual([
    { foot: 5, inches: 11 },
    { foot: 5, inches: 12 },
    { foot: '', inches: '' },
  ]);
  expect([footToInches('5', '11'), footToInches()]).toEqual(['71', '0']);
  expect([0, 1, 2].map(repsUnit)).toEqual(['', 'rep ', 'reps ']);
});

test('changed units go with the next request, also from inside a client’s account', () => {
  const setUnits = jest.fn();
  const updateHeaders = jest.fn();
  const { dispatch, getState } = runEpics([unitsHeaderEpic], {
    state: {
      user: trainerAccount,
      session: { userid: 21 },
      userSettings: {
        1: { unitBodystat: 'inches', unitDistance: 'miles', unitWeight: 'lbs' },
        21: { unitBodystat: 'cm', unitDistance: 'km', unitWeight: 'kg' },
      },
    },
    services: { SharedGroupPrefs: { setUnits }, RequestService: { updateHeaders } },
  });
  dispatch(userSettingsChanged(undefined));
  const expected = { unitBodystats: 'inches', unitDistance: 'miles', unitWeight: 'lbs' };
  expect(JSON.parse(updateHeaders.mock.calls[0][0].Units)).toMatchObject(expected);
  expect(setUnits).toHaveBeenCalledWith(expect.objectContaining(expected));
  expect(unitsShort(getState())).toMatchObject({ unitBodystats: 'in', unitDistance: 'mi', unitWeight: 'lbs' });
});

test('what was loaded in the former units keeps its meaning, also when they were changed elsewhere', () => {
  const entry = { id: 5, date: '2026-03-01', status: 'tracked', numberOfComments: 0, bodyMeasures: { waist: 61.5 } };
  const { dispatch, getState, types } = runEpics([unitsHeaderEpic], {
    state: {
      user: clientAccount,
      userSettings: { 21: { unitBodystat: 'cm', hasMobileSetup: true } },
      userProfile: { 21: {}, 1: {} },
      bodyStats: { data: { 5: entry } },
      // Of a client whose account is not open.
      goals: { list: { byId: { 33: [{ id: 9, type: 'weightGoal', weightGoal: 70 }] }, achievedById: {} } },
    } as StateParts,
    services: { SharedGroupPrefs: { setUnits: jest.fn() }, RequestService: { updateHeaders: jest.fn() } },
  });
  const waist = () => getState().bodyStats.data[5]?.bodyMeasures.waist;
  dispatch(appRehydrateFinished());
  dispatch(userSettingsDocument(21, { hasNewNotification: true }));
  expect(waist()).toBe(61.5);
  dispatch(userSettingsDocument(21, { unitBodystat: 'inches', unitWeight: 'lbs' }));
  expect([waist(), getState().goals.list.byId[33]?.[0]?.weightGoal]).toEqual([24.21, 154.32]);
  expect(types().slice(-5)).toEqual([
    'REFRESH_CALENDAR',
    'REFRESH_OVERVIEW_DATA',
    'REFRESH_CLIENT_DASHBOARD',
    'FETCH_ALL_GOALS',
    getUserProfiles([1, 21]).type,
  ]);
});

test('results that waited for a sign-in mean what they meant, though single settings come before the units', () => {
  const tracked = { exercises: [{ def: { id: 1 }, stats: [{ weight: 135 }] }] };
  const { dispatch, getState } = runEpics([unitsHeaderEpic], {
    state: { user: clientAccount, workout: { edit: { 5: [tracked] } } } as unknown as StateParts,
    services: { SharedGroupPrefs: { setUnits: jest.fn() }, RequestService: { updateHeaders: jest.fn() } },
  });
  dispatch(userSettingsDocument(21, { FbToken: null }));
  // The set-up was cut off.
  dispatch(appRehydrateFinished());
  dispatch(userSettingsDocument(21, { unitWeight: 'lbs', hasMobileSetup: true }));
  dispatch(settingsSetupComplete());
  const weight = () => getState().workout.edit[5]?.[0]?.exercises[0]?.stats?.[0]?.weight;
  expect(weight()).toBe(135);
  dispatch(userSettingsDocument(21, { unitWeight: 'kg' }));
  expect(weight()).toBe(61.23);
});
