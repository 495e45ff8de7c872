import { runEpics } from '@/testing/epics';
import type { RouteName } from '@/navigation/model';
import { clearPicker, onLocationSelect, onTrainerSelect, type OnSaveType } from '../assignmentActions';
import { locationTrainerPickerEpic } from './pickers';

const [CLIENT, PLACE, TRAINER] = [21, 3, 8];

/** What follows from a choice: the actions, and the slice that the activation reads. */
function choose(action: ReturnType<typeof onLocationSelect> | ReturnType<typeof onTrainerSelect>) {
  const names: RouteName[] = ['TrainerMain', 'ClientActivation', 'LocationPicker'];
  const routes = names.map((routeName) => ({ key: routeName, routeName }));
  const { dispatch, actions, getState } = runEpics([locationTrainerPickerEpic], {
    state: { nav: { routes, index: 2 } },
  });
  dispatch(action);
  const [next] = actions.slice(1).map(({ type, payload }) => ({ type, payload }));
  return { next, getState, dispatch };
}

test.each<[OnSaveType, unknown, unknown]>([
  ['assignClient', 'OPEN_TRAINER_PICKER', 'USER_SET_TRAINER'],
  ['addNewClient', 'OPEN_TRAINER_PICKER', 'USER_OPEN_ADD_NEW_CLIENT'],
  ['activateClient', 'OPEN_TRAINER_PICKER', 'UPDATE_LOCATION_TRAINER'],
  ['addNewClientToLocation', 'USER_OPEN_ADD_NEW_CLIENT_LOCATION', undefined],
  ['activateClientToLocation', 'UPDATE_LOCATION_TRAINER', undefined],
])('%s: a location leads to %s, a trainer to %s', (job, afterLocation, afterTrainer) => {
  expect(choose(onLocationSelect(CLIENT, PLACE, job)).next?.type).toBe(afterLocation);
  expect(choose(onTrainerSelect(CLIENT, PLACE, TRAINER, job)).next?.type).toBe(afterTrainer);
});

test('the activation gets back what was chosen, and forgets it', () => {
  const { getState, dispatch } = choose(onTrainerSelect(CLIENT, PLACE, TRAINER, 'activateClient'));
  expect(getState().locationTrainerPicker).toEqual({ pickerLocationID: PLACE, pickerTrainerID: TRAINER });
  expect(getState().nav.routes.at(-1)?.routeName).toBe('ClientActivation');
  dispatch(clearPicker());
  expect(getState().locationTrainerPicker).toEqual({ pickerLocationID: null, pickerTrainerID: null });
  const onlyPlace = choose(onLocationSelect(CLIENT, PLACE, 'activateClientToLocation')).getState();
  expect(onlyPlace.locationTrainerPicker).toEqual({ pickerLocationID: PLACE, pickerTrainerID: null });
});
