/*
 * Checks that pages survive a change of units while they are open. Numbers typed in fields must be
 * converted, an exercise page must load its details again, and the units page must not overwrite
 * what came from another device. A change is played by dispatching userSettingsDocument, as if new
 * settings had arrived; the tests of fields and of the exercise page then dispatch unitsChanged
 * with the units before and after.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { userSettingsDocument } from '@/base/settings/actions';
import { units } from '@/base/settings/units';
import { unitsChanged } from '@/core/actions';
import BodyStats from '@/feature/bodyStats/ui/BodyStats';
import { CardioTypes, type CardioEntry } from '@/feature/cardio/model';
import CardioInputsData from '@/feature/cardio/ui/CardioInputsData';
import { updateExerciseDetails } from '@/feature/exercises/actions';
import ExerciseDetailsScreen from '@/feature/exercises/ui/details/ExerciseDetailsScreen';
import FmsScreen from '@/feature/fms/ui/FmsScreen';
import WeightGoal from '@/feature/goals/ui/WeightGoal';
import EditProfile from '@/feature/profile/ui/EditProfile';
import { renderWithStore } from '@/testing/render';
import { clientAccount, type StateParts } from '@/testing/state';
import { saveUserUnits } from './actions';
import Units from './ui/Units';
import { ScreenContext } from '@/ui/components/screenContext';

const id = 5;
const day = { id, userID: clientAccount.userid, date: '2026-03-01', status: 'scheduled' } as const;
const run: CardioEntry = { ...day, exerciseID: CardioTypes.running, name: 'Running' };

// Each row gives a name, the page, its state, the label of the field, and the number typed with
// the one expected after. The start is metric: 5 km are 3.11 miles, 210 kg are 462.97 lbs, 61.5 cm
// are 24.21 inches. The height of 180 cm is about 70.9 inches, so its first field shows 5 feet.
test.each<[string, () => ReactElement, StateParts, string, [typed: string, now: string]]>([
  [
    'a run',
    () => <CardioInputsData params={{ id, time: 1800 }} routeKey="CardioInputsData" />,
    { cardio: { cardioById: { [id]: run } } },
    'Distance',
    ['5', '3.11'],
  ],
  [
    'a body weight',
    () => <BodyStats params={{ id }} routeKey="BodyStats" />,
    { bodyStats: { data: { [id]: { ...day, numberOfComments: 0, bodyMeasures: { waist: 61.5 } } } } },
    'Body Weight',
    ['210', '462.97'],
  ],
  [
    'a reach',
    () => <FmsScreen params={{ id, edit: true }} routeKey="FMS" />,
    { fms: { byId: { [id]: { ...day, type: 'modified', exercises: [] } } } },
    'Forward Reach, Left',
    ['61.5', '24.21'],
  ],
  ['a weight goal', () => <WeightGoal params={{}} routeKey="WeightGoal" />, {}, 'Goal Weight', ['62.5', '137.8']],
  ['a height', () => <EditProfile params={{}} routeKey="EditProfile" />, {}, 'Height', ['180', '5']],
])('%s that is typed means the same once the units change', (_, draw, state, label, [typed, now]) => {
  const { store } = renderWithStore(draw(), { user: clientAccount, ...state });
  // Looked up anew at every call, because an element found before the change may hold old props.
  const field = () => screen.getAllByLabelText(new RegExp(`^${label}`))[0]!;
  fireEvent.changeText(field(), typed);
  // Must be read before the new settings arrive, since the store then gives only the new units.
  const old = units(store.getState());
  act(() => {
    const imperial = { unitDistance: 'miles', unitWeight: 'lbs', unitBodystat: 'inches' } as const;
    store.dispatch(userSettingsDocument(clientAccount.userid, imperial));
    store.dispatch(unitsChanged({ old, now: units(store.getState()) }));
  });
  expect(field().props.value).toBe(now);
  expect(field().props['aria-invalid']).not.toBe(true);
});

test('the page of an exercise loads anew what was told in the former units, whichever have changed', () => {
  const key = 'ExerciseDetails';
  const { store, actions } = renderWithStore(
    <ScreenContext value={{ key, isCovered: false }}>
      <ExerciseDetailsScreen params={{ id }} routeKey={key} />
    </ScreenContext>,
    {
      user: clientAccount,
      nav: { index: 0, routes: [{ key, routeName: key }] },
      exerciseDetails: { userID: clientAccount.userid, exercise: { id, name: 'Squat', recordType: 'strength' } },
    },
  );
  const old = units(store.getState());
  act(() => {
    // Only the unit of body measurements changes here, though the exercise is one of strength, and
    // the page must load again all the same.
    store.dispatch(userSettingsDocument(clientAccount.userid, { unitBodystat: 'inches' }));
    store.dispatch(unitsChanged({ old, now: units(store.getState()) }));
  });
  expect(actions.at(-1)).toEqual(updateExerciseDetails(id, clientAccount.userid));
});

test('who chooses a unit leaves alone what was chosen on another device meanwhile', () => {
  const { store, actions } = renderWithStore(<Units params={{}} routeKey="Units" />, { user: clientAccount });
  fireEvent.press(screen.getByText('Lbs'));
  act(() => void store.dispatch(userSettingsDocument(clientAccount.userid, { unitDistance: 'miles' })));
  fireEvent.press(screen.getByLabelText('Back'));
  const saved = actions.filter(saveUserUnits.match).map(({ payload }) => payload.userSettings);
  // Lbs was picked here, miles came from the other device, and cm was touched by neither. The
  // single entry also shows that going back saves once.
  expect(saved).toEqual([{ unitWeight: 'lbs', unitDistance: 'miles', unitBodystat: 'cm' }]);
});
