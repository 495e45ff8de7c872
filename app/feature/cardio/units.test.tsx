import { act, fireEvent, screen } from '@testing-library/react-native';
import { userSettingsDocument } from '@/base/settings/actions';
import { units } from '@/base/settings/units';
import { unitsChanged } from '@/core/actions';
import { renderWithStore } from '@/testing/render';
import { clientAccount } from '@/testing/state';
import { CardioTypes, type CardioEntry } from './model';
import CardioInputsData from './ui/CardioInputsData';

const run: CardioEntry = {
  id: 5,
  userID: 21,
  exerciseID: CardioTypes.running,
  name: 'Running',
  date: '2026-03-01',
  status: 'scheduled',
};

test('a run that was measured keeps its form and its distance when the units change', () => {
  const { store } = renderWithStore(<CardioInputsData params={{ id: 5, time: 1800 }} routeKey="CardioInputsData" />, {
    user: clientAccount,
    cardio: { cardioById: { 5: run } },
  });
  fireEvent.changeText(screen.getByLabelText('Distance'), '5');
  const old = units(store.getState());
  act(() => {
    store.dispatch(userSettingsDocument(clientAccount.userid, { unitDistance: 'miles' }));
    store.dispatch(unitsChanged({ old, now: units(store.getState()) }));
  });
  expect(screen.getByLabelText('Distance').props.value).toBe('3.11');
  expect(screen.getByLabelText('Minutes').props.value).toBe('30');
});
