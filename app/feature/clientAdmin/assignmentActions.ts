import { createAction } from '@reduxjs/toolkit';

/**
 * What a location is chosen for. It decides whether a trainer of that location is chosen next, and where the choice
 * goes.
 */
export type OnSaveType =
  | 'assignClient'
  | 'activateClient'
  | 'activateClientToLocation'
  | 'addNewClient'
  | 'addNewClientToLocation';

const purpose = (userID: number, onSaveType: OnSaveType) => ({ payload: { userID, onSaveType } });

/** Lets a trainer choose a location, then one of its trainers. */
export const openLocationPicker = createAction('OPEN_LOCATION_PICKER', purpose);
/** No trainer is chosen after it. */
export const openLocationPickerOnly = createAction('OPEN_LOCATION_PICKER_ONLY', purpose);
export const openTrainerPicker = createAction(
  'OPEN_TRAINER_PICKER',
  (userID: number, locationID: number, onSaveType: OnSaveType) => ({ payload: { userID, locationID, onSaveType } }),
);
export const onLocationSelect = createAction(
  'ON_LOCATION_SELECT',
  (userID: number, locationID: number, onSaveType: OnSaveType) => ({ payload: { userID, locationID, onSaveType } }),
);
export const onTrainerSelect = createAction(
  'ON_TRAINER_SELECT',
  (userID: number, locationID: number, trainerID: number, onSaveType: OnSaveType) => ({
    payload: { userID, trainerID, locationID, onSaveType },
  }),
);

/** The choice for the activation that is open. Without a trainer only the location was chosen. */
export const updateLocationTrainer = createAction(
  'UPDATE_LOCATION_TRAINER',
  (locationID: number | null = null, trainerID: number | null = null) => ({ payload: { locationID, trainerID } }),
);
export const clearPicker = createAction('CLEAR_PICKER');
