import { makeState, trainerAccount } from '@/testing/state';
import type { ClientListFilter } from './filterModel';
import {
  buildSelectedFilterList,
  formatPayloadFromFilter,
  getFilterByList,
  isModifyingExistingFilter,
  trainerIsNotInSelectedLocation,
} from './filterRows';
import { getClientListMode, onActiveClientList } from './selectors';

const active = { view: 'activeClient' } as const;
const types = (rows: readonly { type: string }[]) => rows.map(({ type }) => type);

test.each([
  ['a regular trainer', active, 0, 'enabled', ['location', 'tag', 'program', 'group', 'purchase']],
  ['a shared trainer', active, 5, null, ['location', 'trainer', 'tag', 'program', 'group', 'purchase']],
  ['a business without payments', active, 0, 'notEnabled', ['location', 'tag', 'program', 'group']],
  ['pending clients', { view: 'pendingClient', tag: 'notSetup' }, 5, 'enabled', ['location', 'trainer']],
] as const)('what can be added for %s', (_who, filter, level, paymentStatus, expected) => {
  expect(types(getFilterByList(filter, level, paymentStatus))).toEqual(expected);
});

test('the service is told in its own words, of what is set', () => {
  const filter = { ...active, location: 12, trainer: null, tag: 'notSetup', purchase: { nextPlanID: 7 } };
  expect(formatPayloadFromFilter(filter)).toEqual({
    locationID: 12,
    view: 'activeClient',
    filter: { systemTag: 'notSetup', nextPlanID: 7 },
  });
  expect(formatPayloadFromFilter({ tag: 5, program: 3, group: 4 }).filter).toEqual({
    userTag: 5,
    programID: 3,
    userGroupID: 4,
  });
  expect(formatPayloadFromFilter({ ...active, tag: null })).toEqual(active);
});

const ann = { id: 8, firstName: 'Ann', lastName: 'Ray', locations: [{ id: 3 }] };

test('each filter shows the name of what was chosen, in a fixed order', () => {
  const filter: ClientListFilter = {
    ...active,
    purchase: { nextPlanID: 7 },
    tag: 'personalBestLately',
    trainer: 8,
    location: 4,
  };
  const names = { locations: [{ id: 4, name: 'Pier' }], trainers: [ann], purchaseList: [{ planID: 7, name: 'Gold' }] };
  expect(buildSelectedFilterList(filter, names)).toMatchObject([
    { type: 'location', selectedName: 'Pier', iconType: 'selectedLocation' },
    { type: 'trainer', selectedName: 'Ann Ray', showAlert: true },
    { type: 'tag', selectedName: 'Personal Bests Last Week', iconType: 'star' },
    { type: 'purchase', selectedName: 'Gold' },
    { type: 'addFilter', text: 'Add Filter' },
  ]);
  const unknown = buildSelectedFilterList({ tag: 'brandNew', trainer: 99 }, {});
  expect(unknown.map(({ selectedName }) => selectedName)).toEqual(['', 'brandNew', '']);
  const all = { location: 1, trainer: 1, tag: 1, program: 1, group: 1, purchase: { currentPlanID: 1 } };
  expect(types(buildSelectedFilterList(all, {}))).not.toContain('addFilter');
});

test('a trainer is out of place only where the locations are known', () => {
  const trainers = [ann, { id: 10, locations: [] }, { id: 11, locations: null }];
  expect(
    [
      [8, 4],
      [8, 3],
      [8, null],
      [9, 4],
      [10, 4],
      [11, 4],
    ].map(([trainer, location]) => trainerIsNotInSelectedLocation(trainers, trainer, location)),
  ).toEqual([true, false, false, false, false, false]);
});

test('a filter is modified once another one is in force', () => {
  expect(isModifyingExistingFilter(active, { ...active, tag: 1 })).toBe(false);
  expect(isModifyingExistingFilter({ ...active, tag: 1 }, { ...active, tag: 1 })).toBe(false);
  expect(isModifyingExistingFilter({ ...active, tag: 1 }, { ...active, tag: 2 })).toBe(true);
});

const SELF = trainerAccount.userid;
test.each([
  ['a regular trainer, no filter', 0, active, true],
  ['a regular trainer, pending clients', 0, { view: 'pendingClient' }, false],
  ['a shared trainer, own clients', 5, { ...active, trainer: SELF }, true],
  ['a shared trainer, all clients', 5, active, false],
  ["a shared trainer, another's clients", 5, { ...active, trainer: 8 }, false],
  ['own clients with a tag', 5, { ...active, trainer: SELF, tag: 1 }, false],
] as const)('the own active clients suffice: %s', (_who, level, appliedFilter, expected) => {
  // Inside a client's account it is still the trainer's level that counts.
  const state = makeState({
    user: trainerAccount,
    session: { userid: 21 },
    userSettings: { [SELF]: { level } },
    clientList: { appliedFilter, onSearch: true },
  });
  expect(onActiveClientList(state)).toBe(expected);
});

test('what an empty list is blamed on', () => {
  const mode = (clientList: object) => getClientListMode(makeState({ clientList }));
  const appliedFilter = { ...active, tag: 1 };
  expect([
    mode({ appliedFilter }),
    mode({ onSearch: true, appliedFilter }),
    mode({ onSearch: true, appliedFilter, searchTerm: 'mar' }),
    mode({ onSearch: true, appliedFilter: { view: 'pendingClient' } }),
  ]).toEqual(['NORMAL', 'FILTER', 'SEARCH', 'NORMAL']);
});
