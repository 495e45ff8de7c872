import { screen } from '@testing-library/react-native';
import { renderWithStore } from '@/testing/render';
import { trainerAccount } from '@/testing/state';
import { ScreenContext } from '@/ui/components/screenContext';
import CardioScreen from './CardioScreen';

test('a trainer who looks at a client’s session sees the client’s heart rates', () => {
  jest.useFakeTimers({ now: new Date('2026-05-13T10:00') });
  const entry = {
    id: 5,
    userID: 21,
    exerciseID: 137,
    name: 'Running',
    date: '2026-05-13',
    status: 'scheduled',
  } as const;
  renderWithStore(
    <ScreenContext value={{ key: 'Cardio', clientID: 21, isCovered: false }}>
      <CardioScreen params={{ id: 5 }} routeKey="Cardio" />
    </ScreenContext>,
    {
      user: trainerAccount,
      userProfile: { 1: { id: 1, birthDate: '1956-01-01' }, 21: { id: 21, birthDate: '1991-08-14' } },
      cardio: { cardioById: { 5: { ...entry, targetDetail: { type: 30, time: 600, zone: 3 } } } },
    },
  );
  expect(screen.getByText('Zone 3 (130 - 149 bpm)')).toBeTruthy();
});
