import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { saveProgress } from '@/base/saving/actions';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { renderWithStore } from '@/testing/render';
import { trainerAccount, type StateParts } from '@/testing/state';
import { useAppSelector } from '@/ui/store';
import AddClient from '../add/AddClient';
import { activateUser, addNewClient } from '../../actions';
import { updateLocationTrainer } from '../../assignmentActions';
import ClientActivation from './ClientActivation';

const [CLIENT, SELF, ANN] = [21, trainerAccount.userid, 8];
const [PIER, PARK] = [
  { id: 3, name: 'Pier' },
  { id: 4, name: 'Park' },
];

const trainer = (level: number, userLocations = [PIER, PARK]): StateParts => ({
  user: { ...trainerAccount, userLocations },
  userSettings: { [SELF]: { level } },
  userProfile: {
    [SELF]: { firstName: 'Maya', lastName: 'Lund' },
    [CLIENT]: { locationID: 3, trainerID: SELF, settings: { enableSignin: true, enableMessage: false } },
  },
  userTrainers: { byLocation: { 4: { data: [{ id: ANN, firstName: 'Ann', lastName: 'Ray' }], total: 1 } } },
});
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));

test('a new client keeps what was typed when another place is chosen', () => {
  const Form = AddClient as ComponentType<object>;
  const Top = () => <Form {...{ params: useAppSelector(({ nav }) => nav.routes.at(-1)?.params) }} />;
  const assignTo = (locationID: number, trainerID: number) =>
    navigateTo('AddClient', { profileDetail: { locationID, trainerID } });
  const { store, actions } = renderWithStore(<Top />, {
    ...trainer(10),
    nav: { routes: [{ key: 'AddClient', routeName: 'AddClient', params: assignTo(3, SELF).payload.params }] },
  });
  fireEvent.changeText(screen.getByLabelText('Email'), 'cy@nowhere');
  fireEvent.changeText(screen.getByLabelText('First Name'), 'Cy');
  press('Add');
  expect(actions.some(addNewClient.match)).toBe(false);
  const invalid = ['Email', 'First Name', 'Last Name', 'Phone Number'].filter(
    (name) => screen.getByLabelText(name).props['aria-invalid'],
  );
  expect(invalid).toEqual(['Email', 'Last Name']);

  fireEvent.changeText(screen.getByLabelText('Email'), 'cy@example.com');
  fireEvent.changeText(screen.getByLabelText('Last Name'), 'Moe');
  act(() => void store.dispatch(assignTo(4, SELF)));
  expect(screen.getByText('Park, Maya Lund')).toBeOnTheScreen();
  press('Add');
  expect(actions.find(addNewClient.match)?.payload.newClient).toMatchObject({
    firstName: 'Cy',
    lastName: 'Moe',
    email: 'cy@example.com',
    locationID: 4,
    trainerID: SELF,
    settings: { enableSignin: true, enableMessage: true },
  });
});

const saved = (actions: unknown[]) => actions.filter((action) => activateUser.match(action as never)).at(-1);

test('an activation begins with the client’s own place, not with what was chosen for another', () => {
  const { store, actions } = renderWithStore(<ClientActivation params={{ userID: CLIENT }} routeKey="" />, {
    ...trainer(10),
    locationTrainerPicker: { pickerLocationID: 4, pickerTrainerID: ANN },
  });
  expect(screen.getByText('Pier, Maya Lund')).toBeOnTheScreen();
  press('Save');
  expect(saved(actions)).toMatchObject(activateUser(CLIENT, false, true, 3, SELF));
  act(() => void store.dispatch(updateLocationTrainer(4, ANN)));
  expect(screen.getByText('Park, Ann Ray')).toBeOnTheScreen();
  press('Save');
  expect(saved(actions)).toMatchObject(activateUser(CLIENT, false, true, 4, ANN));
});

test('a trainer of one place activates clients there, as their own, and is back once that is saved', () => {
  const state = trainer(0, [PIER]);
  const { actions, store } = renderWithStore(<ClientActivation params={{ userID: CLIENT }} routeKey="" />, {
    ...state,
    userProfile: { ...state.userProfile, [CLIENT]: { locationID: 3, trainerID: ANN } },
  });
  expect(screen.getByRole('button', { name: 'Assign to, Pier, Maya Lund' })).toBeDisabled();
  expect(screen.queryByText('Messaging options')).toBeNull();
  press('Save');
  expect(saved(actions)).toMatchObject(activateUser(CLIENT, false, false, 3, SELF));
  const { form } = (saved(actions) as unknown as { meta: { form: string } }).meta;
  act(() => void store.dispatch(saveProgress(form, 'sent')));
  expect(actions.some(navigateBack.match)).toBe(false);
  act(() => void store.dispatch(saveProgress(form, 'saved')));
  expect(actions.some(navigateBack.match)).toBe(true);
});
