import { createReducer } from '@reduxjs/toolkit';
import { clearPicker, updateLocationTrainer } from './assignmentActions';

/** What was chosen for the activation that is open. */
export interface LocationTrainerPickerState {
  pickerLocationID: number | null;
  /** Null also when only a location was chosen. */
  pickerTrainerID: number | null;
}

const initialState: LocationTrainerPickerState = { pickerLocationID: null, pickerTrainerID: null };

export const locationTrainerPickerReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(updateLocationTrainer, (_state, { payload: { locationID, trainerID } }) => ({
      pickerLocationID: locationID,
      pickerTrainerID: trainerID,
    }))
    .addCase(clearPicker, () => initialState),
);
