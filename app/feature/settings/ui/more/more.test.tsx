import { render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { runEpics } from '@/testing/epics';
import { clientAccount, trainerAccount, type StateParts } from '@/testing/state';
import MoreScreen from './MoreScreen';
import TrainerMoreScreen from './TrainerMoreScreen';

function draw(element: ReactElement, state: StateParts) {
  const { store } = runEpics([], { state });
  render(<Provider store={store}>{element}</Provider>);
}
const isShown = (text: string | RegExp) => screen.queryByText(text) !== null;

test.each([
  ['online', {}, { NORTHPEAK: false, 'Follow us on social media': false, 'MY LOCATION': false }],
  ['online', { twitter: 'peak' }, { NORTHPEAK: true, 'Follow us on social media': true, 'MY LOCATION': false }],
  [undefined, {}, { NORTHPEAK: false, 'MY LOCATION': true, Northpeak: true }],
])('a client whose business is %s, with the profiles %j', (type, socialMedia, shown) => {
  const { userid } = clientAccount;
  draw(<MoreScreen />, {
    user: clientAccount,
    location: { [userid]: { name: 'Northpeak', type } },
    groupSettings: { [userid]: { socialMedia } },
  });
  expect(Object.fromEntries(Object.keys(shown).map((text) => [text, isShown(text)]))).toEqual(shown);
});

test('a client whose business has no place sees no empty card of it', () => {
  draw(<MoreScreen />, { user: clientAccount });
  expect(isShown('MY LOCATION')).toBe(false);
});

test.each([
  [undefined, true],
  [false, false],
])(
  'a trainer whose right to exercises is %s sees their library: %s',
  (trainerEditCustomExercisesEnabled, hasLibrary) => {
    const { userid } = trainerAccount;
    draw(<TrainerMoreScreen />, {
      user: trainerAccount,
      userSettings: { [userid]: { level: 0 } },
      groupSettings: { [userid]: { permission: { trainerEditCustomExercisesEnabled } } },
    });
    expect(isShown('Manage Exercise Library')).toBe(hasLibrary);
  },
);
