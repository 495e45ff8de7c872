import { createReducer } from '@reduxjs/toolkit';
import { addLocation } from './actions';
import type { LocationState } from './model';

export const locationReducer = createReducer<LocationState>({}, (builder) =>
  builder.addCase(addLocation, (state, { payload: { userid, location } }) => {
    state[userid] = { ...state[userid], ...location };
  }),
);
