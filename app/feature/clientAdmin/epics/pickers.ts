import { map, merge, mergeMap } from 'rxjs';
import { ofAction, type Action } from '@/base/effects/epic';
import { backTo, navigateTo } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import { trainerPicker } from '@/ui/texts/clients';
import { openAddNewClient, openAddNewClientLocation, userUserTrainer } from '../actions';
import * as actions from '../assignmentActions';

const transition = { type: 'slideHorizontal' } as const;

type LocationChoice = ReturnType<typeof actions.onLocationSelect>['payload'];
type TrainerChoice = ReturnType<typeof actions.onTrainerSelect>['payload'];

function afterLocation({ userID, locationID, onSaveType }: LocationChoice): Action[] {
  switch (onSaveType) {
    case 'assignClient':
    case 'activateClient':
    case 'addNewClient':
      return [actions.openTrainerPicker(userID, locationID, onSaveType)];
    case 'activateClientToLocation':
      return [actions.updateLocationTrainer(locationID), backTo('ClientActivation')];
    case 'addNewClientToLocation':
      return [openAddNewClientLocation(locationID)];
  }
}

function afterTrainer({ userID, locationID, trainerID, onSaveType }: TrainerChoice): Action[] {
  switch (onSaveType) {
    case 'assignClient':
      return [userUserTrainer(userID, locationID, trainerID)];
    case 'activateClient':
      return [actions.updateLocationTrainer(locationID, trainerID), backTo('ClientActivation')];
    case 'addNewClient':
      return [openAddNewClient(userID, locationID, trainerID)];
    // Only a location is chosen for these.
    case 'activateClientToLocation':
    case 'addNewClientToLocation':
      return [];
  }
}

/** Leads through the choice of a location and a trainer, and brings it to who asked for it. */
export const locationTrainerPickerEpic: AppEpic = (action$) =>
  merge(
    action$.pipe(
      ofAction(actions.openLocationPicker),
      map(({ payload }) => navigateTo('LocationPicker', { ...payload, transition })),
    ),
    action$.pipe(
      ofAction(actions.openLocationPickerOnly),
      map(({ payload }) => navigateTo('LocationPicker', { ...payload, locationOnly: true, transition })),
    ),
    action$.pipe(
      ofAction(actions.openTrainerPicker),
      map(({ payload }) => navigateTo('TrainerPicker', { title: trainerPicker.title, ...payload, transition })),
    ),
    action$.pipe(
      ofAction(actions.onLocationSelect),
      mergeMap(({ payload }) => afterLocation(payload)),
    ),
    action$.pipe(
      ofAction(actions.onTrainerSelect),
      mergeMap(({ payload }) => afterTrainer(payload)),
    ),
  );
