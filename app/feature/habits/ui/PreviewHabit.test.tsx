import { act, screen } from '@testing-library/react-native';
import { showBusy } from '@/base/busy/actions';
import { renderWithStore } from '@/testing/render';
import { clientAccount, trainerAccount } from '@/testing/state';
import { dayjs } from '@/ui/format/day';
import * as habitHelpers from '../habitHelpers';
import { busyHabitDay, type HabitDailyItem } from '../model';
import PreviewHabit from './PreviewHabit';

const inDays = (count: number) => dayjs().add(count, 'day').format('YYYY-MM-DD');

function open(user: object, status: HabitDailyItem['status'], date: string, routeDate?: string) {
  const habit = { ...habitHelpers.format({ userID: 21, type: 'customHabit', name: 'Walk' }), id: 5 };
  const day: HabitDailyItem = { id: 7, userID: 21, type: 'customHabit', name: 'Walk', date, status, habit };
  return renderWithStore(<PreviewHabit params={{ id: 7, date: routeDate }} routeKey="" />, {
    user,
    habit: { data: { 7: day } },
  });
}

test.each([
  ['today', 'scheduled', inDays(0), inDays(0), true],
  ['tomorrow', 'scheduled', inDays(1), inDays(1), false],
  ['tomorrow, from a link without a date', 'scheduled', inDays(1), undefined, false],
  ['done already', 'tracked', inDays(0), inDays(0), false],
] as const)('whether a day can be completed: %s', (_name, status, date, routeDate, expected) => {
  open(clientAccount, status, date, routeDate);
  expect(screen.queryByText('COMPLETE') !== null).toBe(expected);
});

test.each([
  ['a client', clientAccount, 'scheduled', false],
  ['a client', clientAccount, 'tracked', true],
  ['a trainer', trainerAccount, 'scheduled', true],
] as const)(
  '%s (%#) gets a menu only with something in it, and not during a request',
  (_name, user, status, hasMenu) => {
    const { store } = open(user, status, inDays(0));
    expect(screen.queryByLabelText('More') !== null).toBe(hasMenu);
    act(() => void store.dispatch(showBusy(busyHabitDay(7), 1, true)));
    expect(screen.getByLabelText('Progress')).toBeDisabled();
    expect(screen.queryByText('Today')).toBeNull();
  },
);
