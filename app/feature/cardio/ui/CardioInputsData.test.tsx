import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderWithStore } from '@/testing/render';
import { clientAccount } from '@/testing/state';
import { addCardioEntry, saveInputData } from '../actions';
import type { CardioEntry } from '../model';
import CardioInputsData from './CardioInputsData';

test('figures that arrive while others are typed are saved with them', () => {
  const entry: CardioEntry = {
    id: 5,
    userID: 21,
    exerciseID: 137,
    name: 'Run',
    date: '2026-05-13',
    status: 'scheduled',
  };
  const { store, actions } = renderWithStore(<CardioInputsData params={{ id: 5 }} routeKey="CardioInputsData" />, {
    user: clientAccount,
    cardio: { cardioById: { 5: entry } },
  });
  fireEvent.changeText(screen.getByLabelText('Minutes'), '65');
  act(() => void store.dispatch(addCardioEntry({ ...entry, status: 'tracked', time: 3605, distance: 13 })));
  fireEvent.press(screen.getByText('Save'));
  expect(actions.filter(saveInputData.match).map(({ payload }) => payload.data)).toMatchObject([
    { time: '3900', distance: '13' },
  ]);
});
