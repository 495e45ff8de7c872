import { act, screen } from '@testing-library/react-native';
import { showBusy } from '@/base/busy/actions';
import { updateGoals } from '@/feature/goals/actions';
import { busyGoals } from '@/feature/goals/model';
import { setHabitPlans } from '@/feature/habits/actions';
import { busyHabitPlans, type Habit } from '@/feature/habits/model';
import { renderWithStore } from '@/testing/render';
import { clientAccount, trainerAccount } from '@/testing/state';
import { GoalsHabitsSection } from './GoalsHabitsSection';
import { GoalsSection } from './GoalsSection';

const CLIENT = clientAccount.userid;
const habits = (count: number) =>
  Array.from({ length: count }, (_, id) => ({
    id,
    type: 'customHabit',
    name: `Habit ${id}`,
    startDate: '2026-12-01',
    repeatDetail: { dayOfWeeks: ['monday'] },
  })) as Habit[];

describe('the hint at many habits', () => {
  test.each([
    ['a trainer', 4, 1],
    ['a trainer', 3, 0],
    ['the client', 5, 0],
  ])('%s with %i habits sees it %i times', (who, count, times) => {
    const { store } = renderWithStore(<GoalsHabitsSection />, {
      user: who === 'the client' ? clientAccount : trainerAccount,
      session: { userid: CLIENT },
    });
    act(() => void store.dispatch(setHabitPlans('current', habits(count), count)));
    expect(screen.queryAllByText(/^Hint: focus on 3 or fewer habits/)).toHaveLength(times);
    const isTrainer = who === 'a trainer';
    expect(['UPCOMING', 'PAST', '+ ADD NEW'].map((text) => screen.queryByText(text) !== null)).toEqual([
      isTrainer,
      true,
      isTrainer,
    ]);
  });
});

test('only what has come is called empty', () => {
  const { store } = renderWithStore(<GoalsHabitsSection />, { user: clientAccount });
  const shown = () => [/^No goals or habits set up yet/, /retry/i].map((text) => screen.queryByText(text) !== null);
  const seen = [shown()];
  act(() => void store.dispatch(showBusy(busyHabitPlans(CLIENT, 'current'), 1, true)));
  seen.push(shown());
  act(() => void store.dispatch(showBusy(busyHabitPlans(CLIENT, 'current'), 1, false)));
  seen.push(shown());
  act(() => void store.dispatch(setHabitPlans('current', [], 0)));
  seen.push(shown());
  expect(seen).toEqual([
    [false, false],
    [false, false],
    [false, true],
    [true, false],
  ]);
});

test('goals alone: a failed load keeps those that are there', () => {
  const { store } = renderWithStore(<GoalsSection />, { user: clientAccount });
  act(() => void store.dispatch(updateGoals(CLIENT, [{ id: 1, type: 'textGoal', text: 'Run' }])));
  for (const isBusy of [true, false]) act(() => void store.dispatch(showBusy(busyGoals(CLIENT), 1, isBusy)));
  screen.getByText('Run');
  expect(screen.queryByText(/^No Goals/)).toBeNull();
});
