import { act, screen } from '@testing-library/react-native';
import { calendarData } from '@/feature/calendar/actions';
import { renderWithStore } from '@/testing/render';
import { clientAccount } from '@/testing/state';
import { photoProgress } from '../actions';
import { REMINDER } from '../model';
import PhotoDialog from './PhotoDialog';

test('a planned day that is moved waits for photos, whatever was sent of its new day before', () => {
  const [from, to] = ['2026-03-09', '2026-03-10'];
  const me = clientAccount.userid;
  const { store } = renderWithStore(<PhotoDialog routeKey="day" params={{ id: 7, type: REMINDER, date: from }} />, {
    user: clientAccount,
  });
  const send = () =>
    act(() => {
      store.dispatch(photoProgress({ owner: me, userID: me, date: to }, { progress: 100, active: false }));
    });
  const isPlanned = () => screen.queryByRole('button', { name: 'ADD PHOTOS' }) !== null;
  send();
  const items = [{ id: 7, type: REMINDER, status: 'scheduled', title: '' } as const];
  act(() => void store.dispatch(calendarData([{ date: to, items }], from, to, true)));
  expect(isPlanned()).toBe(true);
  send();
  expect(isPlanned()).toBe(false);
});
