import { fireEvent, screen } from '@testing-library/react-native';
import type { GroupPermission } from '@/base/settings/model';
import { renderWithStore } from '@/testing/render';
import { trainerAccount } from '@/testing/state';
import { saveCustomHabit, setPortionGuides } from '../actions';
import * as habitHelpers from '../habitHelpers';
import AddCustomHabit from './AddCustomHabit';
import AddPortionGuides from './AddPortionGuides';
import HabitList from './HabitList';

/** A trainer inside the account of client 21. */
const state = (permission: GroupPermission = {}) => ({
  user: trainerAccount,
  session: { userid: 21 },
  groupSettings: { [trainerAccount.userid as number]: { permission } },
});

test.each([undefined, false, true])(
  "inside a client's account the built-in habits show if the trainer's own business has them: %s",
  (showSystemHabitsLibrary) => {
    renderWithStore(<HabitList />, state(showSystemHabitsLibrary === undefined ? {} : { showSystemHabitsLibrary }));
    screen.getByText('Custom Habit');
    expect(screen.queryByText('Eat protein') !== null).toBe(showSystemHabitsLibrary === true);
  },
);

test('a custom habit needs a name, and takes one that was used before', () => {
  const { actions } = renderWithStore(<AddCustomHabit params={{}} routeKey="" />, {
    ...state(),
    habit: { customNames: { 21: [{ customTypeID: 1, name: 'Drink Water' }] } },
  });
  const add = () => fireEvent.press(screen.getByText('Add'));
  const field = screen.getByLabelText('Name of habit');
  fireEvent.changeText(field, ' ');
  add();
  fireEvent(field, 'focus');
  fireEvent.changeText(field, 'wat');
  fireEvent.press(screen.getByText('Drink Water'));
  add();
  expect(actions.filter(saveCustomHabit.match).map(({ payload }) => payload)).toEqual([
    { currentHabitId: null, userID: 21, customHabit: expect.objectContaining({ name: 'Drink Water', userID: 21 }) },
  ]);
});

test('the portions of a guide that is hidden are kept', () => {
  const habit = { ...habitHelpers.format({ userID: 21, type: 'eatProtein' }), id: 5 };
  const { actions } = renderWithStore(<AddPortionGuides params={{ habit }} routeKey="" />, state());
  screen.getByText('2 palms');
  fireEvent(screen.getByLabelText('Show Hand/Fist Portion Guide'), 'valueChange', false);
  expect(screen.queryByText('2 palms')).toBeNull();
  fireEvent.press(screen.getByText('Save'));
  expect(actions.find(setPortionGuides.match)?.payload.habit).toMatchObject({
    id: 5,
    habitsDetail: { nutritionPortion: { showHandPortionGuide: false, protein: 2 } },
  });
});
